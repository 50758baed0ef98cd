/*
 * Drives a sleigh to the right across the room. If boxes wait there, it drops a figure halfway,
 * who starts the clock at 1:40, throws a bomb and ends in an explosion when his animation is over.
 */
#include "enemies/roster/set_pieces/sleigh.h"

#include "enemies/roster/set_pieces/presents.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/blows/bombs.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_santasleight2)
DEFINE_KIND(obj_santanoise)

void obj_santasleight2::create() {
  sprite = spr_santasleight;
  frame_speed = 0.35;
  depth = 2;

  // The boxes come before the sleigh in a room's map. Beaten ones are still there, and disappear in their `room_start`.
  if (exists<obj_presentbox>()) errand = brings_prankster;
}

void obj_santasleight2::step() {
  x += 8;
  const bool has_driven_by = x > room_width() + 240;
  // A sleigh that found no boxes at its creation must not take their absence for a victory, so it
  // drives on.
  const bool boxes_are_beaten = errand != drives_by && !exists<obj_presentbox>();
  if (has_driven_by || boxes_are_beaten) return remove(*this);
  // In a room 960 wide the drop comes once `x` reaches 480, and the changed errand keeps it from
  // happening again.
  if (errand != brings_prankster || x < room_width() / 2) return;
  errand = has_brought_him;
  sprite = spr_santasleight2_empty;
  make<obj_santanoise>(x, y);
}

void obj_santanoise::create() {
  sprite = spr_santanoise;
  frame_speed = 0.35;
  depth = 1;
}

static void start_clock() {
  global.minutes = 1;
  global.seconds = 40;
  global.miniboss = true;
  for (auto& camera : all<obj_camera>()) camera.start_clock(/*until_first_tick=*/1);
}

void obj_santanoise::step() {
  scr_collide();
  if (grounded && !dust) {
    dust = true;
    make<obj_landcloud>(x, y);
  }
  // The picture can last several frames: while the bomb exists, the clock is not set again.
  const bool has_started_clock = exists<obj_noisebomb>();  // the prankster throws a bomb as he starts the clock
  if (picture() != starts_on || has_started_clock) return;
  start_clock();
  make<obj_noisebomb>(x + 50, y - 50);
}

void obj_santanoise::animation_end() {
  make<obj_bombexplosion>(x, y);
  destroy(*this);
}
