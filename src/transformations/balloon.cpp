/*
 * Runs the balloon from the moment it is taken until it has shrunk away. A touch changes the
 * player's state, gives him 250 frames of flight and hides the pickup for 100. The flight ends by
 * a jump or when its time is up, and both ways pass through let_balloon_go, which makes the effect
 * that whizzes off and removes itself.
 */
#include "transformations/balloon.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "player/core/obstacles.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"

DEFINE_KIND(obj_balloongrabbable)
DEFINE_KIND(obj_balloongrabbableeffect)

obj_balloongrabbable::obj_balloongrabbable() {
  sprite = spr_balloongrabbable;
  frame_speed = 0.2;
}

void obj_balloongrabbable::step() {
  if (cooldown > 0) {
    --cooldown;
    if (cooldown == 0) create_particle(x, y, Puff::poof);
  }
  visible = cooldown == 0;
}

void obj_balloongrabbable::touch(obj_player& player) {
  if (cooldown > 0 || player.beyond_reach()) return;
  create_transformation_tip(lang_get_value("balloontip"), "balloon");  // also for a rider who cannot take it
  const bool is_rider = player.isvavevar;
  if (is_rider && !player.vedir) return;  // only his rat can swallow the balloon
  sound_event_one_shot_3d(is_rider ? "event:/sfx/rat/grabeat" : "event:/sfx/rat/grab", x, y);
  player.state = is_rider ? states::ratmountballoon : states::balloon;
  player.movespeed = player.hsp;
  constexpr int flight = 250, until_next_one = 100;  // frames
  player.balloonbuffer = flight;
  cooldown = until_next_one;
}

// ---- The flight ---------------------------------------------------------------------------------

static void let_balloon_go(obj_player& player, Sprite pose) {
  create_particle(player.x, player.y - 20, Puff::poof);
  make<obj_balloongrabbableeffect>(player.x, player.y - 20);
  sound_event_one_shot_3d("event:/sfx/misc/balloonpop", player.x, player.y);
  player.state = states::jump;
  // In flight `movespeed` carries the direction in its sign, so it is made positive for the jump.
  player.movespeed = std::abs(player.movespeed);
  player.show(pose);
}

void obj_player::scr_player_balloon() {
  constexpr double rise = 5, top_speed = 6, gain = 0.35;  // pixels a frame
  sprite = spr_player_ratballoon;
  frame_speed = 0.35;
  hsp = movespeed;
  vsp = -rise;
  move = key_left + key_right;
  movespeed = meets_wall(*this, hsp) ? 0 : Approach(movespeed, top_speed * move, gain);
  // Counts down from 250, so the balloon pops by itself in the 251st call, when the count reaches
  // -1.
  --balloonbuffer;
  if (key_jump) {
    let_balloon_go(*this, spr_jump);
    // Must replace the rise, as let_balloon_go leaves `vsp` alone: a player whose time runs out
    // keeps his -5.
    vsp = jump_speed;
    jumpAnim = true;
    jumpstop = false;
  } else if (balloonbuffer < 0) {
    let_balloon_go(*this, spr_fall);
    jumpAnim = false;
  }
}

// ---- The popped balloon -------------------------------------------------------------------------

void obj_balloongrabbableeffect::create() {
  sprite = spr_balloongrabbableeffect;
  frame_speed = 0.5;
  alarms[next_puff] = 10;
}

void obj_balloongrabbableeffect::alarm(int) {
  // Sets itself again: after the first 10 frames a puff follows every 2.
  alarms[next_puff] = 2;
  create_particle(x, y + 20, Puff::step);
}

// The balloon whizzes up and about while it shrinks, and swerves every ten frames or so. It draws from `chance`,
// although it is only for the eye: recorded runs depend on it.
void obj_balloongrabbableeffect::step() {
  // From a scale of 1 this takes about 50 steps.
  scale_y = scale_x = Approach(scale_x, 0, 0.02);
  if (scale_x < tolerance) return remove(*this);
  ratdeflatesnd.sound_while(true, x, y);
  --randombuffer;
  // Keep the number and order of these three draws, or recorded runs diverge.
  if (randombuffer <= 0) {
    randombuffer = 10 + chance.whole(-5, 12);
    dir = chance.one_of({-1, 1});
    dir_spd = 6 + chance.whole(-3, 4);
  }
  dir2 += dir_spd * dir;
  angle = angle_rotate(angle, dir2, 4);
  x += 2 * dir * std::cos(radians(angle));
  y -= 10;
}
