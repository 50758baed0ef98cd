#include "tools/checker/reach.h"

#include <algorithm>
#include <deque>
#include <queue>
#include <ranges>

#include "frame/utilities.h"

// ---- Moves -------------------------------------------------------------------------------------

// True if no wall stands in a neighbouring cell, and no two walls meet between it and this one.
static bool is_open_to(const Survey& survey, int column, int row, int dx, int dy) {
  if (survey.at(column + dx, row + dy).wall) return false;
  const bool is_diagonal = dx && dy;
  return !is_diagonal || !survey.at(column + dx, row).wall || !survey.at(column, row + dy).wall;
}

// What a step to a neighbouring cell takes. `down` is 1 for a step down, which gives some back, and -1 for one up.
static int breath_for(int aside, int down) {
  const int for_height = down < 0 ? breath_up : -down;
  return std::abs(aside) + for_height;
}

// Gives each move from this place to the eight cells around, and through links. Backwards, these are the moves that
// lead to this place: the one from the cell below, for instance, goes up.
template <class Take>
void Reach::each_move(int place, Direction direction, Take take) const {
  const auto [survey, column, row] = where_is(place);
  constexpr int diagonal = 45;  // pixels
  for (int dy = -1; dy <= 1; ++dy)
    for (int dx = -1; dx <= 1; ++dx) {
      if ((!dx && !dy) || !is_open_to(survey, column, row, dx, dy)) continue;
      const int neighbour = place + dy * survey.columns + dx;
      const int entered = direction == onwards ? neighbour : place;
      const int down = direction == onwards ? dy : -dy;
      if (down > 0 && unlocked_cells_[entered].platform) continue;  // never enters it from above
      take(Move{.place = neighbour, .breath = breath_for(dx, down), .pixels = dx && dy ? diagonal : cell});
    }
  const auto& links = direction == onwards ? links_ : links_back_;
  for (auto [link, end] = links.equal_range(place); link != end; ++link)
    take(Move{.place = link->second, .breath = -full_breath, .pixels = 0});  // gives a full breath
}

// Goes on from every place for which `improve` has found something better, until it finds nothing more.
template <class Improve>
void Reach::spread(const Places& start, Direction direction, Improve improve) const {
  for (std::deque<int> open(start.begin(), start.end()); !open.empty(); open.pop_front())
    each_move(open.front(), direction, [&](const Move& move) {
      if (improve(open.front(), move)) open.push_back(move.place);
    });
}

// ---- How far the breath lasts --------------------------------------------------------------------

// The most breath with which a player who starts with a full one gets to each place; -1: never. He goes only where
// `enters` lets him, and gets his breath back in each cell in which he `rests`.
template <class Enters, class Rests>
std::vector<std::int8_t> Reach::most_breath(const Places& start, int full, Enters enters, Rests rests) const {
  std::vector<std::int8_t> breath(unlocked_cells_.size(), -1);
  for (int place : start) breath[place] = static_cast<std::int8_t>(full);
  spread(start, onwards, [&](int from, const Move& move) {
    int left = std::min(breath[from] - move.breath, full);
    if (left < 0 || !enters(move.place)) return false;
    if (rests(unlocked_cells_[move.place])) left = full;
    if (left <= breath[move.place]) return false;
    breath[move.place] = static_cast<std::int8_t>(left);
    return true;
  });
  return breath;
}

void Reach::find_breath() {
  breath_ = most_breath(start_, full_breath, [](int) { return true; }, [](const Cell& one) { return one.hold; });
}

bool Reach::reaches(const Spot& spot) const {
  return std::ranges::any_of(places_touching(spot), [&](int place) { return breath_[place] >= 0; });
}

bool Reach::has_steps(const Where& from, const Where& to) const {
  if (to.row >= to.room.rows) return false;  // below the room, as there is no floor
  constexpr int jump = 14;                   // breath for four cells up, and some to the side
  const std::size_t room = room_of(from.room.room);
  auto place = [&](const Where& one) { return first_place_[room] + one.room.number_of(one.column, one.row); };
  auto stays_here = [&](int next) { return room_of(next) == room; };
  auto stands = [](const Cell& one) { return one.floor || one.rung; };
  return most_breath({place(from)}, jump, stays_here, stands)[place(to)] >= 0;
}

// The least breath with which the player gets from each place to the goal. More than a full breath: he never does.
std::vector<int> Reach::breath_needed(const Places& goal) const {
  std::vector<int> needed(unlocked_cells_.size(), full_breath + 1);
  for (int place : goal) needed[place] = 0;
  spread(goal, backwards, [&](int to, const Move& move) {
    int need = std::max(needed[to] + move.breath, 0);
    if (need <= full_breath && unlocked_cells_[move.place].hold) need = 0;  // the hold gives a full breath
    if (need >= needed[move.place]) return false;
    needed[move.place] = need;
    return true;
  });
  return needed;
}

std::vector<std::string> Reach::dead_ends(const Places& goal) const {
  const std::vector<int> needed = breath_needed(goal);
  auto is_dead_end = [&](int place) {
    return unlocked_cells_[place].floor && breath_[place] >= 0 && needed[place] > full_breath;
  };
  std::vector<std::string> ends;
  for (std::size_t room = 0; room < rooms_.size(); ++room) {
    const int first = first_place_[room], last = first + static_cast<int>(rooms_[room].cells.size());
    const auto places = std::views::iota(first, last);
    const auto end = std::ranges::find_if(places, is_dead_end);
    if (end == places.end()) continue;
    const Where where = where_is(*end);
    ends.push_back(concat(where.room.room, ": the floor at ", where.column * cell, ",", (where.row + 1) * cell));
  }
  return ends;
}

// ---- Roads ---------------------------------------------------------------------------------------

// Dijkstra's search, by hunger: it always goes on from the place with the least. So the worst that it has met when it
// comes to the goal is the least that is possible.
std::optional<Reach::Road> Reach::best_road(const Places& goal, const Places& food) const {
  std::vector<int> hunger(unlocked_cells_.size(), INT32_MAX), from(unlocked_cells_.size(), -1);
  std::vector<bool> feeds(unlocked_cells_.size()), ends(unlocked_cells_.size());
  for (int place : food) feeds[place] = true;
  for (int place : goal) ends[place] = true;
  using Entry = std::pair<int, int>;  // hunger, place
  std::priority_queue<Entry, std::vector<Entry>, std::greater<>> open;
  for (int place : start_) {
    hunger[place] = 0;
    open.push({0, place});
  }

  int worst = 0;
  while (!open.empty()) {
    const int hunger_then = open.top().first, place = open.top().second;
    open.pop();
    if (hunger_then > hunger[place]) continue;  // a better way has led here since
    worst = std::max(worst, hunger_then);
    if (ends[place]) return Road{worst, place, std::move(from)};
    if (feeds[place]) hunger[place] = 0;  // from here on, the player is hungry anew
    each_move(place, onwards, [&](const Move& move) {
      const int hungrier = hunger[place] + move.pixels;
      const bool is_too_far = move.breath > breath_[place];
      if (is_too_far || hungrier >= hunger[move.place]) return;
      hunger[move.place] = hungrier;
      from[move.place] = place;
      open.push({hungrier, move.place});
    });
  }
  return std::nullopt;
}

int Reach::longest_hunger(const Places& goal, const Places& food) const {
  const std::optional<Road> road = best_road(goal, food);
  return road ? road->hunger : 0;
}

Reach::Places Reach::way_to(const Places& goal) const {
  const std::optional<Road> shortest = best_road(goal, {});
  if (!shortest) return {};
  Places steps;
  for (int place = shortest->end; place >= 0; place = shortest->from[place]) steps.push_back(place);
  std::ranges::reverse(steps);
  return steps;
}
