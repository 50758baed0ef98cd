#include "attic/tower/hall_things.h"

#include "attic/presentation/text.h"
#include "frame/utilities.h"
#include "level/objects/passages/tubes.h"
#include "rooms/shapes.h"
#include "rooms/terrain.h"
#include "sprites.h"

// Kinds that get their sprite later stand as the player does.
Box box_of(const Kind& kind) {
  const std::unique_ptr<Instance> one(kind.build());
  return one->sprite || one->mask ? shape_of(kind).box : spr_player_mask->box;
}

Placed& HallThings::put(Kind& kind, double middle, double feet, int number, int wide) {
  const Box box = box_of(kind);
  const double wanted_width = wide * cell;
  const double scale = wide ? wanted_width / box.columns() : 1;
  Placed thing{.object = number, .kind = &kind, .kind_name = kind.name, .scale_x = scale};
  thing.x = std::round(middle - scale * (box.left + box.right + 1) / 2);
  thing.y = std::round(feet - box.bottom - 1);
  if (kind.is(obj_tubeexitmach::kind)) {  // this kind shifts itself by a cell
    thing.x -= cell;
    thing.y -= cell;
  }
  return placed.emplace_back(std::move(thing));
}

Placed& HallThings::put(const TableThing& thing, double middle, double feet, int wide) {
  Placed& own = put(*thing.kind, middle, feet, thing.number, wide);
  if (thing.mirrored) own.scale_x = -own.scale_x;
  own.fields = thing.fields;
  return own;
}

void HallThings::write(double middle, double top, const std::string& text, int number, const char* font) {
  placed.push_back({.object = number, .kind = &obj_text::kind, .kind_name = "obj_text", .x = middle, .y = top});
  placed.back().fields = {{"text", {text}}, {"font", {font}}, {"yorigin", {"0"}}};
}
