// What a run turns into: the skid, the two boosts that turn the player round, the recoil from a wall, and all rolls.
// Several of these moves share a state; the pose tells which one it is.

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/movers/launchers.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Skid and turn -----------------------------------------------------------------------------

static void show_skid(obj_player& player) {
  if (player.ended(player.spr_machslidestart)) player.sprite = player.spr_machslide;
  player.frame_speed = 0.35;
  const bool boost_has_ended = player.ended(player.spr_machslideboost) || player.ended(player.spr_mach3boost);
  if (!boost_has_ended) return;
  if (player.grounded) {
    player.frame_speed = 0;
    return;
  }
  const bool at_mach3 = player.sprite == player.spr_mach3boost;
  player.sprite = at_mach3 ? player.spr_mach3boostfall : player.spr_machslideboostfall;
}

static void stop_skidding(obj_player& player) {
  const bool has_nearly_stopped = !reached(player.movespeed, 1);
  if (!has_nearly_stopped || !player.shows(player.spr_machslide, player.spr_crouchslide)) return;
  player.state = states::normal;
  player.frame = 0;
  player.machslideAnim = player.sprite == player.spr_machslide;
  player.movespeed = 0;
}

static void skid_into_wall(obj_player& player) {
  const double ahead = player.x + player.xscale;
  const bool meets_wall = player.touching<obj_solid>(ahead, player.y) && !player.can_step_to(ahead);
  if (meets_wall && player.shows(player.spr_machslide, player.spr_machslidestart)) player.splat();
}

static void run_back_at_mach2(obj_player& player) {
  player.state = states::mach2;
  player.hsp = 0;
  player.show(player.spr_mach);
  player.xscale = -player.xscale;
  player.movespeed = 8;
}

// Only this turn tears the chain of a hamkuff, if the run has pulled it tight (`launch`).
static void run_back_at_mach3(obj_player& player) {
  player.state = states::mach3;
  player.xscale = -player.xscale;
  const bool tears_chain = player.launch;
  if (tears_chain) {
    player.show(player.spr_dashpadmach);
    player.movespeed = 14;
    player.launched = true;
    player.launch = false;
    player.launch_buffer = 20;
  } else {
    player.show(player.spr_mach4);
    player.hsp = 0;
    player.movespeed = 12;
  }
}

// A boost that ends in the air waits for the ground.
static void run_back_after_boost(obj_player& player) {
  if (player.ended(player.spr_machslideboost) || player.sprite == player.spr_machslideboostfall)
    run_back_at_mach2(player);
  else if (player.ended(player.spr_mach3boost) || player.sprite == player.spr_mach3boostfall)
    run_back_at_mach3(player);
}

// The player has slid on his belly into the title screen.
static void get_up_from_belly(obj_player& player) {
  if (player.sprite != spr_player_crouchslide || player.movespeed != 0 || !player.grounded) return;
  player.state = states::normal;
  player.facehurt = true;
  player.sprite = player.spr_facehurtup;
}

// The skid and both boosts share this state. The later rules below replace what earlier ones have chosen.
void obj_player::scr_player_machslide() {
  hsp = xscale * movespeed + conveyor_speed();
  move = key_left + key_right;
  movespeed = std::max(movespeed - 0.4, 0.0);
  landAnim = false;
  show_skid(*this);
  stop_skidding(*this);
  skid_into_wall(*this);
  if (sprite != spr_mach3boost) launch = false;
  if (grounded) run_back_after_boost(*this);
  get_up_from_belly(*this);
  if (input_buffer_shoot > 0 && shotgunAnim && move != 0) xscale = move;
  shoot_gun(states::normal);
  leave_cloud(obj_dashcloud2::kind, spr_watereffect);
}

// ---- Recoil ------------------------------------------------------------------------------------

static void recoil(obj_player& player) {
  if (player.stands()) player.hsp = 0;
  constexpr double last_in_air = 3;  // the later pictures of spr_tumbleend show the landing
  if (player.sprite == player.spr_tumbleend && !player.grounded) player.frame = std::min(player.frame, last_in_air);
  if (player.sprite == player.spr_rockethitwall && player.grounded) player.frame = player.frames() - 1;

  const bool rides = player.shows(spr_player_ratmountbump, spr_lonevavevar_bump);
  const bool is_held = player.shows(spr_player_catched, spr_boxxedpep_air);  // by what has caught the player
  const bool still_flies = player.sprite == player.spr_rockethitwall && !player.grounded;
  if (player.at_last_frame() && !rides && !is_held && !still_flies)
    player.state = player.skateboarding ? states::mach2 : states::normal;
  if (rides && player.stands()) player.state = states::ratmount;

  const bool has_own_pose = rides || is_held ||
                            player.shows(player.spr_rockethitwall, player.spr_hitwall, player.spr_tumbleend,
                                         player.spr_mach, player.spr_mach4);
  if (!has_own_pose) player.sprite = player.skateboarding ? player.spr_clownbump : player.spr_bump;
}

void obj_player::scr_player_bump() {
  frame_speed = 0.35;
  movespeed = 0;
  if (sprite == spr_wallsplat) {  // hang on the wall for a moment
    hsp = vsp = 0;
    if (at_last_frame()) state = states::normal;
  } else {
    recoil(*this);
  }
  if (state == states::normal && isvavevar) state = states::ratmount;
}

// ---- Everything that rolls ---------------------------------------------------------------------

// Off an edge, a roll becomes a dive. Out of that, a press of jump begins a slam.
static void dive(obj_player& player) {
  if (!player.grounded && player.shows(player.spr_crouchslip, player.spr_machroll, player.spr_mach2jump,
                                       player.spr_backslide, player.spr_backslideland)) {
    player.vsp = 10;
    player.sprite = player.spr_dive;
    scr_event_soundeffect(player.snd_dive, player.x, player.y);
  }
  if (player.sprite == player.spr_dive && player.grounded) player.show(player.spr_machroll);
  if (player.sprite == player.spr_dive && player.key_jump) {
    player.state = states::freefall;
    player.show(player.spr_poundcancel1);
    player.dir = player.xscale;
    player.vsp = -6;
  }
}

// A tumble keeps a pace of its own, which the keys change a little.
static void roll_at_pace(obj_player& player) {
  double pace = 10;
  if (player.move == player.xscale) pace = 12;
  else if (player.move == -player.xscale) pace = 8;
  player.movespeed = Approach(player.movespeed, pace, 0.25);
}

// Goes on from pose to pose. No line ends a pose that a line above has just begun.
static void change_roll(obj_player& player) {
  if (player.sprite == player.spr_mach2jump && player.grounded) player.show(player.spr_machroll);
  if (player.ended(spr_player_Sjumpcancelland)) player.sprite = spr_player_Sjumpcancelslide;
  if (player.ended(player.spr_machroll) && !sunk_to(player.movespeed, 12)) player.show(player.spr_backslideland);
  if (player.sprite == player.spr_machroll && !player.grounded) player.sprite = player.spr_mach2jump;
  if (player.ended(player.spr_backslideland)) player.sprite = player.spr_backslide;
  if (player.sprite == player.spr_Sjumpcancel && player.grounded) player.sprite = spr_player_Sjumpcancelland;
  if (player.ended(player.spr_breakdance)) {
    player.puff(Puff::dash);
    player.movespeed = 12;
    player.sprite = player.spr_breakdancesuper;
  }
}

static void hop_in_roll(obj_player& player) {
  const bool wants_to_hop = player.input_buffer_jump > 0 && player.can_jump;
  if (!wants_to_hop || player.touching<obj_pinballlauncher>() || player.scr_solid(player.x, player.y - 16)) return;
  make<obj_highjumpcloud2>(player.x, player.y).scale_x = player.xscale;
  player.vsp = player.jump_speed;
  player.frame = 0;
}

static bool roll_is_stopped(const obj_player& player) {
  if (player.touching<obj_timedgate>()) return true;
  const double next = player.x + player.hsp, beside = player.x + player.xscale;
  const bool gives_way = player.touching<obj_rollblock>(next, player.y) ||
                         player.touching<obj_destructibles>(next, player.y) ||
                         (player.sprite == player.spr_tumble && player.touching<obj_rattumble>(next, player.y));
  // A slope that meets the ceiling is a wall, too.
  return !gives_way && player.scr_solid(beside, player.y) && !player.can_step_to(beside);
}

static void roll_into_wall(obj_player& player) {
  if (!roll_is_stopped(player)) return;
  player.state = states::bump;
  player.hsp = player.movespeed = 0;
  if (player.sprite != player.spr_tumble) return player.splat();
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  player.landAnim = false;
  player.show(player.spr_tumbleend);
  player.hsp = -2 * player.xscale;
  player.vsp = -3;
  player.jumpstop = true;
}

static bool may_roll_out(const obj_player& player) {
  const bool rolls_on = player.key_down || player.crouchslipbuffer != 0 ||
                        player.shows(player.spr_tumble, player.spr_tumbleend, player.spr_breakdance);
  return !rolls_on && player.grounded && player.state != states::bump && player.has_headroom();
}

// Gets up into a run, a skid or a walk. Without dash held, a player who still rises rolls on.
static void roll_out(obj_player& player) {
  if (player.key_attack) {
    make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
    player.state = reached(player.movespeed, 12) ? states::mach3 : states::mach2;
    player.show(player.spr_rollgetup);
    scr_event_soundeffect(player.rollgetupsnd, player.x, player.y);
  } else if (player.vsp > 0) {
    const bool skids = !sunk_to(player.movespeed, 6);
    player.state = skids ? states::machslide : states::normal;
    if (skids) player.show(player.spr_machslidestart);
  }
}

static double pace_of_roll(const obj_player& player) {
  const bool turns_with_speed = player.shows(player.spr_crouchslip, player.spr_breakdancesuper, player.spr_machroll,
                                             player.spr_tumble, player.spr_mach2jump);
  if (turns_with_speed) return player.movespeed / 15;
  return player.ended(player.spr_Sjumpcancel) ? 0 : 0.35;
}

void obj_player::scr_player_tumble() {
  hsp = xscale * movespeed + ride_conveyor();
  move = key_left + key_right;
  if (sprite == spr_tumble && grounded) roll_at_pace(*this);
  dive(*this);
  constexpr double slowest_roll = 2;
  if (sunk_to(movespeed, slowest_roll) && !shows(spr_tumble, spr_breakdance)) state = states::normal;
  change_roll(*this);
  if (state != states::freefall) roll_into_wall(*this);

  cut_jump(2);
  const bool hurled = is_hurled();
  if (stands() && !hurled) jumpstop = false;
  const bool rolls_freely = sprite == spr_tumble && state != states::bump && hsp != 0 && !hurled;
  if (rolls_freely) hop_in_roll(*this);
  if (crouchslipbuffer > 0) --crouchslipbuffer;
  if (may_roll_out(*this)) roll_out(*this);
  frame_speed = pace_of_roll(*this);
  leave_cloud(obj_dashcloud::kind);
}
