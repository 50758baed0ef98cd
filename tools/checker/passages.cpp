// Finds passages that lead the player nowhere, into a wall, over a pit, or into another way out.

#include <memory>
#include <set>

#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/pizza_boxes.h"
#include "level/objects/rides/ride.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tools/checker/check.h"
#include "tools/checker/survey.h"

// ---- In the current room -------------------------------------------------------------------------

static void letters_are_given_once(Faults& faults) {
  std::set<std::string> letters;
  for (auto& marker : all<DoorMarker>()) {
    const bool is_new = letters.insert(marker.letter()).second;
    if (!is_new) refuse(faults, marker, "has the letter of another one");
  }
}

// Puts a player where he comes in at this marker.
static void place_at(const DoorMarker& marker, obj_player1& body) {
  constexpr int beside_marker = 16, beside_marker_crawling = 32;  // pixels
  const bool crawls = marker.touching<obj_boxofpizza>(marker.x, marker.y - 1) ||
                      marker.touching<obj_boxofpizza>(marker.x, marker.y + 1);
  body.mask = crawls ? spr_crouchmask : spr_player_mask;
  body.x = marker.x + (crawls ? beside_marker_crawling : beside_marker);
  body.y = marker.y + cell - floor_below;  // a marker fills the cell above the floor
}

static bool has_floor_below(const obj_player1& body) {
  constexpr int step_down = 16;
  double floor = body.y;
  while (floor < room_height() && !body.scr_solid(body.x, floor)) floor += step_down;
  return floor < room_height();
}

static void arrivals_stand_on_a_floor(Faults& faults) {
  obj_player1& body = make<obj_player1>();
  for (auto& marker : all<DoorMarker>()) {
    if (marker.touching<obj_verticalhallway>()) continue;  // the player flies on from there
    place_at(marker, body);
    if (body.scr_solid(body.x, body.y)) refuse(faults, marker, "is in a wall");
    if (!has_floor_below(body)) refuse(faults, marker, "is above a pit");
  }
  remove(body);
}

// Every way has to lead to an existing room, except a locked door.
static void ways_lead_somewhere(Faults& faults) {
  auto must_exist = [&](const Instance& way, Room target) {
    if (target && !room_has_file(target)) refuse(faults, way, "leads to " + target.name() + ", which is no room");
  };
  for (auto& portal : all<obj_secretportal>()) must_exist(portal, portal.targetRoom);
  for (auto& passage : all<Passage>()) {
    const auto* door = passage.as<obj_door>();
    const bool is_locked = door && door->locked;
    if (!is_locked) must_exist(passage, passage.targetRoom);
  }
}

static bool room_holds(Room room, const Kind& kind) {
  return std::ranges::any_of(load_room(room)->placed, [&](const Placed& thing) { return thing.kind == &kind; });
}

static void ways_lead_to_a_marker(Faults& faults) {
  for (auto& passage : all<Passage>()) {
    if (passage.is<Ride>() || !room_has_file(passage.targetRoom)) continue;  // other rules see to these
    const std::string letter = passage.letter();
    const Kind* marker = kind_named("obj_door" + letter);
    if (marker && !room_holds(passage.targetRoom, *marker))
      refuse(faults, passage, concat("leads to letter ", letter, " of ", passage.targetRoom, ", which has none. Its ",
                                     "letter is that of the marker that it touches, or its targetDoor"));
  }
}

// Reads the map, as some rides are in the room in pizza time only.
static void rides_have_a_stop(Faults& faults) {
  for (const Placed& thing : load_room(current_room())->placed) {
    if (!thing.kind || !thing.kind->is(Ride::kind)) continue;
    const std::unique_ptr<Ride> ride(static_cast<Ride*>(thing.kind->build()));
    for (const PlacedField& field : thing.fields) ride->set_field(field.name, field.text);
    const Room next = ride->targetRoom;
    if (room_has_file(next) && !room_holds(next, ride->stop()))
      refuse(faults, current_room(), thing, concat("leads to ", next, ", which has no ", ride->stop().name));
  }
}

void check_passages(Faults& faults) {
  letters_are_given_once(faults);
  arrivals_stand_on_a_floor(faults);
  ways_lead_somewhere(faults);
  ways_lead_to_a_marker(faults);
  rides_have_a_stop(faults);
}

// ---- Behind a room's hallways --------------------------------------------------------------------

// Returns what is wrong with the place where a player comes out of a side hallway, or nullptr. The place lies to the
// right of the marker if `side` is 1, and to its left if it is -1.
static const char* wrong_with_arrival(const Survey& there, const Spot& marker, int side) {
  constexpr int beside_marker = 100;  // pixels
  constexpr int tolerated = 4;        // pixels by which the player may stick into a wall
  const int on_the_floor = marker.box.top + cell - floor_below;  // a marker fills the cell above the floor
  const Box body = spr_player_mask->box.moved(marker.box.left + beside_marker * side, on_the_floor);
  auto takes_him_on = [&](const Spot& other) {
    return (other.is<Hallway>() || other.is<obj_pitfall>()) && other.box.touches(body);
  };
  if (std::ranges::any_of(there.spots, takes_him_on)) return "inside another way out";

  const Box cells = there.cells_under(body.grown(-tolerated));
  if (there.at(cells.left, cells.bottom).wall || there.at(cells.right, cells.bottom).wall) return "in a wall";
  for (int row = cells.bottom; row < there.rows; ++row)
    if (there.at(cells.left, row).hold) return nullptr;
  return "above a pit";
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
    auto leads_back = [&](const Spot& other) {
      return other.kind == hallway.kind && other.way.letter == hallway.way.letter;
    };
    if (!hallway.way.one_way && std::ranges::none_of(there.spots, leads_back))
      faults.push_back(concat(hallway.name, " has no partner in ", there.room));
    if (hallway.is<obj_hallway>()) check_arrival(hallway, there, *marker, faults);
  }
}
