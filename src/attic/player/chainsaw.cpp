// The chainsaw as it worked in earlier editions.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The dash: the player revs the chainsaw, leaps, dashes ahead, and reels back from a wall ----
// All this is one state. The player's picture tells how far he is.

static bool revs_chainsaw(const obj_player& player) {
  return player.shows(spr_player_chainsawrev, spr_player_chainsawidle);
}
static bool reels_back(const obj_player& player) { return player.sprite == spr_player_chainsawhitwall; }

static void leap_with_chainsaw(obj_player& player) {
  player.show(spr_player_chainsawdashstart);
  player.vsp = -5;
}

// The player revs the chainsaw for as long as its key is held, and then leaps.
static void rev_or_leap(obj_player& player) {
  if (player.grounded) player.movespeed = Approach(player.movespeed, 0, 1);
  if (player.ended(spr_player_chainsawrev)) player.sprite = spr_player_chainsawidle;
  if (player.sprite != spr_player_chainsawidle) return;
  face_keys(player);
  if (!player.key_chainsaw) leap_with_chainsaw(player);
}

static void begin_chainsaw_dash(obj_player& player) {
  make<obj_superdashcloud>(player.x, player.y).scale_x = player.xscale;
  player.puff(Puff::grab);
  player.show(spr_player_chainsawdash);
  player.movespeed = std::max(player.movespeed, 12.0);
}

static void hit_wall_with_chainsaw(obj_player& player) {
  shake(10, 30);
  player.show(spr_player_chainsawhitwall);
  player.movespeed = -4;
  player.vsp = -6;
}

// The dash goes over into a run if the key is held. After a wall, the player stands.
static void end_chainsaw_dash(obj_player& player) {
  if (player.ended(spr_player_chainsawhit) || player.ended(spr_player_chainsawdash))
    player.state = player.key_attack ? states::mach2 : states::normal;
  if (reels_back(player) && player.at_last_frame()) {
    player.state = states::normal;
    player.movespeed = 0;
  }
}

static void scr_player_chainsawbump(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  if (revs_chainsaw(player)) rev_or_leap(player);
  if (player.ended(spr_player_chainsawdashstart)) begin_chainsaw_dash(player);
  const bool dashes = player.sprite == spr_player_chainsawdash;  // before a wall or a jump may end the dash
  if (dashes && player.movespeed < 20) player.movespeed += 0.1;
  if (!reels_back(player) && meets_wall(player, player.xscale, {Gives::breakable})) hit_wall_with_chainsaw(player);
  if (player.key_jump && player.grounded) {
    go_into(player, states::mach2, player.spr_mach2jump);
    player.jumpstop = false;
    player.vsp = player.jump_speed;
  }
  instance_create_unique<obj_chainsawpuff>(player.x, player.y);
  end_chainsaw_dash(player);
  player.frame_speed = dashes ? 0.4 + 0.01 * player.movespeed : 0.4;
}

// ---- The ride: the player stands on the chainsaw for as long as down is held -------------------

static void fall_off_chainsaw(obj_player& player) {
  go_into(player, states::chainsawbump, spr_player_chainsawhitwall);
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y);
  player.movespeed = 0;
  player.hsp = -2.5 * player.xscale;
  player.vsp = -3;
}

static void scr_player_chainsawpogo(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.35;
  player.landAnim = true;
  if (player.jumpAnim) stop_at_ceiling(player);
  if (player.ended(spr_player_chainsawpogo1) || player.ended(spr_player_chainsawpogobounce))
    player.sprite = spr_player_chainsawpogo2;
  if (meets_wall(player, player.xscale)) {
    fall_off_chainsaw(player);
  } else if (!player.key_down) {
    go_into(player, states::jump, spr_player_chainsawair);
    player.hit_stop(1);
  }
  face_keys(player);
}

static const AddedRows<StateRow> chainsaw = {
    {states::chainsawbump, scr_player_chainsawbump,
     traits::deadly | traits::frightening | traits::rams | traits::trailed | traits::safe_on_foot},
    {states::chainsawpogo, scr_player_chainsawpogo},
};
