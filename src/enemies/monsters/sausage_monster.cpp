/*
 * Hunts with a speed that builds up by itself, instead of the robot's `walk_at`, and drips blood
 * as long as the chase sprite shows.
 */
#include "enemies/monsters/monsters.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_hillbillymonster)

obj_hillbillymonster::obj_hillbillymonster() {
  monsterid = hillbilly;
  sprite = spr_introidle = spr_hillbillymonster_introidle;
  spr_intro = spr_hillbillymonster_intro;
  chasespr = spr_hillbilly_chase;
  spr_dead = spr_hillbillymonster_dead;
  footfall = {.sound = "event:/sfx/monsters/sausagestep", .left = 3, .right = 9};
}

void obj_hillbillymonster::chase(const obj_player& target) {
  constexpr double top_speed = 8, skid = -4, gain = 0.1;  // pixels a frame; `skid`: after a turn
  // Negative when the player is behind: 40 pixels to the left while it faces right gives -40.
  const bool is_past_target = (target.x - x) * facing() < 0;
  if (is_past_target) {
    scale_x = -facing();
    // Negative speed with the new facing slides it on in the old direction. At 0.1 a frame it
    // takes 40 frames to stop, and 80 more to reach 8.
    movespeed = skid;
  }
  movespeed = Approach(movespeed, top_speed, gain);
  hsp = movespeed * facing();
  break_through();
}

void obj_hillbillymonster::step() {
  obj_robotmonster::step();
  constexpr int between_drops = 15;  // frames
  if (sprite == chasespr && !alarms[bleeds].running()) alarms[bleeds] = between_drops;
}

void obj_hillbillymonster::alarm(int) {
  if (sprite == chasespr) create_debris(x, y - 25, spr_hillbillymonster_blood);
}
