// The places of the touch controls, as the player has chosen them, and their file "touch.ini".
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "input/touch.h"
#include "sprites.h"

using Places = TouchPlaces;
using Touch = obj_touch;
static constexpr double grip_x = 19.5, grip_y = 18, joystick_grip = 29.5;
const std::array<TouchPiece, 5> touch_pieces{{
    {"z", &Places::zx, &Places::zy, &Touch::button_scale, spr_z_button, 'Z', grip_x, grip_y},
    {"x", &Places::xx, &Places::xy, &Touch::button_scale, spr_x_button, 'X', grip_x, grip_y},
    {"c", &Places::cx, &Places::cy, &Touch::button_scale, spr_c_button, 'C', grip_x, grip_y},
    {"shift", &Places::shiftx, &Places::shifty, &Touch::button_scale, spr_S_button, key::shift, grip_x, grip_y},
    {"joy_pos", &Places::joy_posx, &Places::joy_posy, &Touch::joy_scale, spr_joybase, 0, joystick_grip, joystick_grip},
}};

void TouchPlaces::fit(double width, double height) {
  *this = {.zx = width - 160,     .zy = height - 160,     .xx = width - 280, .xy = height - 130,
           .cx = width - 140,     .cy = height - 270,     .shiftx = width - 260, .shifty = height - 250,
           .joy_posx = 48,        .joy_posy = height - 238};
}
// The file does not tell whether the player has moved a control, so the places themselves must.
bool TouchPlaces::fitted() const {
  TouchPlaces unmoved;
  unmoved.fit(zx + 160, zy + 160);  // the size that `fit` was given, if nothing has moved since
  return *this == unmoved;
}

// Follows a change of the picture's size, unless the player has chosen the places.
void obj_touch::fit_again() {
  const double width = draw::width(), height = draw::height();
  if (width == fitted_width_ && height == fitted_height_) return;
  fitted_width_ = width;
  fitted_height_ = height;
  if (fitted()) fit(width, height);
  if (place.fitted()) place.fit(width, height);
}

// ---- The file ----------------------------------------------------------------------------------

void obj_touch::load() {
  fit(draw::width(), draw::height());
  file_ = read_own_ini("touch.ini").value_or(Ini());
  const auto read = [this](std::string key, double min, double max, double otherwise) {
    return number_within(min, max, file_, "touch.ini", "CONFIG", key, otherwise);
  };
  for (const TouchPiece& piece : touch_pieces) {
    this->*piece.x = read(std::string(piece.name) + "x", -100, 4096, this->*piece.x);
    this->*piece.y = read(std::string(piece.name) + "y", -100, 4096, this->*piece.y);
  }
  place = static_cast<const TouchPlaces&>(*this);
  button_scale = read("button_scale", 0.5, 10, button_scale);
  joy_scale = read("joy_scale", 0.5, 10, joy_scale);
  blending = read("blending", 0, 1, blending);
  const int skin = static_cast<int>(read("skin", first_skin, last_skin, skinselect));
  if (skin % next_skin) complain("touch.ini: CONFIG, skin: no such value: ", skin);
  else skinselect = skin;
  shiftlock = file_.flag("CONFIG", "shiftlock");
  debugbutton = file_.flag("CONFIG", "debugbutton");
}

void obj_touch::save() {
  for (const TouchPiece& piece : touch_pieces) {
    file_.set("CONFIG", std::string(piece.name) + "x", this->*piece.x);
    file_.set("CONFIG", std::string(piece.name) + "y", this->*piece.y);
  }
  file_.set("CONFIG", "button_scale", button_scale);
  file_.set("CONFIG", "joy_scale", joy_scale);
  file_.set("CONFIG", "blending", blending);
  file_.set("CONFIG", "skin", skinselect);
  file_.set("CONFIG", "shiftlock", shiftlock);
  file_.set("CONFIG", "debugbutton", debugbutton);
  write_own_ini("touch.ini", file_);
}

// ---- The options' touch page -------------------------------------------------------------------

// The shift lock is saved at once. The new places and sizes are saved when the page is left.
void obj_touch::put_back() {
  shiftlock = false;
  save();
  place.fit(draw::width(), draw::height() + 10.0);  // a little lower than at first
  place.joy_posy += 0.5;  // counts as moved by the player, so that `fit_again` leaves the controls there
  button_scale = joy_scale = 3.3;
  blending = 0.5;
}

void obj_touch::leave_page() {
  static_cast<TouchPlaces&>(*this) = place;
  save();
  vuskeditv2 = false;
}
