#include "level/objects/piece.h"

#include "global.h"
#include "level/cycle/finds/pickup.h"
#include "presentation/camera.h"

Point middle(const Box& box) { return {(box.left + box.right + 1) / 2.0, (box.top + box.bottom + 1) / 2.0}; }
Point somewhere_in(const Box& box) {
  return {chance_of_looks.real(box.left, box.right + 1), chance_of_looks.real(box.top, box.bottom + 1)};
}
Point somewhere_near(const Instance& piece, int reach) {
  return {piece.x + chance_of_looks.whole(-reach, reach), piece.y + chance_of_looks.whole(-reach, reach)};
}

// A piece above the room still counts as inside: what flies up falls back.
bool has_left_room(const Instance& piece) {
  constexpr int margin = 100;  // pixels
  return piece.x < -margin || piece.x > room_width() + margin || piece.y > room_height() + margin;
}

void pay_for_piece(int points, Point at, int combo_time) {
  feed_combo(combo_time);
  pay_points(at.x, at.y, points);
}

void shake_older_hud() {
  if (auto* camera = first<obj_camera>()) camera->healthshaketime = 30;
}
