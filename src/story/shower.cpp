#include "story/shower.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/objects/rides/ride.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizazshower)
DEFINE_KIND(obj_zerodizaz_showerprop)

obj_zerodizaz_showerprop::obj_zerodizaz_showerprop() { sprite = spr_zerodizaz_showerprop; }

obj_zerodizazshower::obj_zerodizazshower() {
  sprite = spr_zerodizazshower2;
  frame_speed = 0.35;
}

void obj_zerodizazshower::create() {
  scr_event_soundeffect(snd.event, x, y);
  alarms[steam_alarm] = 1;
}
void obj_zerodizazshower::room_start() { alarms[ready_alarm] = 2; }  // frames: the player stands at his door by then

void obj_zerodizazshower::alarm(int which) {
  if (which == ready_alarm) get_ready();
  if (which == steam_alarm) steam();
}

// There is no scene for a player who comes in on the far side of the shower, nor a second one in the same save.
void obj_zerodizazshower::get_ready() {
  start = true;
  const auto* player = first<obj_player1>();
  const bool is_on_far_side = player && player->x > x;
  if (is_on_far_side || savesystem().ini_str.flag("Game", "shower")) remove(*this);
}

void obj_zerodizazshower::steam() {
  if (beat > is_watched) return;  // the clock has looked out
  for (int puffs = chance_of_looks.whole(1, 3); puffs > 0; --puffs)
    create_heatpuff(x + chance_of_looks.whole(-50, 50), y - 70);
  alarms[steam_alarm] = 8;
}

void obj_zerodizazshower::step() {
  sound_event_instance_set_3d_attributes(snd.event, x, y);
  if (beat == washes) return wait_for_player();
  if (beat == flees) return flee();
  if (beat == is_gone) return vanish();
  if (cutscenebuffer > 0) --cutscenebuffer;
  else begin_next_beat();
}

static void stop_players() {
  for (auto& player : all<obj_player>()) {
    if (!check_player_coop(player)) continue;
    hold_in_scene(player);
    if (!player.grounded) create_particle(player.x, player.y, Puff::poof);
  }
}

void obj_zerodizazshower::wait_for_player() {
  const auto* guest = nearest<obj_player>(x, y);
  constexpr double near = 150;  // pixels
  if (!start || !guest || guest->beyond_reach() || box_distance(*this, *guest) > near) return;
  beat = is_watched;
  cutscenebuffer = 120;
  stop_players();
}

void obj_zerodizazshower::begin(Beat next, Sprite picture, int frames) {
  beat = next;
  sound_event_instance_set_parameter(snd.event, "state", beat - is_watched);  // from 1, when it first looks, to 4
  sprite = picture;
  cutscenebuffer = frames;
}

void obj_zerodizazshower::begin_next_beat() {
  switch (beat) {
    case is_watched: return begin(looks, spr_zerodizazshower3, 100);
    case looks: return begin(washes_on, spr_zerodizazshower2, 100);
    case washes_on: return begin(looks_again, spr_zerodizazshower3, 70);
    case looks_again: return jump_out();
    default: return;
  }
}

// The clock leaves its tub, which stays as a prop.
void obj_zerodizazshower::jump_out() {
  begin(flees, spr_zerodizazshower4);
  make<obj_zerodizaz_showerprop>(x, y);
  x += 13;
  y += 16;
  depth = 5;
}

// Flies up in an arc. The players are free as soon as the clock is out of sight.
void obj_zerodizazshower::flee() {
  movespeed = Approach(movespeed, 0, 0.2);
  vsp = Approach(vsp, -15, 0.1);
  x += movespeed;
  y += vsp;
  if (!outside_view(50)) return;
  beat = is_gone;
  release_actors();
}

// Flies on until the clock is above the room. Only then the save notes that the scene was seen.
void obj_zerodizazshower::vanish() {
  y -= 20;
  if (y >= -200) return;
  savesystem().ini_str.set("Game", "shower", true);
  gamesave_async_save();
  remove(*this);
}

void obj_zerodizazshower::room_end() {
  const bool holds_players = beat != washes && beat != is_gone;
  if (holds_players) release_actors();
}
