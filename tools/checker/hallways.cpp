// Finds hallways that lead the player into a wall, over a pit, or into another way out, by a survey of the room behind
// each.

#include "frame/utilities.h"
#include "level/objects/passages/hallways.h"
#include "sprites.h"
#include "tools/checker/check.h"
#include "tools/checker/survey.h"

// Looks at the place where a player comes out of a side hallway: on the marker's right if `side` is 1, on its left if
// it is -1. Returns nullptr if all is well.
static const char* wrong_with_arrival(const Survey& there, const Spot& marker, int side) {
  constexpr int beside_marker = 100;  // pixels
  constexpr int tolerated = 4;        // pixels by which the player may stick into a wall
  const int on_the_floor = marker.box.top + cell - floor_below;  // a marker fills the cell above the floor
  const Box body = spr_player_mask->box.moved(marker.box.left + beside_marker * side, on_the_floor);
  const Box cells = there.cells_under(body.grown(-tolerated));
  for (const Spot& other : there.spots)
    if ((other.is<Hallway>() || other.is<obj_pitfall>()) && other.box.touches(body)) return "inside another way out";
  if (there.at(cells.left, cells.bottom).wall || there.at(cells.right, cells.bottom).wall) return "in a wall";
  for (int row = cells.bottom; row < there.rows; ++row)
    if (there.at(cells.left, row).hold) return nullptr;
  return "above a pit";
}

static void check_partner(const Spot& hallway, const Survey& there, Faults& faults) {
  auto is_partner = [&](const Spot& other) {
    return other.kind == hallway.kind && other.way.letter == hallway.way.letter;
  };
  if (!hallway.way.one_way && std::ranges::none_of(there.spots, is_partner))
    faults.push_back(concat(hallway.name, " has no partner in ", there.room));
}

// A way may be shut on purpose before or in pizza time. So only an arrival that is wrong in both is a fault.
static void check_arrival(const Spot& hallway, const Survey& there, const Spot& marker, Faults& faults) {
  const char* wrong = wrong_with_arrival(there, marker, hallway.way.side);
  if (!wrong) return;
  const Survey in_pizza_time = survey_room(there.room, RunPhase::pizza_time);
  if (wrong_with_arrival(in_pizza_time, marker, hallway.way.side))
    faults.push_back(concat(hallway.name, " comes out ", wrong));
}

void check_hallways(Room room, Faults& faults) {
  for (const Spot& hallway : survey_room(room, RunPhase::calm).spots) {
    if (!hallway.is<Hallway>() || !room_has_file(hallway.way.leads_to)) continue;
    const Survey there = survey_room(hallway.way.leads_to, RunPhase::calm);
    const Spot* marker = there.arrival(hallway.way.letter);
    if (!marker) continue;  // `ways_lead_to_a_marker` reports it
    check_partner(hallway, there, faults);
    if (hallway.is<obj_hallway>()) check_arrival(hallway, there, *marker, faults);
  }
}
