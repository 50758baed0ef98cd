/*
 * Hands out records for effects; each record is one static object, so a returned reference shows
 * the new values after the next call.
 */
#include "presentation/particles.h"

// STAND-IN: nothing is seen of these yet
void create_particle(double, double, int, double) {}
void particle_set_scale(int, double, double) {}

debris_record& create_debris(double x, double y, Sprite sprite, bool animated) {
  static debris_record piece;
  return piece = {.x = x, .y = y, .sprite = sprite, .animated = animated};
}
// Uses the same record as create_debris, so a puff overwrites the last piece.
debris_record& create_heatpuff(double x, double y) { return create_debris(x, y, {}, true); }

collect_record& create_collect(double x, double y, Sprite sprite, int value) {
  static collect_record icon;
  return icon = {.x = x, .y = y, .sprite = sprite, .value = value};
}
