#include "rooms/mass.h"

#include <algorithm>
#include <map>
#include <numeric>

unsigned luck_at(int column, int row) {
  unsigned luck = static_cast<unsigned>(column) * 0x9e3779b1u + static_cast<unsigned>(row) * 0x85ebca77u;
  luck = (luck ^ luck >> 15) * 0x2c1b3c6du;
  return (luck ^ luck >> 13) >> 4;
}

// ---- Depth -------------------------------------------------------------------------------------

static constexpr int in_air = 0, in_slope = 1, outermost = 2, bottomless = 99;

Mass::Mass(const TerrainText& rows)
    : columns_(rows.empty() ? 0 : static_cast<int>(rows[0].size())), rows_(static_cast<int>(rows.size())) {
  depths_.reserve(static_cast<std::size_t>(columns_) * rows_);
  for (const std::string& row : rows)
    for (char letter : row)
      depths_.push_back(letter == '#' ? bottomless : letter == '/' || letter == '\\' ? in_slope : in_air);

  // Two passes, from the upper left and back: each takes the least depth that follows from the cells before it
  const int cells = columns_ * rows_;
  for (int step : {1, -1})
    for (int i = step > 0 ? 0 : cells - 1; i >= 0 && i < cells; i += step) {
      const int column = i % columns_, row = i / columns_;
      if (depths_[i] <= outermost) continue;
      depths_[i] = std::min({depths_[i], depth(column - step, row) + 2, depth(column, row - step) + 2,
                             depth(column - 1, row - step) + 3, depth(column + 1, row - step) + 3});
    }
}

int Mass::depth(int column, int row) const {
  return depths_[std::clamp(row, 0, rows_ - 1) * columns_ + std::clamp(column, 0, columns_ - 1)];
}

// ---- Stones ------------------------------------------------------------------------------------

Mass::Stone Mass::stone(int column, int row) const {
  const bool first = (column + row) % 2 == 0;
  const int own = depth(column, row), other = depth(first ? column + 1 : column - 1, row);
  const bool single = other < outermost;
  const unsigned luck = luck_at(first || single ? column : column - 1, row);

  int deep = (single ? own : std::min(own, other)) - outermost;
  if (deep > 1) deep += static_cast<int>(luck / 64 % 3);  // so that the shades do not lie in stripes
  const bool stray = luck / 256 % 9 == 0;
  return {std::min(deep / 2, stray ? shades - 1 : shades), single ? Stone::single : first ? Stone::left : Stone::right,
          luck};
}

// ---- Inlays ------------------------------------------------------------------------------------

// An inlay takes five cells by three. It lies deep enough to be in the dark, but where the camera can still show it.
bool Mass::has_room_for_inlay(int column, int row) const {
  if (depth(column, row) < 7 || depth(column, row) > 8) return false;
  for (int r = row - 1; r <= row + 1; ++r)
    for (int c = column - 2; c <= column + 2; ++c)
      if (depth(c, r) < 5) return false;
  return true;
}

// A level's own inlays are "spr_inlay_<level>_...". Levels that have none use the common ones, "spr_inlay_...".
static const std::vector<Sprite>& inlays_of(const std::string& room) {
  static const std::map<std::string, std::vector<Sprite>> by_place = [] {
    std::map<std::string, std::vector<Sprite>> found;
    for (const Sprite sprite : all_sprites()) {
      const std::string_view name = sprite->name, mark = "spr_inlay_";
      if (!name.starts_with(mark)) continue;
      const std::size_t end = name.find('_', mark.size());
      found[end == name.npos ? "" : std::string(name.substr(mark.size(), end - mark.size()))].push_back(sprite);
    }
    return found;
  }();
  const auto own = by_place.find(room.substr(0, room.find('_')));
  return (own == by_place.end() ? by_place.begin() : own)->second;
}

std::vector<Decoration> Mass::inlays(const RoomData& room) const {
  std::vector<Decoration> by_hand, places, inlays;
  for (const Layer& layer : room.layers)
    if (layer.depth < ground_depth) by_hand.insert(by_hand.end(), layer.decorations.begin(), layer.decorations.end());

  for (int row = rows_ - 2; row > 0; --row)  // from below, since players look at floors
    for (int column = 2; column < columns_ - 2; ++column) {
      const bool is_chosen = luck_at(column, row) % 7 == 0;
      if (!is_chosen || !has_room_for_inlay(column, row)) continue;
      const double x = (column + 0.5) * cell, y = (row + 0.5) * cell;
      auto any_near = [&](const std::vector<Decoration>& others, Point apart) {
        auto near = [&](const Decoration& other) {
          return std::abs(other.x - x) < apart.x && std::abs(other.y - y) < apart.y;
        };
        return std::any_of(others.begin(), others.end(), near);
      };
      constexpr Point from_decorations{256, 160}, from_inlays{900, 480};  // least distances, in pixels
      if (!any_near(by_hand, from_decorations) && !any_near(places, from_inlays)) places.push_back({.x = x, .y = y});
    }

  // No room shows an inlay twice: with more places than inlays, some places stay empty
  const std::string& name = room.room.name();
  const std::vector<Sprite>& sprites = inlays_of(name);
  const int first = std::accumulate(name.begin(), name.end(), 0);  // the next room begins with the next inlay
  const std::size_t count = std::min(places.size(), sprites.size());
  for (std::size_t i = 0; i < count; ++i) {
    inlays.push_back(places[i * places.size() / count]);
    inlays.back().sprite = sprites[(first + i) % sprites.size()];
  }
  return inlays;
}
