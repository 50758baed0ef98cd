// Carrying what a grab dash has caught, which the code calls hauling. A heavy load slows the player down, and out of a
// full run he whirls his catch round. A grabbed enemy attaches itself to him, and then follows his state and picture.

#include "frame/utilities.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static bool whirls(const obj_player& player) { return player.sprite == player.spr_swingding; }

// ---- Walking and jumping with a load -----------------------------------------------------------

static void gain_hauling_pace(obj_player& player) {
  if (player.move == 0) {
    player.movespeed = 0;
  } else if (player.heavy) {
    constexpr double heavy_pace = 2;
    const bool is_too_fast = player.movespeed > heavy_pace;
    player.movespeed = Approach(player.movespeed, heavy_pace, is_too_fast ? 1 : 0.25);
  } else {
    gain_pace(player);
    lose_pace_above(player, 6);
  }
}

static void haul_on_ground(obj_player& player) {
  player.hsp = player.move * player.movespeed + player.conveyor_speed();
  gain_hauling_pace(player);
  if (player.move != 0) player.xscale = player.move;
  slow_down_after_turn(player);
}

static void haul_in_air(obj_player& player) {
  if (player.move == -player.xscale) player.movespeed = 2;
  const double way = player.momemtum ? player.xscale : player.move;
  player.hsp = way * player.movespeed + player.conveyor_speed();
  if (player.move == 0) return;
  player.movespeed = Approach(player.movespeed, 6, 0.5);
  if (player.scr_solid(player.x + player.move, player.y)) player.movespeed = 0;
  player.xscale = player.move;
}

// A turn slows the player down: on the ground in the same frame, in the air in the next one.
static void haul(obj_player& player) {
  slow_down_after_turn(player);
  if (player.grounded) haul_on_ground(player);
  else haul_in_air(player);
  player.landAnim = true;
  player.cut_jump(20);
  if (player.jumpAnim) stop_at_ceiling(player);
}

static void jump_with_load(obj_player& player) {
  player.leap(player.spr_haulingjump);
  make<obj_highjumpcloud2>(player.x, player.y);
  if (player.heavy) player.vsp = -6;
}

// Goes on from one pose to the next, and sometimes past it in the same frame: a load that has been lifted in the air is
// shown falling at once.
static void change_pose_with_load(obj_player& player) {
  const auto walks = [&player] { return player.shows(player.spr_haulingidle, player.spr_haulingwalk); };
  if (player.grounded && walks())
    player.sprite = player.move != 0 ? player.spr_haulingwalk : player.spr_haulingidle;
  if (player.ended(player.spr_haulingstart)) player.sprite = player.spr_haulingidle;
  const bool walks_off_edge = !player.grounded && walks();
  if (player.ended(player.spr_haulingjump) || walks_off_edge) player.sprite = player.spr_haulingfall;
  if (player.stands() && player.shows(player.spr_haulingfall, player.spr_haulingjump))
    player.sprite = player.spr_haulingland;
  if (player.ended(player.spr_haulingland)) player.sprite = player.spr_haulingidle;
}

static bool sets_foot_down(const obj_player& player) {
  const bool is_down = player.picture() == 4 || player.picture() == 10;  // of spr_haulingwalk
  return player.grounded && player.move != 0 && is_down;
}

// ---- The whirl ---------------------------------------------------------------------------------

// The whirl is heard once a turn.
static void sound_whirl(obj_player& player) {
  const bool begins_turn = player.picture() == 0;
  if (begins_turn) {
    if (player.spinsndbuffer == 0) sound_event_one_shot_3d("event:/sfx/pep/spin", player.x, player.y);
    player.spinsndbuffer = 5;
  } else if (player.spinsndbuffer > 0) {
    --player.spinsndbuffer;
  }
}

// Swings an enemy that was grabbed in full run round and round, until the speed is gone.
static void whirl(obj_player& player) {
  if (player.grounded) {
    slow_down_after_turn(player);  // still in the run, if the dash has caught the enemy in its first frame
    if (player.heavy) gain_hauling_pace(player);
    player.movespeed = Approach(player.movespeed, 0, 0.25);
  }
  // At a speed of exactly 2, the player walks on. A whirl that misses this speed goes on until he stands.
  const bool is_at_walking_speed = std::abs(player.movespeed - 2) <= tolerance;
  if (sunk_to(player.movespeed, 0) || is_at_walking_speed) player.sprite = player.spr_haulingidle;
  ++player.swingdingendcooldown;
  player.hsp = player.xscale * player.movespeed;
  sound_whirl(player);
  if (player.faces_wall()) player.swingdingthrow = true;
  for (auto& block : player.all_touching<obj_destructibles>(player.x + player.xscale, player.y)) destroy(block);
}

// ---- The end of carrying -----------------------------------------------------------------------

static Sprite pose_of_blow(const obj_player& player) {
  if (player.key_up) return player.spr_uppercutfinishingblow;
  return chance.one_of({player.spr_finishingblow1, player.spr_finishingblow2, player.spr_finishingblow3,
                        player.spr_finishingblow4, player.spr_finishingblow5});
}

// A press of slap strikes with the load, or throws it out of the whirl. So does a wall that the whirl has met.
static bool strikes_with_load(const obj_player& player) {
  constexpr int shortest_whirl = 20;  // frames
  const bool may_strike = !whirls(player) || player.swingdingendcooldown > shortest_whirl;
  return (player.input_buffer_slap > 0 && may_strike) || player.swingdingthrow;
}

static void strike(obj_player& player) {
  player.input_buffer_slap = 0;
  player.state = states::finishingblow;
  const double signed_speed = player.xscale * player.movespeed;
  player.hsp = player.movespeed = signed_speed;  // in the finishing blow, `movespeed` has a sign
  const bool out_of_whirl = whirls(player) || player.swingdingthrow;
  if (out_of_whirl) sound_event_instance_stop("event:/sfx/pep/spin");
  player.show(out_of_whirl ? player.spr_swingdingend : pose_of_blow(player));
}

static void begin_piledriver(obj_player& player) {
  player.state = states::superslam;
  player.show(player.spr_piledriver);
  player.frame_speed = 0.35;
  player.dir = player.xscale;
  player.vsp = -5;
}

static bool ducks_with_load(const obj_player& player) {
  const bool is_in_whirl = whirls(player) || player.sprite == player.spr_swingdingend;
  return player.grounded && player.key_down && !is_in_whirl;
}

static void give_up_lost_enemy(obj_player& player) {
  player.state = states::normal;
  player.landAnim = false;
  player.frame = 0;
}

// ---- The frame ---------------------------------------------------------------------------------

static double frame_speed_of_hauling(const obj_player& player) {
  if (!whirls(player)) return 0.35;
  return player.heavy ? 0.1 : 0.5;
}

void obj_player::scr_player_grab() {
  move = key_left + key_right;
  if (grounded) {
    anger = 100;  // frames for which the player's face still shows the grab
    jumpstop = false;
  }
  if (whirls(*this)) whirl(*this);
  else haul(*this);
  const bool wants_to_jump = input_buffer_jump > 0 && can_jump && !key_down && !key_attack;
  if (wants_to_jump && !whirls(*this)) jump_with_load(*this);
  change_pose_with_load(*this);
  frame_speed = frame_speed_of_hauling(*this);

  // If several of these end the carrying, the last one counts.
  if (strikes_with_load(*this)) strike(*this);
  if (!grounded && scr_check_groundpound2(*this)) begin_piledriver(*this);
  if (sets_foot_down(*this)) instance_create_unique<obj_cloudeffect>(x, y + feet_below);
  if (ducks_with_load(*this)) duck();
  if (grabbingenemy && !baddiegrabbedID.exists()) give_up_lost_enemy(*this);
  if (state != states::finishingblow) movespeed = std::abs(movespeed);
}
