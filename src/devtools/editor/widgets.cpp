/*
 * Slides panels to and from the screen's edges and lets buttons ride on them. Toggling a panel
 * only changes its state; its step then moves it towards the place that state calls for, and a
 * button's end_step copies the panel's place plus its own offset. The flag `active` decides
 * whether an element is visible, moves, and reacts to the pointer. Drawing goes through
 * draw_screen, with the text helpers sharing the global pen.
 */
#include "devtools/editor/widgets.h"

#include <algorithm>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "engine/utf8.h"
#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_uiparent)
DEFINE_KIND(obj_panel)
DEFINE_KIND(obj_button)

std::string cut_to(std::string text, double width) {
  while (!text.empty() && draw::text_width(text) > width) text.resize(utf8::cut_length(text, text.size() - 1));
  // A negative width ends here with an empty text, since the loop stops once nothing is left to
  // cut.
  return text;
}

void write_in_row(double x, double top, double height, std::string text, double width) {
  // The font must be set before cut_to measures the text with it.
  draw::pen = {.font = lang_get_font("captionfont"), .align_y = draw::Align::middle};
  draw::text(x, top + height / 2, cut_to(std::move(text), width));
  // This also drops the caller's font and colour, so draw_tooltip writes its text last.
  draw::pen = {};
}

void obj_uiparent::draw_screen() { draw_self(); }

// ---- Layers and panels -------------------------------------------------------------------------

void toggle_menu_layer(MenuLayer layer) {
  for (auto& element : all<obj_uiparent>()) element.active = element.menu_layer == layer;
}

static bool has_closed_panel(int ID) {
  for (const auto& panel : all<obj_panel>())
    if (panel.ID == ID && panel.state == obj_panel::closed) return true;
  return false;
}

void toggle_panel(int ID) {
  // Asked before the loop, which overwrites the states. With 1 open and 2 closed, toggling 2 opens
  // it and closes 1; toggling 2 again closes both.
  const bool opens = has_closed_panel(ID);
  for (auto& panel : all<obj_panel>())
    if (panel.ID != no_ID) panel.state = opens && panel.ID == ID ? obj_panel::open : obj_panel::closed;
}

bool editor_is_cursor_on_ui(double x, double y) {
  if (y >= screensizer().actual_height - editor_foot) return true;  // the foot line is no widget
  for (const auto& element : all_at<obj_uiparent>(x, y))
    if (element.active) return true;
  return false;
}

// The place just beyond the panel's edge of the screen.
static Point hidden_place(const obj_panel& panel) {
  // A panel 200 pixels wide at the left edge hides at x = -200. Only the coordinate across the
  // edge changes.
  switch (panel.dock) {
    case dock::left: return {-1.0 * panel.width(), panel.start_y};
    case dock::right: return {screensizer().actual_width, panel.start_y};
    case dock::top: return {panel.start_x, -1.0 * panel.height()};
    case dock::bottom: return {panel.start_x, screensizer().actual_height};
    default: return {panel.start_x, panel.start_y};  // a corner hides nothing
  }
}

void obj_panel::step() {
  if (active) slide(0.4);
}

// Each call covers a share of what remains, so the movement slows down: with 0.4, from 0 towards
// 100 goes to 40, 64, 78.4. A share of 1 arrives at once.
void obj_panel::slide(double share) {
  const Point to = state == closed ? hidden_place(*this) : Point{start_x, start_y};
  x += (to.x - x) * share;
  y += (to.y - y) * share;
}

// ---- Buttons -----------------------------------------------------------------------------------

obj_button::obj_button() : on_left_click([] { trace("left click"); }), on_right_click([] { trace("right click"); }) {}

void obj_button::step() {
  if (!active) return;
  hovered = cursor_is_over(*this);
  frame = hovered ? look_hovered : look_calm;
  const EditorKeys& keys = the_editor().keys;
  // Past this line a key is set over the button. If both are, only the left click runs.
  if (!hovered || (!keys.key_place && !keys.key_delete)) return;
  frame = look_pressed;
  if (keys.key_place) on_left_click();
  else on_right_click();
}

// Follows the panel after the steps, in which it slides, so the button does not trail behind.
// Without a parent it stays where it is.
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
  // The box includes its last row, hence the + 1. Rows 10 to 41 and a tooltip 16 high give top 18,
  // with 8 rows free above and below.
  const double left = around.right + 1 + beside_button, top = (around.top + around.bottom + 1 - height) / 2;
  draw::pen.colour = black;
  draw::rectangle(left, top, width, height);
  write_in_row(left + margin, top, height, button.name, width);
}

void obj_button::draw_screen() {
  draw_self();
  constexpr double margin = 4;
  const double left = box().left, top = box().top, width = this->width(), height = this->height();
  if (!text.empty()) write_in_row(left + margin, top, height, text, width - 2 * margin);
  if (icon) draw::sprite(icon, icon_index, left + width / 2, top + height / 2);
  // The shorter side sets the square: a button of 64 by 32 leaves 24.
  if (thumbnail) draw_thumbnail(thumbnail, left + margin, top + margin, std::min(width, height) - 2 * margin);
  if (hovered && !name.empty()) draw_tooltip(*this);
}
