#pragma once
// Controls on a touch screen: a joystick and buttons lie over the picture. A finger on one holds its
// bindings, and also the key that the button shows.
//
// The object is always there. It is `visible` as soon as the player has touched the screen.
//
// The options' touch page sets the sizes, `blending`, `skinselect`, `shiftlock` and `debugbutton` directly.
// While `vuskeditv2` is set, fingers drag the controls and press none. `reset` puts the controls back.
// `goback`, set when the page is left, applies their new places and saves everything to "touch.ini".

#include <array>

#include "engine/files.h"
#include "engine/world.h"
#include "input/icons.h"

// Upper left corners, in pixels of the picture
struct TouchPlaces {
  double zx = 0, zy = 0, xx = 0, xy = 0, cx = 0, cy = 0, shiftx = 0, shifty = 0, joy_posx = 0, joy_posy = 0;
  void fit(double width, double height);  // places them for a picture of that size, where thumbs are
  bool fitted() const;                    // true if none was moved since `fit`
  bool operator==(const TouchPlaces&) const = default;
};

// A control that can be dragged: one of four buttons, or the joystick
struct obj_touch;
struct TouchPiece {
  const char* name;  // in "touch.ini", before "x" and "y"
  double TouchPlaces::*x, TouchPlaces::*y;
  double obj_touch::*scale;
  Sprite sprite;
  int key;                // the control looks held while this key is down
  double grip_x, grip_y;  // the point at which a finger drags it, at scale 1
};
extern const std::array<TouchPiece, 5> touch_pieces;

struct obj_touch : Instance, TouchPlaces {
  KIND(obj_touch, Instance)
  double button_scale = 3.3, joy_scale = 3.3;
  double blending = 0.3;     // opacity of all controls
  int skinselect = 4;        // the number of the first of two pictures: released, held
  bool shiftlock = false;    // the dash button switches on and off, and need not be held
  bool debugbutton = false;  // there is a button for F2, which opens the console

  bool isoncontroller = false;  // a pad is in use: only the buttons in the corner are shown
  bool fingers_play = false;    // the last press was a finger's: texts show these buttons
  double offsetfancy = 0;       // how far a scene has faded the controls out
  bool shiftheld = false;       // the dash button is switched on

  // The touch page
  TouchPlaces place;  // where the controls will be when the page is left
  bool vuskeditv2 = false, reset = false, goback = false;

  void create() override;
  void room_start() override;
  void begin_step() override;
  void step() override;
  void draw_screen() override;
  void leave_page();  // does at once what `goback` asks for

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
  std::array<bool, 4> fingers_{};   // those that count: their press was not used up by other code
  Point knob_;                      // of the joystick, in pixels from its rest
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
