// Checks the tower from its entrance hall, the scripts of all rooms, and then each level.

#include <set>

#include "frame/utilities.h"
#include "level/cycle/finds/pumpkin.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/hallways.h"
#include "rooms/rooms.h"
#include "tools/checker/watch.h"
#include "tools/checker/ways.h"

// There are as many pumpkins as the save counts. The tower shows some of them once they are found, each by a viewer.
static void check_pumpkins(Faults& faults) {
  // A set, so several viewers of the same room give one fault at most. The homes below keep
  // duplicates, because two pumpkins in one room must count as two.
  std::set<std::string> shown;
  std::multiset<std::string> homes;  // a room for each pumpkin
  for (Room room : rooms_of_play())
    for (const Placed& thing : load_room(room)->placed) {
      // Compares the kinds' addresses, so a thing of unknown kind, with a null pointer, matches
      // neither and needs no test of its own.
      if (thing.kind == &obj_pumpkin::kind) homes.insert(room.name());
      if (thing.kind != &obj_pumpkinviewer::kind) continue;
      for (const PlacedField& field : thing.fields)
        if (field.name == "pumpkinroom") shown.insert(field.text.text);
    }
  if (homes.size() != pumpkins_of_game)
    faults.push_back(concat("there are ", homes.size(), " pumpkins, not ", pumpkins_of_game));
  // Only this direction is checked: a pumpkin that no viewer shows is no fault.
  for (const std::string& room : shown)
    if (!homes.contains(room)) faults.push_back(concat("the tower shows a pumpkin of ", room, ", which has none"));
}

// The last escape leads from the top of the tower down to the entrance hall.
static void check_last_escape(Room hall, Faults& faults) {
  const Room top = room_named("tower_5"), way_down = room_named("tower_finalhallway");
  Reach falling({top}, RunPhase::pizza_time);
  // Other hallways of the top room don't matter, nor do those of further rooms that the search has
  // surveyed.
  const Spots hallways = only(falling.spots(Hallway::kind), [&](const Spot& hallway) {
    return hallway.room == top && hallway.way.leads_to == way_down;
  });
  if (hallways.empty()) faults.push_back(concat(top, ": no hallway leads to ", way_down));
  // Each hallway is tried by itself, from the places where the player touches it, so one good way
  // does not excuse another. With none, the loop does nothing and the fault above stands alone.
  for (const Spot* hallway : hallways) {
    falling.start_at(falling.places_touching(*hallway));
    must_get_out(falling, falling.arrival(hall, "A"), "the entrance hall in pizza time", faults);
  }
}

// A level that has no gate in the tower passes.
static void check_gate_of(const Level& level, const Reach& tower, Faults& faults) {
  const Spots gates =
      only(tower.spots(obj_startgate::kind), [&](const Spot& gate) { return gate.way.level == level.key; });
  if (!gates.empty() && gates[0]->way.leads_to != room_named(level.first_room))
    faults.push_back(concat(gates[0]->name, " does not lead to ", level.first_room));
}

// Levels are compared by address, so `level` must point to the game's own record and not to a
// copy. With nullptr, each room must belong to no level.
Faults check_scripts(const std::vector<RoomScripts>& scripts, const Level* level) {
  Faults faults;
  std::set<std::string_view> rooms;
  for (const RoomScripts& one : scripts) {
    const Room room = room_named(one.room);
    const bool is_new = rooms.insert(one.room).second;
    if (!is_new) faults.push_back(concat(room, ": has two scripts"));
    // A missing room gets this fault only, and is not asked for its level as well. A second script
    // for it is still reported above.
    if (!room_has_file(room)) faults.push_back(concat(room, ": has a script, and is not there"));
    else if (level_of(room) != level) faults.push_back(concat(room, ": has a script outside its level's record"));
  }
  return faults;
}

std::vector<LevelFigures> check_tower(Faults& faults) {
  check_pumpkins(faults);
  const Room hall = room_named("tower_entrancehall");
  Reach tower({hall}, RunPhase::calm);
  const Reach::Places start = tower.arrival(hall, "A");
  // Has to come before both calls of `must_reach`, which judge the gates and doors from this
  // start.
  tower.start_at(start);
  must_reach(tower, tower.spots(obj_startgate::kind), "the entrance hall", faults);
  must_reach(tower, tower.spots(obj_door::kind), "the entrance hall", faults);
  must_get_out(tower, start, "the entrance hall", faults);
  check_last_escape(hall, faults);

  std::ranges::copy(check_scripts(scripts_outside_levels(), nullptr), std::back_inserter(faults));
  std::vector<LevelFigures> levels;
  for (const Level& level : all_levels()) {
    // Stands before the test for the first room, so a level whose first room is missing still has
    // its scripts checked. It gets no figures, and the result may be shorter than the list of
    // levels.
    std::ranges::copy(check_scripts(level.scripts, &level), std::back_inserter(faults));
    if (!room_has_file(room_named(level.first_room))) continue;
    check_gate_of(level, tower, faults);
    levels.push_back(check_level(level, faults));
  }
  return levels;
}
