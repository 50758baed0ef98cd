// The prankster's stunts on the floor. A jump leads into a spin and a slide, and both of these may end on the
// skateboard.

#include "attic/bosses/prankster.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "sprites.h"

static constexpr double turning_room = 116;  // pixels from a wall at which he turns the skateboard

// ---- The skateboard ----------------------------------------------------------------------------

static void ride(obj_noisebossOLD& boss, Sprite look, double speed) {
  boss.state = states::skateboard;
  boss.movespeed = speed;
  boss.show(look);
}

static void turn_board(obj_noisebossOLD& boss) {
  boss.state = states::skateboardturn;
  boss.movespeed = 12;
  boss.show(spr_playerN_machslideboost);
}

// An angry prankster spins first.
void start_ride(obj_noisebossOLD& boss, int skateboard_turns) {
  boss.plan.skateboard_turns = skateboard_turns;
  if (!boss.angry()) return ride(boss, spr_playerN_mach1, 0);
  spin(boss, boss.spin_speed, states::skateboard);
}

static void boss_noise_skateboard(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.35;
  boss.movespeed = std::min(boss.movespeed + 0.5, 18.0);
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.sprite == spr_playerN_mach1 && boss.at_last_frame()) boss.show(spr_playerN_mach);
  if (boss.plan.skateboard_turns > 0 && boss.wall_within(turning_room)) return turn_board(boss);
  if (boss.bounce_off_wall()) shake(3, 3);
}

static void boss_noise_skateboardturn(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.35;
  boss.movespeed = Approach(boss.movespeed, 0, 0.4);
  boss.hsp = boss.facing() * boss.movespeed;
  if (!boss.at_last_frame()) return;
  boss.scale_x = -boss.scale_x;
  --boss.plan.skateboard_turns;
  if (boss.angry()) ride(boss, spr_playerN_mach3, 15);
  else ride(boss, spr_playerN_mach, 12);
}

// ---- The slide ---------------------------------------------------------------------------------

static void start_slide(obj_noisebossOLD& boss) {
  boss.state = states::crouchslide;
  boss.plan.skateboard_turns = 1;  // if the slide ends on the skateboard
  boss.movespeed = 15;
  boss.show(spr_playerN_crouchslip);
}

static void boss_noise_crouchslide(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.35;
  boss.movespeed = Approach(boss.movespeed, 0, 0.35);
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.slideskateboard && boss.wall_within(turning_room)) return turn_board(boss);
  if (boss.movespeed > 0) boss.bounce_off_wall();
  else if (boss.slideskateboard) ride(boss, spr_playerN_mach1, 0);
  else boss.state = states::normal;
}

// ---- The spin ----------------------------------------------------------------------------------

void spin(obj_noisebossOLD& boss, double speed, int next) {
  boss.after_spin = next;
  boss.state = states::handstandjump;
  boss.movespeed = speed;
  boss.spin_buffer = 18;
  boss.show(spr_playerN_spin);
}

static void end_spin(obj_noisebossOLD& boss) {
  const bool is_in_jump = boss.after_spin == states::jump;
  boss.movespeed = is_in_jump ? 6 : 0;
  boss.state = is_in_jump ? states::jump : states::normal;
  if (is_in_jump) boss.show(spr_playerN_fall);
}

// Breaks the spin off for the ride, or for the next spin.
static void follow_up_spin(obj_noisebossOLD& boss) {
  if (boss.after_spin == states::skateboard) return ride(boss, spr_playerN_mach3, 16);
  --boss.plan.spin_count;
  spin(boss, boss.spin_speed, boss.after_spin);
}

// A spin ends with its picture. Before that, he may slide on, ride away or spin anew.
static void boss_noise_handstandjump(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.35;
  const bool slows_down = boss.after_spin == states::normal || boss.after_spin == states::crouchslide;
  if (slows_down) boss.movespeed = Approach(boss.movespeed, 0, 0.35);
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.at_last_frame()) return end_spin(boss);
  const bool spins_again = boss.plan.spin_count > 0;
  if (!spins_again && boss.after_spin == states::crouchslide && boss.movespeed < 10) return start_slide(boss);
  if (spins_again || boss.after_spin == states::skateboard) {
    --boss.spin_buffer;
    if (boss.spin_buffer <= 0) return follow_up_spin(boss);
  }
  boss.bounce_off_wall();
}

// ---- The jump, with a spin at its top and a slide at its end -----------------------------------

void start_jump(obj_noisebossOLD& boss) {
  if (boss.angry()) boss.slideskateboard = true;
  boss.state = states::jump;
  boss.movespeed = 6;
  boss.vsp = -11;
  boss.show(spr_playerN_jump);
}

static void boss_noise_jump(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.35;
  boss.hsp = boss.facing() * boss.movespeed;
  if (boss.sprite == spr_playerN_jump && boss.at_last_frame()) boss.show(spr_playerN_fall);
  if (!boss.plan.has_spun && boss.vsp >= 0) {
    boss.plan.has_spun = true;
    return spin(boss, 10, states::jump);
  }
  if (boss.stands()) start_slide(boss);
}

static const AddedRows<MoveOf<obj_noisebossOLD>> pranksters_runs = {
    {states::jump, boss_noise_jump},
    {states::handstandjump, boss_noise_handstandjump, {.attacks = true, .blurred = true}},
    {states::crouchslide, boss_noise_crouchslide, {.attacks = true, .blurred = true}},
    {states::skateboard, boss_noise_skateboard, {.attacks = true, .blurred = true}},
    {states::skateboardturn, boss_noise_skateboardturn, {.attacks = true, .blurred = true}},
};
