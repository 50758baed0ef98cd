// Burnt or frightened, the player shoots up, and recovers on the ground.

#include "transformations/fire.h"

#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/hazards/haystack.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

bool can_burn(const obj_player& player) {
  return !player.beyond_reach() && player.state != states::rideweenie;
}

void set_on_fire(obj_player& player, double rise) {
  // Keep the pace of a player who burns already: a ceiling that burns him every frame must not undo his steering.
  const bool burns_already = player.state == states::fireass && player.sprite == player.spr_fireass;
  if (!burns_already) player.movespeed = player.hsp;
  player.state = states::fireass;
  player.show(player.spr_fireass);
  player.vsp = -rise;
  player.fireasslock = false;
}

void scorch(obj_player& player, double rise) {
  set_on_fire(player, rise);
  GamepadSetVibration(player.is<obj_player1>() ? 0 : 1, 1, 1, 0.85);
  if (!sound_event_instance_is_playing(global.snd_fireass))
    scr_event_soundeffect(global.snd_fireass, player.x, player.y);
}

static void smoke(obj_player& player) {
  if (player.at_last_frame()) create_particle(player.x, player.y + 25, Puff::explosion);
  if (tick_every(player.fireasseffect, 7)) create_particle(player.x, player.y + 40, Puff::step);
}

static void cool_down(obj_player& player) {
  player.state = states::normal;
  player.show(player.spr_idle);
  player.movespeed = 0;
  player.landAnim = false;
  player.hurted = true;
}

static void slide_to_stop(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.movespeed = Approach(player.movespeed, 0, 0.25);
  if (player.at_last_frame()) cool_down(player);
}

void obj_player::scr_player_fireass() {
  frame_speed = 0.35;
  prolong_safety(*this);
  if (auto* rat = touching<obj_ratblock>(x, y + vsp)) destroy(*rat);
  if (sprite == spr_fireassground) return slide_to_stop(*this);
  const bool is_burnt = sprite == spr_fireass;  // else he is only frightened
  if (is_burnt) smoke(*this);
  if (ended(spr_scaredjump1)) sprite = spr_scaredjump2;
  hsp = movespeed;
  if (vsp > 0) fireasslock = false;  // in the fall the player can steer, whatever has burnt him
  constexpr double gain = 0.5, drift = 0.1;  // the keys count much, and without them he flies on
  if (!fireasslock) steer_signed(*this, gain, drift);

  if (touching<obj_haystack>(x, y + 1)) {
    vsp = -20;
  } else if (stands() && !touching<obj_ratblock>(x, y + 1)) {
    if (!is_burnt) return cool_down(*this);
    show(spr_fireassground);
    movespeed = 6;
  }
}
