// Finds hallways that lead the player into a wall, over a pit, or into another way out, by a survey of the room behind
// each.

#include "frame/utilities.h"
#include "level/objects/passages/hallways.h"
#include "sprites.h"
#include "tools/checker/check.h"
#include "tools/checker/survey.h"

// Looks at the place where a player comes out of a side hallway. `way` is 1 if he comes out on the marker's right, and
// -1 on its left.
static const char* wrong_with_arrival(const Survey& there, const Spot& marker, int way) {
  constexpr int beside_marker = 100, tolerated = 4;  // pixels; tolerated: by which the player may stick into a wall
  const int on_the_floor = marker.box.top + cell - floor_below;  // a marker fills the cell above the floor
  const Box body = spr_player_mask->box.moved(marker.box.left + beside_marker * way, on_the_floor);
  const Box cells = there.cells_under(body.grown(-tolerated));
  for (const Spot& other : there.spots)
    if ((other.is<Hallway>() || other.is<obj_pitfall>()) && other.box.touches(body)) return "inside another way out";
  if (there.at(cells.left, cells.bottom).wall || there.at(cells.right, cells.bottom).wall) return "in a wall";
  for (int row = cells.bottom; row < there.rows; ++row)
    if (there.at(cells.left, row).hold) return nullptr;
  return "above a pit";
}

void check_hallways(Room room, Faults& faults) {
  for (const Spot& hallway : survey_room(room, false).spots) {
    if (!hallway.is<Hallway>() || !room_has_file(hallway.leads_to)) continue;
    const Survey there = survey_room(hallway.leads_to, false);
    const Spot* marker = there.arrival(hallway.letter);
    if (!marker) continue;  // `ways_lead_to_a_marker` reports it
    auto is_partner = [&](const Spot& other) { return other.kind == hallway.kind && other.letter == hallway.letter; };
    if (!hallway.oneway && std::ranges::none_of(there.spots, is_partner))
      faults.push_back(concat(hallway.name, " has no partner in ", there.room));
    if (!hallway.is<obj_hallway>()) continue;
    const char* wrong = wrong_with_arrival(there, *marker, hallway.way);
    if (!wrong) continue;
    // A wall that is there in one phase only shuts this way on purpose.
    const Survey in_pizza_time = survey_room(there.room, true);
    if (wrong_with_arrival(in_pizza_time, *marker, hallway.way))
      faults.push_back(concat(hallway.name, " comes out ", wrong));
  }
}
