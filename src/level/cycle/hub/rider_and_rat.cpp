// What the rider and his rat do in the tower, floor by floor.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/tower_people.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/titlecard.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_gusbrickchase)
DEFINE_KIND(obj_gusbrickfightball)
DEFINE_KIND(obj_gusbrickhurt)
DEFINE_KIND(obj_gusbrickhub)
DEFINE_KIND(obj_vavevar_kidsparty)

// ---- The chase ---------------------------------------------------------------------------------

void obj_gusbrickchase::create() {
  Tenant::create();
  snd = sound_event_create_instance("event:/sfx/hub/gusrun");
  sniffsnd = sound_event_create_instance("event:/sfx/rat/ratsniff");
}

static void run_to_and_fro(Thing& runner) {
  constexpr double pace = 10;
  const double next_x = runner.x + pace * runner.facing();
  const bool at_end = next_x < 0 || next_x > room_width();
  if (at_end || runner.touching<obj_solid>(runner.x + runner.facing(), runner.y)) runner.scale_x = -runner.scale_x;
  runner.hsp = pace * runner.facing();
  runner.scr_collide();
}

void obj_gusbrickchase::step() {
  run_to_and_fro(*this);
  const bool treads = at_last_frame();  // true for several frames, as the picture stays
  if (treads && !steppy) create_particle(x, y + feet_below, Puff::step);
  steppy = treads;
  make_noise();
}

// The rat sniffs all the time. The rider's steps fall silent while a title card or a fade covers the tower.
void obj_gusbrickchase::make_noise() {
  const bool is_rat = sprite == spr_brickchase;
  const bool is_covered = exists<obj_titlecard>() || exists<obj_fadeout>();
  if (!is_rat && is_covered) return sound_event_instance_stop(snd);
  const SoundEvent& noise = is_rat ? sniffsnd : snd;
  sound_event_instance_set_3d_attributes(noise, x, y);
  if (!sound_event_instance_is_playing(noise)) sound_event_instance_play(noise);
}

// ---- The fight ---------------------------------------------------------------------------------

void obj_gusbrickfightball::create() {
  Tenant::create();
  alarms[puff_alarm] = 1;
  alarms[blow_alarm] = 6;
}

void obj_gusbrickfightball::step() {
  constexpr Sway across{.reach = 150, .period = 4, .offset = 15};
  timer += Sway::timer_step;
  x = across.place(start_x, timer);
}

void obj_gusbrickfightball::alarm(int which) {
  if (which == puff_alarm) puff();
  else if (!exists<obj_titlecard>()) strike();  // a title card ends the blows, but not the dust
}

void obj_gusbrickfightball::puff() {
  alarms[puff_alarm] = 20 + chance_of_looks.whole(0, 8);
  for (int puffs = chance_of_looks.whole(1, 5); puffs > 0; --puffs) {
    const int across = chance_of_looks.whole(-60, 60), down = chance_of_looks.whole(-20, 60);
    make<obj_gusbrickcloud>(x + across, y + down);
  }
}

void obj_gusbrickfightball::strike() {
  alarms[blow_alarm] = 8 + chance_of_looks.whole(0, 5);
  sound_event_one_shot_3d("event:/sfx/hub/gusbrickfightball", x, y);
  for (int piece = 0; piece < 2; ++piece) {
    debris_record& torn_off = scatter_debris(x, y, spr_gusbrickfightball_debris);
    torn_off.vsp = -chance_of_looks.whole(5, 10);
  }
}

// ---- The hiding place --------------------------------------------------------------------------

static bool looks_at(const obj_player& player, const Instance& pair) {
  constexpr double seen_from = 100;  // pixels
  const bool faces_them = (pair.x - player.x) * player.xscale >= 0;
  return faces_them && distance(pair, player) <= seen_from;
}

void obj_gusbrickhub::step() {
  const auto* player = first<obj_player1>();
  const bool are_seen = player && looks_at(*player, *this);
  if (!are_seen) sprite = spr_gusbrickscared;
  else sprite = player->xscale == 1 ? spr_gusbricknotscaredL : spr_gusbricknotscared;  // both look back at the player
}

// ---- Pizza time --------------------------------------------------------------------------------

void obj_vavevar_kidsparty::create() {
  Tenant::create();
  y -= sprite->height;  // above the place where the rider will land
  visible = false;
}

void obj_vavevar_kidsparty::step() {
  constexpr double near_x = 300, near_y = 200;  // pixels between the player and the place where the rider lands
  const auto* player = first<obj_player1>();
  const bool player_is_near = player && distance_to_pos(player->x, player->y, start_x, start_y, near_x, near_y);
  if (global.panic && player_is_near) active = true;
  visible = active;
  if (active) y = Approach(y, start_y, 4);
}
