#pragma once
// Controls on a touch screen: a joystick and buttons lie over the picture. A finger on one holds its bindings, and also
// the key that the button shows. touch.cpp has what fingers do, touch_layout.cpp where the player has put the controls,
// and touch_look.cpp how they look.
//
// The object is always there. It is `visible` as soon as the player has touched the screen. "touch.ini" keeps the
// places and the settings.

#include <array>
#include <optional>

#include "engine/ini.h"
#include "engine/world.h"
#include "frame/marks.h"
#include "input/icons.h"

// The controls' upper left corners, in pixels of the picture. "touch.ini" has the same names: each button is called by
// the key that it shows.
struct TouchPlaces {
  double zx = 0, zy = 0;              // the button that jumps
  double xx = 0, xy = 0;              // the button that grabs
  double cx = 0, cy = 0;              // the button that taunts
  double shiftx = 0, shifty = 0;      // the button that dashes
  double joy_posx = 0, joy_posy = 0;  // the joystick's base
  // Places them for a picture of that size, where thumbs are. The joystick keeps its distance from the left edge.
  void fit(double width, double height);
  bool fitted() const;  // true if they are those that `fit` gives, for a picture of any size
  bool operator==(const TouchPlaces&) const = default;
};

// How the player wants the controls to be
struct TouchSettings {
  // A skin has two pictures of each control, released and held. Its number is the frame of the first.
  static constexpr int first_skin = 2, last_skin = 14, pictures_a_skin = 2;

  double button_scale = 3.3, joy_scale = 3.3;
  double blending = 0.3;  // opacity of all controls
  int skinselect = 4;
  bool shiftlock = false;    // the dash button switches on and off, and need not be held
  bool debugbutton = false;  // there is a button for F2, which asks for a console command
};

// A control that can be dragged: one of four buttons, or the joystick
struct TouchPiece {
  const char* name;  // in "touch.ini", before "x" and "y"
  double TouchPlaces::*x, TouchPlaces::*y;
  double TouchSettings::*scale;
  Sprite sprite;
  int key;         // a button looks held while this key is down; the joystick has none
  Point at_first;  // from the picture's lower right corner; the joystick's from the lower left one
  Point grip;      // its middle, at which a finger drags it, at scale 1
  bool is_button() const { return key != 0; }
};
extern const std::array<TouchPiece, 5> touch_pieces;  // the joystick is the last
inline const TouchPiece& joystick_base() { return touch_pieces.back(); }

struct obj_touch : Instance, TouchPlaces, TouchSettings, PlayedInPause {
  KIND(obj_touch, Instance)
  bool isoncontroller = false;  // a pad is in use: only the buttons in the corner are shown
  bool fingers_play = false;    // the last press was a finger's: texts show these buttons
  double offsetfancy = 0;       // taken off the opacity of joystick and buttons, which fade out for some scenes

  // The options' touch page changes the settings directly, and gives its orders by these fields:
  TouchPlaces chosen;       // where the controls will be once the page is left
  bool vuskeditv2 = false;  // obj_toucheditor is open: the player drags the controls, and they press nothing
  bool reset = false;       // asks the next `step` to put the controls back
  bool goback = false;      // asks the next `step` to apply `chosen`, and to save everything: the page is left

  void create() override;
  void room_start() override;
  void begin_step() override;
  void step() override;
  void draw_screen() override;
  void leave_page();     // does what `goback` asks for
  void forget_places();  // so that the game places the controls anew when it starts again

  struct Area {
    double x, y, width, height;
    bool contains(double at_x, double at_y) const {
      return at_x >= x && at_x < x + width && at_y >= y && at_y < y + height;
    }
  };
  double scale_of(const TouchPiece& piece) const { return this->*piece.scale; }
  Area area(const TouchPiece& piece, const TouchPlaces& places) const;
  std::optional<input_icon> icon_of(bind::Name binding) const;  // the button that a finger presses for it
  int joystick_skin() const;  // the picture's frame. In the first skin it is calm until pizza time
  void draw_pieces(const TouchPlaces& places, int button_skin, Colour tint, double alpha) const;

 private:
  unsigned held = 0;                  // the controls under fingers: bits of `Control` (touch.cpp)
  std::array<unsigned, 4> fingers{};  // the controls that each finger can press, see `note_fingers`
  std::optional<Point> knob;          // where a finger has pushed the joystick's knob, in pixels from its rest
  bool shiftheld = false;             // the dash button is switched on
  double fitted_width = 0, fitted_height = 0;  // the picture's size at the last `fit_again`

  unsigned controls_at(double x, double y) const;
  void note_fingers();
  void follow_fingers();
  void move_knob(double x, double y);
  void draw_knob(double alpha) const;
  void wait_for_a_finger();
  void notice_device(unsigned pressed);
  void switch_dash(unsigned pressed);
  unsigned with_locked_dash(unsigned controls) const;
  void hold(unsigned controls);

  // touch_layout.cpp
  Ini file;
  void load();
  void save();
  void fit_again();
  void put_back();
};

// A button in the upper right corner, where it stays
struct CornerButton {
  double from_right;  // pixels from the picture's right edge to the button's left side
  double width, height;
  double scale;  // of its picture
  obj_touch::Area area() const;
};
inline constexpr CornerButton esc_button{.from_right = 81, .width = 82, .height = 88, .scale = 2};
inline constexpr CornerButton debug_button{.from_right = 171, .width = 89, .height = 96, .scale = 2.45};
