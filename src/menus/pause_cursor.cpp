/*
 * Holds the figure as an offset from its resting place beside the chosen entry, and shrinks that
 * offset towards zero while the menu is open.
 */
#include "menus/pause_cursor.h"

#include <cmath>

#include "engine/draw.h"
#include "menus/menu_look.h"
#include "presentation/palette.h"
#include "sprites.h"

void PauseCursor::bring_in_cursor() {
  cursor_x = -60;
  cursor_y = -300;
  cursor_index = 0;
}

void PauseCursor::glide_cursor(bool menu_is_open) {
  const Point goal = menu_is_open ? Point{0, 0} : Point{20, -100};
  cursor_x = std::lerp(cursor_x, goal.x, 0.05);
  cursor_y = std::lerp(cursor_y, goal.y, 0.1);
}

void PauseCursor::animate_cursor() { cursor_index = std::fmod(cursor_index + 0.35, spr_pause_cursor->frames); }

void PauseCursor::draw_cursor(double rest_x, double rest_y, double alpha) {
  if (update_cursor) {  // another entry is chosen: the figure glides there from where it is
    // Adds the old resting place minus the new, so the drawn spot stays put: from y 200 to 260, an
    // offset of 0 becomes -60, and the next glide makes it -54.
    cursor_x += cursor_actualx - rest_x;
    cursor_y += cursor_actualy - rest_y;
    update_cursor = false;
  }
  cursor_actualx = rest_x;
  cursor_actualy = rest_y;
  const Sprite cursor = is_halloween() ? spr_pause_cursorhalloween : in_his_looks(spr_pause_cursor);
  draw::sprite(cursor, cursor_index, rest_x + cursor_x, rest_y + cursor_y, {.alpha = alpha});
}
