// Finds words for the places of things, such as "2,1..9,1*5" for five in a row. places.h lists what can be said.

#include <cstdio>

#include "frame/utilities.h"
#include "tools/rooms/places.h"

std::string number_text(double number) {
  char text[32];
  std::snprintf(text, sizeof text, "%.7g", number + 0.0);  // the sum turns -0 into 0
  return text;
}

// The cells over which a stretched thing lies. `box` is its shape's.
static Box cells_under(const Placement& thing, const Box& box) {
  const double begin = thing.x + box.left * thing.scale_x, end = thing.x + (box.right + 1) * thing.scale_x;
  const auto [left, right] = std::minmax({begin, end});  // a mirrored thing begins at the right
  const double top = thing.y + box.top * thing.scale_y, bottom = thing.y + (box.bottom + 1) * thing.scale_y;
  return {pixel(left / cell), pixel(top / cell), pixel(right / cell) - 1, pixel(bottom / cell) - 1};
}

namespace {

// Tries out guesses, and keeps the one that stands for the most things.
struct Guesses {
  std::span<const Placement> things;
  const Shape& shape;
  const TerrainText& grid;
  std::optional<Wording> best = {};

  void try_out(const std::string& place) {
    try {
      const std::vector<Placement> said = placements_at(place, shape, grid);
      const bool matches = said.size() <= things.size() && std::equal(said.begin(), said.end(), things.begin());
      const bool says_more = !best || said.size() > best->count;
      if (matches && says_more) best = Wording{place, said.size()};
    } catch (const RoomError&) {  // a guess that is no place is merely wrong
    }
  }

  // "14,2": the cell of a thing, to half a cell, or one that lies `rows_up` above it
  std::string cell_of(const Placement& thing, int rows_up = 0) const {
    const Placement corner = placements_at("0,0", shape, grid)[0];
    auto halves = [](double pixels) { return number_text(std::round(pixels / cell * 2) / 2); };
    return halves(thing.x - corner.x) + "," + halves(thing.y - corner.y - rows_up * cell);
  }

  // Tries what can be said of the first thing alone.
  void try_first_thing() {
    const Placement& first = things[0];
    try_out(cell_of(first));
    const Placement at_own_size{first.x, first.y, shape.mirrored ? -1.0 : 1.0};
    const bool is_stretched = first != at_own_size;
    const bool may_cover_terrain = is_stretched || things.size() > 2;
    if (may_cover_terrain)  // one thing over each piece of ground, slope or platform
      for (const char* terrain : {"[#]", "[/]", "[\\]", "[=]"}) try_out(terrain);
    const Box cells = cells_under(first, shape.box);  // "[3,0..3,2]": one thing, stretched over these
    try_out(concat("[", cells.left, ",", cells.top, "..", cells.right, ",", cells.bottom, "]"));
  }

  // Tries what can be said of the first `count` things together.
  void try_things_up_to(std::size_t count) {
    const Placement& first = things[0];
    const std::string last = cell_of(things[count - 1]);
    const int more_rows = shape.box.height() / cell;  // over which one thing reaches
    const std::string upper_left = cell_of(first, more_rows);
    if (!shape.hovers) try_out(upper_left + ".." + last);  // "4,1..9,2": these cells, filled
    if (count < 3) return;
    const std::string row = concat(cell_of(first), "..", last, "*", count);  // "2,1..9,1*5": five in a row
    try_out(row);
    if (shape.hovers) try_arcs(row);
  }

  // "2,2..9,2*7^3": a row whose middle is lifted by three cells, or lowered
  void try_arcs(const std::string& row) {
    constexpr int highest = 12;  // cells
    for (int rise = -highest; rise <= highest; ++rise) try_out(concat(row, "^", rise));
  }
};

}  // namespace

std::optional<Wording> place_of(std::span<const Placement> things, const Shape& shape, const TerrainText& grid) {
  Guesses guesses{things, shape, grid};
  guesses.try_first_thing();
  if (!guesses.best) return {};
  for (std::size_t count = 2; count <= things.size(); ++count) guesses.try_things_up_to(count);
  return guesses.best;
}
