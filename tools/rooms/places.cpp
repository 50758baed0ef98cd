#include "tools/rooms/places.h"

#include <cstdio>

#include "frame/utilities.h"

bool Stand::operator==(const Stand& other) const {
  auto near = [](double a, double b) { return std::abs(a - b) < 0.01; };
  return near(x, other.x) && near(y, other.y) && near(scale_x, other.scale_x) && near(scale_y, other.scale_y);
}

std::string number_text(double number) {
  char text[32];
  std::snprintf(text, sizeof text, "%.7g", number + 0.0);  // which turns -0 into 0
  return text;
}

// ---- Things in their cells ---------------------------------------------------------------------

static int wide(const Box& box) { return box.width() + 1; }
static int high(const Box& box) { return box.height() + 1; }
static int cells_for(int pixels) { return (pixels + cell - 1) / cell; }

// How far the origin of a thing lies to the right of its cell's left side. A thing whose origin is in its middle stands
// in the middle of the cell. Any other begins at the cell's side.
static double origin_x(const Shape& shape) {
  const bool centred = shape.box.left < 0 && shape.box.right > 0;
  if (centred) return cell / 2;
  return shape.mirrored ? shape.box.right + 1 : -shape.box.left;
}

// How far the origin lies below the cell's top. A thing hovers in the middle of its cell, or stands on its floor.
static double origin_y(const Shape& shape) {
  const Box& box = shape.box;
  return shape.hovers ? cell / 2 - (box.top + box.bottom + 1) / 2 : cell - box.bottom - 1;
}

// The scale of a thing that is not stretched
static double own_scale_x(const Shape& shape) { return shape.mirrored ? -1 : 1; }

static Stand stand_in(double column, double row, const Shape& shape) {
  return {std::round(column * cell + origin_x(shape)), std::round(row * cell + origin_y(shape)), own_scale_x(shape)};
}

// A thing of one cell that is stretched over [3,0..3,2] stands at 96,0, as wide as ever and three times as high.
static Stand stretched_over(const Box& cells, const Shape& shape) {
  const double scale_x = own_scale_x(shape) * wide(cells) * cell / wide(shape.box);
  const double scale_y = 1.0 * high(cells) * cell / high(shape.box);
  const int begin = (shape.mirrored ? cells.right + 1 : cells.left) * cell;  // a mirrored thing begins at the right
  return {begin - shape.box.left * scale_x, cells.top * cell - shape.box.top * scale_y, scale_x, scale_y};
}

// Fills the cells with as many things as have room.
static void fill_cells(const Box& cells, const Shape& shape, std::vector<Stand>& stands) {
  const int across = shape.hovers ? 1 : cells_for(wide(shape.box));
  const int down = shape.hovers ? 1 : cells_for(high(shape.box));
  for (int row = cells.top + std::min(down, high(cells)) - 1; row <= cells.bottom; row += down)
    for (int column = cells.left; column <= cells.right; column += across)
      stands.push_back(stand_in(column, row, shape));
}

// Draws the letter's cells as ground, which `terrain_pieces` joins into rectangles.
static std::vector<Box> rectangles_of(char letter, TerrainText grid) {
  for (std::string& row : grid)
    for (char& one : row) one = one == letter ? '#' : '.';
  std::vector<Box> rectangles;
  for (const Placed& piece : terrain_pieces(grid))
    rectangles.push_back(Box{0, 0, pixel(piece.scale_x) - 1, pixel(piece.scale_y) - 1}.moved(pixel(piece.x / cell),
                                                                                             pixel(piece.y / cell)));
  return rectangles;
}

namespace {

// Several things from one cell to another, as in "2,1..9,1*5"
struct Line {
  Point from, to;
  int count = 0;
  double arc = 0;  // cells by which its middle is lifted
};

}  // namespace

static void lay_line(const Line& line, const Shape& shape, std::vector<Stand>& stands) {
  for (int i = 0; i < line.count; ++i) {
    const double way = i / std::max(line.count - 1.0, 1.0);  // from 0 at the first to 1 at the last
    const double rise = line.arc * 4 * way * (1 - way);
    stands.push_back(
        stand_in(std::lerp(line.from.x, line.to.x, way), std::lerp(line.from.y, line.to.y, way) - rise, shape));
  }
}

// ---- Words -------------------------------------------------------------------------------------

// Reads the values of a text, and returns whether it has this form. If it has not, some may be set all the same.
template <class... Values>
static bool scan(const std::string& text, const std::string& form, Values&... values) {
  int used = 0;
  std::sscanf(text.c_str(), (form + "%n").c_str(), &values..., &used);
  return used > 0 && used == static_cast<int>(text.size());
}

static std::optional<Point> point_in(const std::string& text, const char* form) {
  Point at;
  if (!scan(text, form, at.x, at.y)) return {};
  return at;
}

static std::optional<Box> cells_in(const std::string& text, const char* form) {
  Box cells;
  if (!scan(text, form, cells.left, cells.top, cells.right, cells.bottom)) return {};
  return cells;
}

static std::optional<Line> line_in(const std::string& text) {
  Line line;
  const bool is_line =
      scan(text, "%lf,%lf~%lf,%lf*%d", line.from.x, line.from.y, line.to.x, line.to.y, line.count) ||
      scan(text, "%lf,%lf~%lf,%lf*%d^%lf", line.from.x, line.from.y, line.to.x, line.to.y, line.count, line.arc);
  if (!is_line) return {};
  return line;
}

std::vector<Stand> stands_at(const std::string& place, const Shape& shape, const TerrainText& grid) {
  std::vector<Stand> stands;
  std::string text = place;  // to scanf, the first of two dots would belong to the number
  if (const std::size_t dots = text.find(".."); dots != text.npos) text.replace(dots, 2, "~");
  const bool is_letter_in_brackets = place.size() == 3 && place.front() == '[' && place.back() == ']';

  // The forms in the order of their list in places.h
  if (const auto one = point_in(text, "%lf,%lf")) {
    stands.push_back(stand_in(one->x, one->y, shape));
  } else if (const auto filled = cells_in(text, "%d,%d~%d,%d")) {
    fill_cells(*filled, shape, stands);
  } else if (const auto covered = cells_in(text, "[%d,%d~%d,%d]")) {
    if (!covered->empty()) stands.push_back(stretched_over(*covered, shape));
  } else if (const auto line = line_in(text)) {
    lay_line(*line, shape, stands);
  } else if (place.size() == 1) {
    for (const Box& rectangle : rectangles_of(place[0], grid)) fill_cells(rectangle, shape, stands);
  } else if (is_letter_in_brackets) {
    for (const Box& rectangle : rectangles_of(place[1], grid)) stands.push_back(stretched_over(rectangle, shape));
  } else if (const auto origin = point_in(text, "@%lf,%lf")) {
    stands.push_back({origin->x, origin->y, own_scale_x(shape)});
  } else {
    throw RoomError("\"" + place + "\" is no place");
  }
  if (stands.empty()) throw RoomError("nothing lies at \"" + place + "\"");
  return stands;
}
