#include "menus/options/touch_editor.h"

#include <algorithm>
#include <cmath>

#include "engine/draw.h"
#include "engine/input.h"
#include "sprites.h"

DEFINE_KIND(obj_toucheditor)

void obj_toucheditor::create() {
  touch = first<obj_touch>();
  touch->vuskeditv2 = true;  // from now on the controls are dragged, and press nothing
  depth = touch->depth;
}
void obj_toucheditor::clean_up() {
  if (touch.exists()) touch->vuskeditv2 = false;
}

void obj_toucheditor::step() {
  const bool page_was_left = !touch->vuskeditv2;
  if (page_was_left) return remove(*this);

  follow_fingers();
  const auto holds = [](const TouchPiece* piece) { return piece != nullptr; };
  const auto holding = std::ranges::count_if(dragged, holds);
  const auto first_holding = std::ranges::find_if(dragged, holds) - dragged.begin();
  if (holding == 1) drag(first_holding);  // while several fingers hold controls, none moves
  if (holding == 0) count_down();
}

// Closes the editor some 160 frames after the last drag.
void obj_toucheditor::count_down() {
  constexpr double less_a_frame = 0.3, end = 1;
  vuskreset -= less_a_frame;
  const bool still_counts = reached(vuskreset, end);
  if (still_counts) return;
  touch->leave_page();
  remove(*this);
}

// A finger holds the control on which it came down, until it is lifted.
void obj_toucheditor::follow_fingers() {
  for (std::size_t i = 0; i < dragged.size(); ++i) {
    const input::Touch& finger = input::now().touches[i];
    if (!finger.down || finger.went_down) dragged[i] = nullptr;
    if (!finger.went_down) continue;
    for (const TouchPiece& piece : touch_pieces)
      if (touch->area(piece, touch->chosen).contains(finger.x, finger.y)) dragged[i] = &piece;
  }
}

void obj_toucheditor::drag(std::size_t finger) {
  constexpr double beside_finger = 16;  // pixels, to the right and down
  constexpr double countdown_after_drag = 49;
  const TouchPiece& piece = *dragged[finger];
  const input::Touch& at = input::now().touches[finger];
  const double scale = touch->scale_of(piece);
  TouchPlaces& places = touch->chosen;
  places.*piece.x = at.x - piece.grip.x * scale + beside_finger;
  places.*piece.y = at.y - piece.grip.y * scale + beside_finger;
  vuskreset = countdown_after_drag;
}

// The frame of the countdown's digit. The picture begins with 5 and ends with 1.
static double frame_of_digit(double countdown) {
  const double digit = std::clamp(std::ceil(countdown / 10), 1.0, 5.0);
  return 5 - digit;
}

void obj_toucheditor::draw_screen() {
  draw::cover_screen(black, 0.5);
  const double middle = draw::width() / 2.0;
  const Point prompt{middle - 260, 60}, digit{middle - 30, 120};
  draw::sprite(spr_vusktextunbroken, 0, prompt.x, prompt.y);
  touch->draw_pieces(touch->chosen, touch->joystick_skin(), {255, 0, 0}, std::min(2 * touch->blending, 1.0));
  draw::sprite(spr_vuskfont, frame_of_digit(vuskreset), digit.x, digit.y, {.scale_x = 0.7, .scale_y = 0.7});
}
