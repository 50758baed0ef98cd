// The player carries a goblin's bomb over his head, or is thrown by a blast.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/bombs.h"
#include "player/core/player.h"
#include "player/moveset/super_jump.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

// ---- Carrying a goblin's bomb ------------------------------------------------------------------

static void throw_bomb(obj_player& player, obj_pizzagoblinbomb& bomb) {
  player.input_buffer_slap = 0;
  player.show(player.key_up ? player.spr_uppercutfinishingblow : spr_player_throw);
  if (player.key_up) player.frame = 3;
  sound_event_one_shot_3d(player.key_up ? "event:/sfx/enemies/killingblow" : "event:/sfx/enemies/projectile",
                          player.x, player.y);
  bomb.let_go(player.key_up ? 0 : 9, player.key_up ? -20 : -11);
}

static void show_hauling(obj_player& player) {
  if (player.stands()) {
    if (player.shows(player.spr_haulingjump, player.spr_haulingfall)) {
      sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
      create_particle(player.x, player.y, Puff::landing);
    }
    player.sprite = player.hsp != 0 ? player.spr_haulingwalk : player.spr_haulingidle;
  } else if (player.sprite != player.spr_haulingjump || player.at_last_frame()) {
    player.sprite = player.spr_haulingfall;
  }
}

void obj_player::scr_player_bombgrab() {
  const bool throws = shows(spr_uppercutfinishingblow, spr_player_throw);
  move = key_left + key_right;
  hsp = throws ? 0 : move * movespeed;
  if (hsp != 0) xscale = sign(hsp);
  if (dir != xscale) {
    dir = xscale;
    movespeed = 0;
  }
  if (grounded) jumpstop = false;
  cut_jump(2);
  frame_speed = 0.35;
  if (ended(spr_haulingstart)) sprite = spr_haulingidle;
  movespeed = move == 0 ? 0 : movespeed + (reached(movespeed, 8) ? -0.5 : 0.5);
  if (!bombgrabID || (throws && at_last_frame())) state = states::normal;
  if (!bombgrabID || throws || sprite == spr_haulingstart) return;

  show_hauling(*this);
  if (input_buffer_jump > 0 && can_jump) {
    leap(spr_haulingjump);
    make<obj_highjumpcloud2>(x, y);
  }
  if (input_buffer_slap > 0) {
    throw_bomb(*this, *bombgrabID);
  } else if (key_down && grounded) {
    state = states::normal;
    bombgrabID->let_go(0, 0);
  }
}

// ---- Thrown by a blast, until a wall or ceiling stops the player ---------------------------------
// The crash at the end shakes every enemy in view, also those that nothing else shakes.

void obj_player::scr_player_bombpepside() {
  forget_poses();
  crouchAnim = false;
  hsp = xscale * movespeed;
  vsp = 0;
  movespeed = Approach(movespeed, 25, 0.5);
  if (auto* metal = touching<obj_metalblock>(x + hsp, y)) destroy(*metal);
  if (!meets_wall(*this, xscale, {Gives::breakable, Gives::metal})) return;
  crash(2.5, 3);
  for (auto& enemy : all<obj_baddie>())
    if (point_in_camera(enemy.x, enemy.y)) enemy.hop_stunned();
}

void obj_player::scr_player_bombpepup() {
  forget_poses();
  crouchAnim = false;
  frame_speed = 0.35;
  hsp = 0;
  vsp = 11 * bombup_dir;
  if (auto* metal = touching<obj_metalblock>(x, y + vsp)) destroy(*metal);
  if (!scr_solid(x, y - 1) || gives_way(*this, 0, -1, {Gives::breakable, Gives::metal})) return;
  hit_ceiling(*this);
  for (auto& enemy : all<obj_baddie>()) {
    if (!point_in_camera(enemy.x, enemy.y)) continue;
    enemy.frame = 0;
    if (enemy.stands()) enemy.vsp = -7;
  }
}
