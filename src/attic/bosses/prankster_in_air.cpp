// The prankster's stunts in the air: the pogo stick, the jetpack and the spinning jump.

#include "attic/bosses/prankster.h"
#include "attic/bosses/prankster_bombs.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The pogo stick ----------------------------------------------------------------------------

void mount_pogo(obj_noisebossOLD& boss, bool with_bombs) {
  boss.state = states::pogo;
  // The ride lasts 240 frames plus a random multiple of 60, at most 480. Replacing the whole
  // struct also clears the speed and the charge of an earlier ride.
  boss.pogo = {.frames_left = 240 + 60 * chance.whole(0, 4), .drops_bombs = with_bombs};
  boss.show(spr_playerN_pogofall);
}

static void land_with_pogo(obj_noisebossOLD& boss) {
  // He stands still while the stick is pressed together. Clearing the flag below allows one push
  // for this bounce.
  boss.vsp = boss.movespeed = 0;
  boss.pogo.has_pushed_off = false;
  create_particle(boss.x, boss.y, Puff::landing);
  boss.show(boss.pogo.is_charged ? spr_playerN_pogobouncemach : spr_playerN_pogobounce);
}

// With bombs he bounces higher, and not so fast.
static void push_off_with_pogo(obj_noisebossOLD& boss) {
  boss.pogo.has_pushed_off = true;
  const double top_speed = boss.pogo.drops_bombs ? 15 : 24;
  boss.vsp = boss.pogo.drops_bombs ? -12 : -6;
  // The speed carries over from bounce to bounce. Without bombs it goes 4, 8, 12, 16, 20, 24, or
  // 8, 16, 24 when he is angry. With bombs it stops at 15.
  boss.pogo.speed = std::min(boss.pogo.speed + (boss.angry() ? 8 : 4), top_speed);
  boss.movespeed = boss.pogo.speed;
  // Calm, he is charged from the fourth push on, angry from the second. The charge then lasts
  // until he mounts the stick again.
  if (boss.pogo.speed > 12) boss.pogo.is_charged = true;
}

// The prankster turns round at walls.
static void fly_with_pogo(obj_noisebossOLD& boss) {
  // Brings a slow flight up to 6, such as the first fall, or the first calm push at 4.
  // `pogo.speed` stays as it is, so the next push builds on the old value.
  if (boss.movespeed < 6) boss.movespeed += 0.5;
  if (boss.scr_solid(boss.x + boss.facing(), boss.y)) boss.scale_x = -boss.scale_x;
}

// One bomb each time he passes over the player
static void drop_bombs_near_target(obj_noisebossOLD& boss) {
  constexpr double near = 64;  // pixels
  // He must get farther away than this before he may drop another bomb. He drops none on the floor
  // or once he falls at 5 or faster.
  if (boss.gap_to_target() > near) {
    boss.pogo.has_dropped_one = false;
  } else if (boss.pogo.drops_bombs && !boss.pogo.has_dropped_one && !boss.grounded && boss.vsp < 5) {
    boss.pogo.has_dropped_one = true;
    leave_bomb(boss).be_dropped();
  }
}

// The pogo stick is pressed together where it lands, then pushes him off, each time faster.
static void boss_noise_pogo(obj_noisebossOLD& boss) {
  constexpr int pushes_off = 4;  // drawing of the bounce
  boss.frame_speed = 0.35;
  --boss.pogo.frames_left;
  // While the bounce is shown, standing on the floor does not count as a new landing.
  const bool bounces = boss.sprite == spr_playerN_pogobounce || boss.sprite == spr_playerN_pogobouncemach;
  const bool lands = boss.stands() && !bounces;
  // The time may run out in mid-air, but he gets off only at his next landing.
  if (lands && boss.pogo.frames_left <= 0) {
    boss.movespeed = 6;
    boss.state = states::normal;
    return;
  }
  if (lands) land_with_pogo(boss);
  else if (bounces && boss.frame >= pushes_off && !boss.pogo.has_pushed_off) push_off_with_pogo(boss);
  else if (!boss.grounded) fly_with_pogo(boss);
  // Set after the branches, so that a landing, a push or a turn takes effect in the same frame.
  boss.hsp = boss.facing() * boss.movespeed;
  // Without a push the bounce is not over, even at its last drawing.
  const bool bounce_is_over = boss.at_last_frame() && boss.pogo.has_pushed_off;
  if (bounce_is_over) boss.show(boss.pogo.is_charged ? spr_playerN_pogofallmach : spr_playerN_pogofall);
  drop_bombs_near_target(boss);
}

// ---- The jetpack -------------------------------------------------------------------------------

static constexpr double jetpack_speed = 15, angry_jetpack_speed = 20;  // pixels a frame. He slows down to the first

void start_jetpack(obj_noisebossOLD& boss, bool jumps_off) {
  boss.plan.jetpackcancel = jumps_off;
  // Angry, he jumps twice: once off the jetpack, and once more when he lands.
  boss.plan.jumpcount = jumps_off && boss.angry() ? 1 : 0;
  boss.movespeed = 0;
  boss.state = states::jetpackstart;
  boss.show(spr_playerN_jetpackstart);
}

static void boss_noise_jetpackstart(obj_noisebossOLD& boss) {
  boss.hsp = boss.vsp = boss.grav = 0;
  boss.frame_speed = 0.5;
  if (!boss.at_last_frame()) return;
  boss.state = states::jetpack;
  boss.movespeed = boss.angry() ? angry_jetpack_speed : jetpack_speed;
  boss.show(boss.angry() ? spr_playerN_jetpackslide : spr_playerN_jetpackboost);
}

static void boss_noise_jetpack(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.5;
  // An angry start at 20 is down to 15 after about 50 frames.
  if (boss.movespeed > jetpack_speed) boss.movespeed -= 0.1;
  boss.hsp = boss.facing() * boss.movespeed;
  // He follows the player's height at a steady 3 pixels a frame, which is why gravity is switched
  // off below.
  boss.vsp = 3 * sign(boss.target().y - boss.y);
  boss.grav = 0;
  constexpr double near = 200;  // pixels
  // He takes the speed of his flight into the jump, whereas a jump that follows a landing starts
  // at `spin_jump_speed`.
  if (boss.plan.jetpackcancel && boss.gap_to_target() < near) return spin_jump(boss, boss.movespeed);
  if (boss.bounce_off_wall()) shake(3, 3);
}

// ---- The spinning jump -------------------------------------------------------------------------

void spin_jump(obj_noisebossOLD& boss, double speed) {
  boss.state = states::jetpackspin;
  boss.movespeed = speed;
  boss.vsp = -15;
  // He may start from the floor, where this flag could still be set from before the jump.
  boss.grounded = false;
  boss.show(spr_playerN_noisebombspinjump);
  particle_set_scale(Puff::dash, boss.facing(), 1);
  create_particle(boss.x, boss.y, Puff::dash);
}

// The prankster steers towards the player, and slows down above him.
static void boss_noise_jetpackspin(obj_noisebossOLD& boss) {
  boss.frame_speed = 0.35;
  constexpr double above_player = 16;  // pixels
  // Only a speed below 6 is raised here, so a jump off the jetpack at 15 keeps its 15 until he is
  // above the player. There he no longer turns, and loses 0.1 a frame.
  if (boss.gap_to_target() > above_player) {
    boss.scale_x = boss.way_to_target();
    if (boss.movespeed < 6) boss.movespeed += 0.1;
  } else {
    boss.movespeed = Approach(boss.movespeed, 0, 0.1);
  }
  boss.hsp = boss.facing() * boss.movespeed;
  if (!boss.stands()) return;
  // Counted down before the jump begins, so a count of 1 gives exactly one more.
  if (boss.plan.jumpcount > 0) {
    --boss.plan.jumpcount;
    return spin_jump(boss, boss.spin_jump_speed);
  }
  boss.state = states::normal;
}

// The pogo stick is not marked as blurred, because it leaves copies only when charged, which
// `step` checks for itself.
static const AddedRows<MoveOf<obj_noisebossOLD>> pranksters_flights = {
    {states::pogo, boss_noise_pogo, {.attacks = true}},
    {states::jetpackstart, boss_noise_jetpackstart, {.attacks = true}},
    {states::jetpack, boss_noise_jetpack, {.attacks = true, .blurred = true}},
    {states::jetpackspin, boss_noise_jetpackspin, {.attacks = true, .blurred = true}},
};
