#include "devtools/editor/cursor.h"

#include <algorithm>

#include "devtools/editor/editor.h"
#include "devtools/editor/handles.h"
#include "devtools/editor/widgets.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/screen.h"
#include "sprites.h"

DEFINE_KIND(obj_editorcursor)

// What the cursor hovers, the topmost first: a button, a panel (which hides all below it), a handle, a placed object.
static AnyRef under_cursor(double x, double y) {
  const obj_button* nearest = nullptr;
  for (auto& button : all_in<obj_button>(Box{pixel(x), pixel(y), pixel(x), pixel(y)}))
    if (button.active && (!nearest || button.depth < nearest->depth)) nearest = &button;
  if (nearest) return nearest;
  const Point at = the_editor().editor_get_world_pos();
  if (editor_is_cursor_on_ui(x, y)) return {};
  if (auto* component = first_at<obj_component>(at.x, at.y)) return component;
  return placed_object_at(at);
}

void obj_editorcursor::begin_step() {
  auto& editor = the_editor();
  if (editor.uses_mouse()) {
    x = input::now().mouse_x;
    y = input::now().mouse_y;
  } else {
    constexpr double speed = 6;  // pixels a frame
    x = std::clamp(x + editor.keys.laxis_horizontal * speed, 0.0, screensizer().actual_width);
    y = std::clamp(y + editor.keys.laxis_vertical * speed, 0.0, screensizer().actual_height);
  }
  hovered_object = under_cursor(x, y);
  if (Instance* hovered = hovered_object.get())
    if (auto* object = hovered->as<obj_editorobject>()) editor.start_animation(*object);
}

// Shows what a click would place.
void obj_editorcursor::draw() {
  const auto& editor = the_editor();
  const EditorObject* entry = editor.selected_object;
  if (!current_level || !entry || editor.editor_state != editor_states::edit) return;
  const bool is_busy = editor.instance_state != obj_editor::nothing;
  if (is_busy || hovered_object || editor_is_cursor_on_ui(x, y)) return;
  const Point place = entry->place_for_click(editor.editor_get_world_pos());
  draw::sprite(entry->sprite_index, 0, place.x, place.y, {.alpha = 0.6});
}

void obj_editorcursor::draw_screen() { draw::sprite(spr_editor_cursor, 0, x, y); }
