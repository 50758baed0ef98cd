#pragma once
// What everything in the game's world can do: ask where solid ground is, and move by its speeds.
//
//   if (scr_solid(x + hsp, y)) ...      in a handler: a wall is ahead
//   scr_collide();                      one move, with gravity, ledges, slopes and platforms

#include "engine/world.h"

struct Lift;
struct Thing;

// Players, enemies and people stand with their origin so many pixels above the floor.
inline constexpr int floor_below = 46;
inline constexpr int feet_below = 43;  // where dust rises: their soles sink in a little

// Whether the mover would be blocked at a place. Players and monsters have tests of their own.
using SolidTest = bool (*)(const Thing& mover, double x, double y);

// How a mover takes uneven ground.
struct Gait {
  int ledge = 3;              // climbs and follows steps of up to so many pixels
  bool sinks = true;          // follows ground that drops away
  bool minds_slopes = false;  // goes pixel by pixel near any slope, also when the way is free
};

struct Thing : Instance {
  KIND(Thing, Instance)
  double hsp = 0, vsp = 0;              // pixels a frame; a wall or a floor sets them to 0
  double grav = 0.5;                    // added to `vsp` in every frame
  double hsp_carry = 0, vsp_carry = 0;  // added to the next move only
  Ref<Lift> platformid;                 // the platform that it rides
  bool grounded = false;                // the last move has ended on something to stand on

  virtual int facing() const { return scale_x < 0 ? -1 : 1; }
  // Whether crumbled platforms and timed gates stay away as long as it is in their place.
  virtual bool keeps_blocks_away() const { return false; }
  bool stands() const { return grounded && vsp > 0; }  // at rest `vsp` is `grav`

  // Whether it is blocked at a place: by a solid, by a slope, or by a one-way platform that lies below it now and that
  // it would touch there.
  bool scr_solid(double at_x, double at_y) const;
  bool scr_slope() const;                                // it stands on a slope
  bool scr_solid_slope(double at_x, double at_y) const;  // the back wall of a slope is there

  // Whether a slope of this kind holds it up at that place. Of several that it overlaps there, only the oldest counts.
  bool check_slope(const Kind& slopes, double at_x, double at_y) const;
  bool check_slope(const Kind& slopes) const { return check_slope(slopes, x, y); }

  virtual void scr_collide();  // one move
  void gain_fall_speed();      // a frame's worth of gravity, for a thing that moves by itself, through solids

  // The parts of a move, for movers with rules of their own.
  void move_y(SolidTest blocked);
  void move_x(SolidTest blocked, const Gait& gait = {});
  void sit_on_platform(int reach);  // looks for its surface up to `reach` pixels further down

  // Whether it would overlap a tile of that layer. Each tile counts as a full cell, also those that show another shape.
  // `tiles` chooses among them.
  enum Tiles { all_tiles, full_tiles, shaped_tiles };
  bool tile_meeting(double at_x, double at_y, std::string_view layer_name, Tiles tiles = all_tiles) const;

  // Counts the steps of (dx, dy) that lead out of solid ground: 1 to `most`, or -1 if those are too few. Moves nothing.
  int try_solid(double dx, double dy, int most) const;
  // Tries to climb the ledge right ahead, which may be so many pixels high. Returns true if the thing bumps into it
  // instead, and has not moved.
  bool ledge_bump(int highest);

  // Sets `hsp` and `vsp` for a throw that lands at the target.
  void calculate_jump_velocity(double target_x, double target_y, double speed, double gravity);
  bool bbox_in_camera(double margin = 0) const;
};
