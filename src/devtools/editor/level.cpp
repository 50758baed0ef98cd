#include "devtools/editor/level.h"

#include "devtools/editor/editor.h"
#include "devtools/editor/json.h"
#include "engine/draw.h"
#include "frame/screen.h"
#include "frame/utilities.h"

DEFINE_KIND(obj_editorobject)

// ---- Objects -----------------------------------------------------------------------------------

void obj_editorobject::object_apply_values(const EditorObject& entry) {
  sprite = entry.sprite_index;
  mask = entry.mask_index;
  static_cast<OnGrid&>(*this) = entry;  // takes over the part of the entry that says how it lies on the grid
}

void obj_editorobject::clamp_to_room(const EditorRoom& room) {
  // `+ 1`, because a box is given by its last pixels
  y += std::max(0.0, room.y - box().top);
  y -= std::max(0.0, box().bottom + 1 - room.bottom());
  x += std::max(0.0, room.x - box().left);
  x -= std::max(0.0, box().right + 1 - room.right());
  x = limits::clamp_place(x);
  y = limits::clamp_place(y);
}

// Draws the name of the object's kind in a box, because the catalogue has no picture of it.
static void draw_unknown(const obj_editorobject& object) {
  constexpr double margin = 2;
  const Box box = object.box();
  draw::pen.colour = {90, 60, 110};
  draw::rectangle(box.left, box.top, box.columns(), box.rows());
  draw::pen.colour = white;
  draw::text(box.left + margin, box.top + margin, outside::shown(object.object));
}

void obj_editorobject::draw() {
  if (sprite) draw_self();
  else draw_unknown(*this);
  if (!selected) return;
  const double line = editor_zoom();  // equally thick on the screen at every zoom
  const Box around = box();
  draw::pen.colour = white;
  draw::outline(around.left - line, around.top - line, around.columns() + 2 * line, around.rows() + 2 * line, line);
}

// ---- Rooms and levels --------------------------------------------------------------------------

EditorRoom::EditorRoom(double x, double y, std::size_t number)
    : x(x), y(y), width(pixel(screensizer().actual_width)), height(pixel(screensizer().actual_height)),
      name(concat("Room ", number)) {}

EditorRoom& EditorLevel::add_room(double x, double y) {
  return *rooms.emplace_back(std::make_unique<EditorRoom>(x, y, rooms.size()));
}

std::unique_ptr<EditorLevel> new_empty_level() {
  auto level = std::make_unique<EditorLevel>();
  level->current_room = &level->add_room(0, 0);
  return level;
}

void remove_objects(const EditorRoom& room) {
  for (const auto& object : room.instances)
    if (object.exists()) remove(*object.get());
}
