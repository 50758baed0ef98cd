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

void obj_player::scr_player_machslide() {
  hsp = xscale * movespeed + conveyor_speed();
  move = key_left + key_right;
  movespeed = std::max(movespeed - 0.4, 0.0);
  if (ended(spr_machslidestart)) sprite = spr_machslide;

  frame_speed = 0.35;
  if (ended(spr_machslideboost) || ended(spr_mach3boost)) {
    if (grounded) frame_speed = 0;
    else sprite = sprite == spr_mach3boost ? spr_mach3boostfall : spr_machslideboostfall;
  }
  landAnim = false;

  if (!reached(movespeed, 1) && shows(spr_machslide, spr_crouchslide)) {
    state = states::normal;
    frame = 0;
    machslideAnim = sprite == spr_machslide;
    movespeed = 0;
  }
  if (shows(spr_machslide, spr_machslidestart) && touching<obj_solid>(x + xscale, y) && !low_step_at(x + xscale))
    splat();
  // `launch`: the run has pulled a hamkuff's chain tight. Only this turn tears it.
  if (sprite != spr_mach3boost) launch = false;
  if (grounded) run_back();
  if (sprite == spr_player_crouchslide && movespeed == 0 && grounded) {
    state = states::normal;
    facehurt = true;
    sprite = spr_facehurtup;
  }
  if (input_buffer_shoot > 0 && shotgunAnim && move != 0) xscale = move;
  shoot_gun(states::normal);
  leave_cloud(obj_dashcloud2::kind, spr_watereffect);
}

// Runs back after a boost. A boost that ends in the air waits for the ground.
void obj_player::run_back() {
  if (ended(spr_machslideboost) || sprite == spr_machslideboostfall) {
    state = states::mach2;
    hsp = 0;
    show(spr_mach);
    xscale = -xscale;
    movespeed = 8;
  }
  if (!ended(spr_mach3boost) && sprite != spr_mach3boostfall) return;
  state = states::mach3;
  xscale = -xscale;
  const bool tears_chain = launch;
  if (tears_chain) {
    show(spr_dashpadmach);
    movespeed = 14;
    launched = true;
    launch = false;
    launch_buffer = 20;
  } else {
    show(spr_mach4);
    hsp = 0;
    movespeed = 12;
  }
}

// ---- Recoil ------------------------------------------------------------------------------------

void obj_player::scr_player_bump() {
  frame_speed = 0.35;
  movespeed = 0;
  if (sprite == spr_wallsplat) {  // hang on the wall for a moment
    hsp = vsp = 0;
    if (at_last_frame()) state = states::normal;
  } else {
    recoil();
  }
  if (state == states::normal && isvavevar) state = states::ratmount;
}

void obj_player::recoil() {
  if (stands()) hsp = 0;
  if (sprite == spr_tumbleend && !grounded) frame = std::min(frame, 3.0);  // the rest shows the landing
  if (sprite == spr_rockethitwall && grounded) frame = frames() - 1;

  const bool rides = shows(spr_player_ratmountbump, spr_lonevavevar_bump);
  const bool is_held = shows(spr_player_catched, spr_boxxedpep_air);  // by what has caught the player
  const bool still_flies = sprite == spr_rockethitwall && !grounded;
  if (at_last_frame() && !rides && !is_held && !still_flies) state = skateboarding ? states::mach2 : states::normal;
  if (rides && stands()) state = states::ratmount;

  const bool has_own_pose =
      rides || is_held || shows(spr_rockethitwall, spr_hitwall, spr_tumbleend, spr_mach, spr_mach4);
  if (!has_own_pose) sprite = skateboarding ? spr_clownbump : spr_bump;
}

// ---- Everything that rolls ---------------------------------------------------------------------

// Off an edge, a roll becomes a dive. Out of that, a press of jump begins a slam.
void obj_player::dive() {
  if (!grounded && shows(spr_crouchslip, spr_machroll, spr_mach2jump, spr_backslide, spr_backslideland)) {
    vsp = 10;
    sprite = spr_dive;
    scr_event_soundeffect(snd_dive, x, y);
  }
  if (sprite == spr_dive && grounded) show(spr_machroll);
  if (sprite == spr_dive && key_jump) {
    state = states::freefall;
    show(spr_poundcancel1);
    dir = xscale;
    vsp = -6;
  }
}

// A tumble keeps a pace of its own, which the keys change a little.
void obj_player::roll_at_pace() {
  double pace = 10;
  if (move == xscale) pace = 12;
  else if (move == -xscale) pace = 8;
  movespeed = Approach(movespeed, pace, 0.25);
}

static void hop_in_roll(obj_player& player) {
  const bool wants_to_hop = player.input_buffer_jump > 0 && player.can_jump;
  if (!wants_to_hop || player.touching<obj_pinballlauncher>() || player.scr_solid(player.x, player.y - 16)) return;
  make<obj_highjumpcloud2>(player.x, player.y).scale_x = player.xscale;
  player.vsp = player.jump_speed;
  player.frame = 0;
}

static bool may_roll_out(const obj_player& player) {
  const bool rolls_on = player.key_down || player.crouchslipbuffer != 0 ||
                        player.shows(player.spr_tumble, player.spr_tumbleend, player.spr_breakdance);
  return !rolls_on && player.grounded && player.state != states::bump && player.has_headroom();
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
  if (sprite == spr_tumble && grounded) roll_at_pace();
  dive();
  constexpr double slowest_roll = 2;
  if (sunk_to(movespeed, slowest_roll) && !shows(spr_tumble, spr_breakdance)) state = states::normal;
  change_roll();
  if (state != states::freefall) roll_into_wall();

  cut_jump(2);
  const bool hurled = is_hurled();
  if (stands() && !hurled) jumpstop = false;
  const bool rolls_freely = sprite == spr_tumble && state != states::bump && hsp != 0 && !hurled;
  if (rolls_freely) hop_in_roll(*this);
  if (crouchslipbuffer > 0) --crouchslipbuffer;
  if (may_roll_out(*this)) roll_out();
  frame_speed = pace_of_roll(*this);
  leave_cloud(obj_dashcloud::kind);
}

void obj_player::change_roll() {
  if (sprite == spr_mach2jump && grounded) show(spr_machroll);
  if (ended(spr_player_Sjumpcancelland)) sprite = spr_player_Sjumpcancelslide;
  if (ended(spr_machroll) && !sunk_to(movespeed, 12)) show(spr_backslideland);
  if (sprite == spr_machroll && !grounded) sprite = spr_mach2jump;
  if (ended(spr_backslideland)) sprite = spr_backslide;
  if (sprite == spr_Sjumpcancel && grounded) sprite = spr_player_Sjumpcancelland;
  if (ended(spr_breakdance)) {
    puff(Puff::dash);
    movespeed = 12;
    sprite = spr_breakdancesuper;
  }
}

void obj_player::roll_into_wall() {
  const double next = x + hsp;
  const bool gives_way = touching<obj_rollblock>(next, y) || touching<obj_destructibles>(next, y) ||
                         (sprite == spr_tumble && touching<obj_rattumble>(next, y));
  const bool wall = scr_solid(x + xscale, y) && !low_step_at(x + xscale);  // also a slope that meets the ceiling
  const bool stops = (wall && !gives_way) || touching<obj_timedgate>();
  if (!stops) return;
  state = states::bump;
  hsp = movespeed = 0;
  if (sprite == spr_tumble) {
    sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
    landAnim = false;
    show(spr_tumbleend);
    hsp = -2 * xscale;
    vsp = -3;
    jumpstop = true;
  } else {
    splat();
  }
}

void obj_player::roll_out() {
  if (key_attack) {
    make<obj_jumpdust>(x, y).scale_x = xscale;
    state = reached(movespeed, 12) ? states::mach3 : states::mach2;
    show(spr_rollgetup);
    scr_event_soundeffect(rollgetupsnd, x, y);
  } else if (vsp > 0) {
    const bool skids = !sunk_to(movespeed, 6);
    state = skids ? states::machslide : states::normal;
    if (skids) show(spr_machslidestart);
  }
}
