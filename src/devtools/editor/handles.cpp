#include "devtools/editor/handles.h"

#include <algorithm>

#include "devtools/editor/cursor.h"
#include "devtools/editor/editor.h"
#include "devtools/editor/grid.h"
#include "devtools/editor/widgets.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_roomresize)
DEFINE_KIND(obj_component)
DEFINE_KIND(obj_resizecomponent)
DEFINE_KIND(obj_buttoncomponent)

static void keep_size(Instance& handle) { handle.scale_x = handle.scale_y = editor_zoom(); }

static bool pressed_in_world(const Instance& handle) {
  const auto& editor = the_editor();
  const Point at = editor.editor_get_world_pos();
  return editor.keys.key_place && !first<obj_editorcursor>()->is_on_ui() && handle.box().holds(at.x, at.y);
}

// A handle's coordinate between two edges: `low` for side -1, `high` for 1, else halfway.
static double along(int side, double low, double high) {
  if (side == 0) return (low + high) / 2;
  return side < 0 ? low : high;
}

// ---- Rooms -------------------------------------------------------------------------------------

void obj_roomresize::create() {
  sprite = spr_roomresize;
  depth = -10;
  visible = false;
}

bool obj_roomresize::one_is_dragged() {
  for (const auto& handle : all<obj_roomresize>())
    if (handle.dragged) return true;
  return false;
}

void obj_roomresize::step() {
  EditorRoom* room = get_current_room();
  const bool another_is_dragged = !dragged && one_is_dragged();
  visible = room && the_editor().editor_state == editor_states::resize_room && !another_is_dragged;
  if (!visible) return;
  keep_size(*this);
  if (dragged) return drag(*room);
  x = along(dock::sides[dock].x, room->x, room->right());
  y = along(dock::sides[dock].y, room->y, room->bottom());
  if (!pressed_in_world(*this)) return;
  dragged = true;
  startwidth = room->right();
  startheight = room->bottom();
}

void obj_roomresize::drag(EditorRoom& room) {
  const Point at = the_editor().editor_get_world_pos();
  x = at.x;
  y = at.y;
  constexpr double grid = 32;  // pixels
  pull_edges(room, {snap_tile(limits::clamp_place(x), grid), snap_tile(limits::clamp_place(y), grid)});
  the_editor().mark_unsaved();
  if (!the_editor().keys.key_place_held) dragged = false;
}

// Moves the edges at which the handle stands. The opposite ones stay where they are.
void obj_roomresize::pull_edges(EditorRoom& room, Point to) const {
  const auto allowed = [](double length, int least) {
    return static_cast<int>(std::clamp<double>(length, least, limits::longest_side));
  };
  const dock::Side side = dock::sides[dock];
  double width = room.width, height = room.height;
  if (side.x > 0) width = to.x - room.x;
  if (side.x < 0) width = startwidth - to.x;
  if (side.y > 0) height = to.y - room.y;
  if (side.y < 0) height = startheight - to.y;
  room.width = allowed(width, limits::least_width);  // a side that is not pulled grows, too, if it is too short
  room.height = allowed(height, limits::least_height);
  if (side.x < 0) room.x = startwidth - room.width;
  if (side.y < 0) room.y = startheight - room.height;
}

// ---- Components --------------------------------------------------------------------------------

void obj_component::end_step() {
  if (!inst || !inst->selected) return remove(*this);
  keep_size(*this);
}

void obj_component::draw() {
  if (the_editor().instance_state != obj_editor::moving) draw_self();
}

void obj_resizecomponent::end_step() {
  obj_component::end_step();
  auto& editor = the_editor();
  if (!alive()) {  // the object is no longer selected
    if (dragged) editor.instance_state = obj_editor::nothing;
    return;
  }
  if (dragged) return drag();
  if (editor.instance_state != obj_editor::nothing) return;
  stand_at_dock();
  if (cursor_is_over(*this) && editor.keys.key_place) begin_drag();
}

// If the object is mirrored sideways, so is the place of its handle. On an object that stands upside down, the handle
// stays at the upper or lower edge.
void obj_resizecomponent::stand_at_dock() {
  if (shape.dock == dock::unknown) return;  // the catalogue names a corner or edge that does not exist
  const dock::Side side = dock::sides[shape.dock];
  const Box around = inst->box();
  x = along(side.x * sign(inst->scale_x), around.left, around.right + 1);
  y = along(side.y, around.top, around.bottom + 1);
}

void obj_resizecomponent::begin_drag() {
  dragged = true;
  oldxscale = inst->scale_x;
  oldyscale = inst->scale_y;
  the_editor().instance_state = obj_editor::resizing;
}

// The scale at which an object reaches its handle, which is at this distance from the object's origin. A handle that is
// pulled to the other side mirrors the object, if it may. Only a mirrored object can become smaller than its picture.
static double pulled_scale(double distance, int snap, int length, bool may_mirror) {
  const double scale = nearest_line(distance, snap) / std::max(length, 1);
  if (scale < 0 && may_mirror) return std::clamp(scale, -limits::most_scale, -limits::least_scale);
  return std::clamp(scale, 1.0, limits::most_scale);
}

void obj_resizecomponent::drag() {
  auto& editor = the_editor();
  const Point at = kept_in_room(editor.editor_get_world_pos(), *get_current_room());
  x = at.x;
  y = at.y;
  if (!shape.lock.x) inst->scale_x = pulled_scale(x - inst->x, shape.snap, inst->sprite->width, !shape.xclamp);
  if (!shape.lock.y) inst->scale_y = pulled_scale(y - inst->y, shape.snap, inst->sprite->height, !shape.yclamp);
  if (editor.keys.key_place_held) return;
  dragged = false;
  editor.instance_state = obj_editor::nothing;
  const Point new_scale{inst->scale_x, inst->scale_y}, old_scale{oldxscale, oldyscale};
  editor.change(std::make_unique<ResizeCMD>(*inst, new_scale, old_scale));
}

void obj_buttoncomponent::end_step() {
  obj_component::end_step();
  if (!alive() || the_editor().instance_state != obj_editor::nothing) return;
  constexpr double beside_object = 16, between_buttons = 4;  // pixels on the screen
  const Box around = inst->box();
  x = around.right + 1 + beside_object * editor_zoom();
  y = around.top;
  while (const auto* other = touching<obj_buttoncomponent>())  // buttons stack
    y = other->box().bottom + 1 + between_buttons * editor_zoom();
  if (pressed_in_world(*this)) on_left_click(*inst);
}

static void mirror(obj_editorobject& object) {
  const Point old_place{object.x, object.y}, old_scale{object.scale_x, object.scale_y};
  object.scale_x = -object.scale_x;
  object.clamp_to_room(*get_current_room());
  record_move(object, old_place);
  const Point new_scale{object.scale_x, object.scale_y};
  the_editor().change(std::make_unique<ResizeCMD>(object, new_scale, old_scale));
}

template <class Component>
static Component& attach(obj_editorobject& object, Sprite look) {
  auto& component = make<Component>(object.x, object.y);
  component.sprite = look;
  component.inst = object;
  return component;
}

void create_components(obj_editorobject& object) {
  const EditorObject* entry = editor_data.find(object.ID);
  if (!entry) return;
  for (const ComponentRecord& record : entry->components) {
    if (record.type == ComponentRecord::mirror)
      attach<obj_buttoncomponent>(object, spr_buttoncomponent).on_left_click = mirror;
    else
      attach<obj_resizecomponent>(object, spr_resizecomponent).shape = record;
  }
}
