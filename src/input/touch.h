#pragma once
// Controls on a touch screen: a joystick and buttons lie over the picture. A finger on one holds its
// bindings, whatever keys these have, and who asks for a key sees the one that the button shows.
//
// The layer is always there, and `visible` as soon as somebody has touched the screen.
//
// The options' touch page sets the sizes, `blending`, `skinselect`, `shiftlock` and `debugbutton` as it
// likes; with `vuskeditv2` fingers drag the controls and press none, `reset` puts them back, and `goback`,
// when the page is left, puts all that in force and keeps it in "touch.ini".

#include <array>

#include "engine/files.h"
#include "engine/world.h"
#include "input/icons.h"

// Upper left corners, in pixels of the picture
struct TouchPlaces {
  double zx = 0, zy = 0, xx = 0, xy = 0, cx = 0, cy = 0, shiftx = 0, shifty = 0, joy_posx = 0, joy_posy = 0;
  void fit(double width, double height);  // into a picture of that size, where thumbs are
  bool fitted() const;                    // nobody has placed anything since
  bool operator==(const TouchPlaces&) const = default;
};

// What can be placed: four buttons, and the joystick
struct obj_touch;
struct TouchPiece {
  const char* name;  // in "touch.ini", before "x" and "y"
  double TouchPlaces::*x, TouchPlaces::*y;
  double obj_touch::*scale;
  Sprite sprite;
  int key;                // that makes it look held
  double grip_x, grip_y;  // where a finger drags it, at scale 1
};
extern const std::array<TouchPiece, 5> touch_pieces;

struct obj_touch : Instance, TouchPlaces {
  KIND(obj_touch, Instance)
  double button_scale = 3.3, joy_scale = 3.3;
  double blending = 0.3;     // how solid all of it is
  int skinselect = 4;        // the first of two pictures: up, held
  bool shiftlock = false;    // the dash button switches
  bool debugbutton = false;  // there is one that asks for a command

  bool isoncontroller = false;  // a pad is in use, and all but two buttons are gone
  bool fingers_play = false;    // the last press was a finger's: texts show these buttons
  double offsetfancy = 0;       // how far they have faded from a scene
  bool shiftheld = false;       // the dash button is switched on

  // The touch page
  TouchPlaces place;  // where the controls will be
  bool vuskeditv2 = false, reset = false, goback = false;

  void create() override;
  void room_start() override;
  void begin_step() override;
  void step() override;
  void draw_screen() override;
  void leave_page();  // at once, what `goback` asks for

  struct Area {
    double x, y, width, height;
    bool holds(double at_x, double at_y) const {
      return at_x >= x && at_x < x + width && at_y >= y && at_y < y + height;
    }
  };
  Area area(const TouchPiece& piece, const TouchPlaces& places) const;
  std::optional<input_icon> icon_of(bind::Name binding) const;  // the button that a finger presses for it
  int calm_skin() const;
  void draw_pieces(const TouchPlaces& places, int skin, Colour tint, double alpha) const;

 private:
  unsigned held_ = 0;               // the controls under fingers, see touch.cpp
  std::array<bool, 4> fingers_{};   // whose press was not used up by somebody else
  Point knob_;                      // of the joystick, from its rest
  bool tap_anywhere_ = false, film_ = false, hidden_ = false;  // in this room
  double fitted_width_ = 0, fitted_height_ = 0;

  unsigned controls_at(double x, double y) const;
  unsigned controls_under_fingers();
  void move_knob(double x, double y);
  void wait_for_a_finger();

  // touch_layout.cpp
  Ini file_;
  void load();
  void save();
  void fit_again();
  void put_back();
};
