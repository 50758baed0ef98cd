#include "devtools/editor/camera.h"

#include <algorithm>
#include <cmath>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "devtools/editor/widgets.h"
#include "engine/input.h"
#include "frame/screen.h"

double editor_zoom() {
  const auto* editor = first<obj_editor>();
  return editor ? editor->zoom : 1;
}

Point EditorCamera::editor_get_world_pos() const {
  const auto* cursor = first<obj_editorcursor>();
  return {std::floor(cursor->x * zoom + cx), std::floor(cursor->y * zoom + cy)};
}

// The middle button drags the view, more slowly than the mouse. Keys or a stick push it.
void EditorCamera::pan(const EditorKeys& keys) {
  const input::Snapshot& now = input::now();
  if (now.mouse_down & input::middle_button) {
    constexpr double share_of_mouse = 0.4;
    cx += (mouse_xprevious - now.window_x) * zoom * share_of_mouse;
    cy += (mouse_yprevious - now.window_y) * zoom * share_of_mouse;
  }
  mouse_xprevious = now.window_x;
  mouse_yprevious = now.window_y;
  cx += keys.raxis_horizontal * spd * zoom;
  cy += keys.raxis_vertical * spd * zoom;
}

void EditorCamera::change_zoom(const EditorKeys& keys) {
  constexpr double nearest = 0.5, farthest = 8, step = 0.5;
  double change = 0;
  if (keys.key_zoom_out && zoom < farthest) change = step;
  else if (keys.key_zoom_in && zoom > nearest) change = -step;
  cx -= change / 2 * screensizer().actual_width;  // the view's centre stays where it is
  cy -= change / 2 * screensizer().actual_height;
  zoom = std::clamp(zoom + change, nearest, farthest);
}

void EditorCamera::editor_camera_update(const EditorKeys& keys) {
  const Instance* hovered = first<obj_editorcursor>()->hovered_object.get();
  if (hovered && hovered->is<obj_button>()) return;  // over a list the wheel scrolls, and the view rests
  pan(keys);
  change_zoom(keys);
  constexpr double end_of_table = 2 * limits::farthest_place;  // well beyond all rooms and things
  cx = std::clamp(cx, -end_of_table, end_of_table);
  cy = std::clamp(cy, -end_of_table, end_of_table);
}
