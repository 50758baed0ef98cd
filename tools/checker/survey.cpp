/*
 * Enters a room in the game and turns it into a grid of cells and a list of spots that remain when
 * the world is emptied. Both ways to survey a room start a new game and set it up before the room
 * is entered, then share one routine that sizes the grid and has it filled. The lookups only read
 * the result, turning pixels into cells, cells into numbers and letters into arrival spots.
 */
#include "tools/checker/survey.h"

#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/rides/shuttle.h"
#include "level/objects/rides/taxi.h"
#include "player/core/player.h"
#include "startup.h"

// Beyond the edge all is wall, so a search can look at all eight neighbours of a border cell
// without stepping off the grid.
Cell Survey::at(int column, int row) const {
  if (column < 0 || column >= columns || row < 0 || row >= rows) return {.wall = true};
  return cells[number_of(column, row)];
}

// A box outside the room gives the cells at its edge: with 30 columns, an x past the right border
// falls in column 29.
Box Survey::cells_under(const Box& box) const {
  auto column = [&](int x) { return std::clamp(x / cell, 0, columns - 1); };
  auto row = [&](int y) { return std::clamp(y / cell, 0, rows - 1); };
  return {column(box.left), row(box.top), column(box.right), row(box.bottom)};
}

std::vector<int> Survey::numbers_in(const Box& area) const {
  std::vector<int> numbers;
  // Both ends count. An area whose left lies past its right, as a small box shrunk by set_shut()
  // can have, gives no numbers.
  for (int row = area.top; row <= area.bottom; ++row)
    for (int column = area.left; column <= area.right; ++column) numbers.push_back(number_of(column, row));
  return numbers;
}

const Spot* Survey::arrival(std::string_view letter) const {
  auto first_of = [&](const Kind* kind) -> const Spot* {
    const auto found = std::ranges::find(spots, kind, &Spot::kind);
    return found == spots.end() ? nullptr : &*found;
  };
  if (letter == "LAP") return first_of(&obj_lapportalentrance::kind);
  if (letter == "TAXI") return first_of(&obj_stopsign::kind);
  if (letter == "ROCKET") return first_of(&obj_spaceshuttlestop::kind);
  if (letter != "S") return first_of(kind_named("obj_door" + std::string(letter)));
  const Spot* start_of_secret = first_of(&obj_secretportalstart::kind);
  return start_of_secret ? start_of_secret : first_of(&obj_secretportal::kind);
}

void start_in_phase(RunPhase phase) {
  start_game();
  global.panic = phase == RunPhase::pizza_time;
  global.exitrank = global.panic;  // otherwise, the last escape would have no lap portal
}

// Enters the room, and notes what there is. The game has begun.
static Survey survey_in_this_game(Room room) {
  for (auto& player : all<obj_player>()) remove(player);  // a player would take things away
  go_to_room(room);
  change_room_now();

  // Rounds up: a room ten cells and one pixel wide gets eleven columns.
  Survey survey{room, (room_width() + cell - 1) / cell, (room_height() + cell - 1) / cell};
  survey.cells.resize(static_cast<std::size_t>(survey.columns * survey.rows));
  survey_ground(survey);
  survey_things(survey);
  empty_world();
  return survey;
}

Survey survey_room(Room room, RunPhase phase) {
  start_in_phase(phase);
  return survey_in_this_game(room);
}

Survey survey_secret(Room room, int laps) {
  start_game();
  global.laps = laps;
  make<obj_randomsecret>();  // its being there makes this the secret world
  return survey_in_this_game(room);
}
