#include "menus/options/touch_editor.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "sprites.h"

DEFINE_KIND(obj_toucheditor)

void obj_toucheditor::create() {
  touch_ = first<obj_touch>();
  touch_->vuskeditv2 = true;  // fingers press no controls meanwhile
  depth = touch_->depth;
}
void obj_toucheditor::clean_up() {
  if (touch_.exists()) touch_->vuskeditv2 = false;
}

void obj_toucheditor::step() {
  if (!touch_->vuskeditv2) return remove(*this);  // the page was left
  follow_fingers();
  const auto holds = [](const TouchPiece* piece) { return piece != nullptr; };
  const auto dragging = std::ranges::count_if(dragged_, holds);
  if (dragging == 1) {  // while several fingers hold controls, none moves
    drag(std::ranges::find_if(dragged_, holds) - dragged_.begin());
    vuskreset = 49;
  } else if (dragging == 0) {
    vuskreset -= 0.3;
  }
  if (reached(vuskreset, 1)) return;
  touch_->leave_page();
  remove(*this);
}

// A finger holds the control on which it came down, until it is lifted.
void obj_toucheditor::follow_fingers() {
  for (std::size_t i = 0; i < dragged_.size(); ++i) {
    const input::Touch& finger = input::now().touches[i];
    if (!finger.down || finger.went_down) dragged_[i] = nullptr;
    if (!finger.went_down) continue;
    for (const TouchPiece& piece : touch_pieces)
      if (touch_->area(piece, touch_->place).holds(finger.x, finger.y)) dragged_[i] = &piece;
  }
}

void obj_toucheditor::drag(std::size_t finger) {
  constexpr double beside_finger = 16;  // pixels, to the right and down
  const TouchPiece& piece = *dragged_[finger];
  const input::Touch& at = input::now().touches[finger];
  const double scale = (*touch_).*piece.scale;
  touch_->place.*piece.x = at.x - piece.grip_x * scale + beside_finger;
  touch_->place.*piece.y = at.y - piece.grip_y * scale + beside_finger;
}

void obj_toucheditor::draw_screen() {
  draw::pen.colour = black;
  draw::pen.alpha = 0.5;
  draw::rectangle(0, 0, draw::width(), draw::height());
  const double middle = draw::width() / 2.0;
  draw::sprite(spr_vusktextunbroken, 0, middle - 260, 60);
  touch_->draw_pieces(touch_->place, touch_->joystick_skin(), {255, 0, 0}, std::min(2 * touch_->blending, 1.0));
  const double digit = std::clamp(5 - std::ceil(vuskreset / 10), 0.0, 4.0);
  draw::sprite(spr_vuskfont, digit, middle - 30, 120, {.scale_x = 0.7, .scale_y = 0.7});
}
