#pragma once
// Placing, selecting, moving and deleting the objects of a room.

#include <vector>

#include "devtools/editor/input.h"
#include "devtools/editor/level.h"

struct ObjectEditing {
  const EditorObject* selected_object = nullptr;  // the catalogue's entry that a click places
  enum Doing { nothing, moving, resizing } instance_state = nothing;  // what a drag does to the placed object

  void select_nothing();
  void start_animation(obj_editorobject& object);  // a new object shrinks to its size, a hovered one is see-through

 protected:
  // `at` is the cursor's place in the room, not on the screen.
  void instance_edit_update(const EditorKeys& keys, Point at);
  void run_animations();

 private:
  Ref<obj_editorobject> selected_instance;             // the placed object that has the handles
  double instance_oldx = 0, instance_oldy = 0;        // its place before the drag that moves it
  double instance_xoffset = 0, instance_yoffset = 0;  // from the cursor to it during that drag
  std::vector<Ref<obj_editorobject>> animated;

  void obey_click(EditorRoom& room, const EditorKeys& keys, Point at);
  void place_or_grab(EditorRoom& room, Point at);
  void place_new(EditorRoom& room, Point at);
  void select(obj_editorobject& object);
  void begin_move(obj_editorobject& object, Point at);
  void move_selected(const EditorRoom& room, Point at);
  void drop_selected(const EditorRoom& room);
};

obj_editorobject* placed_object_at(Point at);  // the one in front
Point kept_in_room(Point at, const EditorRoom& room);  // the nearest place to which a drag may go
void record_move(obj_editorobject& object, Point from);  // so that it can be undone, if the object has moved
