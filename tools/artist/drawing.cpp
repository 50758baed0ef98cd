#include "drawing.h"

#include <cairo.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <utility>

#include "script.h"

namespace {

// Calls `visit(x, y)` for each pixel of the box, row by row.
template <class Visit>
void each_pixel(const Box& box, Visit visit) {
  for (int y = box.top; y <= box.bottom; ++y)
    for (int x = box.left; x <= box.right; ++x) visit(x, y);
}

// Asked several times for each pixel, so it compares whole numbers, unlike `Box::holds`.
bool lies_in(const Box& box, int x, int y) {
  return x >= box.left && x <= box.right && y >= box.top && y <= box.bottom;
}

Box joined(const Box& a, const Box& b) {
  if (a.empty()) return b;  // `b` never is
  return {std::min(a.left, b.left), std::min(a.top, b.top), std::max(a.right, b.right), std::max(a.bottom, b.bottom)};
}
Box common(const Box& a, const Box& b) {
  return {std::max(a.left, b.left), std::max(a.top, b.top), std::min(a.right, b.right), std::min(a.bottom, b.bottom)};
}

// The pixels that a shape covers, and the part of the picture that they lie in.
struct Mask {
  int width;
  std::vector<std::uint8_t> covers;
  Box box;

  Mask(int width, int height) : width(width), covers(static_cast<std::size_t>(width) * height) {}
  std::uint8_t& cover(int x, int y) { return covers[static_cast<std::size_t>(y) * width + x]; }
  bool at(int x, int y) const { return lies_in(box, x, y) && covers[static_cast<std::size_t>(y) * width + x]; }
  bool surrounds(int x, int y) const { return at(x - 1, y) && at(x + 1, y) && at(x, y - 1) && at(x, y + 1); }
};

// The whole pixels that a round brush of this radius covers around its middle
std::vector<std::pair<int, int>> round_brush(double radius) {
  std::vector<std::pair<int, int>> covered;
  const int reach = static_cast<int>(std::ceil(radius));
  each_pixel({-reach, -reach, reach, reach}, [&](int x, int y) {
    if (x * x + y * y <= radius * radius) covered.push_back({x, y});
  });
  return covered;
}

// The colour that is seen where a translucent one lies over another
Colour blended(Colour over, Colour under) {
  auto mix = [&](int upper, int lower) {
    return static_cast<std::uint8_t>((upper * over.a + lower * (255 - over.a) + 127) / 255);
  };
  return {mix(over.r, under.r), mix(over.g, under.g), mix(over.b, under.b), std::max(over.a, under.a)};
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

  Picture whole() const { return cut(everything().grown(-margin_)); }
  Picture trimmed() const {
    Box box;
    each_pixel(everything(), [&](int x, int y) {
      if (pixels_.at(x, y).a) box = joined(box, {x, y, x, y});
    });
    return box.empty() ? Picture{draw::Pixels(1, 1), 0, 0} : cut(box);
  }

 private:
  Box everything() const { return {0, 0, pixels_.width - 1, pixels_.height - 1}; }

  // Adds the inside of the path to the gathered shape or, with a width, a line along it.
  void add_shape(double width) {
    cairo_t* cairo = cairo_.get();
    double left, top, right, bottom;
    cairo_path_extents(cairo, &left, &top, &right, &bottom);
    const double reach = width / 2 + 1;
    constexpr double far = 1e6;  // outside any picture, and still small enough for an int
    auto to_pixel = [&](double at) { return static_cast<int>(std::clamp(std::floor(at), -far, far)) + margin_; };
    const Box reached{to_pixel(left - reach), to_pixel(top - reach), to_pixel(right + reach), to_pixel(bottom + reach)};
    const Box box = common(reached, everything());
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
    each_pixel(mask.box, [&](int x, int y) {
      unsigned char& cover = covers[y * stride + x];
      mask.cover(x, y) = cover >= 128;
      cover = 0;
    });
    cairo_surface_mark_dirty(surface_.get());
    return mask;
  }

  void paint(const Step& step) {
    const float thickness = step.numbers[Step::thickness];
    Mask mask = take_mask();
    if (step.where == Step::inside) clip_to_last(mask);
    if (thickness > 0) draw_outline(mask, thickness, step.outline);
    colour_in(mask, step);
    if (step.where == Step::anywhere) last_ = std::move(mask);
  }

  void clip_to_last(Mask& mask) const {
    each_pixel(mask.box, [&](int x, int y) {
      if (!last_.at(x, y)) mask.cover(x, y) = 0;
    });
  }

  // Draws a line along the shape's edge. Its inner half disappears when the shape is coloured in.
  void draw_outline(const Mask& mask, double thickness, Colour colour) {
    const std::vector<std::pair<int, int>> brush = round_brush(thickness);
    each_pixel(mask.box, [&](int x, int y) {
      const bool is_edge = mask.at(x, y) && !mask.surrounds(x, y);
      if (!is_edge) return;
      for (auto [dx, dy] : brush)
        if (lies_in(everything(), x + dx, y + dy)) put(x + dx, y + dy, colour);
    });
  }

  // A pixel is in the shade if the one at (dx, dy) from it lies outside the shape.
  void colour_in(const Mask& mask, const Step& step) {
    const int dx = static_cast<int>(std::lround(step.numbers[Step::shade_x]));
    const int dy = static_cast<int>(std::lround(step.numbers[Step::shade_y]));
    each_pixel(mask.box, [&](int x, int y) {
      if (!mask.at(x, y)) return;
      const Colour colour = mask.at(x + dx, y + dy) ? step.colour : step.shade;
      put(x, y, step.where == Step::erase ? Colour{0, 0, 0, 0} : colour);
    });
  }

  void put(int x, int y, Colour colour) {
    Colour& pixel = pixels_.at(x, y);
    const bool is_translucent = colour.a > 0 && colour.a < 255;
    pixel = is_translucent && pixel.a > 0 ? blended(colour, pixel) : colour;
  }

  Picture cut(const Box& box) const {
    Picture picture{draw::Pixels(box.columns(), box.rows()), box.left - margin_, box.top - margin_};
    for (int y = 0; y < box.rows(); ++y) {
      const Colour* row = &pixels_.rows[static_cast<std::size_t>(box.top + y) * pixels_.width];
      std::copy_n(row + box.left, box.columns(), &picture.pixels.at(0, y));
    }
    return picture;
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
