#include "tools/checker/reach.h"

#include <algorithm>
#include <deque>
#include <queue>

#include "frame/utilities.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/teleporters.h"
#include "level/objects/passages/tubes.h"
#include "tools/checker/lifts.h"

// How far the player gets without a hold: reach.h says what a cell takes.
static constexpr int full_breath = 24;

Reach::Reach(std::vector<Room> rooms, bool panic) {
  while (!rooms.empty()) {
    const Room room = rooms.back();
    rooms.pop_back();
    if (!room_has_file(room) || knows(room)) continue;
    add(survey_room(room, panic));
    for (const Spot& spot : rooms_.back().spots)
      if (spot.passable || spot.is<obj_lapportal>()) rooms.push_back(spot.leads_to);
  }
  link_rooms();
}

Reach::Reach(Survey alone) {
  add(std::move(alone));
  link_rooms();
}

void Reach::add(Survey survey) {
  first_place_.push_back(static_cast<int>(cells_.size()));
  cells_.insert(cells_.end(), survey.cells.begin(), survey.cells.end());
  rooms_.push_back(std::move(survey));
}

// ---- Places ------------------------------------------------------------------------------------

std::size_t Reach::room_of(int place) const {
  return std::upper_bound(first_place_.begin(), first_place_.end(), place) - first_place_.begin() - 1;
}
std::size_t Reach::room_of(Room room) const {
  return std::find_if(rooms_.begin(), rooms_.end(), [&](auto& one) { return one.room == room; }) - rooms_.begin();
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
  const Box near = survey.cells_under(spot.box.grown(cell / 2));
  Places places;
  for (int row = near.top; row <= near.bottom; ++row)
    for (int column = near.left; column <= near.right; ++column)
      if (!survey.at(column, row).wall) places.push_back(first_place_[room] + survey.number_of(column, row));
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

// ---- Moves -------------------------------------------------------------------------------------

void Reach::link(const Places& from, const Places& to) {
  if (to.empty()) return;
  for (int place : from) {
    links_.emplace(place, to.back());
    links_back_.emplace(to.back(), place);
  }
}

// True if a tube, a teleporter, a loop or a pair of booths leads from one of these things to the other.
static bool leads_within_room(const Spot& begin, const Spot& end) {
  if (begin.is<obj_tubeenter>()) return end.is<obj_tubeexitmach>();
  if (begin.booth_works) return end.booth_works && end.kind != begin.kind;
  if (!begin.is<obj_teleporter>() && !begin.is<obj_loophallway>()) return false;
  return end.kind == begin.kind && end.trigger == begin.trigger && !begin.returns && end.returns;
}

void Reach::link_out_of_secret(const Spot& portal) {
  for (const Spot* back : spots(obj_secretportal::kind))
    if (back->returns && back->room == portal.leads_to) link(places_touching(*back), places_touching(portal));
}

void Reach::link_rooms() {
  survey_lifts(rooms_);
  for (std::size_t room = 0; room < rooms_.size(); ++room)  // with the holds that the lifts have added
    std::ranges::copy(rooms_[room].cells, cells_.begin() + first_place_[room]);
  for (const Survey& survey : rooms_)
    for (const Spot& spot : survey.spots) {
      if (spot.passable) link(places_touching(spot), arrival(spot.leads_to, spot.letter));
      if (spot.passable && spot.is<obj_secretportal>()) link_out_of_secret(spot);
      for (const Spot& end : survey.spots)
        if (leads_within_room(spot, end)) link(places_touching(spot), places_touching(end));
    }
}

// True if no wall stands in a neighbouring cell, and no two walls meet between it and this one.
static bool is_open_to(const Survey& survey, int column, int row, int dx, int dy) {
  if (survey.at(column + dx, row + dy).wall) return false;
  const bool is_diagonal = dx && dy;
  return !is_diagonal || !survey.at(column + dx, row).wall || !survey.at(column, row + dy).wall;
}

// What a step to a neighbouring cell takes. A step down gives some back.
static int breath_for(int dx, int down) {
  constexpr int breath_up = 3;
  return std::abs(dx) + (down < 0 ? breath_up : -down);
}

// Gives each move to the eight cells around, and through links. Backwards, a move from the cell below leads up to this
// place.
template <class Take>
void Reach::each_move(int place, Direction direction, Take take) const {
  const auto [survey, column, row] = where_is(place);
  constexpr int diagonal = 45;  // pixels
  for (int dy = -1; dy <= 1; ++dy)
    for (int dx = -1; dx <= 1; ++dx) {
      if ((!dx && !dy) || !is_open_to(survey, column, row, dx, dy)) continue;
      const int down = direction == backwards ? -dy : dy;
      const Cell entered = direction == backwards ? cells_[place] : survey.at(column + dx, row + dy);
      if (down > 0 && entered.platform) continue;
      take(Move{.place = place + dy * survey.columns + dx,
                .breath = breath_for(dx, down),
                .pixels = dx && dy ? diagonal : cell});
    }
  const auto& links = direction == backwards ? links_back_ : links_;
  for (auto [link, end] = links.equal_range(place); link != end; ++link)
    take(Move{.place = link->second, .breath = -full_breath, .pixels = 0});
}

// ---- Searches ----------------------------------------------------------------------------------

// Goes on from every place for which `improve` has found something better, until it finds nothing more.
template <class Improve>
void Reach::spread(const Places& start, Direction direction, Improve improve) const {
  for (std::deque<int> open(start.begin(), start.end()); !open.empty(); open.pop_front())
    each_move(open.front(), direction, [&](const Move& move) {
      if (improve(open.front(), move)) open.push_back(move.place);
    });
}

// Finds the most breath with which the player gets to each place.
void Reach::find_breath() {
  breath_.assign(cells_.size(), -1);
  for (int place : start_) breath_[place] = full_breath;
  spread(start_, onwards, [&](int from, const Move& move) {
    int left = std::min(breath_[from] - move.breath, full_breath);
    if (left >= 0 && cells_[move.place].hold) left = full_breath;
    if (left <= breath_[move.place]) return false;
    breath_[move.place] = static_cast<std::int8_t>(left);
    return true;
  });
}

bool Reach::reaches(const Spot& spot) const {
  return std::ranges::any_of(places_touching(spot), [&](int place) { return breath_[place] >= 0; });
}

// The least breath with which the player gets from each place to the goal. More than a full breath: he never does.
std::vector<int> Reach::breath_needed(const Places& goal) const {
  std::vector<int> needed(cells_.size(), full_breath + 1);
  for (int place : goal) needed[place] = 0;
  spread(goal, backwards, [&](int to, const Move& move) {
    int need = std::max(needed[to] + move.breath, 0);
    if (need <= full_breath && cells_[move.place].hold) need = 0;
    if (need >= needed[move.place]) return false;
    needed[move.place] = need;
    return true;
  });
  return needed;
}

std::vector<std::string> Reach::dead_ends(const Places& goal) const {
  const std::vector<int> needed = breath_needed(goal);
  std::vector<std::string> ends;
  for (std::size_t room = 0; room < rooms_.size(); ++room) {
    const Survey& survey = rooms_[room];
    for (int i = 0; i < static_cast<int>(survey.cells.size()); ++i) {
      const int place = first_place_[room] + i;
      if (!cells_[place].floor || breath_[place] < 0 || needed[place] <= full_breath) continue;
      ends.push_back(concat(survey.room.name(), ": the floor at ", i % survey.columns * cell, ",",
                            (i / survey.columns + 1) * cell));
      break;  // one is enough to look into the room
    }
  }
  return ends;
}

// Hunger is the way in pixels since the last food. The search always goes on from the place with the least hunger. So
// the worst that it meets before the goal is the least that is possible.
std::optional<Reach::Road> Reach::best_road(const Places& goal, const Places& food) const {
  std::vector<int> hunger(cells_.size(), INT32_MAX), from(cells_.size(), -1);
  std::vector<bool> feeds(cells_.size()), ends(cells_.size());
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
    const Entry next = open.top();
    const int place = next.second;
    open.pop();
    if (next.first > hunger[place]) continue;  // a better way has led here since
    worst = std::max(worst, next.first);
    if (ends[place]) return Road{worst, place, std::move(from)};
    if (feeds[place]) hunger[place] = 0;
    each_move(place, onwards, [&](const Move& move) {
      const int hungrier = hunger[place] + move.pixels;
      if (move.breath > breath_[place] || hungrier >= hunger[move.place]) return;
      hunger[move.place] = hungrier;
      from[move.place] = place;
      open.push({hungrier, move.place});
    });
  }
  return std::nullopt;
}

std::optional<int> Reach::longest_hunger(const Places& goal, const Places& food) const {
  const std::optional<Road> road = best_road(goal, food);
  if (!road) return std::nullopt;
  return road->hunger;
}

Reach::Places Reach::way_to(const Places& goal) const {
  const std::optional<Road> shortest = best_road(goal, {});
  if (!shortest) return {};
  Places steps;
  for (int place = shortest->end; place >= 0; place = shortest->from[place]) steps.push_back(place);
  std::ranges::reverse(steps);
  return steps;
}

bool Reach::has_steps(const Where& from, const Where& to) const {
  constexpr int jump = 14;  // breath for four cells up, and some to the side
  const std::size_t room = room_of(from.room.room);
  auto place = [&](const Where& one) { return first_place_[room] + one.room.number_of(one.column, one.row); };
  std::map<int, int> breath{{place(from), jump}};  // the most with which the player gets there; no entry: never
  spread({place(from)}, onwards, [&](int here, const Move& move) {
    int left = std::min(breath[here] - move.breath, jump);
    if (left < 0 || room_of(move.place) != room) return false;
    if (cells_[move.place].floor || cells_[move.place].rung) left = jump;
    int& most = breath.emplace(move.place, -1).first->second;
    if (left <= most) return false;
    most = left;
    return true;
  });
  return breath.contains(place(to));
}
