/*
 * Turns a middle and a foot line into the origin at which a thing is placed, and numbers the
 * things of a hall. Both forms of put go through add, which measures the kind with box_of. The
 * references they return point into `placed`, so they hold only until the next thing is added.
 */
#include "attic/tower/hall_things.h"

#include "attic/presentation/text.h"
#include "level/objects/passages/tubes.h"
#include "rooms/shapes.h"
#include "sprites.h"

Box box_of(const Kind& kind) {
  // Builds one instance just to see whether its constructor sets a sprite or mask. If it sets
  // neither, the player's mask lends its box.
  const std::unique_ptr<Instance> one(kind.build());
  const bool gets_sprite_later = !one->sprite && !one->mask;
  const Box box = gets_sprite_later ? spr_player_mask->box : shape_of(kind).box;
  const bool shifts_itself = kind.is(obj_tubeexitmach::kind);  // by a cell, as soon as the room starts
  return shifts_itself ? box.moved(cell, cell) : box;
}

Placed& HallThings::add(Kind& kind, Footing footing, int wide, int number, bool mirrored) {
  const Box box = box_of(kind);
  const double wanted_width = wide * cell;
  const double size = wide ? wanted_width / box.columns() : 1;
  const double scale = mirrored ? -size : size;
  Placed thing{.object = number, .kind = &kind, .kind_name = kind.name, .scale_x = scale};
  // For a box from 0 to 63 and a middle of 320, x is 288. Mirrored, the scale is -1 and x is 352,
  // as the box then lies left of the origin.
  thing.x = std::round(footing.middle - scale * (box.left + box.right + 1) / 2);
  thing.y = std::round(footing.feet - box.bottom - 1);
  return placed.emplace_back(std::move(thing));
}

Placed& HallThings::put(const TableThing& thing, Footing footing, int wide) {
  Placed& own = add(*thing.kind, footing, wide, thing.number, thing.mirrored);
  // This is a copy, so the hall can add fields to the placed thing without changing the table.
  own.fields = thing.fields;
  return own;
}

Placed& HallThings::put(Kind& kind, Footing footing, int wide) { return add(kind, footing, wide, next_number++); }

void HallThings::write(const std::string& text, double middle, double top, const char* font, int number) {
  placed.push_back({.object = number, .kind = &obj_text::kind, .kind_name = "obj_text", .x = middle, .y = top});
  placed.back().fields = {{"text", {text}}, {"font", {font}}, {"yorigin", {"0"}}};
}

void HallThings::write_name(const std::string& name, double middle, double top) {
  write(name, middle, top, "bigfont", next_number++);
}

void HallThings::write_sign(const TableThing& below, const std::string& text, double middle, double top) {
  write(text, middle, top, "smallfont", signs + below.number);
}

const TableThing* HallThings::meant_by(const TableRoom& table, int number) {
  // This test must come first, or 2003 would pass for the sign above thing 1003. The scheme needs
  // table numbers below `signs`.
  if (number >= furniture) return nullptr;
  return table.thing(number >= signs ? number - signs : number);
}
