// What lies behind the rank screen: drifting stripes, light on the chef, and the weather that suits his letter.

#include <numbers>

#include "level/cycle/run/rank_drawing.h"
#include "level/cycle/run/rank_screen.h"
#include "sprites.h"

struct Backdrop {
  Colour ground, stripe;
  int rays = 0;      // of light behind the chef
  int toppings = 0;  // that come down like confetti
  int drops = 0;     // of rain
};
static constexpr Backdrop backdrops[] = {  // for each letter, from D to P
    {.ground = {92, 90, 108}, .stripe = {82, 80, 98}, .drops = 70},
    {.ground = {62, 100, 170}, .stripe = {54, 88, 154}},
    {.ground = {58, 146, 92}, .stripe = {48, 130, 82}, .rays = 6},
    {.ground = {190, 54, 66}, .stripe = {170, 44, 62}, .rays = 9, .toppings = 10},
    {.ground = {228, 150, 36}, .stripe = {214, 132, 30}, .rays = 12, .toppings = 28},
    {.ground = {122, 54, 190}, .stripe = {104, 42, 170}, .rays = 16, .toppings = 50},
};
static constexpr Backdrop before_the_letter{.ground = {36, 26, 56}, .stripe = {42, 32, 66}};

// ---- Stripes and light -------------------------------------------------------------------------

static void draw_stripes(int age) {
  constexpr double width = 64, apart = 128, drift = 0.5;  // pixels, and pixels a frame
  const double right = draw::width(), bottom = draw::height();
  const double first = std::floor(cycle(age * drift, 0, apart)) - apart;
  for (double left = first; left < right + bottom; left += apart) {  // each leans to the left by the screen's height
    draw::triangle({left, 0}, {left + width, 0}, {left - bottom, bottom});
    draw::triangle({left + width, 0}, {left + width - bottom, bottom}, {left - bottom, bottom});
  }
}

// Two beams from above, which sway across the chef.
static void draw_searchlights(Point chef, int age) {
  constexpr double lamp_beside = 220, lamp_y = -80;               // the upper end of a beam
  constexpr double foot_beside = 70, half_foot = 190, sway = 40;  // its lower end
  const double ground = draw::height();
  for (const double side : {-1, 1}) {
    const double foot = chef.x + side * std::sin(age * 0.15) * sway - side * foot_beside;
    draw::triangle({chef.x + side * lamp_beside, lamp_y}, {foot - half_foot, ground}, {foot + half_foot, ground});
  }
}

// Rays that shoot out of the chef as the letter lands, and then turn around him: the more there are, the faster.
static void draw_rays(Point chef, int rays, int age) {
  constexpr int grow_for = 25;  // frames
  const double length = (draw::width() + draw::height()) * how_far(age, obj_rank::letter_lands, grow_for);
  const auto end_at = [&](double turns) {
    const double angle = turns * 2 * std::numbers::pi;
    return Point{chef.x + std::cos(angle) * length, chef.y + std::sin(angle) * length};
  };
  constexpr double frames_a_turn = 20000;  // of a single ray
  constexpr double width = 0.45;           // share of the space from one ray to the next
  const double turned = age * rays / frames_a_turn;
  for (int i = 0; i < rays; ++i) {
    const double from = 1.0 * i / rays + turned;
    draw::triangle(chef, end_at(from), end_at(from + width / rays));
  }
}

void obj_rank::draw_backdrop() const {
  const bool letter_is_there = age >= letter_lands;
  const Backdrop& backdrop = letter_is_there ? backdrops[result.rank] : before_the_letter;
  draw::cover_screen(backdrop.ground);
  draw::pen = {.colour = backdrop.stripe};
  draw_stripes(age);

  const Point chef{draw::width() / 2.0 - 250, draw::height() / 2.0 - 35};
  draw::pen = {.colour = {255, 244, 200}, .alpha = 0.16};
  if (letter_is_there) draw_rays(chef, backdrop.rays, age);
  else draw_searchlights(chef, age);
}

// ---- Weather, which begins as the letter lands -------------------------------------------------

// The height of a piece that falls through the picture again and again. The first time it comes from farther above.
static double height_of_piece(int piece, double speed, int age) {
  constexpr double margin = 40;  // pixels above and below the picture
  const double way = draw::height() + 2 * margin;
  const int frames = age - obj_rank::letter_lands;
  const double y = frames * speed * (1 + scattered(piece, Scatter::speed)) - scattered(piece, Scatter::y) * way;
  return (y < 0 ? y : cycle(y, 0, way)) - margin;
}

static void rain_toppings(int toppings, int age) {
  constexpr Sprite pictures[] = {spr_collecticon1, spr_collecticon2, spr_collecticon3, spr_collecticon4,
                                 spr_collecticon5};
  constexpr double speed = 2.2, sway = 24;
  for (int i = 0; i < toppings; ++i) {
    const double x = scattered(i, Scatter::x) * draw::width() + std::sin(age * 0.04 + i) * sway;
    const double spin = scattered(i, Scatter::spin) * 8 - 4;  // degrees a frame
    draw::sprite(pictures[i % std::size(pictures)], 0, x, height_of_piece(i, speed, age), {.angle = age * spin});
  }
}

static void rain_drops(int drops, int age) {
  constexpr double speed = 9, length = 24, down_a_step_left = 6;  // the wind blows to the left
  draw::pen = {.colour = {176, 200, 236}, .alpha = 0.6};
  for (int i = 0; i < drops; ++i) {
    const double top = height_of_piece(i, speed, age);
    const double left = scattered(i, Scatter::x) * (draw::width() + 100) - top / down_a_step_left;
    draw::line(left, top, left - length / down_a_step_left, top + length, 2);
  }
}

void obj_rank::draw_weather() const {
  rain_toppings(backdrops[result.rank].toppings, age);
  rain_drops(backdrops[result.rank].drops, age);
}
