// The painter's runs, shoulder first, and his flight through the walls.

#include "attic/bosses/painter.h"
#include "frame/utilities.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// The plain runs use this speed, and the ram after `charge` doubles it to 24.
static constexpr double bash_speed = 12;  // pixels a frame

// Shows rings of air, so many pixels above his place.
static void show_rush(obj_dizirozadOLD& boss, double above) {
  make<obj_crazyrunothereffect>(boss.x, boss.y - above).faces_like = &boss;
}

// The direction is chosen here, once. The runs don't steer after the player later, so he can be
// dodged. Rings at the start give away a bash that will hop.
void start_run(obj_dizirozadOLD& boss, int state) {
  boss.state = state;
  boss.show(spr_dizirozad_shoulderstart);
  boss.scale_x = boss.way_to_target();
  if (state == states::shoulderbash && boss.plan.hops_over_player) show_rush(boss, 0);
}

// The picture of a run has a start, and then a loop.
static void show_run(par_boss& painter) {
  if (painter.sprite == spr_dizirozad_shoulderstart && painter.at_last_frame())
    painter.show(spr_dizirozad_shoulderloop);
}

// Speed is set anew from the facing in each frame, so a turn of scale_x is enough to send him the
// other way.
static void run(obj_dizirozadOLD& boss, double speed) {
  boss.frame_speed = 0.35;
  show_run(boss);
  boss.hsp = speed * boss.facing();
}

// The painter runs into the wall ahead, which stuns him for so many frames.
static void crash(obj_dizirozadOLD& boss, int stun) {
  shake(3, 3);
  boss.state = states::stun;
  boss.stunned = stun;
  boss.vsp = -4;
  // The recoil must be worked out before he turns. Facing right, he gets an hsp of -8 and then a
  // scale_x of -1; in the other order he would be thrown into the wall.
  boss.hsp = -8 * boss.facing();
  boss.scale_x = -boss.facing();
  boss_dizirozad_summonbricks(boss);
}

// ---- The bash ----------------------------------------------------------------------------------

// The painter leaps when his time to run is over, or a wall comes near.
static void run_up_to_leap(obj_dizirozadOLD& boss) {
  // A wall within 32 pixels cuts the wait short. At 12 pixels a frame he gets to leap before the
  // crash, which needs a wall within 1 pixel.
  if (boss.wall_within(32)) boss.frames_until_leap = 0;
  if (boss.frames_until_leap > 0) {
    --boss.frames_until_leap;
    return;
  }
  // The leap must end in a ground pound, and is_time_to_pound refuses one while `crosses` is set.
  boss.plan.leaps_out = boss.plan.crosses = false;
  show_rush(boss, 5);
  leap(boss);
}

static void hop_when_near(obj_dizirozadOLD& boss) {
  constexpr double near = 180, in_view = 540;  // pixels, to the side and up or down
  // Only a painter on the ground hops, but he may do so again after landing. He stays in the bash,
  // so run keeps his speed to the side during the hop.
  if (!boss.grounded || boss.gap_to_target() > near || std::abs(boss.target().y - boss.y) > in_view) return;
  boss.vsp = -11;
  make<obj_highjumpcloud2>(boss.x, boss.y - 5).scale_x = boss.facing();
}

static void boss_dizirozad_shoulderbash(obj_dizirozadOLD& boss) {
  run(boss, bash_speed);
  // The wall comes first: a crash ends the bash, whatever trick was planned. This stun is twice as
  // long as that of the other runs.
  if (boss.wall_within(1)) return crash(boss, 100);
  if (boss.plan.leaps_out) return run_up_to_leap(boss);
  if (boss.plan.hops_over_player) hop_when_near(boss);
}

// ---- Faster, or to and fro ---------------------------------------------------------------------

// The painter braces himself, before he rams.
static void boss_dizirozad_charge(obj_dizirozadOLD& boss) {
  boss.be_safe(2);
  boss.hsp = 0;
  boss.frame_speed = 0.35;
  // The length of the picture is the player's warning. The ram then keeps the direction that
  // start_run chose.
  if (!boss.at_last_frame()) return;
  boss.state = states::supershoulderbash;
  boss.show(spr_dizirozad_shoulderloop);
}

static void boss_dizirozad_supershoulderbash(obj_dizirozadOLD& boss) {
  run(boss, 2 * bash_speed);
  if (boss.wall_within(1)) crash(boss, 50);
}

static void boss_dizirozad_shoulder(obj_dizirozadOLD& boss) {
  run(boss, bash_speed);
  // The turn is tested before the crash, and far enough from the wall to leave room to slide. With
  // 3 turns he makes up to four runs, and only the last can end in the wall.
  if (boss.plan.turns_left > 0 && boss.wall_within(96)) {
    --boss.plan.turns_left;
    boss.state = states::shoulderturn;
    return boss.show(spr_dizirozad_shoulderstart);
  }
  if (boss.wall_within(1)) crash(boss, 50);
}

static void boss_dizirozad_shoulderturn(obj_dizirozadOLD& boss) {
  // He slides on while he slows down, and still faces the old way. The end of the picture, not of
  // the slide, turns him; run then gives him full speed at once.
  boss.hsp = Approach(boss.hsp, 0, 0.5);
  if (!boss.at_last_frame()) return;
  boss.scale_x = -boss.scale_x;
  boss.state = states::shoulder;
  boss.show(spr_dizirozad_shoulderstart);
}

// ---- Through the walls -------------------------------------------------------------------------

static void keep_to_height_of_target(obj_dizirozadOLD& boss) {
  // He is moved by his place alone, so any speed left over would add to it.
  boss.hsp = boss.vsp = 0;
  boss.y = Approach(boss.y, boss.target().y, 12);
}

// Backs into the wall on his side.
static void boss_dizirozad_superattackstart(obj_dizirozadOLD& boss) {
  keep_to_height_of_target(boss);
  show_run(boss);
  // This is the side he is on already, so he takes the shorter way. In a room 960 pixels wide, he
  // goes from x 700 to 928.
  const int side = -boss.way_to_centre();
  const double wall = side > 0 ? room_width() - 32 : 32;
  boss.x = Approach(boss.x, wall, 8);
  boss.scale_x = side;
  // The test for equality works because Approach stops exactly at its goal. Until then he faces
  // the wall, and afterwards the middle.
  if (boss.x != wall) return;
  boss.state = states::superattackcharge;
  boss.show(spr_dizirozad_shoulderloop);
  boss.scale_x = -side;
}

static void boss_dizirozad_superattackcharge(obj_dizirozadOLD& boss) {
  keep_to_height_of_target(boss);
  // The 360 frames set by dizirozad_decide_attack_phase6 are counted only here, once he is at the
  // wall. Meanwhile he keeps following the player's height.
  --boss.superattack_buffer;
  if (boss.superattack_buffer > 0) return;
  boss.state = states::superslam;
  boss.show(spr_dizirozad_shoulderloop);
}

// He steers at the player anew in each frame, and nothing here ends the flight. player_hurt does:
// a hit stuns him, and a parry starts the fist match.
static void boss_dizirozad_superslam(obj_dizirozadOLD& boss) {
  constexpr double speed = 16;  // pixels a frame
  boss.frame_speed = 0.35;
  const double dx = boss.target().x - boss.x, dy = boss.target().y - boss.y;
  // At least 1, so that he never divides by zero when he is right on the player. With dx 300 and
  // dy 400 the distance is 500, which gives an hsp of 9.6 and a vsp of 12.8.
  const double distance = std::max(std::hypot(dx, dy), 1.0);
  boss.hsp = speed * dx / distance;
  boss.vsp = speed * dy / distance;
  if (boss.hsp != 0) boss.scale_x = sign(boss.hsp);
}

// Bracing and turning have no `attacks`, unlike the runs they lead to.
static const AddedRows<MoveOf<obj_dizirozadOLD>> painters_runs = {
    {states::shoulderbash, boss_dizirozad_shoulderbash, {.attacks = true}},
    {states::charge, boss_dizirozad_charge},
    {states::supershoulderbash, boss_dizirozad_supershoulderbash, {.attacks = true}},
    {states::shoulder, boss_dizirozad_shoulder, {.attacks = true}},
    {states::shoulderturn, boss_dizirozad_shoulderturn},
    {states::superattackstart, boss_dizirozad_superattackstart, {.attacks = true, .through_walls = true}},
    {states::superattackcharge, boss_dizirozad_superattackcharge, {.attacks = true, .through_walls = true}},
    {states::superslam, boss_dizirozad_superslam, {.attacks = true, .through_walls = true}},
};
