// A round menu of eight things, as the level editor of earlier plans had it. No panel of today's editor has one.

#include <numbers>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "devtools/editor/widgets.h"

// Slots in a circle. The pointer's direction from its centre selects one.
struct obj_itemwheel : obj_uiparent {
  KIND(obj_itemwheel, obj_uiparent)
  static constexpr int slots = 8;
  std::array<Sprite, slots> items;
  bool hovered = false;
  std::function<void(int slot)> on_left_click;
  void step() override;
  void draw_screen() override;
};
DEFINE_KIND(obj_itemwheel)

void obj_itemwheel::step() {
  if (!active) return;
  const auto* cursor = first<obj_editorcursor>();
  hovered = cursor && overlaps(*cursor);
  frame = 0;  // no slot is selected
  if (!hovered) return;
  const double angle = std::atan2(y - cursor->y, cursor->x - x);
  const double turn = angle * (slots / 2) / std::numbers::pi;  // in slots, from the right
  const int slot = static_cast<int>(std::floor(turn + slots)) % slots;
  frame = slot + 1;
  if (the_editor().keys.key_place && on_left_click) on_left_click(slot);
}

void obj_itemwheel::draw_screen() {
  draw_self();
  const double radius = box().rows() / 2.0, away = radius / 2;
  for (int slot = 0; slot < slots; ++slot) {
    constexpr double slot_width = 360.0 / slots;  // degrees
    const double angle = (slot + 0.5) * slot_width * std::numbers::pi / 180;
    if (items[slot]) draw::sprite(items[slot], 0, x + std::cos(angle) * away, y - std::sin(angle) * away);
  }
}
