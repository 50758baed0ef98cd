// Checks the tower from its entrance hall, and then each level.

#include <set>

#include "frame/utilities.h"
#include "level/cycle/finds/pumpkin.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/hallways.h"
#include "rooms/rooms.h"
#include "tools/checker/watch.h"
#include "tools/checker/ways.h"

// The save counts thirty pumpkins, and the tower shows which of them have been found.
static void pumpkins_are_where_the_tower_shows_them(Faults& faults) {
  std::set<std::string> shown, rooms;
  int pumpkins = 0;
  for (Room room : rooms_of_play())
    for (const Placed& thing : load_room(room)->placed) {
      if (thing.kind == &obj_pumpkin::kind) {
        rooms.insert(room.name());
        ++pumpkins;
      }
      if (thing.kind != &obj_pumpkinviewer::kind) continue;
      for (const PlacedField& field : thing.fields)
        if (field.name == "pumpkinroom") shown.insert(field.text.text);
    }
  if (pumpkins != 30) faults.push_back(concat("there are ", pumpkins, " pumpkins, not 30"));
  for (const std::string& room : shown)
    if (!rooms.contains(room)) faults.push_back(concat("the tower shows a pumpkin of ", room, ", which has none"));
}

// From the entrance hall, every gate and every door can be reached, and from everywhere one comes back.
static void tower_is_open(const Reach& tower, const Reach::Places& start, Faults& faults) {
  must_reach(tower, tower.spots(obj_startgate::kind), "the entrance hall", faults);
  must_reach(tower, tower.spots(obj_door::kind), "the entrance hall", faults);
  must_get_out(tower, start, "the entrance hall", faults);
}

// The last escape leads from the top of the tower down to the entrance hall.
static void last_escape_gets_down(Room hall, Faults& faults) {
  const Room top = room_named("tower_5");
  Reach falling({top}, true);
  for (const Spot* way : falling.spots(Hallway::kind))
    if (way->room == top && way->leads_to == "tower_finalhallway") {
      falling.start_at(falling.places_touching(*way));
      must_get_out(falling, falling.arrival(hall, "A"), "the entrance hall in pizza time", faults);
    }
}

static void gate_leads_into(const Level& level, const Reach& tower, Faults& faults) {
  const Spots gates = only(tower.spots(obj_startgate::kind), [&](const Spot& gate) { return gate.level == level.key; });
  if (!gates.empty() && gates[0]->leads_to != room_named(level.first_room))
    faults.push_back(concat(gates[0]->name, " does not lead to ", level.first_room));
}

std::vector<LevelFigures> check_tower(Faults& faults) {
  pumpkins_are_where_the_tower_shows_them(faults);
  const Room hall = room_named("tower_entrancehall");
  Reach tower({hall}, false);
  tower.start_at(tower.arrival(hall, "A"));
  tower_is_open(tower, tower.arrival(hall, "A"), faults);
  last_escape_gets_down(hall, faults);

  std::ranges::copy(check_scripts(scripts_outside_levels(), nullptr), std::back_inserter(faults));
  std::vector<LevelFigures> levels;
  for (const Level& level : all_levels()) {
    std::ranges::copy(check_scripts(level.scripts, &level), std::back_inserter(faults));
    if (!room_has_file(room_named(level.first_room))) continue;
    gate_leads_into(level, tower, faults);
    levels.push_back(check_level(level, faults));
  }
  return levels;
}
