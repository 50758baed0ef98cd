#pragma once
// The editor's view of the edited room. Dragging, keys or a stick move it, also beyond the room.

#include "devtools/editor/input.h"
#include "engine/world.h"

struct EditorCamera {
  double cx = 0, cy = 0;  // the view's upper left corner, in the room
  double zoom = 1;        // at 2, the view shows twice the width and height, and everything is half as large
  static constexpr double spd = 10;  // pixels a frame by which keys or a stick move the view, at zoom 1

  Point editor_get_world_pos() const;  // the cursor's place in the room

 protected:
  void editor_camera_update(const EditorKeys& keys);

 private:
  double mouse_xprevious = -1, mouse_yprevious = -1;  // in the window, in the last frame
  void pan(const EditorKeys& keys);
  void change_zoom(const EditorKeys& keys);
};

double editor_zoom();  // 1 when there is no editor
