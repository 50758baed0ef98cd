#include "attic/player/forms.h"

#include "enemies/framework/baddie.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "level/objects/movers/bouncers.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

void go_into(obj_player& player, int state, Sprite pose) {
  player.state = state;
  player.show(pose);
}

void face_keys(obj_player& player) {
  player.move = player.key_left + player.key_right;
  if (player.move != 0) player.xscale = player.move;
}

bool take_jump_press(obj_player& player) {
  if (!player.can_jump) return false;
  const bool pressed = player.input_buffer_jump > 0;
  player.input_buffer_jump = 0;
  return pressed;
}

// ---- The knight's lunge ------------------------------------------------------------------------

static void slow_down_lunge(obj_player& player) {
  if (meets_wall(player, player.hsp, {Gives::breakable})) player.movespeed = 0;
  else player.movespeed = Approach(player.movespeed, 0, player.grounded ? 0.3 : 0.2);
}

static void slide_downhill(obj_player& player) {
  const int way = downhill(player);
  if (!way || player.sprite == player.spr_knightpepthunder) return;
  go_into(player, states::knightpepslopes, player.spr_knightpepdownslope);
  player.xscale = way;
  player.movespeed = 2;
}

static void jump_out_of_lunge(obj_player& player) {
  if (player.grounded) player.doublejump = false;
  if (player.key_jump && player.stands()) {
    go_into(player, states::knightpepslopes, spr_knightpep_doublejump);
    player.movespeed = std::max(player.movespeed, 8.0);
    player.vsp = player.jump_speed;
  } else if (player.key_jump && !player.grounded && !player.doublejump) {
    go_into(player, states::knightpep, player.spr_knightpepjump);
  }
}

// The lunge ends at a standstill, on a slope and with a jump. If several of these happen at once, the last one in this
// order counts.
static void scr_player_knightpepattack(obj_player& player) {
  keep_up_form(player);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = player.at_last_frame() ? 0 : 0.35;
  const bool stands_still = player.movespeed <= 0;
  if (stands_still) go_into(player, states::knightpep, player.spr_knightpepidle);
  slow_down_lunge(player);
  slide_downhill(player);
  jump_out_of_lunge(player);
}

// ---- Ghost, cow and string ---------------------------------------------------------------------

// A ghost is unseen as long as it possesses somebody.
static void scr_player_ghostpossess(obj_player& player) {
  player.hsp = 0;
  player.visible = !player.possessID;
  if (player.visible) go_into(player, states::ghost, player.spr_ghostidle);
}

// There are no cows to ride, so the player falls at once.
static void scr_player_ridecow(obj_player& player) {
  player.doublejump = false;
  player.hsp = player.vsp = player.movespeed = 0;
  const bool with_hen = traits_of(player.prevstate) & traits::with_hen;
  go_into(player, with_hen ? states::mortjump : states::jump, player.spr_fall);
}

// The player sinks slowly. He moves by the keys and the speed of the frame before.
static void scr_player_stringfling(obj_player& player) {
  player.sprite = spr_player_mrpinch;
  player.frame_speed = 0.35;
  player.hsp = player.move * player.movespeed;
  player.movespeed = 2;
  player.vsp = 2;
  face_keys(player);
}

// ---- Skateboard --------------------------------------------------------------------------------

static void scr_player_skateboard(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.sprite = spr_player_skateboard;
  player.frame_speed = 0.35;
  if (player.key_jump) {
    player.state = states::mach2;
    player.vsp = -6;
    make<obj_skateboard>(player.x + 64 * player.xscale, player.y + 30);
  }
  if (!meets_wall(player, player.xscale)) return;
  go_into(player, states::bump, player.spr_bump);
  player.hsp = -2.5 * player.xscale;
  player.vsp = -3;
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  make<obj_skateboarddebris1>(player.x, player.y);
  make<obj_skateboarddebris2>(player.x, player.y);
}

// ---- Meteor ------------------------------------------------------------------------------------

// The blow throws up all enemies in view.
static void strike_ground(obj_player& player) {
  player.show(spr_meteorpep_land);
  player.movespeed = 0;
  shake(10, 30);
  for (auto& enemy : all<obj_baddie>())
    if (point_in_camera(enemy.x, enemy.y)) {
      enemy.vsp = -7;
      enemy.hsp = 0;
    }
}

// The meteor flies against the way that the player faces, faster and faster, until it hits a wall.
static void scr_player_meteorpep(obj_player& player) {
  player.vsp = 0;
  player.landAnim = true;
  player.frame_speed = 0.35;
  if (player.ended(spr_meteorpep_impact)) player.sprite = spr_meteorpep_flying;
  const bool flies = player.sprite == spr_meteorpep_flying;
  if (flies && player.movespeed <= 20) ++player.movespeed;
  player.hsp = flies ? std::floor(-player.xscale * player.movespeed) : 0;
  if (meets_wall(player, sign(player.hsp))) strike_ground(player);
  if (player.ended(spr_meteorpep_land)) player.state = states::normal;
}

// ---- Their states ------------------------------------------------------------------------------

static const AddedRows<StateRow> forms = {
    {states::knightpepattack, scr_player_knightpepattack,
     traits::knight | traits::attacks | traits::deadly | traits::rams},
    {states::ghostpossess, scr_player_ghostpossess, traits::ghostly | traits::led},
    {states::ridecow, scr_player_ridecow},
    {states::stringfling, scr_player_stringfling},
    {states::skateboard, scr_player_skateboard, traits::attacks | traits::deadly},
    {states::meteorpep, scr_player_meteorpep},
};
