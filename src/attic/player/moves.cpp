// Small moves and forms of earlier editions. Only the console puts the player into these states.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "level/cycle/run/record.h"
#include "level/objects/movers/water.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Standing still ----------------------------------------------------------------------------

static void scr_player_bossdefeat(obj_player&) {}  // the player keeps his pose
static void scr_player_boulder(obj_player& player) { player.visible = false; }  // the boulder hides him

static void scr_player_smirk(obj_player& player) {
  player.sprite = spr_player_smirk;
  player.frame_speed = 0.35;
}

// The player stands until no toppin follows him any more.
static void scr_player_pizzathrow(obj_player& player) {
  player.xscale = -1;
  player.hsp = player.movespeed = 0;
  player.jumpstop = false;
  if (count_of(freed_toppins()) > 0) return;
  player.state = states::normal;
  player.landAnim = false;
  player.frame = 0;
}

// A ghost is unseen as long as it possesses somebody.
static void scr_player_ghostpossess(obj_player& player) {
  player.hsp = 0;
  player.visible = !player.possessID;
  if (player.visible) go_into(player, states::ghost, player.spr_ghostidle);
}

// ---- Sliding and running -----------------------------------------------------------------------

// The player slips along the floor, and can steer only in the air.
static void scr_player_estampede(obj_player& player) {
  player.hsp = player.movespeed;
  player.move = player.key_left + player.key_right;
  if (!player.grounded) {
    player.movespeed = Approach(player.movespeed, 6 * player.move, 0.5);
    return;
  }
  player.movespeed = Approach(player.movespeed, 0, 0.5);
  player.sprite = player.spr_slipbanan2;
  const bool has_slowed_down = std::abs(player.hsp) < 2;
  if (player.at_last_frame() && has_slowed_down) player.state = states::normal;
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

// The player slides for as long as a current carries him.
static void scr_player_current(obj_player& player) {
  player.sprite = spr_player_slipnslide;
  if (!player.touching<obj_current>()) player.state = states::normal;
}

// ---- Hanging and falling -----------------------------------------------------------------------

// The player hangs on a hook until he jumps.
static void scr_player_hook(obj_player& player) {
  if (!player.key_jump) return;
  player.state = states::jump;
  player.sprite = player.spr_jump;
  player.vsp = player.jump_speed;
}

// There are no cows to ride, so the player falls at once.
static void scr_player_ridecow(obj_player& player) {
  player.doublejump = false;
  player.hsp = player.vsp = player.movespeed = 0;
  const bool with_hen = traits_of(player.prevstate) & traits::with_hen;
  go_into(player, with_hen ? states::mortjump : states::jump, player.spr_fall);
}

// The player sinks slowly on a string. He moves by the keys and the speed of the frame before.
static void scr_player_stringfling(obj_player& player) {
  player.sprite = spr_player_mrpinch;
  player.frame_speed = 0.35;
  player.hsp = player.move * player.movespeed;
  player.movespeed = 2;
  player.vsp = 2;
  face_keys(player);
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
    {states::boulder, scr_player_boulder},
    {states::smirk, scr_player_smirk},
    {states::pizzathrow, scr_player_pizzathrow},
    {states::ghostpossess, scr_player_ghostpossess, traits::ghostly | traits::led},
    {states::estampede, scr_player_estampede},
    {states::runonball, scr_player_runonball},
    {states::current, scr_player_current},
    {states::hook, scr_player_hook},
    {states::ridecow, scr_player_ridecow},
    {states::stringfling, scr_player_stringfling},
    {states::stringjump, scr_player_stringjump},
    // These have no script: only their traits count.
    {states::lungeattack, nullptr, traits::grabs | traits::rams | traits::blurred},
    {states::tacklecharge, nullptr,
     traits::attacks | traits::deadly | traits::frightening | traits::rams | traits::trailed},
};
