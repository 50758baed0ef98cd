// Burnt or frightened: he shoots up, steers as he falls, and is himself again on the ground.

#include "transformations/fire.h"

#include "frame/utilities.h"
#include "level/objects/blocks.h"
#include "level/objects/haystack.h"
#include "presentation/particles.h"
#include "sprites.h"
#include "transformations/form.h"

void set_on_fire(obj_player& player, double rise) {
  player.state = states::fireass;
  player.show(player.spr_fireass);
  player.vsp = -rise;
  player.movespeed = player.hsp;
  player.fireasslock = false;
}

static void smoke(obj_player& player) {
  if (player.at_last_frame()) create_particle(player.x, player.y + 25, 7);
  if (--player.fireasseffect > 0) return;
  player.fireasseffect = 7;
  create_particle(player.x, player.y + 40, 1);
}

// `movespeed` has the sign of its direction here.
static void steer(obj_player& player) {
  player.move = player.key_left + player.key_right;
  if (player.move == player.xscale) {
    player.movespeed = Approach(player.movespeed, 8 * player.xscale, 0.5);
  } else {
    player.movespeed = Approach(player.movespeed, 0, player.move != 0 ? 0.5 : 0.1);
    if (player.move != 0 && player.movespeed <= 0) player.xscale = player.move;
  }
}

static void cool_down(obj_player& player) {
  player.state = states::normal;
  player.show(player.spr_idle);
  player.movespeed = 0;
  player.landAnim = false;
  player.hurted = true;
}

void obj_player::scr_player_fireass() {
  frame_speed = 0.35;
  keep_up_form(*this);
  if (auto* rat = touching<obj_ratblock>(x, y + vsp)) destroy(*rat);
  if (sprite == spr_fireassground) {
    hsp = xscale * movespeed;
    movespeed = Approach(movespeed, 0, 0.25);
    if (at_last_frame()) cool_down(*this);
    return;
  }
  if (sprite == spr_fireass) smoke(*this);
  if (ended(spr_scaredjump1)) sprite = spr_scaredjump2;
  hsp = movespeed;
  if (vsp > 0) fireasslock = false;
  if (!fireasslock) steer(*this);

  if (touching<obj_haystack>(x, y + 1)) {
    vsp = -20;
  } else if (stands() && !touching<obj_ratblock>(x, y + 1)) {
    if (sprite != spr_fireass) return cool_down(*this);
    show(spr_fireassground);
    movespeed = 6;
  }
}
