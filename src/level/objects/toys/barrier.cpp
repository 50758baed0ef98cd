/*
 * Records a wall once it is destroyed, and removes it at room start if the record holds it.
 */
#include "level/objects/toys/barrier.h"

#include "global.h"
#include "level/objects/strip.h"

DEFINE_KIND(Barrier)

void Barrier::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void Barrier::destroyed() {
  const bool is_first_time = global.saveroom.add(id());
  if (is_first_time) give_way();
}

void Barrier::draw() { draw_repeated(*this, x, y, 0.2); }
