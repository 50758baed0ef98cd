#pragma once
// Afterimages: copies of a moving figure that stay behind for a moment. They are records, not instances.
//
//   create_blur_afterimage(x, y, sprite, frame - 1, xscale).playerid = this;

#include <array>
#include <limits>

#include "engine/world.h"

namespace afterimages {
enum Kind {
  plain, mach,                    // a trail, whose copies blink together; `mach` is that of a running player
  heat,                           // flies off
  fire, blue, blur, red, deepred  // fades
};
inline constexpr int until_faded = std::numeric_limits<int>::max();  // in place of a number of frames
inline constexpr Colour fire_colour{247, 110, 23};
}
// Each mach copy, and each plain one, takes one of its two colours at random.
inline constexpr Colour mach_color1{96, 208, 72}, mach_color2{248, 0, 0};
inline constexpr Colour afterimage_color1{255, 0, 0}, afterimage_color2{0, 255, 0};

struct afterimage_record {
  double x = 0, y = 0;
  Sprite sprite;
  double frame = 0, angle = 0;
  double scale_x = 1, scale_y = 1;
  afterimages::Kind identifier = afterimages::plain;  // the kind of copy
  AnyRef playerid;  // the figure that it is a copy of
  double alpha = 1;
  double hsp = 0, vsp = 0;
  double spd = 0.15;  // alpha that a blur loses each frame
  Colour tint;
  bool visible = true;
  int life = 15;  // frames that it lasts, or `until_faded`; 0 ends it at once
  int age = 0;    // frames since it was made
};

// The returned references are valid until the next copy is made.
afterimage_record& create_afterimage(double x, double y, Sprite sprite, double frame);
// A copy of a running player. If it does not end by itself, it ends as soon as its `playerid` no longer runs.
afterimage_record& create_mach3effect(double x, double y, Sprite sprite, double frame, bool ends_by_itself = false);
// Copies that fade: in one colour, or, as a blur, in the figure's own colours.
afterimage_record& create_firemouth_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
afterimage_record& create_blue_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
afterimage_record& create_red_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
afterimage_record& create_blur_afterimage(double x, double y, Sprite sprite, double frame, double xscale);
void create_heatattack_afterimage(double x, double y, Sprite sprite, double frame, double xscale);  // four copies

// Ages and draws the copies in `global.afterimage_list`.
struct obj_afterimagecontroller : Instance {
  KIND(obj_afterimagecontroller, Instance)
  void create() override;
  void end_step() override;
  void room_end() override;
  void draw() override;

 private:
  std::array<double, 2> trail_alpha{1, 1};  // by `Kind`: of all plain copies, and of all mach copies
};
