/*
 * Moves the editor's cursor by mouse or stick, and finds what lies under it. Its x and y are
 * places on the screen, which serve for buttons and panels; handles and placed objects are looked
 * up at the matching place in the room. begin_step stores the result in hovered_object, which
 * cursor_is_over and the preview in draw then read.
 */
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

static const obj_button* front_button_at(double x, double y) {
  // The lowest depth is in front. At equal depth the button found first stays.
  const obj_button* front = nullptr;
  for (const auto& button : all_at<obj_button>(x, y))
    if (button.active && (!front || button.depth < front->depth)) front = &button;
  return front;
}

// The topmost thing there: a button, a panel (which hides all below it), a handle, a placed object.
static AnyRef thing_under(const obj_editorcursor& cursor) {
  if (const auto* button = front_button_at(cursor.x, cursor.y)) return button;
  if (cursor.is_on_ui()) return {};
  const Point in_room = the_editor().editor_get_world_pos();
  if (const auto* handle = first_at<obj_component>(in_room.x, in_room.y)) return handle;
  return placed_object_at(in_room);
}

bool obj_editorcursor::is_on_ui() const { return editor_is_cursor_on_ui(x, y); }

bool cursor_is_over(const Instance& thing) {
  return first<obj_editorcursor>()->hovered_object == AnyRef(thing);
}

void obj_editorcursor::begin_step() {
  auto& editor = the_editor();
  if (editor.uses_mouse()) {
    x = input::now().mouse_x;
    y = input::now().mouse_y;
  } else {
    constexpr double speed = 6;  // pixels a frame
    // An axis at 0.5 moves the cursor 3 pixels a frame. The clamp holds it on the screen.
    x = std::clamp(x + editor.keys.laxis_horizontal * speed, 0.0, screensizer().actual_width);
    y = std::clamp(y + editor.keys.laxis_vertical * speed, 0.0, screensizer().actual_height);
  }
  // This must follow the move, because editor_get_world_pos also reads the cursor's x and y.
  hovered_object = thing_under(*this);
  if (Instance* hovered = hovered_object.get())
    if (auto* object = hovered->as<obj_editorobject>()) editor.start_animation(*object);  // it turns see-through
}

// Shows what a click would place.
void obj_editorcursor::draw() {
  const auto& editor = the_editor();
  const EditorObject* entry = editor.selected_object;
  if (!current_level || !entry || editor.editor_state != editor_states::edit) return;
  const bool is_dragging = editor.instance_state != obj_editor::nothing;
  if (is_dragging || hovered_object || is_on_ui()) return;
  const Point place = entry->place_for_click(editor.editor_get_world_pos());
  draw::sprite(entry->sprite_index, 0, place.x, place.y, {.alpha = 0.6});
}

// The pointer is drawn at its screen place, unlike the preview above, which uses a place in the
// room.
void obj_editorcursor::draw_screen() { draw::sprite(spr_editor_cursor, 0, x, y); }
