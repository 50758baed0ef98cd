// Poses and small moves of earlier editions. Only the console puts the player into these states.

#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/movers/water.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static void scr_player_bossdefeat(obj_player&) {}  // the player keeps his pose

static void scr_player_smirk(obj_player& player) {
  player.sprite = spr_player_smirk;
  player.frame_speed = 0.35;
}

static bool any_toppin_follows() {
  return global.shroomfollow || global.cheesefollow || global.tomatofollow || global.sausagefollow ||
         global.pineapplefollow;
}

// The player stands until no toppin follows him any more.
static void scr_player_pizzathrow(obj_player& player) {
  player.xscale = -1;
  player.hsp = player.movespeed = 0;
  player.jumpstop = false;
  if (any_toppin_follows()) return;
  player.state = states::normal;
  player.landAnim = false;
  player.frame = 0;
}

// The player slips along the floor, and can steer only in the air.
static void scr_player_estampede(obj_player& player) {
  player.hsp = player.movespeed;
  player.move = player.key_left + player.key_right;
  if (player.grounded) {
    player.movespeed = Approach(player.movespeed, 0, 0.5);
    player.sprite = player.spr_slipbanan2;
    if (player.at_last_frame() && std::abs(player.hsp) < 2) player.state = states::normal;
  } else {
    player.movespeed = Approach(player.movespeed, 6 * player.move, 0.5);
  }
}

// The player runs on a ball, slowly at first.
static void scr_player_runonball(obj_player& player) {
  player.sprite = spr_player_slipnslide;
  static int frames_on_ball = 0;  // one count is enough, as one player plays
  if (player.prevstate != player.state) frames_on_ball = 0;
  if (!player.key_attack || !player.grounded) return;
  constexpr int slow_start = 35;  // frames
  ++frames_on_ball;
  player.movespeed = frames_on_ball <= slow_start ? 4 : 6;
}

static void scr_player_boulder(obj_player& player) { player.visible = false; }  // the boulder hides him

// The player slides for as long as a current carries him.
static void scr_player_current(obj_player& player) {
  player.sprite = spr_player_slipnslide;
  if (!player.touching<obj_current>()) player.state = states::normal;
}

// The player hangs on a hook until he jumps.
static void scr_player_hook(obj_player& player) {
  if (!player.key_jump) return;
  player.state = states::jump;
  player.sprite = player.spr_jump;
  player.vsp = player.jump_speed;
}

// In kung fu, the player blocks blows while attack is held.
static void scr_player_blockstance(obj_player& player) {
  player.hsp = Approach(player.hsp, 0, 0.5);
  if (player.ended(spr_player_airattackstart)) player.sprite = spr_player_airattack;
  if (!player.key_attack) player.state = states::normal;
}

// A jump off a string. The keys steer it.
static void scr_player_stringjump(obj_player& player) {
  player.move = player.key_left + player.key_right;
  const bool brakes = player.movespeed * player.move < 0;
  player.movespeed = Approach(player.movespeed, 8 * player.move, brakes ? 0.5 : 0.25);
  if (player.scr_solid(player.x + sign(player.movespeed), player.y)) player.movespeed = 0;
  player.hsp = player.movespeed;
  if (!player.stands()) return;
  player.state = states::normal;
  player.movespeed = std::abs(player.movespeed);
  player.sprite = player.spr_land;
  create_particle(player.x, player.y, Puff::landing);
}

static const AddedRows<StateRow> moves = {
    {states::bossdefeat, scr_player_bossdefeat},
    {states::pizzathrow, scr_player_pizzathrow},
    {states::smirk, scr_player_smirk},
    {states::stringjump, scr_player_stringjump},
    {states::hook, scr_player_hook},
    {states::current, scr_player_current},
    {states::boulder, scr_player_boulder},
    {states::runonball, scr_player_runonball},
    {states::blockstance, scr_player_blockstance},
    {states::estampede, scr_player_estampede},
    // These have no script: only their traits count.
    {states::lungeattack, nullptr, traits::grabs | traits::rams | traits::blurred},
    {states::tacklecharge, nullptr,
     traits::attacks | traits::deadly | traits::frightening | traits::rams | traits::trailed},
};
