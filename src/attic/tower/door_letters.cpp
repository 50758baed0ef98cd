/*
 * Derives the letters of doors from their order in a room's table, so that leaving and arriving
 * agree without a stored letter. Doors are found again by address, so callers must pass the
 * table's own TableThing and not a copy.
 */
#include "attic/tower/door_letters.h"

#include <algorithm>

// All doors of a room, or only those to one other room
static std::vector<const TableThing*> doors_of(const TableRoom& room, Room to = {}) {
  std::vector<const TableThing*> doors;
  for (const TableThing& thing : room.things)
    if (thing.is_door() && (!to || thing.leads_to() == to)) doors.push_back(&thing);
  return doors;
}

std::string letter_of(const TableRoom& room, const TableThing& door) {
  const auto doors = doors_of(room);
  const auto place = std::ranges::find(doors, &door) - doors.begin();
  // The first door has place 0 and gets A, the third has place 2 and gets C.
  return std::string(1, static_cast<char>('A' + place));
}

std::string arrival_of(const TableRoom& room, const TableThing& door) {
  const TableRoom* there = table_room(door.leads_to());
  if (!there) return "A";
  const auto ways_out = doors_of(room, there->room);
  const auto ways_back = doors_of(*there, room.room);
  if (ways_back.empty()) return "A";
  const std::size_t place = std::ranges::find(ways_out, &door) - ways_out.begin();
  const std::size_t last = ways_back.size() - 1;  // there may be fewer ways back than out
  // With three ways out and two back, the third has place 2, which is cut to 1: it shares the
  // second way back.
  const TableThing* way_back = ways_back[std::min(place, last)];
  return letter_of(*there, *way_back);
}

std::vector<std::string> letters_without_door(const TableRoom& room) {
  const int doors = std::ssize(doors_of(room));
  std::vector<std::string> letters;
  if (doors == 0) letters.push_back("A");
  for (const TableRoom& other : table_rooms())
    for (const TableThing* door : doors_of(other, room.room)) {
      const std::string wanted = door->field("targetDoor");
      // With two doors, "C" gives 2 and has none, while "B" gives 1 and has one. An empty field is
      // passed over, since arrival_of then picks a real door or "A".
      const bool has_no_door = wanted.size() == 1 && wanted[0] - 'A' >= doors;
      if (has_no_door && !std::ranges::count(letters, wanted)) letters.push_back(wanted);
    }
  return letters;
}
