#pragma once
// The editor's view of the edited room. Dragging, keys or a stick move it, also beyond the room.

#include "devtools/editor/input.h"
#include "engine/world.h"

struct EditorCamera {
  double cx = 0, cy = 0;  // the view's upper left corner, in the room
  double zoom = 1;        // at 2, everything is half as large, and the view shows twice the width and height
  double spd = 10;        // pixels a frame by which keys or a stick move the view, at zoom 1

  Point editor_get_world_pos() const;  // where the cursor is in the room

 protected:
  void editor_camera_update(const EditorKeys& keys);

 private:
  double mouse_xprevious_ = -1, mouse_yprevious_ = -1;  // in the window, in the last frame
  void pan(const EditorKeys& keys);
  void change_zoom(const EditorKeys& keys);
};

double editor_zoom();  // 1 when there is no editor
