#include "level/objects/piece.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/popups.h"

DEFINE_KIND(Strip)

void draw_repeated(const Instance& piece, double x, double y, double pace) {
  if (!piece.box_at(x, y).grown(cell).touches(view.box())) return;
  const double columns = std::max(std::round(std::abs(piece.scale_x)), 1.0);
  const double rows = std::max(std::round(std::abs(piece.scale_y)), 1.0);
  const double frame = cycle(piece.frame + pace * frame_clock.frame(), 0, piece.frames());
  const draw::Look look{.scale_x = piece.scale_x / columns, .scale_y = piece.scale_y / rows, .angle = piece.angle,
                        .tint = piece.tint, .alpha = piece.alpha};
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column)
      draw::sprite(piece.sprite, frame, x + column * piece.sprite->width * look.scale_x,
                   y + row * piece.sprite->height * look.scale_y, look);
}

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
  global.heattime = std::clamp(global.heattime + 10, 0.0, 60.0);
  global.combotime = std::clamp(global.combotime + combo_time, 0.0, 60.0);
  global.collect += points;
  make<obj_smallnumber>(at.x, at.y).number = std::to_string(points);
}
