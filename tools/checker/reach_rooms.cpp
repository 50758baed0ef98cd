// The rooms that a search goes through, the places in them, and the ways that join them.

#include <algorithm>

#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/secrets.h"
#include "tools/checker/reach.h"

// Works through `rooms` as a stack: each surveyed room pushes the rooms it leads to, and knows()
// skips those already surveyed, so circles of rooms come to an end.
Reach::Reach(std::vector<Room> rooms, RunPhase phase) {
  while (!rooms.empty()) {
    const Room room = rooms.back();
    rooms.pop_back();
    if (!room_has_file(room) || knows(room)) continue;
    rooms_.push_back(survey_room(room, phase));
    // A lap portal's room is surveyed even if the portal's way is not open, but join_rooms() links
    // only open ways.
    for (const Spot& spot : rooms_.back().spots)
      if (spot.way.is_open || spot.is<obj_lapportal>()) rooms.push_back(spot.way.leads_to);
  }
  join_rooms();
}

Reach::Reach(Survey alone) {
  rooms_.push_back(std::move(alone));
  join_rooms();
}

// ---- Places ------------------------------------------------------------------------------------

std::size_t Reach::room_of(int place) const {
  // With rooms that begin at 0, 200 and 500, place 200 finds 500 as the first beginning above it,
  // and one back is room 1.
  return std::ranges::upper_bound(first_place_, place) - first_place_.begin() - 1;
}
std::size_t Reach::room_of(Room room) const {
  return std::ranges::find(rooms_, room, &Survey::room) - rooms_.begin();
}

std::vector<const Spot*> Reach::spots(const Kind& kind) const {
  std::vector<const Spot*> found;
  for (const Survey& survey : rooms_)
    for (const Spot& spot : survey.spots)
      if (spot.kind->is(kind)) found.push_back(&spot);
  return found;
}

Reach::Places Reach::places_touching(const Spot& spot) const {
  const std::size_t room = room_of(spot.room);
  const Survey& survey = rooms_[room];
  Places places;
  // The half cell around it lets a thing set in a wall be touched from beside. Cells that a lock
  // shuts at the moment count as walls, so the result can change with start_at().
  for (int number : survey.numbers_in(survey.cells_under(spot.box.grown(cell / 2))))
    if (!survey.cells[number].wall) places.push_back(first_place_[room] + number);
  return places;
}

Reach::Where Reach::where_is(int place) const {
  const std::size_t room = room_of(place);
  const int number = place - first_place_[room], columns = rooms_[room].columns;
  return {rooms_[room], number % columns, number / columns};
}

Reach::Places Reach::arrival(Room room, std::string_view letter) const {
  if (!knows(room)) return {};
  const Spot* spot = rooms_[room_of(room)].arrival(letter);
  return spot ? places_touching(*spot) : Places{};
}

// ---- Ways from place to place --------------------------------------------------------------------

// Leads from each place of `from` to the lowest of `to`.
void Reach::link(const Places& from, const Places& to) {
  // An arrival that was not found comes as an empty list, which has no maximum.
  if (to.empty()) return;
  const int lowest = std::ranges::max(to);  // places count from the top of their room down
  for (int place : from) {
    links_.emplace(place, lowest);
    links_back_.emplace(lowest, place);
  }
}

void Reach::link_out_of_secret(const Spot& portal) {
  for (const Spot* back : spots(obj_secretportal::kind))
    if (back->is_far_end && back->room == portal.way.leads_to) link(places_touching(*back), places_touching(portal));
}

void Reach::join_rooms() {
  survey_lifts(rooms_);
  for (const Survey& survey : rooms_) {
    first_place_.push_back(static_cast<int>(unlocked_cells_.size()));
    // This copy is taken before start_at() shuts any lock, so that set_shut() can restore the
    // ground from it.
    unlocked_cells_.insert(unlocked_cells_.end(), survey.cells.begin(), survey.cells.end());
  }
  // A second pass, because a link may lead to a later room, whose first place must be known by
  // then.
  for (const Survey& survey : rooms_)
    for (const Spot& spot : survey.spots) {
      if (spot.way.is_open) link(places_touching(spot), arrival(spot.way.leads_to, spot.way.letter));
      if (spot.way.is_open && spot.is<obj_secretportal>()) link_out_of_secret(spot);
      // Each pair is tested in both orders, as a link leads one way only.
      for (const Spot& end : survey.spots)
        if (spot.shortcut.leads_to(end.shortcut)) link(places_touching(spot), places_touching(end));
    }
}
