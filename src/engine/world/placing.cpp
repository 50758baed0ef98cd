// Makes the instances that a room file places, and reports the mistakes in them.

#include "engine/log.h"
#include "engine/room.h"
#include "engine/world/world_inside.h"

static std::vector<std::string> complaints;  // about the current room
static IdList misread;                       // instances with a wrong field, which is logged already

const std::vector<std::string>& room_complaints() { return complaints; }

static std::string object_name(int object, const std::string& kind) {
  return current_room().name() + ": object " + std::to_string(object) + " (" + kind + ")";
}
std::string placed_name(const Instance& instance) {
  return object_name(placed_object(instance.id()), instance.own_kind().name);
}

static void complain(const Placed& placed, const std::string& what) {
  log_fault(complaints.emplace_back(object_name(placed.object, placed.kind_name) + " " + what));
}

// Returns what is wrong with the field, or nothing.
static std::string set_field(Instance& instance, const PlacedField& field) {
  try {
    return instance.set_field(field.name, field.text) ? "" : "has no field \"" + field.name + "\"";
  } catch (const RoomError& error) {
    return field.name + ": " + error.what();
  }
}

// Sets the fields before `create` and, as that may change them, once more after it. `report` is told what is wrong.
template <class Report>
static void create_with_fields(Instance& instance, const std::vector<PlacedField>& fields, Report report) {
  for (const PlacedField& field : fields)
    if (const std::string fault = set_field(instance, field); !fault.empty()) report(fault);
  instance.create();
  if (!instance.alive()) return;
  for (const PlacedField& field : fields)
    if (!field.early) set_field(instance, field);
}

Instance& make_with_fields(Kind& kind, double x, double y, const std::vector<PlacedField>& fields) {
  Instance& instance = world.add(kind, x, y);
  create_with_fields(instance, fields,
                     [&](const std::string& fault) { throw RoomError(std::string(kind.name) + " " + fault); });
  return instance;
}

static void place(const Placed& placed, const RoomData& room, const RoomScripts& scripts) {
  const Id id = placed_id(current_room().name(), placed.object);
  if (!placed.kind || find(id)) return;  // a persistent one may be there already
  if (placed.scale_x == 0 || placed.scale_y == 0) return complain(placed, "has a scale of 0");
  Instance& instance = world.add(*placed.kind, placed.x, placed.y, id);
  instance.scale_x = placed.scale_x;
  instance.scale_y = placed.scale_y;
  instance.angle = placed.angle;
  create_with_fields(instance, placed.fields, [&](const std::string& fault) {
    log_fault(object_name(placed.object, placed.kind_name) + ": " + fault);
    misread.add(id);
  });
  if (!instance.alive()) return;
  if (room.created) room.created(instance, placed.object);
  if (scripts.created) scripts.created(instance, placed.object);
}

void make_placed(const RoomData& room, const RoomScripts& scripts) {
  complaints.clear();
  misread.clear();
  for (const Placed& placed : room.placed) place(placed, room, scripts);
}

void log_complaints(const RoomData& room) {
  for (const Placed& placed : room.placed) {
    const Instance* one = find(placed_id(current_room().name(), placed.object));
    if (!one || misread.holds(one->id())) continue;
    if (const std::string what = one->complaint(); !what.empty()) complain(placed, what);
  }
}
