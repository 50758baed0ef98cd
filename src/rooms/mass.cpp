#include "rooms/mass.h"

#include <algorithm>
#include <map>
#include <numeric>

// Mixes the bits of both numbers, so that cells side by side differ. The factors are large odd numbers of no meaning.
unsigned luck_at(int column, int row) {
  unsigned luck = static_cast<unsigned>(column) * 0x9e3779b1u + static_cast<unsigned>(row) * 0x85ebca77u;
  luck = (luck ^ luck >> 15) * 0x2c1b3c6du;
  return (luck ^ luck >> 13) >> 4;
}

// ---- Depth -------------------------------------------------------------------------------------

// Depths are half cells to the air.
static constexpr int in_air = 0, in_slope = 1, outermost = 2, bottomless = 99;

static int first_guess(char letter) {
  if (letter == '#') return bottomless;
  return letter == '/' || letter == '\\' ? in_slope : in_air;
}

Mass::Mass(const TerrainText& rows)
    : columns_(rows.empty() ? 0 : static_cast<int>(rows[0].size())), rows_(static_cast<int>(rows.size())) {
  depths_.reserve(static_cast<std::size_t>(columns_) * rows_);
  for (const std::string& row : rows)
    for (char letter : row) depths_.push_back(first_guess(letter));
  measure_depths();
}

// Makes two passes, from the upper left and back. Each takes the least depth that follows from the cells before it.
void Mass::measure_depths() {
  constexpr int straight = 2, slanting = 3;  // half cells to a neighbour
  const int cells = columns_ * rows_;
  for (int step : {1, -1})
    for (int i = step > 0 ? 0 : cells - 1; i >= 0 && i < cells; i += step) {
      if (depths_[i] <= outermost) continue;
      const int column = i % columns_, row = i / columns_;
      const int column_before = column - step, row_before = row - step;  // this pass has been there
      depths_[i] = std::min({depths_[i], depth(column_before, row) + straight, depth(column, row_before) + straight,
                             depth(column - 1, row_before) + slanting, depth(column + 1, row_before) + slanting});
    }
}

int Mass::depth(int column, int row) const {
  return depths_[std::clamp(row, 0, rows_ - 1) * columns_ + std::clamp(column, 0, columns_ - 1)];
}

// ---- Stones ------------------------------------------------------------------------------------

// The shade of a stone that lies `deep` half cells below the outermost ones.
static int shade_of(int deep, unsigned luck) {
  // The last digits of `luck` choose the stone's picture. These are others, so that no picture has a shade of its own.
  const unsigned one_luck = luck / 64, other_luck = luck / 256;
  if (deep > 1) deep += static_cast<int>(one_luck % 3);  // so that the shades do not lie in stripes
  const bool shows_always = other_luck % 9 == 0;         // one stone in nine can be seen even in the dark
  const int darkest = shows_always ? Mass::shades - 1 : Mass::shades;
  return std::min(deep / 2, darkest);  // a shade darker with each cell
}

// A stone covers two cells side by side. In the next row the stones begin one cell further on.
Mass::Stone Mass::stone(int column, int row) const {
  const bool is_left_half = (column + row) % 2 == 0;
  const int own = depth(column, row), neighbour = depth(is_left_half ? column + 1 : column - 1, row);
  const bool single = neighbour < outermost;  // there is no ground for the other half
  const unsigned luck = luck_at(is_left_half || single ? column : column - 1, row);  // the same for both halves
  const int least_depth = single ? own : std::min(own, neighbour);
  const int shade = shade_of(least_depth - outermost, luck);
  if (single) return {shade, Stone::single, luck};
  return {shade, is_left_half ? Stone::left : Stone::right, luck};
}

// ---- Inlays ------------------------------------------------------------------------------------

// An inlay takes five cells by three. It lies deep enough to be in the dark, but where the camera can still show it.
bool Mass::has_room_for_inlay(int column, int row) const {
  constexpr int middle_least = 7, middle_most = 8, edge_least = 5;  // half cells to the air
  if (depth(column, row) < middle_least || depth(column, row) > middle_most) return false;
  for (int r = row - 1; r <= row + 1; ++r)
    for (int c = column - 2; c <= column + 2; ++c)
      if (depth(c, r) < edge_least) return false;
  return true;
}

// A level's own inlays are "spr_inlay_<level>_...". Levels that have none use the common ones, "spr_inlay_...".
static const std::vector<Sprite>& inlays_of(const std::string& room) {
  static constexpr const char* common = "";
  static const std::map<std::string, std::vector<Sprite>> by_place = [] {
    std::map<std::string, std::vector<Sprite>> found;
    for (const Sprite sprite : all_sprites()) {
      const std::string_view name = sprite->name, mark = "spr_inlay_";
      if (!name.starts_with(mark)) continue;
      const std::size_t end = name.find('_', mark.size());
      const std::string place = end == name.npos ? common : std::string(name.substr(mark.size(), end - mark.size()));
      found[place].push_back(sprite);
    }
    return found;
  }();
  const auto own = by_place.find(room.substr(0, room.find('_')));
  return own == by_place.end() ? by_place.at(common) : own->second;
}

// Whether one of these is nearer to the place than `apart`, both across and down.
template <class Thing>
static bool any_near(const std::vector<Thing>& things, Point place, Point apart) {
  return std::any_of(things.begin(), things.end(), [&](const Thing& thing) {
    return std::abs(thing.x - place.x) < apart.x && std::abs(thing.y - place.y) < apart.y;
  });
}

std::vector<Point> Mass::places_for_inlays(const RoomData& room) const {
  constexpr Point from_decorations{256, 160}, from_inlays{900, 480};  // least distances, in pixels
  constexpr int one_in = 7;                                           // of the cells with room for an inlay
  std::vector<Decoration> by_hand;
  for (const Layer& layer : room.layers)
    if (layer.depth < ground_depth) by_hand.insert(by_hand.end(), layer.decorations.begin(), layer.decorations.end());

  std::vector<Point> places;
  for (int row = rows_ - 2; row > 0; --row)  // from below, since players look at floors
    for (int column = 2; column < columns_ - 2; ++column) {
      const bool is_chosen = luck_at(column, row) % one_in == 0;
      if (!is_chosen || !has_room_for_inlay(column, row)) continue;
      const Point place{(column + 0.5) * cell, (row + 0.5) * cell};
      if (!any_near(by_hand, place, from_decorations) && !any_near(places, place, from_inlays)) places.push_back(place);
    }
  return places;
}

std::vector<Decoration> Mass::inlays(const RoomData& room) const {
  const std::vector<Point> places = places_for_inlays(room);
  const std::string& name = room.room.name();
  const std::vector<Sprite>& sprites = inlays_of(name);
  // Adds up the letters of the name, so that rooms with following numbers begin with following inlays
  const int first = std::accumulate(name.begin(), name.end(), 0);
  // No room shows an inlay twice: with more places than inlays, some places stay empty
  const std::size_t count = std::min(places.size(), sprites.size());
  std::vector<Decoration> inlays;
  for (std::size_t i = 0; i < count; ++i) {
    const Point& place = places[i * places.size() / count];
    inlays.push_back({.sprite = sprites[(first + i) % sprites.size()], .x = place.x, .y = place.y});
  }
  return inlays;
}
