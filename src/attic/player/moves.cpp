// Moves of earlier editions. Only the console puts the player into these states.

#include "attic/player/forms.h"
#include "attic/player/plans.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/water.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Poses and small moves ---------------------------------------------------------------------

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
  player.movespeed = player.hsp = 0;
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
  int& run_frames = earlier_plans().mach2;
  if (player.prevstate != player.state) run_frames = 0;
  if (!player.key_attack || !player.grounded) return;
  constexpr int slow_start = 35;  // frames
  ++run_frames;
  player.movespeed = run_frames <= slow_start ? 4 : 6;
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
  player.movespeed = Approach(player.movespeed, 8 * player.move, player.movespeed * player.move < 0 ? 0.5 : 0.25);
  if (player.scr_solid(player.x + sign(player.movespeed), player.y)) player.movespeed = 0;
  player.hsp = player.movespeed;
  if (!player.stands()) return;
  player.state = states::normal;
  player.movespeed = std::abs(player.movespeed);
  player.sprite = player.spr_land;
  create_particle(player.x, player.y, Puff::landing);
}

// ---- Running, rolling and falling --------------------------------------------------------------

static void gain_dash_pace(obj_player& player) {
  if (!player.grounded) player.movespeed = 10;
  else if (player.movespeed < 10) player.movespeed = std::min(player.movespeed + 0.5, 10.0);
}

static void jump_out_of_tumble(obj_player& player) {
  player.input_buffer_jump = 0;
  player.jumpstop = false;
  player.vsp = player.jump_speed;
}

static void bounce_off_wall(obj_player& player) {
  player.jumpstop = true;
  player.state = states::jump;
  player.vsp = -4;
  player.sprite = player.spr_suplexbump;
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
}

static void scr_player_dashtumble(obj_player& player) {
  player.landAnim = false;
  player.momemtum = true;
  player.dir = player.xscale;
  player.hsp = player.xscale * player.movespeed;
  gain_dash_pace(player);
  player.frame_speed = 0.35;
  const bool jumps = player.input_buffer_jump > 0 && player.grounded && !player.key_down;
  if (jumps) jump_out_of_tumble(player);
  if (jumps || player.at_last_frame()) {
    player.state = states::mach2;
    if (jumps || !player.grounded) player.sprite = player.spr_mach2jump;
  }
  if (player.faces_wall()) bounce_off_wall(player);  // also out of a jump that has just begun
}

// A wall that does not break, and is no slope
static bool meets_firm_wall(const obj_player& player) {
  const double next = player.x + player.hsp;
  return player.touching<obj_solid>(next, player.y) && !player.touching<obj_slope>(next, player.y) &&
         !player.touching<obj_destructibles>(next, player.y);
}

static void scr_player_faceplant(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  gain_dash_pace(player);
  player.frame_speed = 0.35;
  if (player.at_last_frame()) player.state = player.key_attack ? states::mach2 : states::normal;
  if (player.key_down && player.stands()) {
    player.state = states::crouchslide;
    player.sprite = player.spr_crouchslip;
    player.movespeed = 15;
  }
  if (meets_firm_wall(player)) player.crash(2.5, 3);
  player.leave_cloud(obj_dashcloud2::kind);
}

static void jump_out_of_fall(obj_player& player) {
  player.input_buffer_jump = player.hsp = 0;
  player.stompAnim = player.jumpstop = false;
  player.jumpAnim = true;
  player.state = states::handstandjump;
  player.show(spr_player_hanstandjump);
  create_particle(player.x, player.y, Puff::landing);
}

static void land_hard(obj_player& player) {
  player.state = states::freefallland;
  player.frame = 0;
  player.jumpstop = false;
  shake(20, 40);
  make<obj_bangeffect>(player.x, player.y + 35);
  create_particle(player.x, player.y, Puff::landing);
}

// A fall out of mach 3 keeps its way and its speed. In any other one, the keys steer.
static void scr_player_machfreefall(obj_player& player) {
  bool& keeps_way = earlier_plans().keeps_way;
  if (player.prevstate != player.state) keeps_way = player.prevstate == states::mach3;
  player.hsp = (keeps_way ? player.xscale : player.move) * player.movespeed;
  player.movespeed = keeps_way ? 10 : 4;
  player.move = player.key_left + player.key_right;
  player.sprite = spr_player_machfreefall;
  player.frame_speed = 0.5;
  if (player.scr_solid(player.x + player.xscale, player.y)) {
    player.fall_back(2.5, 2.5);
  } else if (player.can_jump && player.input_buffer_jump > 0 && player.vsp > 0) {
    jump_out_of_fall(player);
  } else if (player.grounded) {
    land_hard(player);
  }
}

static void turn_in_mach1(obj_player& player) {
  player.show(player.spr_mach1);
  player.momemtum = false;
  player.movespeed = 6;
  player.xscale = player.move;
}

static void run_in_mach1(obj_player& player) {
  player.movespeed += 0.075;
  if (reached(player.movespeed, 8)) {
    player.state = states::mach2;
    player.puff(Puff::dash);
  }
  if (player.vsp > 0) player.jumpstop = false;
  player.leave_cloud(obj_dashcloud::kind);
  if (player.vsp > 0 && player.sprite != player.spr_mach1) player.show(player.spr_mach1);
  if (player.input_buffer_jump <= 0) return;
  player.input_buffer_jump = 0;
  player.show(player.spr_airdash1);
  player.momemtum = player.jumpAnim = true;
  player.vsp = player.jump_speed;
}

static void slam_out_of_mach1(obj_player& player) {
  player.state = states::freefallprep;
  player.show(player.shotgunAnim ? player.spr_shotgunjump1 : player.spr_bodyslamstart);
  player.vsp = -5;
  if (player.shotgunAnim) scatter_pellets(player, true);
}

// A wall, or a slope that is too steep to run up
static bool meets_steep_wall(const obj_player& player) {
  const double ahead = player.x + player.xscale;
  if (!player.scr_solid(ahead, player.y)) return false;
  return !player.touching<obj_slope>(ahead, player.y) || player.scr_solid_slope(ahead, player.y);
}

// The slowest run, from 6 to 8 pixels a frame. Mach 2 follows. Several rules may set another state: the last one that
// applies wins.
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
    {states::dashtumble, scr_player_dashtumble},
    {states::machfreefall, scr_player_machfreefall, traits::attacks | traits::deadly | traits::trailed},
    {states::faceplant, scr_player_faceplant, traits::deadly | traits::rams},
    {states::mach1, scr_player_mach1, traits::plain | traits::walks_in | traits::stomps},
    // These have no script: only their traits count.
    {states::lungeattack, nullptr, traits::grabs | traits::rams | traits::blurred},
    {states::tacklecharge, nullptr,
     traits::attacks | traits::deadly | traits::frightening | traits::rams | traits::trailed},
};
