// Forms that carry the player further than he gets on foot, by the figures of rooms/practice/forms.md. They add holds:
// cells of air from which the player can go on as from a floor.

#include "enemies/monsters/alert.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/toys/charswitch.h"
#include "tools/checker/reach.h"
#include "transformations/balloon.h"
#include "transformations/bubble.h"
#include "transformations/ghost.h"
#include "transformations/hen.h"
#include "transformations/jetpack.h"
#include "transformations/packed/box_press.h"
#include "transformations/packed/dustbin.h"
#include "transformations/pepper.h"
#include "transformations/rides/rocket.h"

namespace {

// From a hold, the search lets the player leap or rise this far on foot. So the holds of a form end this far before its
// ride does, or he would get further than in play.
constexpr int leap_from_hold = full_breath, rise_from_hold = full_breath / breath_up;  // cells
constexpr int without_end = 10'000;  // cells, more than any room has

// How far a form carries the player who takes it from a thing of this kind
constexpr struct Lifter {
  const Kind& kind;
  int rises = without_end, carries = without_end;  // cells up, and to each side
} lifters[] = {
    {.kind = obj_antigrav::kind}, {.kind = obj_rocket::kind}, {.kind = obj_ghosthazard::kind},
    {.kind = obj_noisejetpack::kind}, {.kind = obj_boxcrusher::kind},  // the box flaps again after every landing
    {.kind = obj_balloongrabbable::kind, .rises = 42, .carries = 63},
    {.kind = obj_trash::kind, .rises = 20, .carries = 17},
    {.kind = obj_pizzapepper::kind, .rises = 6, .carries = 12},
    {.kind = obj_morthook::kind, .rises = 6, .carries = 15},
    {.kind = obj_soundtrap::kind, .rises = 13, .carries = 20},
};

// The cells around the start in which the form goes on, until it ends
Box range_of(const Lifter& lifter, const Box& from) {
  const int up = std::max(lifter.rises - rise_from_hold, 0), aside = std::max(lifter.carries - leap_from_hold, 0);
  // A form that flies far can also sink on its way. After a short ride, the player falls on foot.
  const int down = aside > 0 ? without_end : 0;
  return {from.left - aside, from.top - up, from.right + aside, from.bottom + down};
}

// For each cell of the room, by its number: whether the form can fly there from the start
std::vector<bool> flight_from(const Spot& start, const Lifter& lifter, const Survey& survey) {
  const Box from = survey.cells_under(start.box), range = range_of(lifter, from);
  std::vector<bool> flown(survey.cells.size());
  std::vector<std::pair<int, int>> to_visit;  // column and row
  for (int number : survey.numbers_in(from)) to_visit.emplace_back(number % survey.columns, number / survey.columns);
  while (!to_visit.empty()) {
    const auto [column, row] = to_visit.back();
    to_visit.pop_back();
    const int number = survey.number_of(column, row);
    if (survey.at(column, row).wall || !range.holds(column, row) || flown[number]) continue;
    flown[number] = true;
    to_visit.insert(to_visit.end(), {{column - 1, row}, {column + 1, row}, {column, row - 1}, {column, row + 1}});
  }
  return flown;
}

void add_holds(Survey& survey, const std::vector<bool>& flown) {
  for (std::size_t number = 0; number < flown.size(); ++number)
    if (flown[number]) survey.cells[number].hold = true;
}

// Adds holds to the room where the player gets the form and, if it flies without end, to those behind its hallways.
void lift_by(const Spot& giver, const Lifter& lifter, Survey& survey, std::vector<Survey>& rooms) {
  const std::vector<bool> flown = flight_from(giver, lifter, survey);
  add_holds(survey, flown);
  if (lifter.rises != without_end) return;  // the form ends before the next room
  for (const Spot& hallway : survey.spots) {
    if (!hallway.is<Hallway>()) continue;
    const Box cells = survey.cells_under(hallway.box);
    const int middle = survey.number_of((cells.left + cells.right) / 2, (cells.top + cells.bottom) / 2);
    const auto next = std::ranges::find(rooms, hallway.way.leads_to, &Survey::room);
    if (!flown[middle] || next == rooms.end()) continue;
    if (const Spot* arrival = next->arrival(hallway.way.letter)) add_holds(*next, flight_from(*arrival, lifter, *next));
  }
}

// Adds holds in the air to which the rider bounces up, though no wall is near.
void bounce_off_floors(Survey& survey) {
  constexpr int riders_bounce = 12;  // cells that he rises from a floor
  for (int row = 0; row < survey.rows; ++row)
    for (int column = 0; column < survey.columns; ++column) {
      if (!survey.at(column, row).floor) continue;
      const int highest = row - (riders_bounce - rise_from_hold);
      for (int air = row; air >= highest && !survey.at(column, air).wall; --air)
        survey.cells[survey.number_of(column, air)].hold = true;
    }
}

}  // namespace

void survey_lifts(std::vector<Survey>& rooms) {
  for (Survey& survey : rooms)
    for (const Spot& spot : survey.spots)
      for (const Lifter& lifter : lifters)
        if (spot.gives(lifter.kind)) lift_by(spot, lifter, survey, rooms);

  // A player who becomes the rider in one room stays it in the others.
  auto has_booth = [](const Survey& survey) { return std::ranges::any_of(survey.spots, &Spot::is<Booth>); };
  if (std::ranges::none_of(rooms, has_booth)) return;
  for (Survey& survey : rooms) bounce_off_floors(survey);
}
