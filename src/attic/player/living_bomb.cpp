// The player as a living bomb, as in earlier editions: he runs until his fuse has burnt down, or throws his bomb away.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/blows/bombs.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

static void run_as_bomb(obj_player& player) {
  if (player.movespeed <= 8) player.movespeed += 0.2;
  const bool has_just_bumped = exists<obj_bumpeffect>();  // then he runs away from the wall, whatever the keys say
  if (player.grounded && !has_just_bumped) face_keys(player);
  player.hsp = std::floor(player.xscale * player.movespeed);
  player.leave_cloud(obj_dashcloud::kind);
  if (player.hsp != 0 && presses_jump(player)) take_off(player, player.jump_speed);
  if (!meets_wall(player, sign(player.hsp))) return;
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  GamepadSetVibration(0, 0.2, 0.2, 0.4);
  player.xscale = -player.xscale;
}

static void throw_own_bomb(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", player.x, player.y);
  go_into(player, states::backbreaker, spr_player_throw);  // the throw is played as a taunt
  player.hsp = player.movespeed = 0;
  auto& bomb = make<obj_pizzagoblinbomb>(player.x + 50 * player.xscale, player.y);
  bomb.scale_x = player.xscale;
  bomb.movespeed = 8;
  bomb.vsp = -11;
  if (!bomb.scr_solid(bomb.x, bomb.y)) return;
  const int out_of_wall = std::max(bomb.try_solid(-player.xscale, 0, 78), 0);  // pixels
  bomb.x -= player.xscale * out_of_wall;
}

// Renews the safety after a blow in every frame, so that nothing can hurt the bomb.
static void keep_safe(obj_player& player) {
  player.alarms[obj_player::hurt_ends] = 60;
  player.alarms[obj_player::safety_ends] = 120;
  player.alarms[obj_player::blink_off] = 2;
  player.hurted = true;
}

static void burn_fuse(obj_player& player) {
  player.bombpeptimer = Approach(player.bombpeptimer, 0, 0.5);
  const bool has_nearly_burnt = player.bombpeptimer > 0 && player.bombpeptimer < 20;
  if (has_nearly_burnt) player.sprite = player.spr_bombpeprunabouttoexplode;
}

static void scr_player_bombpep(obj_player& player) {
  keep_safe(player);
  player.landAnim = false;
  player.cut_jump(2);
  if (player.grounded) player.jumpstop = false;
  if (player.ended(player.spr_bombpepintro)) player.sprite = player.spr_bombpeprun;
  const bool runs = player.shows(player.spr_bombpeprun, player.spr_bombpeprunabouttoexplode);
  if (runs) run_as_bomb(player);
  else player.hsp = player.movespeed = 0;
  constexpr double brisk = 4, fast = 8;
  player.frame_speed = pace_of_legs(player.movespeed, brisk, fast);

  burn_fuse(player);
  if (runs && player.bombpeptimer == 0) blow_up(player);
  else if (runs && player.key_slap2) throw_own_bomb(player);
  if (!player.ended(player.spr_bombpepend)) return;
  prolong_safety(player);
  go_into(player, states::normal, player.spr_idle);
}

static const AddedRows<StateRow> living_bomb = {
    {states::bombpep, scr_player_bombpep, traits::changed | traits::attacks},
};
