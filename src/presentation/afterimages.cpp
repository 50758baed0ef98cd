/*
 * All creators but the heat attack one, which does nothing, fill one shared record and return a
 * reference to it, so that a caller can set more fields. The next call overwrites that record.
 */
#include "presentation/afterimages.h"

// STAND-IN: nothing is seen of these yet
afterimage_record& create_afterimage(double x, double y, Sprite sprite, double frame) {
  static afterimage_record copy;
  // Assigning a whole record also puts `playerid`, `alpha` and the other unnamed fields back to
  // their defaults.
  return copy = {.x = x, .y = y, .sprite = sprite, .frame = frame};
}
afterimage_record& create_mach3effect(double x, double y, Sprite sprite, double frame, bool) {
  return create_afterimage(x, y, sprite, frame);
}
// `scale_x` stays 1 unless the caller sets it.
afterimage_record& create_firemouth_afterimage(double x, double y, Sprite sprite, double frame, double) {
  return create_afterimage(x, y, sprite, frame);
}
afterimage_record& create_blue_afterimage(double x, double y, Sprite sprite, double frame, double) {
  return create_afterimage(x, y, sprite, frame);
}
afterimage_record& create_red_afterimage(double x, double y, Sprite sprite, double frame, double) {
  return create_afterimage(x, y, sprite, frame);
}
afterimage_record& create_blur_afterimage(double x, double y, Sprite sprite, double frame, double) {
  return create_afterimage(x, y, sprite, frame);
}
void create_heatattack_afterimage(double, double, Sprite, double, double) {}
