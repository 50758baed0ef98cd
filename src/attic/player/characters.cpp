// The moves of two characters that cannot be chosen. Only the console gets there.

#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- The character "M" charges with his shoulder -----------------------------------------------

static void charge_with_key(obj_player& player) {
  // Does nothing without the key or in front of a wall. `scr_player_shoulderbash` leaves at a
  // wall, too, so a charge begun there would end at once.
  if (!player.key_attack || player.faces_wall()) return;
  if (player.move != 0) player.xscale = player.move;
  player.state = states::shoulderbash;
  player.show(spr_dizirozad_shoulderstart);
}

// The order of the cases matters: the first one catches speed above 6, so `gain` and `loss` apply
// only up to 6. With the values for walking, 0.25 and 0.5, he needs 24 steps from 0 to 6 and 12
// back to 0. In the air, 0.15 and 0.25 make that 40 and 24.
static double next_pace(const obj_player& player, double gain, double loss) {
  constexpr double top_speed = 6;
  if (player.movespeed > top_speed) return Approach(player.movespeed, top_speed, 0.3);
  if (player.move == player.xscale) return Approach(player.movespeed, top_speed, gain);
  return Approach(player.movespeed, 0, loss);
}

static void move_as_m(obj_player& player, double gain, double loss) {
  player.move = player.key_left + player.key_right;
  // Must come before `next_pace`, which adds speed only if `move` equals `xscale`. Without this
  // turn, a player who stands and presses the key behind him would stay at speed 0.
  if (player.movespeed == 0 && player.move != 0) player.xscale = player.move;
  player.movespeed = next_pace(player, gain, loss);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.35;
}

// Picks the picture first, then lets falling, jumping and the charge replace it in this order. The
// later one wins if several happen in one step.
static void walk_as_m(obj_player& player) {
  player.sprite = player.movespeed > 0 ? player.spr_move : player.spr_idle;
  constexpr int left_foot_lands = 4, right_foot_lands = 11;  // drawings of the walk
  const bool foot_lands = player.picture() == left_foot_lands || player.picture() == right_foot_lands;
  // The two drawing numbers mean a footfall only in `spr_move`, so the sprite is tested along with
  // them.
  if (player.sprite == player.spr_move && foot_lands)
    instance_create_unique<obj_cloudeffect>(player.x, player.y + 38);
  if (!player.grounded) {
    player.state = states::jump;
    player.sprite = player.spr_fall;
  }
  if (player.input_buffer_jump > 0 && player.can_jump) {
    player.state = states::jump;
    player.jump_off();
    make<obj_highjumpcloud2>(player.x, player.y);
  }
  move_as_m(player, 0.25, 0.5);
  charge_with_key(player);
}

// Works through the step in a fixed order: landing, ground pound, movement, charge, taunt. A later
// part can replace the state that an earlier one has set.
static void fly_as_m(obj_player& player) {
  player.cut_jump(20);
  if (player.stands()) {
    player.state = states::normal;
    make<obj_landcloud>(player.x, player.y);
  }
  if (scr_check_groundpound(player)) {
    player.state = states::freefall;
    player.freefallsmash = 12;
    player.vsp = 14;
    player.sprite = player.spr_bodyslamfall;
  }
  move_as_m(player, 0.15, 0.25);
  charge_with_key(player);
  scr_dotaunt(player);
}

// True keeps the state's own script from running, so `walk_as_m` and `fly_as_m` must do all that
// the two states need, movement included. The charge is not among these states and runs through
// its row at the end.
static const AddedRows<StandIn> moves_of_m = {[](obj_player& player) {
  if (player.character != "M" || !player.in(states::normal, states::jump)) return false;
  if (player.state == states::normal) walk_as_m(player);
  else fly_as_m(player);
  return true;  // in place of the state's own script
}};

static void scr_player_shoulderbash(obj_player& player) {
  // Kept from before the sprite is swapped below. The step that ends the wind-up thus still has
  // speed 12 and ignores a released key.
  const bool winds_up = player.sprite == spr_dizirozad_shoulderstart;
  // From the second phase on, the speed goes 11.5, 11, 10.5, 10 and stays there.
  player.movespeed = winds_up ? 12 : Approach(player.movespeed, 10, 0.5);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.35;
  if (player.ended(spr_dizirozad_shoulderstart)) player.sprite = spr_dizirozad_shoulderloop;
  const bool lets_go = !winds_up && !player.key_attack;
  if (lets_go || player.faces_wall()) player.state = states::normal;
  player.cut_jump(20);
  // Sets no state, so a charge goes on in the air. Setting the buffer to 0 uses the press up;
  // otherwise it could count again in a later step.
  if (player.input_buffer_jump > 0 && player.can_jump) {
    player.input_buffer_jump = 0;
    player.jumpstop = false;
    player.vsp = player.jump_speed;
    scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  }
  player.leave_cloud(obj_dashcloud::kind);
}

// ---- The character "V" shoots and throws dynamite ----------------------------------------------

static bool has_thrown_dynamite(const obj_player& player) {
  // Compares the owner, so another player's stick doesn't keep this one from throwing.
  for (const auto& stick : all<obj_dynamite>())
    if (stick.playerid == AnyRef(player)) return true;
  return false;
}

// The stick drops straight down from a crouch, flies at 6 otherwise, and gets 4 more than a
// runner's own speed, so that he doesn't catch up with it at once: at 10 it flies at 14. The old
// state decides this, so it has to be read before `dynamite` is set.
static void throw_dynamite(obj_player& player, bool runs) {
  double speed = player.state == states::crouch ? 0 : 6;
  if (runs) speed = player.movespeed + 4;
  auto& stick = make<obj_dynamite>(player.x, player.y);
  stick.playerid = &player;
  stick.scale_x = player.xscale;
  stick.vsp = -6;
  stick.movespeed = speed;
  if (runs) player.vsp = -5;
  player.state = states::dynamite;
  player.show(spr_playerV_dynamitethrow);
}

// Works only from the states listed here. As `revolver` and `dynamite` are not among them, a
// weapon in use can't be started again by another press. Dynamite goes first, but while his last
// stick exists, the test falls through to the revolver.
static void use_weapon(obj_player& player) {
  const bool runs = player.in(states::mach1, states::mach2, states::mach3);
  if (!runs && !player.in(states::normal, states::jump, states::crouch)) return;
  if (player.key_shoot2 && !has_thrown_dynamite(player)) {
    throw_dynamite(player, runs);
  } else if (player.key_slap2) {
    // Uses the slap up, as the script of the state runs as well and should not find the same
    // press.
    player.input_buffer_slap = 0;
    player.state = states::revolver;
    player.show(spr_playerV_revolverstart);
  }
}

static const AddedRows<StandIn> weapons_of_v = {[](obj_player& player) {
  if (player.character == "V") use_weapon(player);
  return false;  // the script of his state runs, too
}};

static void scr_player_dynamite(obj_player& player) {
  if (player.grounded) player.movespeed = std::max(player.movespeed - 0.1, 0.0);
  // On the ground he stands still at once, although `movespeed` sinks by only 0.1 a step. In the
  // air he keeps flying at that speed.
  player.hsp = player.grounded ? 0 : player.xscale * player.movespeed;
  player.frame_speed = 0.4;
  // `hsp` is 0 on the ground, so only a throw that ends in the air can go over into `mach2`.
  if (player.at_last_frame()) player.state = player.key_attack && player.hsp != 0 ? states::mach2 : states::normal;
}

// The player draws the revolver and holds it ready. When the key is let go, he fires, and puts it away again.
static void scr_player_revolver(obj_player& player) {
  if (player.grounded) player.movespeed = std::max(player.movespeed - 0.1, 0.0);
  player.hsp = player.xscale * player.movespeed;
  player.frame_speed = 0.4;
  // Both pictures count as ready below, so a key let go while he still draws fires at once,
  // without waiting for the hold.
  if (player.ended(spr_playerV_revolverstart)) player.sprite = spr_playerV_revolverhold;
  const bool is_ready = player.shows(spr_playerV_revolverstart, spr_playerV_revolverhold);
  const bool has_fired_in_air = player.sprite == spr_playerV_airrevolver;
  // One branch at most runs in a step. The picture chosen for the shot decides how it ends: the
  // one on the ground plays out and leaves him at speed 2, the one in the air ends at its last
  // frame or as soon as he lands.
  if (is_ready && !player.key_slap) {
    player.show(player.grounded ? spr_playerV_revolvershoot : spr_playerV_airrevolver);
    // The bullet starts 20 ahead of him and 20 below his position: at x = 100 and facing left,
    // with `xscale` -1, that is 80. It takes over his direction.
    make<obj_shotgunbullet>(player.x + 20 * player.xscale, player.y + 20).scale_x = player.xscale;
  } else if (player.ended(spr_playerV_revolvershoot)) {
    player.state = states::normal;
    player.sprite = spr_playerV_revolverend;
    player.movespeed = 2;
  } else if (has_fired_in_air && (player.grounded || player.at_last_frame())) {
    // Speed is lost only on the ground, so a runner who fires in the air still has his pace here
    // and can run on.
    player.state = player.key_attack && reached(player.movespeed, 6) ? states::mach2 : states::normal;
  }
}

static const AddedRows<StateRow> others_moves = {
    {states::shoulderbash, scr_player_shoulderbash, traits::deadly | traits::rams},
    {states::revolver, scr_player_revolver},
    {states::dynamite, scr_player_dynamite},
};
