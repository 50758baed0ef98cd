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
  const auto* cursor = first<obj_editorcursor>();
  const Point at = editor.editor_get_world_pos();
  return editor.keys.key_place && !editor_is_cursor_on_ui(cursor->x, cursor->y) && handle.box().holds(at.x, at.y);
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

bool a_room_is_resized() {
  return std::ranges::any_of(obj_roomresize::kind.members,
                             [](Instance* handle) { return static_cast<obj_roomresize*>(handle)->dragged; });
}

void obj_roomresize::step() {
  EditorRoom* room = get_current_room();
  visible = room && the_editor().editor_state == editor_states::resize_room && (dragged || !a_room_is_resized());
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

// A room along one axis
struct Extent {
  double begin;  // the left or upper edge
  double end;    // the right or lower edge, as it was when the drag began
  int length;
};

// The extent after one edge is pulled to `to`, within the limits: the first edge for side -1, the last for side 1. The
// other edge stays where it is.
static Extent pulled(Extent room, int side, double to, int least) {
  if (side == 0) return room;
  const double wanted = side < 0 ? room.end - to : to - room.begin;
  room.length = static_cast<int>(std::clamp<double>(wanted, least, limits::longest_side));
  if (side < 0) room.begin = room.end - room.length;
  return room;
}

void obj_roomresize::drag(EditorRoom& room) {
  const Point at = the_editor().editor_get_world_pos();
  x = at.x;
  y = at.y;
  constexpr double grid = 32;  // pixels
  const auto on_grid = [](double place) { return snap_tile(limits::clamp_place(place), grid); };
  const dock::Side side = dock::sides[dock];
  const Extent across = pulled({room.x, startwidth, room.width}, side.x, on_grid(x), limits::least_width);
  const Extent down = pulled({room.y, startheight, room.height}, side.y, on_grid(y), limits::least_height);
  room.x = across.begin;
  room.y = down.begin;
  room.width = across.length;
  room.height = down.length;
  current_level->changed = true;
  if (!the_editor().keys.key_place_held) dragged = false;
}

// ---- Components --------------------------------------------------------------------------------

void obj_component::end_step() {
  if (!inst || !inst->selected) return remove(*this);
  keep_size(*this);
}

void obj_component::draw() {
  if (the_editor().instance_state != obj_editor::moving) draw_self();
}

// Puts a handle at its corner or edge of the object. If the object is mirrored sideways, so is the place of its handle.
// On an object that stands upside down, the handle stays at the upper or lower edge.
static void place_at_edge(obj_resizecomponent& handle) {
  if (handle.shape.dock == dock::unknown) return;  // the catalogue names a corner or edge that does not exist
  const dock::Side side = dock::sides[handle.shape.dock];
  const obj_editorobject& object = *handle.inst;
  const Box around = object.box();
  handle.x = along(side.x * sign(object.scale_x), around.left, around.right + 1);
  handle.y = along(side.y, around.top, around.bottom + 1);
}

void obj_resizecomponent::end_step() {
  obj_component::end_step();
  if (!alive()) {  // the object is no longer selected
    if (dragged) the_editor().instance_state = obj_editor::nothing;
    return;
  }
  if (dragged) return drag();
  auto& editor = the_editor();
  if (editor.instance_state != obj_editor::nothing) return;
  place_at_edge(*this);
  const bool is_hovered = first<obj_editorcursor>()->hovered_object == AnyRef(*this);
  if (is_hovered && editor.keys.key_place) begin_drag();
}

void obj_resizecomponent::begin_drag() {
  dragged = true;
  oldxscale = inst->scale_x;
  oldyscale = inst->scale_y;
  the_editor().instance_state = obj_editor::resizing;
}

// The scale at which an object reaches its handle, which is at this distance from the object's origin. A handle that is
// pulled to the other side mirrors the object, unless `clamp` forbids that. Only a mirrored object can become smaller
// than its picture.
static double pulled_scale(double distance, int snap, int length, bool clamp) {
  const double scale = nearest_line(distance, snap) / std::max(length, 1);
  const bool mirrors = scale < 0 && !clamp;
  if (mirrors) return std::clamp(scale, -limits::most_scale, -limits::least_scale);
  return std::clamp(scale, 1.0, limits::most_scale);
}

void obj_resizecomponent::drag() {
  auto& editor = the_editor();
  const EditorRoom& room = *get_current_room();
  const Point at = kept_in_room(editor.editor_get_world_pos(), room);
  x = at.x;
  y = at.y;
  if (!shape.lock_x) inst->scale_x = pulled_scale(x - inst->x, shape.snap, inst->sprite->width, shape.clamp_x);
  if (!shape.lock_y) inst->scale_y = pulled_scale(y - inst->y, shape.snap, inst->sprite->height, shape.clamp_y);
  if (editor.keys.key_place_held) return;
  dragged = false;
  editor.instance_state = obj_editor::nothing;
  const Point new_scale{inst->scale_x, inst->scale_y}, old_scale{oldxscale, oldyscale};
  editor.change(std::make_unique<ResizeCMD>(*inst, new_scale, old_scale));
}

void obj_buttoncomponent::end_step() {
  obj_component::end_step();
  if (!alive() || the_editor().instance_state != obj_editor::nothing) return;
  const double zoom = editor_zoom();
  x = inst->box().right + 1 + 16 * zoom;
  y = inst->box().top;
  while (const auto* other = touching<obj_buttoncomponent>()) y = other->box().bottom + 1 + 4 * zoom;  // buttons stack
  if (pressed_in_world(*this)) on_left_click(*inst);
}

static void mirror(obj_editorobject& object) {
  auto& editor = the_editor();
  const Point old_place{object.x, object.y}, old_scale{object.scale_x, object.scale_y};
  object.scale_x = -object.scale_x;
  object.clamp_to_room(*get_current_room());
  const Point new_place{object.x, object.y}, new_scale{object.scale_x, object.scale_y};
  if (new_place.x != old_place.x || new_place.y != old_place.y)
    editor.change(std::make_unique<MoveObjectCMD>(object, new_place, old_place));
  editor.change(std::make_unique<ResizeCMD>(object, new_scale, old_scale));
}

void create_components(obj_editorobject& object) {
  const EditorObject* entry = editor_data.find(object.ID);
  if (!entry) return;
  for (const ComponentRecord& record : entry->components) {
    if (record.mirror) {
      auto& button = make<obj_buttoncomponent>(object.x, object.y);
      button.sprite = spr_buttoncomponent;
      button.inst = object;
      button.on_left_click = mirror;
    } else {
      auto& handle = make<obj_resizecomponent>(object.x, object.y);
      handle.sprite = spr_resizecomponent;
      handle.inst = object;
      handle.shape = record;
    }
  }
}
