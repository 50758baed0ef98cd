// The knight's lunge, as in earlier editions.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/form.h"

static void slow_down_lunge(obj_player& player) {
  // A wall takes all the speed at once. Without one, the air brakes him less than the ground: a
  // speed of 6 lasts 20 frames on the ground and 30 above it.
  if (meets_wall(player, player.hsp, {Gives::breakable})) player.movespeed = 0;
  else player.movespeed = Approach(player.movespeed, 0, player.grounded ? 0.3 : 0.2);
}

static void slide_downhill(obj_player& player) {
  const int way = downhill(player);
  const bool gets_armour = player.sprite == player.spr_knightpepthunder;
  // `way` is 0 without a slope, and otherwise the side he turns to, so he may slide back the way
  // he came.
  if (way == 0 || gets_armour) return;
  go_into(player, states::knightpepslopes, player.spr_knightpepdownslope);
  player.xscale = way;
  player.movespeed = 2;
}

static void jump_out_of_lunge(obj_player& player) {
  if (player.grounded) player.doublejump = false;
  if (!player.key_jump) return;
  if (player.stands()) {
    go_into(player, states::knightpepslopes, spr_knightpep_doublejump);
    // If `slide_downhill` has just set the speed to 2, it rises to 8 here. A faster lunge keeps
    // its speed, such as 10.
    player.movespeed = std::max(player.movespeed, 8.0);
    player.vsp = player.jump_speed;
  } else if (!player.grounded && !player.doublejump) {
    go_into(player, states::knightpep, player.spr_knightpepjump);
  }
}

// The lunge ends at a standstill, on a slope and with a jump. If several of these happen at once, the last one in this
// order counts.
static void scr_player_knightpepattack(obj_player& player) {
  prolong_safety(player);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = player.at_last_frame() ? 0 : 0.35;
  // Read before `slow_down_lunge`, so a speed that falls to 0 in this frame ends the lunge in the
  // next one.
  const bool stands_still = player.movespeed <= 0;
  if (stands_still) go_into(player, states::knightpep, player.spr_knightpepidle);
  slow_down_lunge(player);
  slide_downhill(player);
  jump_out_of_lunge(player);
}

static const AddedRows<StateRow> knights_lunge = {
    {states::knightpepattack, scr_player_knightpepattack,
     traits::knight | traits::attacks | traits::deadly | traits::rams},
};
