#include "drawing.h"

#include <cairo.h>

#include <algorithm>
#include <cmath>
#include <memory>

#include "script.h"

namespace {

// The pixels that a shape covers, and the part of the picture that they lie in.
struct Mask {
  int width, height;
  std::vector<std::uint8_t> covers;
  Box box;

  Mask(int width, int height) : width(width), height(height), covers(static_cast<std::size_t>(width) * height) {}
  bool at(int x, int y) const {
    return x >= box.left && x <= box.right && y >= box.top && y <= box.bottom && covers[place(x, y)];
  }
  std::size_t place(int x, int y) const { return static_cast<std::size_t>(y) * width + x; }

  // Calls `visit(x, y)` for each pixel of the box, covered or not.
  template <class Visit>
  void each_pixel(Visit visit) const {
    for (int y = box.top; y <= box.bottom; ++y)
      for (int x = box.left; x <= box.right; ++x) visit(x, y);
  }
};

Box joined(const Box& a, const Box& b) {
  if (a.empty()) return b;  // `b` never is
  return {std::min(a.left, b.left), std::min(a.top, b.top), std::max(a.right, b.right), std::max(a.bottom, b.bottom)};
}

// The whole pixels that a round brush of this radius covers around its middle
std::vector<std::pair<int, int>> round_brush(double radius) {
  std::vector<std::pair<int, int>> covered;
  const int reach = static_cast<int>(std::ceil(radius));
  for (int y = -reach; y <= reach; ++y)
    for (int x = -reach; x <= reach; ++x)
      if (x * x + y * y <= radius * radius) covered.push_back({x, y});
  return covered;
}

// Carries out the steps of a drawing. Cairo gathers the shapes in a surface of its own, which has no colours. A `paint`
// takes them from there as a mask, and colours the pixels that it covers.
class Canvas {
 public:
  Canvas(int width, int height, int margin)
      : pixels_(width + 2 * margin, height + 2 * margin), last_(pixels_.width, pixels_.height), margin_(margin),
        surface_(cairo_image_surface_create(CAIRO_FORMAT_A8, pixels_.width, pixels_.height), cairo_surface_destroy),
        cairo_(cairo_create(surface_.get()), cairo_destroy) {
    cairo_set_antialias(cairo_.get(), CAIRO_ANTIALIAS_NONE);
    cairo_set_line_cap(cairo_.get(), CAIRO_LINE_CAP_ROUND);
    cairo_set_line_join(cairo_.get(), CAIRO_LINE_JOIN_ROUND);
    cairo_translate(cairo_.get(), margin, margin);
  }

  void carry_out(const Step& step) {
    const auto [x, y, x2, y2, x3, y3] = step.numbers;
    const double width = x;  // a stroke has only this number
    cairo_t* cairo = cairo_.get();
    switch (step.what) {
      case Step::move: return cairo_move_to(cairo, x, y);
      case Step::line: return cairo_line_to(cairo, x, y);
      case Step::curve: return cairo_curve_to(cairo, x, y, x2, y2, x3, y3);
      case Step::close: return cairo_close_path(cairo);
      case Step::fill: return add_shape(0);
      case Step::stroke: return add_shape(width);
      case Step::paint: return paint(step);
    }
  }

  Picture whole() const {
    return cut({margin_, margin_, pixels_.width - margin_ - 1, pixels_.height - margin_ - 1});
  }
  Picture trimmed() const {
    Box box;
    for (int y = 0; y < pixels_.height; ++y)
      for (int x = 0; x < pixels_.width; ++x)
        if (pixels_.at(x, y).a) box = joined(box, {x, y, x, y});
    return box.empty() ? Picture{draw::Pixels(1, 1), 0, 0} : cut(box);
  }

 private:
  Picture cut(Box box) const {
    const int columns = box.width() + 1, rows = box.height() + 1;  // a box includes its right and lower edge
    Picture picture{draw::Pixels(columns, rows), box.left - margin_, box.top - margin_};
    for (int y = 0; y < picture.pixels.height; ++y) {
      const Colour* row = &pixels_.rows[static_cast<std::size_t>(box.top + y) * pixels_.width];
      std::copy_n(row + box.left, picture.pixels.width, &picture.pixels.at(0, y));
    }
    return picture;
  }

  // Adds the inside of the path to the gathered shape or, with a width, a line along it.
  void add_shape(double width) {
    cairo_t* cairo = cairo_.get();
    double left, top, right, bottom;
    cairo_path_extents(cairo, &left, &top, &right, &bottom);
    const double reach = width / 2 + 1;
    constexpr double far = 1e6;  // outside any picture, yet still a whole number
    auto to_pixel = [&](double at) { return static_cast<int>(std::clamp(std::floor(at), -far, far)) + margin_; };
    const Box box{std::max(to_pixel(left - reach), 0), std::max(to_pixel(top - reach), 0),
                  std::min(to_pixel(right + reach), pixels_.width - 1),
                  std::min(to_pixel(bottom + reach), pixels_.height - 1)};
    if (!box.empty()) gathered_ = joined(gathered_, box);
    if (width > 0) {
      cairo_set_line_width(cairo, width);
      cairo_stroke(cairo);
    } else {
      cairo_fill(cairo);
    }
  }

  // Returns the gathered shape, and empties it.
  Mask take_mask() {
    Mask mask(pixels_.width, pixels_.height);
    mask.box = std::exchange(gathered_, {});
    cairo_surface_flush(surface_.get());
    unsigned char* covers = cairo_image_surface_get_data(surface_.get());
    const int stride = cairo_image_surface_get_stride(surface_.get());
    mask.each_pixel([&](int x, int y) {
      unsigned char& cover = covers[y * stride + x];
      mask.covers[mask.place(x, y)] = cover >= 128;
      cover = 0;
    });
    cairo_surface_mark_dirty(surface_.get());
    return mask;
  }

  void paint(const Step& step) {
    const float thickness = step.numbers[Step::thickness];
    Mask mask = take_mask();
    if (step.where == Step::inside) clip_to_last(mask);
    if (thickness > 0) outline(mask, thickness, step.outline);
    fill(mask, step);
    if (step.where == Step::anywhere) last_ = std::move(mask);
  }

  void clip_to_last(Mask& mask) const {
    mask.each_pixel([&](int x, int y) {
      if (!last_.at(x, y)) mask.covers[mask.place(x, y)] = 0;
    });
  }

  // A pixel is in the shade if the one at (dx, dy) from it lies outside the shape.
  void fill(const Mask& mask, const Step& step) {
    const int dx = static_cast<int>(std::lround(step.numbers[Step::shade_x]));
    const int dy = static_cast<int>(std::lround(step.numbers[Step::shade_y]));
    mask.each_pixel([&](int x, int y) {
      if (!mask.covers[mask.place(x, y)]) return;
      const bool shaded = (dx || dy) && !mask.at(x + dx, y + dy);
      const Colour colour = shaded ? step.shade : step.colour;
      put(x, y, step.where == Step::erase ? Colour{0, 0, 0, 0} : colour);
    });
  }

  // Draws along the edge of the shape.
  void outline(const Mask& mask, double thickness, Colour colour) {
    const std::vector<std::pair<int, int>> brush = round_brush(thickness);
    mask.each_pixel([&](int x, int y) {
      const bool within = mask.at(x - 1, y) && mask.at(x + 1, y) && mask.at(x, y - 1) && mask.at(x, y + 1);
      if (!mask.covers[mask.place(x, y)] || within) return;
      for (auto [dx, dy] : brush)
        if (x + dx >= 0 && x + dx < pixels_.width && y + dy >= 0 && y + dy < pixels_.height)
          put(x + dx, y + dy, colour);
    });
  }

  void put(int x, int y, Colour colour) {
    Colour& pixel = pixels_.at(x, y);
    if (colour.a == 0 || colour.a == 255 || pixel.a == 0) {
      pixel = colour;
      return;
    }
    auto mix = [&](int over, int under) {
      return static_cast<std::uint8_t>((over * colour.a + under * (255 - colour.a) + 127) / 255);
    };
    pixel = {mix(colour.r, pixel.r), mix(colour.g, pixel.g), mix(colour.b, pixel.b),
             static_cast<std::uint8_t>(std::max(pixel.a, colour.a))};
  }

  draw::Pixels pixels_;
  Mask last_;     // the last shape that was painted `anywhere`: what is painted `inside` shows on it only
  int margin_;
  Box gathered_;  // where the shape lies that waits for its paint
  std::unique_ptr<cairo_surface_t, void (*)(cairo_surface_t*)> surface_;
  std::unique_ptr<cairo_t, void (*)(cairo_t*)> cairo_;
};

}  // namespace

Picture draw_picture(const Drawing& drawing, const Row& row) {
  Canvas canvas(row.width, row.height, row.margin);
  for (const Step& step : drawing) canvas.carry_out(step);
  return row.whole ? canvas.whole() : canvas.trimmed();
}
