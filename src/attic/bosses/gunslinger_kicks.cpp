// The gunslinger's run, and his kicks.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// Top speed of the run, reached after a gradual start. The skid, the run back after it and a jump
// out of the run begin at this speed, as does the dive kick in phase 1.
static constexpr double full_run = 12;  // pixels a frame

// ---- The dive kick -----------------------------------------------------------------------------

static void start_dive(obj_vigilantebossOLD& boss) {
  boss.state = states::crouchslide;
  boss.movespeed = boss.phase == 1 ? full_run : 15;
  boss.show(spr_playerV_divekickstart);
}

// Leaves `movespeed` alone, so the speed of the jump carries over into the dive.
void start_dive_from_above(obj_vigilantebossOLD& boss) {
  boss.state = states::crouchslide;
  boss.show(spr_playerV_dive);
  boss.vsp = 10;
}

// A dive kick ends when he has slid to a stop.
static void dive(obj_vigilantebossOLD& boss) {
  boss.animate();
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.sprite == spr_playerV_divekickstart && boss.at_last_frame()) boss.show(spr_playerV_divekick);
  // Only the ground slows him. A dive from above keeps its whole speed until he lands, and there
  // changes to the picture of the kick.
  if (boss.grounded) {
    if (boss.sprite == spr_playerV_dive) boss.sprite = spr_playerV_divekick;
    boss.movespeed = Approach(boss.movespeed, 0, 0.2);
    if (boss.movespeed == 0) {
      boss.state = states::normal;
      return;
    }
  }
  // No attack is chained in a frame in which he bounces off a wall. `run` and `kick` keep the same
  // rule.
  if (!boss.bounce_off_wall()) chain_next_attack(boss);
}

// ---- The run -----------------------------------------------------------------------------------

void start_run(obj_vigilantebossOLD& boss, obj_vigilantebossOLD::RunPlan plan) {
  boss.enter(states::mach1, spr_playerV_mach1);
  boss.movespeed = 0;
  boss.run_plan = plan;
}

static bool can_kick_target(const obj_vigilantebossOLD& boss) {
  constexpr double in_view = 540;  // pixels, up or down
  double reach = boss.phase == 1 ? 224 : 380;
  // Replaces the reach of either phase, so a run that ends in a jump may leave the ground from
  // farther away.
  if (boss.run_plan.ends_in_jump) reach = 400;
  return boss.grounded && std::abs(boss.target().y - boss.y) <= in_view && boss.gap_to_target() <= reach;
}

// Jumps, to kick from above: see `start_dive_from_above`.
static void jump_out_of_run(obj_vigilantebossOLD& boss) {
  boss.state = states::jump;
  // Full speed even if the run was still gathering it. `jump` turns it into `hsp`.
  boss.movespeed = full_run;
  boss.sticks.left = 0;  // none are thrown in this jump
  boss.jump_off(boss.low_jump);
  // `jump` tells by this picture that he came out of a run, and starts the dive once he falls.
  // With another picture he would not dive.
  boss.show(spr_playerV_bootsjump);
}

static void run(obj_vigilantebossOLD& boss) {
  boss.frame_speed = 0.6;
  // From a standstill, 0.5 a frame reaches 12 after 24 frames.
  boss.movespeed = std::min(boss.movespeed + 0.5, full_run);
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.sprite == spr_playerV_mach1 && boss.at_last_frame()) boss.show(spr_playerV_bootsmove);
  if (boss.grounded && !exists<obj_dashcloud>()) make<obj_dashcloud>(boss.x, boss.y).scale_x = boss.facing();

  // A run past the player does not end in a kick, however near he is. It lasts until a wall is
  // close, and then becomes a skid.
  if (boss.run_plan.past_player) {
    constexpr double room_to_skid = 116;  // pixels
    if (boss.wall_within(room_to_skid)) return start_skid(boss);
  } else if (can_kick_target(boss)) {
    if (boss.run_plan.ends_in_jump) return jump_out_of_run(boss);
    return start_dive(boss);
  }
  if (!boss.bounce_off_wall()) chain_next_attack(boss);
}

void start_skid(obj_vigilantebossOLD& boss) {
  boss.state = states::machslide;
  boss.movespeed = full_run;
  boss.show(spr_playerV_mach2boost);
}

// The gunslinger turns round with the skid, and runs back.
static void skid(obj_vigilantebossOLD& boss) {
  boss.animate();
  boss.movespeed = Approach(boss.movespeed, 0, 0.4);
  boss.hsp = boss.facing() * boss.movespeed;
  // The end of the picture ends the skid, whatever speed is left.
  if (!boss.at_last_frame()) return;
  boss.state = states::mach1;
  boss.show(spr_playerV_bootsmove);
  // Otherwise the way back would end in another skid instead of a kick. `ends_in_jump` stays as
  // planned.
  boss.run_plan.past_player = false;
  boss.movespeed = full_run;
  boss.scale_x = -boss.scale_x;
}

// ---- The flying kick ---------------------------------------------------------------------------

void start_kick(obj_vigilantebossOLD& boss) {
  boss.enter(states::charge, spr_playerV_divekickstart);
  // Keeps him in place while he draws his leg back, since `draw_leg_back` derives `hsp` from it.
  boss.movespeed = 0;
}

static void draw_leg_back(obj_vigilantebossOLD& boss) {
  boss.animate({.usual = 0.35, .in_last_phase = 0.4});
  boss.hsp = boss.facing() * boss.movespeed;
  if (!boss.at_last_frame()) return;
  boss.state = states::punch;
  // `kick` takes off 0.2 a frame, in the air too, so the kick lasts about 85 frames.
  boss.movespeed = 17;
  boss.show(spr_playerV_divekick);
}

static void kick(obj_vigilantebossOLD& boss) {
  boss.animate();
  boss.movespeed = Approach(boss.movespeed, 0, 0.2);
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.movespeed == 0) boss.state = states::normal;
  else if (!boss.bounce_off_wall()) chain_next_attack(boss);
}

// The start functions only set up a state. These rows tie it to the function that carries it on,
// and both dives share one.
static const AddedRows<MoveOf<obj_vigilantebossOLD>> gunslingers_kicks = {
    {states::mach1, run, {.attacks = true, .blurred = true}},
    {states::machslide, skid, {.blurred = true}},
    {states::crouchslide, dive, {.attacks = true, .blurred = true}},
    {states::charge, draw_leg_back, {.attacks = true}},
    {states::punch, kick, {.attacks = true, .blurred = true}},
};
