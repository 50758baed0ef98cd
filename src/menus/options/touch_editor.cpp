#include "menus/options/touch_editor.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "sprites.h"

DEFINE_KIND(obj_toucheditor)

void obj_toucheditor::create() {
  touch_ = first<obj_touch>();
  touch_->vuskeditv2 = true;
  depth = touch_->depth;
}
void obj_toucheditor::clean_up() {
  if (touch_.exists()) touch_->vuskeditv2 = false;
}

// Moves the control under a finger. While several fingers hold controls, none moves.
void obj_toucheditor::step() {
  obj_touch& touch = *touch_;
  if (!touch.vuskeditv2) return remove(*this);  // the page was left
  int dragging = 0;             // how many fingers hold a control
  std::size_t last_finger = 0;  // the last of these fingers
  for (std::size_t i = 0; i < dragged_.size(); ++i) {
    const input::Touch& finger = input::now().touches[i];
    if (!finger.down || finger.went_down) dragged_[i] = nullptr;
    if (finger.went_down)
      for (const TouchPiece& piece : touch_pieces)
        if (touch.area(piece, touch.place).holds(finger.x, finger.y)) dragged_[i] = &piece;
    if (!dragged_[i]) continue;
    ++dragging;
    last_finger = i;
  }
  if (dragging == 1) {
    const TouchPiece& piece = *dragged_[last_finger];
    const input::Touch& finger = input::now().touches[last_finger];
    const double scale = touch.*piece.scale;
    touch.place.*piece.x = finger.x - piece.grip_x * scale + 16;
    touch.place.*piece.y = finger.y - piece.grip_y * scale + 16;
    vuskreset = 49;
  } else if (dragging == 0) {
    vuskreset -= 0.3;
  }
  if (reached(vuskreset, 1)) return;
  touch.leave_page();
  remove(*this);
}

void obj_toucheditor::draw_screen() {
  draw::pen.colour = black;
  draw::pen.alpha = 0.5;
  draw::rectangle(0, 0, draw::width(), draw::height());
  draw::sprite(spr_vusktextunbroken, 0, draw::width() / 2.0 - 260, 60);
  touch_->draw_pieces(touch_->place, touch_->calm_skin(), {255, 0, 0}, std::min(2 * touch_->blending, 1.0));
  draw::sprite(spr_vuskfont, std::clamp(5 - std::ceil(vuskreset / 10), 0.0, 4.0), draw::width() / 2.0 - 30, 120,
               {.scale_x = 0.7, .scale_y = 0.7});
}
