/*
 * Loads a room and runs each rule of a table over its placed things, gathering the faults as lines
 * of text. A RoomError from the loading or a rule becomes the sole line returned.
 */
#include "rooms/check.h"

namespace {

// A room whose things all stand in the world, and what is wrong with it
struct Checked {
  const RoomData& data;
  std::vector<std::string> faults;

  void refuse(const Placed& thing, const std::string& why) {
    faults.push_back(data.room.name() + ": object " + std::to_string(thing.object) + " (" + thing.kind_name + ") " + why);
  }
};

void kinds_and_fields_exist(Checked& room) {
  for (const Placed& thing : room.data.placed) {
    if (!thing.kind) {
      room.refuse(thing, "is of no kind that there is");
      continue;
    }
    const std::unique_ptr<Instance> probe(thing.kind->build());
    // The try is inside the loop, so a field whose text is refused does not keep the next ones
    // from being tried.
    for (const PlacedField& field : thing.fields) try {
        if (!probe->set_field(field.name, field.text)) room.refuse(thing, "has no field " + field.name);
      } catch (const RoomError& error) {
        room.refuse(thing, field.name + ": " + error.what());
      }
  }
}

constexpr void (*rules[])(Checked&) = {
    kinds_and_fields_exist,
};

}  // namespace

std::vector<std::string> check_room(Room room) {
  try {
    // Held until the return, because `checked` keeps only a reference to the data.
    const std::shared_ptr<const RoomData> data = load_room(room);
    Checked checked{*data, {}};
    for (auto rule : rules) rule(checked);
    return checked.faults;
  } catch (const RoomError& error) {
    return {error.what()};
  }
}
