#include "devtools/editor/widgets.h"

#include <algorithm>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "engine/draw/letters.h"
#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_uiparent)
DEFINE_KIND(obj_panel)
DEFINE_KIND(obj_button)
DEFINE_KIND(obj_itemlist)

std::string cut_to(std::string text, double width) {
  while (!text.empty() && draw::text_width(text) > width) text.resize(draw::whole_letters(text, text.size() - 1));
  return text;
}

void write_in_row(double x, double top, double height, std::string text, double width) {
  draw::pen = {.font = lang_get_font("captionfont"), .align_y = draw::Align::middle};
  draw::text(x, top + height / 2, cut_to(std::move(text), width));
  draw::pen = {};
}

void obj_uiparent::draw_screen() { draw_self(); }

// ---- Layers and panels -------------------------------------------------------------------------

void toggle_menu_layer(int layer) {
  for (auto& element : all<obj_uiparent>()) element.active = element.menu_layer == layer;
}

static bool has_closed_panel(int ID) {
  for (const auto& panel : all<obj_panel>())
    if (panel.ID == ID && panel.state == obj_panel::closed) return true;
  return false;
}

void toggle_panel(int ID) {
  const bool opens = has_closed_panel(ID);
  for (auto& panel : all<obj_panel>())
    if (panel.ID != no_ID) panel.state = opens && panel.ID == ID ? obj_panel::open : obj_panel::closed;
}

bool editor_is_cursor_on_ui(double x, double y) {
  if (y >= screensizer().actual_height - editor_foot) return true;  // the foot line is no widget
  const Box point{pixel(x), pixel(y), pixel(x), pixel(y)};
  for (auto& element : all_in<obj_uiparent>(point))
    if (element.active) return true;
  return false;
}

void mark_lists_dirty() {
  for (auto& list : all<obj_itemlist>()) list.dirty = true;
}

// The place just beyond the panel's edge of the screen.
static Point hidden_place(const obj_panel& panel) {
  switch (panel.dock) {
    case dock::left: return {-1.0 * panel.width(), panel.start_y};
    case dock::right: return {screensizer().actual_width, panel.start_y};
    case dock::top: return {panel.start_x, -1.0 * panel.height()};
    case dock::bottom: return {panel.start_x, screensizer().actual_height};
    default: return {panel.start_x, panel.start_y};  // a corner hides nothing
  }
}

void obj_panel::step() {
  if (!active) return;
  const Point to = state == closed ? hidden_place(*this) : Point{start_x, start_y};
  x += (to.x - x) * 0.4;
  y += (to.y - y) * 0.4;
}

// ---- Buttons -----------------------------------------------------------------------------------

// Frames of the pictures of buttons and rows
enum { look_calm, look_hovered, look_pressed };

void obj_button::step() {
  if (!active) return;
  const auto& editor = the_editor();
  hovered = first<obj_editorcursor>()->hovered_object == AnyRef(*this);
  frame = hovered ? look_hovered : look_calm;
  const bool left_click = editor.keys.key_place, right_click = editor.keys.key_delete;
  if (!hovered || (!left_click && !right_click)) return;
  frame = look_pressed;
  const auto& act = left_click ? on_left_click : on_right_click;
  if (act) act();
  else trace(left_click ? "left click" : "right click");
}

void obj_button::end_step() {
  if (!parent) return;
  x = parent->x + start_x;
  y = parent->y + start_y;
}

static void draw_tooltip(const obj_button& button) {
  draw::pen.font = lang_get_font("captionfont");
  constexpr double beside_button = 12, margin = 2;
  const double width = draw::text_width(button.name) + 2 * margin;
  const double height = draw::text_height(button.name) + 2 * margin;
  const Box around = button.box();
  const double left = around.right + 1 + beside_button, top = (around.top + around.bottom + 1 - height) / 2;
  draw::pen.colour = black;
  draw::rectangle(left, top, width, height);
  write_in_row(left + margin, top, height, button.name, width);
}

void obj_button::draw_screen() {
  draw_self();
  const Box around = box();
  const double width = this->width(), height = this->height();
  if (!text.empty()) write_in_row(around.left + 4, around.top, height, text, width - 8);
  if (icon) draw::sprite(icon, icon_index, around.left + width / 2, around.top + height / 2);
  if (thumbnail) draw_thumbnail(thumbnail, around.left + 4, around.top + 4, std::min(width, height) - 8);
  if (hovered && !name.empty()) draw_tooltip(*this);
}

// ---- Lists -------------------------------------------------------------------------------------

void obj_itemlist::create() {
  on_left_click = [this] {
    const int row = get_list_pos(first<obj_editorcursor>()->y);
    if (row < 0) return;
    clicked = true;
    on_item_click(row);
  };
  on_item_click = [this](int row) { click_row(row); };
  on_item_double_click = [](int row) { trace("double clicked item ", row); };
  on_item_draw = [this](double x, double y, const ListItem& item, bool /*lit*/) {
    write_in_row(x + 12, y, item_height, item.name, width() - 16);
  };
  on_dirty = [] { trace("list dirty"); };
}

// Selects the row. A click on the one that is selected already counts as a double click.
void obj_itemlist::click_row(int row) {
  if (has_item(row) && row == selected_item) on_item_double_click(row);
  selected_item = has_item(row) ? row : no_row;
}

int obj_itemlist::get_list_pos(double at_y) const {
  return static_cast<int>(std::floor((at_y - box().top - scroll) / item_height));
}

void obj_itemlist::step() {
  obj_button::step();
  if (!active) return;
  if (dirty && (!requires_level || current_level)) {
    dirty = false;
    scroll = 0;
    on_dirty();
  }
  const double hidden = static_cast<double>(items.size()) * item_height - height();
  const auto& keys = the_editor().keys;
  if (hovered) scroll += (keys.key_zoom_in - keys.key_zoom_out) * std::floor(0.75 * item_height);
  scroll = std::clamp(scroll, -std::max(hidden, 0.0), 0.0);
}

void obj_itemlist::draw_rows(double width, double height) {
  const draw::Into into(rows_);
  draw::clear({0, 0, 0, 0});
  const int under_cursor = hovered ? get_list_pos(first<obj_editorcursor>()->y) : no_row;
  const int first_row = static_cast<int>(-scroll / item_height);
  for (int row = first_row; has_item(row); ++row) {
    const double top = row * item_height + scroll;
    if (top > height) break;
    const bool is_hovered = row == under_cursor;
    int look = is_hovered ? look_hovered : look_calm;
    if ((is_hovered && clicked) || row == selected_item) look = look_pressed;
    draw::sprite_stretched(spr_itemlist_row, look, 0, top, width, item_height);
    on_item_draw(0, top, items[row], look != look_calm);
  }
  clicked = false;
}

void obj_itemlist::draw_screen() {
  draw_self();
  if (rows_.width() != width() || rows_.height() != height()) rows_ = draw::Picture(width(), height());
  draw_rows(width(), height());
  draw::picture(rows_, box().left, box().top);
}
