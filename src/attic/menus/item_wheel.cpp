// A round menu of eight things, as the level editor of earlier plans had it. No panel of today's editor has one.

#include <array>
#include <cmath>
#include <functional>
#include <numbers>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "devtools/editor/widgets.h"

// Slots in a circle, counter-clockwise from the right. The pointer's direction from the centre selects one.
struct obj_itemwheel : obj_uiparent {
  KIND(obj_itemwheel, obj_uiparent)
  static constexpr int slots = 8;
  static constexpr double slot_width = 2 * std::numbers::pi / slots;  // radians
  std::array<Sprite, slots> items;
  std::function<void(int slot)> on_left_click;

  void step() override {
    if (!active) return;
    frame = 0;  // no slot is selected
    const auto* cursor = first<obj_editorcursor>();
    if (!cursor || !overlaps(*cursor)) return;
    const double angle = std::atan2(y - cursor->y, cursor->x - x);  // negative below the centre
    const int slot = static_cast<int>(std::floor(angle / slot_width + slots)) % slots;
    frame = slot + 1;
    if (the_editor().keys.key_place && on_left_click) on_left_click(slot);
  }
  void draw_screen() override {
    draw_self();
    const double radius = box().rows() / 2.0, away = radius / 2;
    for (int slot = 0; slot < slots; ++slot) {
      const double angle = (slot + 0.5) * slot_width;
      if (items[slot]) draw::sprite(items[slot], 0, x + std::cos(angle) * away, y - std::sin(angle) * away);
    }
  }
};
DEFINE_KIND(obj_itemwheel)
