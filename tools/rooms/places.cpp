#include "tools/rooms/places.h"

#include <cstdio>

#include "frame/utilities.h"

bool Placement::operator==(const Placement& other) const {
  auto near = [](double a, double b) { return std::abs(a - b) < 0.01; };
  return near(x, other.x) && near(y, other.y) && near(scale_x, other.scale_x) && near(scale_y, other.scale_y);
}

// ---- Things in their cells ---------------------------------------------------------------------

static int cells_for(int pixels) { return (pixels + cell - 1) / cell; }  // rounded up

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

static Placement in_cell(double column, double row, const Shape& shape) {
  return {std::round(column * cell + origin_x(shape)), std::round(row * cell + origin_y(shape)), own_scale_x(shape)};
}

// As many things as have room in these areas of cells
static std::vector<Placement> filling(const std::vector<Box>& areas, const Shape& shape) {
  const int across = shape.hovers ? 1 : cells_for(shape.box.columns());
  const int down = shape.hovers ? 1 : cells_for(shape.box.rows());
  std::vector<Placement> things;
  for (const Box& area : areas)
    for (int row = area.top + std::min(down, area.rows()) - 1; row <= area.bottom; row += down)
      for (int column = area.left; column <= area.right; column += across)
        things.push_back(in_cell(column, row, shape));
  return things;
}

// One thing for each area. A thing of one cell that is stretched over [3,0..3,2] stands at 96,0, as wide as ever and
// three times as high.
static std::vector<Placement> stretched_over(const std::vector<Box>& areas, const Shape& shape) {
  std::vector<Placement> things;
  for (const Box& area : areas) {
    if (area.empty()) continue;
    const double scale_x = own_scale_x(shape) * area.columns() * cell / shape.box.columns();
    const double scale_y = 1.0 * area.rows() * cell / shape.box.rows();
    const int begin = (shape.mirrored ? area.right + 1 : area.left) * cell;  // a mirrored thing begins at the right
    things.push_back({begin - shape.box.left * scale_x, area.top * cell - shape.box.top * scale_y, scale_x, scale_y});
  }
  return things;
}

// As many things as `count`, from one cell to another. An arc lifts the middle of their row by so many cells.
static std::vector<Placement> in_a_row(Point from, Point to, int count, double arc, const Shape& shape) {
  std::vector<Placement> things;
  for (int i = 0; i < count; ++i) {
    const double way = i / std::max(count - 1.0, 1.0);  // from 0 at the first to 1 at the last
    const double rise = arc * 4 * way * (1 - way);
    things.push_back(in_cell(std::lerp(from.x, to.x, way), std::lerp(from.y, to.y, way) - rise, shape));
  }
  return things;
}

// Draws the letter's cells as ground, which `terrain_pieces` joins into rectangles.
static std::vector<Box> rectangles_of(char letter, TerrainText grid) {
  for (std::string& row : grid)
    for (char& one : row) one = one == letter ? '#' : '.';
  std::vector<Box> rectangles;
  for (const Placed& piece : terrain_pieces(grid)) {
    const int left = pixel(piece.x / cell), top = pixel(piece.y / cell);
    rectangles.push_back({left, top, left + pixel(piece.scale_x) - 1, top + pixel(piece.scale_y) - 1});
  }
  return rectangles;
}

// ---- Words -------------------------------------------------------------------------------------

// Reads the values of a text, and returns whether it has this form. If it has not, some may be set all the same.
template <class... Values>
static bool scan(const std::string& text, const std::string& form, Values&... values) {
  int used = 0;
  std::sscanf(text.c_str(), (form + "%n").c_str(), &values..., &used);
  return used > 0 && used == static_cast<int>(text.size());
}

std::optional<char> letter_in(const std::string& place) {
  if (place.size() == 1) return place[0];
  const bool is_in_brackets = place.size() == 3 && place.starts_with('[') && place.ends_with(']');
  return is_in_brackets ? std::optional(place[1]) : std::nullopt;
}

// Tries the forms in the order of their list in places.h.
static std::vector<Placement> read_place(const std::string& place, const Shape& shape, const TerrainText& grid) {
  std::string text = place;  // to scanf, the first of two dots would belong to the number
  if (const std::size_t dots = text.find(".."); dots != text.npos) text.replace(dots, 2, "~");

  Point at, end;
  Box area;
  int count = 0;
  double arc = 0;
  if (scan(text, "%lf,%lf", at.x, at.y)) return {in_cell(at.x, at.y, shape)};
  if (scan(text, "%d,%d~%d,%d", area.left, area.top, area.right, area.bottom)) return filling({area}, shape);
  if (scan(text, "[%d,%d~%d,%d]", area.left, area.top, area.right, area.bottom)) return stretched_over({area}, shape);
  const bool is_row = scan(text, "%lf,%lf~%lf,%lf*%d", at.x, at.y, end.x, end.y, count) ||
                      scan(text, "%lf,%lf~%lf,%lf*%d^%lf", at.x, at.y, end.x, end.y, count, arc);
  if (is_row) return in_a_row(at, end, count, arc, shape);
  if (const auto letter = letter_in(place)) {
    const std::vector<Box> areas = rectangles_of(*letter, grid);
    return place.size() == 1 ? filling(areas, shape) : stretched_over(areas, shape);
  }
  if (scan(text, "@%lf,%lf", at.x, at.y)) return {Placement{at.x, at.y, own_scale_x(shape)}};
  throw RoomError("\"" + place + "\" is no place");
}

std::vector<Placement> placements_at(const std::string& place, const Shape& shape, const TerrainText& grid) {
  std::vector<Placement> things = read_place(place, shape, grid);
  if (things.empty()) throw RoomError("nothing lies at \"" + place + "\"");
  return things;
}
