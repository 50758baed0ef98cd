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

// ---- They chase each other ---------------------------------------------------------------------
// Two of this kind run about: the rider, and his rat with the picture `spr_brickchase`.

void obj_gusbrickchase::create() {
  Tenant::create();
  snd = sound_event_create_instance("event:/sfx/hub/gusrun");
  sniffsnd = sound_event_create_instance("event:/sfx/rat/ratsniff");
}

void obj_gusbrickchase::step() {
  constexpr double pace = 10;
  const double next_x = x + pace * facing();
  if (next_x < 0 || next_x > room_width() || touching<obj_solid>(x + facing(), y)) scale_x = -scale_x;
  hsp = pace * facing();
  scr_collide();
  const bool had_its_puff = steppy;
  steppy = at_last_frame();
  if (steppy && !had_its_puff) create_particle(x, y + feet_below, Puff::step);

  const bool is_rat = sprite == spr_brickchase;
  const SoundEvent& noise = is_rat ? sniffsnd : snd;
  if (!is_rat && (exists<obj_titlecard>() || exists<obj_fadeout>())) return sound_event_instance_stop(snd);
  sound_event_instance_set_3d_attributes(noise, x, y);
  if (!sound_event_instance_is_playing(noise)) sound_event_instance_play(noise);
}

// ---- They fight --------------------------------------------------------------------------------

void obj_gusbrickfightball::create() {
  Tenant::create();
  timer = frame_clock.ms();
  alarms[puff_alarm] = 1;
  alarms[blow_alarm] = 6;
}

void obj_gusbrickfightball::step() {
  timer += sway_clock;
  constexpr double reach = 150, period = 4, offset = 15;
  x = Wave(start_x - reach, start_x + reach, period, offset, timer);
}

void obj_gusbrickfightball::alarm(int which) {
  if (which == puff_alarm) {
    alarms[puff_alarm] = 20 + chance_of_looks.whole(0, 8);
    for (int puffs = chance_of_looks.whole(1, 5); puffs > 0; --puffs) {
      const int across = chance_of_looks.whole(-60, 60), down = chance_of_looks.whole(-20, 60);
      make<obj_gusbrickcloud>(x + across, y + down);
    }
  } else if (!exists<obj_titlecard>()) {
    alarms[blow_alarm] = 8 + chance_of_looks.whole(0, 5);
    sound_event_one_shot_3d("event:/sfx/hub/gusbrickfightball", x, y);
    for (int piece = 0; piece < 2; ++piece) {
      debris_record& torn_off = scatter_debris(x, y, spr_gusbrickfightball_debris);
      torn_off.vsp = -chance_of_looks.whole(5, 10);
    }
  }
}

// ---- They hide ---------------------------------------------------------------------------------

// The pair looks back at a player who looks at them.
void obj_gusbrickhub::step() {
  const auto* player = first<obj_player1>();
  const bool looked_at = player && distance(*this, *player) <= 100 && (x - player->x) * player->xscale >= 0;
  if (!looked_at) sprite = spr_gusbrickscared;
  else if (player->xscale == 1) sprite = spr_gusbricknotscaredL;  // to the left
  else sprite = spr_gusbricknotscared;
}

// ---- The rider in pizza time -------------------------------------------------------------------

void obj_vavevar_kidsparty::create() {
  Tenant::create();
  y -= sprite->height;
  visible = false;
}

void obj_vavevar_kidsparty::step() {
  const auto* player = first<obj_player1>();
  const bool player_is_near = player && distance_to_pos(player->x, player->y, start_x, start_y, 300, 200);
  if (global.panic && player_is_near) active = true;
  visible = active;
  if (active) y = Approach(y, start_y, 4);
}
