// The places of the touch controls, as the player has chosen them, and their file "touch.ini".
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/own_files.h"
#include "frame/utilities.h"
#include "input/touch.h"
#include "sprites.h"

static TouchPiece button(const char* name, double TouchPlaces::*x, double TouchPlaces::*y, Sprite sprite, int key,
                         Point at_first) {
  return {.name = name, .x = x, .y = y, .scale = &TouchSettings::button_scale, .sprite = sprite, .key = key,
          .at_first = at_first, .grip = {19.5, 18}};
}
const std::array<TouchPiece, 5> touch_pieces{
    button("z", &TouchPlaces::zx, &TouchPlaces::zy, spr_z_button, 'Z', {-160, -160}),
    button("x", &TouchPlaces::xx, &TouchPlaces::xy, spr_x_button, 'X', {-280, -130}),
    button("c", &TouchPlaces::cx, &TouchPlaces::cy, spr_c_button, 'C', {-140, -270}),
    button("shift", &TouchPlaces::shiftx, &TouchPlaces::shifty, spr_S_button, key::shift, {-260, -250}),
    TouchPiece{.name = "joy_pos", .x = &TouchPlaces::joy_posx, .y = &TouchPlaces::joy_posy,
               .scale = &TouchSettings::joy_scale, .sprite = spr_joybase, .key = 0, .at_first = {48, -238},
               .grip = {29.5, 29.5}},
};

void TouchPlaces::fit(double width, double height) {
  for (const TouchPiece& piece : touch_pieces) {
    if (piece.is_button()) this->*piece.x = width + piece.at_first.x;
    this->*piece.y = height + piece.at_first.y;
  }
}

// The jump button tells for which size of the picture it was placed. If all others lie where that size puts them, the
// player has moved none.
bool TouchPlaces::fitted() const {
  const Point from_corner = touch_pieces.front().at_first;
  const double width = zx - from_corner.x, height = zy - from_corner.y;
  TouchPlaces unmoved = *this;
  unmoved.fit(width, height);
  return *this == unmoved;
}

// Follows a change of the picture's size, unless the player has chosen the places.
void obj_touch::fit_again() {
  fitted_width = draw::width();
  fitted_height = draw::height();
  TouchPlaces& shown = *this;
  for (TouchPlaces* places : {&shown, &chosen})
    if (places->fitted()) places->fit(fitted_width, fitted_height);
}

// ---- The file ----------------------------------------------------------------------------------

// What the file holds besides the places and the skin
struct TouchMeasure {
  const char* key;
  double TouchSettings::*value;
  double least, most;
};
static constexpr TouchMeasure measures[] = {{"button_scale", &TouchSettings::button_scale, 0.5, 10},
                                            {"joy_scale", &TouchSettings::joy_scale, 0.5, 10},
                                            {"blending", &TouchSettings::blending, 0, 1}};
struct TouchSwitch {
  const char* key;
  bool TouchSettings::*value;
};
static constexpr TouchSwitch touch_switches[] = {{"shiftlock", &TouchSettings::shiftlock},
                                                 {"debugbutton", &TouchSettings::debugbutton}};

void obj_touch::load() {
  joy_posx = joystick_base().at_first.x;
  fit(draw::width(), draw::height());
  file = read_own_ini("touch.ini").value_or(Ini());
  const auto read = [this](const std::string& key, double least, double most, double& value) {
    value = number_within(least, most, file, {"touch.ini", "CONFIG", key}, value);
  };
  constexpr double a_little_outside = -100;  // pixels
  for (const TouchPiece& piece : touch_pieces) {
    read(std::string(piece.name) + "x", a_little_outside, draw::longest_side, this->*piece.x);
    read(std::string(piece.name) + "y", a_little_outside, draw::longest_side, this->*piece.y);
  }
  chosen = *this;
  for (const auto& [key, value, least, most] : measures) read(key, least, most, this->*value);
  double skin = skinselect;
  read("skin", first_skin, last_skin, skin);
  const bool names_a_skin = (static_cast<int>(skin) - first_skin) % pictures_a_skin == 0;  // by its first picture
  if (names_a_skin) skinselect = static_cast<int>(skin);
  else complain("touch.ini: CONFIG, skin: no such value: ", static_cast<int>(skin));
  for (const auto& [key, value] : touch_switches) this->*value = file.flag("CONFIG", key);
}

void obj_touch::save() {
  for (const TouchPiece& piece : touch_pieces) {
    file.set("CONFIG", std::string(piece.name) + "x", this->*piece.x);
    file.set("CONFIG", std::string(piece.name) + "y", this->*piece.y);
  }
  for (const TouchMeasure& measure : measures) file.set("CONFIG", measure.key, this->*measure.value);
  file.set("CONFIG", "skin", skinselect);
  for (const TouchSwitch& one : touch_switches) file.set("CONFIG", one.key, this->*one.value);
  write_own_ini("touch.ini", file);
}

// Erases the places from the file, but for the joystick's distance from the left edge.
void obj_touch::forget_places() {
  for (const TouchPiece& piece : touch_pieces) {
    if (piece.is_button()) file.erase("CONFIG", std::string(piece.name) + "x");
    file.erase("CONFIG", std::string(piece.name) + "y");
  }
  write_own_ini("touch.ini", file);
}

// ---- The options' touch page -------------------------------------------------------------------

// The shift lock is saved at once, all else when the page is left.
void obj_touch::put_back() {
  shiftlock = false;
  save();

  // The controls come to lie a little lower than at first, the joystick most of all. So the places are no longer
  // `fitted`: they stay when the picture changes its size.
  constexpr double lower = 10, joystick_lower_still = 0.5;  // pixels
  chosen.fit(draw::width(), draw::height() + lower);
  chosen.joy_posx = joystick_base().at_first.x;
  chosen.joy_posy += joystick_lower_still;
  const TouchSettings usual;
  button_scale = usual.button_scale;
  joy_scale = usual.joy_scale;
  blending = 0.5;  // easier to see than at first
}

void obj_touch::leave_page() {
  static_cast<TouchPlaces&>(*this) = chosen;
  save();
  vuskeditv2 = false;  // ends obj_toucheditor, too
}
