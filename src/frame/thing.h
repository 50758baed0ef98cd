#pragma once
// What everything in the game's world can do: ask where solid ground is, and move by its speeds.

#include "engine/world.h"

struct obj_movingplatform;
struct Thing;

// Whether the mover would be blocked at a place. Players and monsters have tests of their own.
using SolidTest = bool (*)(const Thing& mover, double x, double y);

struct Thing : Instance {
  double hsp = 0, vsp = 0;  // pixels a frame; blocked: 0
  double grav = 0.5;
  double hsp_carry = 0, vsp_carry = 0;  // added to the next move only
  Ref<obj_movingplatform> platformid;   // the one that is ridden
  bool grounded = false;

  virtual int facing() const { return scale_x < 0 ? -1 : 1; }

  // Blocked at (x, y): by a solid, by a slope, or by a one-way platform that lies below this thing
  // now and would be touched there. A thing at rest on the ground has vsp == grav.
  bool scr_solid(double x, double y) const;
  bool check_slope(const Kind& slopes) const;  // the first overlapping one holds it up
  bool scr_solid_slope(double x, double y) const;  // a slope's back wall stands there
  bool scr_slope() const;                          // it stands on a slope

  void scr_collide();  // one move, with gravity, small ledges and moving platforms
  void collide(SolidTest blocked);

  // Frees the way: how many steps of (dx, dy) until it is no longer blocked, -1 when n are not enough.
  int try_solid(double dx, double dy, int n) const;
  bool ledge_bump(int n);  // steps onto a ledge of up to n px; true: it stays blocked and has not moved

  void calculate_jump_velocity(double tx, double ty, double speed, double gravity);
  bool bbox_in_camera(double margin = 0) const;
};
