// The places of the touch controls, as the player has chosen them, and their file "touch.ini".
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/own_files.h"
#include "frame/utilities.h"
#include "input/touch.h"
#include "sprites.h"

static TouchPiece button(const char* name, double TouchPlaces::*x, double TouchPlaces::*y, Sprite sprite, int key) {
  return {.name = name, .x = x, .y = y, .scale = &obj_touch::button_scale, .sprite = sprite, .key = key,
          .grip_x = 19.5, .grip_y = 18};
}
const std::array<TouchPiece, 5> touch_pieces{
    button("z", &TouchPlaces::zx, &TouchPlaces::zy, spr_z_button, 'Z'),
    button("x", &TouchPlaces::xx, &TouchPlaces::xy, spr_x_button, 'X'),
    button("c", &TouchPlaces::cx, &TouchPlaces::cy, spr_c_button, 'C'),
    button("shift", &TouchPlaces::shiftx, &TouchPlaces::shifty, spr_S_button, key::shift),
    TouchPiece{.name = "joy_pos", .x = &TouchPlaces::joy_posx, .y = &TouchPlaces::joy_posy,
               .scale = &obj_touch::joy_scale, .sprite = spr_joybase, .key = 0, .grip_x = 29.5, .grip_y = 29.5},
};

static constexpr double z_from_corner = 160;  // pixels, across and up, from the picture's lower right corner

void TouchPlaces::fit(double width, double height) {
  zx = width - z_from_corner;
  zy = height - z_from_corner;
  xx = width - 280;
  xy = height - 130;
  cx = width - 140;
  cy = height - 270;
  shiftx = width - 260;
  shifty = height - 250;
  joy_posx = 48;
  joy_posy = height - 238;
}
// The file does not tell whether the player has moved a control, so the places themselves must.
bool TouchPlaces::fitted() const {
  TouchPlaces unmoved;
  unmoved.fit(zx + z_from_corner, zy + z_from_corner);  // the size that `fit` was given, if nothing has moved since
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
  if (skin % pictures_a_skin != 0) complain("touch.ini: CONFIG, skin: no such value: ", skin);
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
  constexpr double lower = 10;  // pixels below the places that the controls have at first
  place.fit(draw::width(), draw::height() + lower);
  place.joy_posy += 0.5;  // so that the places count as chosen by the player: `fit_again` leaves them alone
  button_scale = joy_scale = 3.3;
  blending = 0.5;
}

void obj_touch::leave_page() {
  static_cast<TouchPlaces&>(*this) = place;
  save();
  vuskeditv2 = false;
}
