// Mach 1 of earlier editions: the slowest run, from 6 to 8 pixels a frame. Mach 2 follows. Only the console puts the
// player into this state.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"

// Whether a wall of any kind is right ahead, or a slope that is too steep to run up
static bool meets_steep_wall(const obj_player& player) {
  const double ahead = player.x + player.xscale;
  if (!player.scr_solid(ahead, player.y)) return false;
  return !player.touching<obj_slope>(ahead, player.y) || player.scr_solid_slope(ahead, player.y);
}

static void turn_in_mach1(obj_player& player) {
  player.show(player.spr_mach1);
  player.momemtum = false;
  player.movespeed = 6;
  player.xscale = player.move;
}

static void jump_in_mach1(obj_player& player) {
  take_off(player, player.jump_speed);
  player.show(player.spr_airdash1);
  player.momemtum = true;
  player.jumpAnim = true;
}

static void run_in_mach1(obj_player& player) {
  player.movespeed += 0.075;
  if (reached(player.movespeed, 8)) {
    player.state = states::mach2;
    player.puff(Puff::dash);
  }
  player.leave_cloud(obj_dashcloud::kind);
  if (player.stands()) {
    player.jumpstop = false;
    if (player.sprite != player.spr_mach1) player.show(player.spr_mach1);
  }
  if (player.input_buffer_jump > 0) jump_in_mach1(player);
}

static void slam_out_of_mach1(obj_player& player) {
  player.state = states::freefallprep;
  player.show(player.shotgunAnim ? player.spr_shotgunjump1 : player.spr_bodyslamstart);
  player.vsp = -5;
  if (player.shotgunAnim) scatter_pellets(player, /*down=*/true);
}

// If the run ends and a slam or a taunt begins in the same frame, the last one in this order counts.
static void scr_player_mach1(obj_player& player) {
  player.frame_speed = 0.5;
  player.landAnim = false;
  player.dir = player.xscale;
  player.move = player.key_left + player.key_right;
  if (meets_steep_wall(player)) {
    player.state = states::normal;
    player.movespeed = 0;
  }
  player.hsp = player.xscale * player.movespeed + player.conveyor_speed();
  if (player.move == -player.xscale) turn_in_mach1(player);
  if (player.grounded) run_in_mach1(player);
  else if (player.sprite != player.spr_airdash1) player.sprite = player.spr_airdash2;
  if (player.ended(player.spr_airdash1)) player.sprite = player.spr_airdash2;
  if (!player.key_attack) {
    player.state = states::normal;
    player.frame = 0;
  }
  player.cut_jump(20);
  if (scr_check_groundpound(player) && !player.grounded) slam_out_of_mach1(player);
  scr_dotaunt(player);
}

static const AddedRows<StateRow> mach1 = {
    {states::mach1, scr_player_mach1, traits::plain | traits::walks_in | traits::stomps},
};
