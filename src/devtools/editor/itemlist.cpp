/*
 * Shows a scrolling list of rows on a button and calls replaceable handlers to fill it, to draw a
 * row and to answer a click. A list marked as dirty is refilled in its next active step, before
 * clicks are handled. The rows are drawn into a picture of the list's size, which cuts them off at
 * its edges.
 */
#include "devtools/editor/itemlist.h"

#include <algorithm>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "frame/texts.h"
#include "sprites.h"

DEFINE_KIND(obj_itemlist)

void mark_lists_dirty() {
  // Sets a flag and no more, so many changes in a frame cost one refill.
  for (auto& list : all<obj_itemlist>()) list.dirty = true;
}

void obj_itemlist::create() {
  on_left_click = [this] {
    const int row = get_list_pos(first<obj_editorcursor>()->y);
    if (row < 0) return;
    clicked = true;
    on_item_click(row);
  };
  // Selects the row, or none below the last one. A click on the selected row counts as a double click.
  on_item_click = [this](int row) {
    if (!has_item(row)) row = no_row;
    else if (row == selected_item) on_item_double_click(row);
    selected_item = row;
  };
  on_item_double_click = [](int row) { trace("double clicked item ", row); };
  on_item_draw = [this](double x, double y, const ListItem& item, bool /*lit*/) {
    constexpr double left_margin = 12, right_margin = 4;
    write_in_row(x + left_margin, y, item_height, item.name, width() - left_margin - right_margin);
  };
  on_dirty = [] { trace("list dirty"); };
}

int obj_itemlist::get_list_pos(double at_y) const {
  // `scroll` is zero or negative. With rows 32 high, a top of 100 and a scroll of -20, a cursor at
  // 150 gives 70 / 32, so row 2. Rounding down keeps a point above the first row negative instead
  // of making it row 0.
  return static_cast<int>(std::floor((at_y - box().top - scroll) / item_height));
}

void obj_itemlist::step() {
  if (!active) return;
  // A list that needs a level stays dirty until one is open.
  if (dirty && (!requires_level || current_level)) {
    dirty = false;
    scroll = 0;
    on_dirty();
  }
  obj_button::step();  // after the refill, so that a click finds the new rows
  const double hidden = static_cast<double>(items.size()) * item_height - height();
  const auto& keys = the_editor().keys;
  if (hovered) scroll += (keys.key_zoom_in - keys.key_zoom_out) * std::floor(0.75 * item_height);
  // Twenty rows of 32 in a height of 400 hide 240 pixels, so `scroll` runs from -240 to 0. If all
  // rows fit, it stays at 0.
  scroll = std::clamp(scroll, -std::max(hidden, 0.0), 0.0);
}

void obj_itemlist::draw_rows() {
  const draw::Into into(rows);
  draw::clear({0, 0, 0, 0});
  const int under_cursor = hovered ? get_list_pos(first<obj_editorcursor>()->y) : no_row;
  // The first row may be partly cut off: a scroll of -70 with rows 32 high starts at row 2, whose
  // top is at -6.
  const int first_row = static_cast<int>(-scroll / item_height);
  for (int row = first_row; has_item(row); ++row) {
    const double top = row * item_height + scroll;
    if (top > height()) break;
    const bool is_hovered = row == under_cursor;
    int look = is_hovered ? look_hovered : look_calm;
    if ((is_hovered && clicked) || row == selected_item) look = look_pressed;
    draw::sprite_stretched(spr_itemlist_row, look, 0, top, width(), item_height);
    on_item_draw(0, top, items[row], look != look_calm);
  }
  // A click thus lights the row under the cursor for one drawing.
  clicked = false;
}

void obj_itemlist::draw_screen() {
  draw_self();
  if (rows.width() != width() || rows.height() != height()) rows = draw::Picture(width(), height());
  draw_rows();
  draw::picture(rows, box().left, box().top);
}
