#include "devtools/editor/placing.h"

#include <algorithm>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "devtools/editor/handles.h"
#include "devtools/editor/widgets.h"
#include "frame/screen.h"
#include "frame/utilities.h"

obj_editorobject* placed_object_at(Point at) {
  const auto found = all_at<obj_editorobject>(at.x, at.y);
  return found.empty() ? nullptr : &found[found.size() - 1];  // the newest, which is drawn last
}

Point kept_in_room(Point at, const EditorRoom& room) {
  // In a room that is as high as the screen, a drag may go a little below the bottom. A thing that is dropped there
  // moves back into the room.
  const double below = room.height == screensizer().actual_height ? 4 : 0;
  return {std::clamp(at.x, room.x, room.right()), std::clamp(at.y, room.y, room.bottom() + below)};
}

void record_move(obj_editorobject& object, Point from) {
  const Point to{object.x, object.y};
  const bool has_moved = to.x != from.x || to.y != from.y;
  if (has_moved) the_editor().change(std::make_unique<MoveObjectCMD>(object, to, from));
}

void ObjectEditing::select_nothing() {
  if (selected_instance) selected_instance->selected = false;
  selected_instance = nullptr;
}

void ObjectEditing::select(obj_editorobject& object) {
  if (object.selected) return;
  select_nothing();
  object.selected = true;
  selected_instance = object;
  create_components(object);
}

void ObjectEditing::instance_edit_update(const EditorKeys& keys, Point at) {
  EditorRoom* room = get_current_room();
  if (!room) return;
  switch (instance_state) {
    case nothing: return obey_click(*room, keys, at);
    case moving:
      if (selected_instance) move_selected(*room, at);
      if (!selected_instance || !keys.key_place_held) drop_selected(*room);
      return;
    case resizing: return;  // the handle that is dragged does it
  }
}

void ObjectEditing::obey_click(EditorRoom& room, const EditorKeys& keys, Point at) {
  if (first<obj_editorcursor>()->is_on_ui()) return;
  if (keys.key_delete) {
    if (auto* object = placed_object_at(at)) the_editor().change(std::make_unique<DeleteObject>(*object));
  } else if (keys.key_place) {
    place_or_grab(room, at);
  }
}

void ObjectEditing::place_or_grab(EditorRoom& room, Point at) {
  const bool is_on_handle = first_at<obj_component>(at.x, at.y);
  if (!room.holds(at) || is_on_handle) return;
  // While nothing is selected, a click places also on top of another object, so that objects can overlap.
  obj_editorobject* grabbed = selected_instance ? placed_object_at(at) : nullptr;
  if (grabbed) begin_move(*grabbed, at);
  else place_new(room, at);
}

void ObjectEditing::begin_move(obj_editorobject& object, Point at) {
  select(object);
  instance_oldx = object.x;
  instance_oldy = object.y;
  instance_xoffset = object.x - at.x;
  instance_yoffset = object.y - at.y;
  instance_state = moving;
}

void ObjectEditing::place_new(EditorRoom& room, Point at) {
  if (!selected_object) return;
  if (room.instances.size() >= limits::objects) return the_editor().warn("THIS ROOM IS FULL");
  const Point place = selected_object->place_for_click(at);
  auto& object = make<obj_editorobject>(limits::clamp_place(place.x), limits::clamp_place(place.y));
  object.object_apply_values(*selected_object);
  object.object = selected_object->object_index;
  object.ID = selected_object->ID;
  room.instances.emplace_back(object);
  select(object);
  the_editor().change(std::make_unique<PlaceObject>(object));
}

void ObjectEditing::move_selected(const EditorRoom& room, Point at) {
  const Point place = kept_in_room({at.x + instance_xoffset, at.y + instance_yoffset}, room);
  selected_instance->x = place.x;
  selected_instance->y = place.y;
}

// Puts the object on its grid, and into the room.
void ObjectEditing::drop_selected(const EditorRoom& room) {
  instance_state = nothing;
  if (!selected_instance) return;  // the player has changed the room or the level during the drag
  obj_editorobject& object = *selected_instance;
  const Point on_grid = object.nearest_place({object.x, object.y});
  object.x = on_grid.x;
  object.y = on_grid.y;
  object.clamp_to_room(room);
  record_move(object, {instance_oldx, instance_oldy});
}

// ---- Animations --------------------------------------------------------------------------------

void ObjectEditing::start_animation(obj_editorobject& object) {
  ds_list_add_unique(animated, Ref<obj_editorobject>(object));
}

// An object that has just been placed shrinks to its size. One under the cursor is see-through. Returns false once the
// object is at rest.
static bool animate(obj_editorobject& object) {
  const bool is_hovered = cursor_is_over(object);
  object.draw_scale_x += (1 - object.draw_scale_x) / 2;
  object.draw_scale_y += (1 - object.draw_scale_y) / 2;
  object.alpha = is_hovered ? Wave(0.6, 0.8, 2, 0) : Approach(object.alpha, 1, 0.1);
  return is_hovered || object.alpha < 1 || std::abs(object.draw_scale_x - 1) > 0.001;
}

// Goes over the animated objects only: a room may hold thousands. Those that sleep go on when they are back.
void ObjectEditing::run_animations() {
  keep_if(animated, [](const Ref<obj_editorobject>& object) {
    return object.exists() && (object->asleep() || animate(*object));
  });
}
