#include "tools/checker/lifts.h"

#include "enemies/monsters/alert.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/toys/charswitch.h"
#include "transformations/balloon.h"
#include "transformations/bubble.h"
#include "transformations/ghost.h"
#include "transformations/hen.h"
#include "transformations/jetpack.h"
#include "transformations/packed/box.h"
#include "transformations/packed/dustbin.h"
#include "transformations/pepper.h"
#include "transformations/rocket.h"

namespace {

// From a hold, the search lets the player rise or leap this far on foot (reach.h). The last cells of a form's ride are
// left out by as much, or he would get further than in play.
constexpr int rise_from_hold = 8, leap_from_hold = 24;  // cells

constexpr int without_end = 10'000;  // cells, more than any room has
constexpr int riders_bounce = 12;    // cells that the rider rises from a floor

// How far a form carries the player who takes it from a thing of this kind
constexpr struct Lifter {
  const Kind& kind;
  int rises = without_end, carries = without_end;  // cells up, and to each side
} lifters[] = {
    {obj_antigrav::kind}, {obj_rocket::kind}, {obj_ghosthazard::kind}, {obj_noisejetpack::kind},
    {obj_boxcrusher::kind},  // flies without end: every landing gives the flaps back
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

// Marks all open cells that the form can reach from the start as holds, and returns them, each by its number.
std::vector<bool> fly_from(Survey& survey, const Spot& start, const Lifter& lifter) {
  const Box from = survey.cells_under(start.box), range = range_of(lifter, from);
  std::vector<bool> flown(survey.cells.size());
  std::vector<std::pair<int, int>> to_visit;
  for (int row = from.top; row <= from.bottom; ++row)
    for (int column = from.left; column <= from.right; ++column) to_visit.emplace_back(column, row);
  while (!to_visit.empty()) {
    const auto [column, row] = to_visit.back();
    to_visit.pop_back();
    const int number = survey.number_of(column, row);
    if (survey.at(column, row).wall || !range.holds(column, row) || flown[number]) continue;
    flown[number] = true;
    survey.cells[number].hold = true;
    to_visit.insert(to_visit.end(), {{column - 1, row}, {column + 1, row}, {column, row - 1}, {column, row + 1}});
  }
  return flown;
}

void lift_by(const Spot& giver, const Lifter& lifter, Survey& survey, std::vector<Survey>& rooms) {
  const std::vector<bool> flown = fly_from(survey, giver, lifter);
  if (lifter.rises != without_end) return;  // the form ends before the next room
  for (const Spot& hallway : survey.spots) {
    if (!hallway.is<Hallway>()) continue;
    const Box cells = survey.cells_under(hallway.box);
    const int middle = survey.number_of((cells.left + cells.right) / 2, (cells.top + cells.bottom) / 2);
    const auto next = std::ranges::find(rooms, hallway.way.leads_to, &Survey::room);
    if (!flown[middle] || next == rooms.end()) continue;
    if (const Spot* arrival = next->arrival(hallway.way.letter)) fly_from(*next, *arrival, lifter);
  }
}

// Marks the cells to which the rider bounces up, though no wall is near.
void bounce_off_floors(Survey& survey) {
  for (int row = 0; row < survey.rows; ++row)
    for (int column = 0; column < survey.columns; ++column) {
      if (!survey.at(column, row).floor) continue;
      for (int up = row; up >= row - (riders_bounce - rise_from_hold) && !survey.at(column, up).wall; --up)
        survey.cells[survey.number_of(column, up)].hold = true;
    }
}

}  // namespace

void survey_lifts(std::vector<Survey>& rooms) {
  for (Survey& survey : rooms)
    for (const Spot& spot : survey.spots)
      for (const Lifter& lifter : lifters)
        if (spot.kind->is(lifter.kind) || spot.content == &lifter.kind) lift_by(spot, lifter, survey, rooms);

  // A player who becomes the rider in one room stays it in the others.
  auto has_booth = [](const Survey& survey) { return std::ranges::any_of(survey.spots, &Spot::is<Booth>); };
  if (std::ranges::none_of(rooms, has_booth)) return;
  for (Survey& survey : rooms) bounce_off_floors(survey);
}
