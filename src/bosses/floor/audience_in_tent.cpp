// The audience in the prankster's tent

#include "bosses/fight/boss.h"
#include "bosses/floor/circus.h"
#include "bosses/floor/onlookers.h"
#include "frame/utilities.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_circuscrowd)

static constexpr int seat_width = 56, row_height = 38;  // pixels
static constexpr int bench_y = 360;                     // of the farthest row

// ---- Guests ------------------------------------------------------------------------------------

// Guests sway, hop when the boss is hit, and duck when something explodes near them.
void obj_circuscrowd::move_guests() {
  for (int row = 0; row < rows; ++row)
    for (int seat = 0; seat < seats; ++seat) {
      const double own_rhythm = seat * 1.7 + row;
      double rise = 2 * std::sin(age * 0.05 + own_rhythm);  // sways
      if (boss_was_hit()) rise = 4 + 12 * std::abs(std::sin(age * 0.16 + own_rhythm));  // hops
      if (explosion_near(seat * seat_width, 130)) rise = -30;  // ducks
      glide(rises[row][seat], rise, 0.3);
    }
}

// The odd factors below mix the guests, so that neighbours differ and every fight has the same audience.
static int looks_of_guest(int row, int seat) { return (seat * 5 + row * 7) % 6; }  // each has a calm and a glad drawing
static bool stays_calm(int row, int seat) { return (seat + row) % 3 == 0; }
static int eighths_until_hat(int row, int seat) { return (seat * 7 + row * 3) % 8; }  // of the first phase's hits

void obj_circuscrowd::draw_guest(int row, int seat, Colour light) const {
  const bool sits_between_seats = row % 2 == 1;  // of the row behind
  const double guest_x = seat * seat_width + (sits_between_seats ? seat_width / 2 : 0);
  const double guest_y = bench_y + row * row_height - rises[row][seat];
  const double eye_level = guest_y - 22, top_of_head = guest_y - 38;
  const bool cheers = boss_was_hit() && !stays_calm(row, seat);
  const bool wears_hat = eighths_until_hat(row, seat) < share_lost * 8;
  draw::sprite(spr_circus_guest, looks_of_guest(row, seat) * 2 + cheers, guest_x, guest_y, {.tint = light});
  const Point glance = glance_from(guest_x, eye_level);
  draw::sprite(spr_circus_glance, 0, guest_x + glance.x, eye_level + glance.y, {.tint = light});
  if (wears_hat) draw::sprite(in_his_looks(spr_circus_fan), 0, guest_x, top_of_head, {.tint = light});
}

// ---- The jury ----------------------------------------------------------------------------------

// Three guests of the front row are the jury. `raised`: how far they hold up their cards, from 0 to 1.
static void draw_jury(double raised, double row_bench, Colour light) {
  static constexpr struct {
    int seat, card;
  } jury[] = {{5, 1}, {9, 1}, {12, 0}};
  if (raised <= 0.05) return;
  constexpr int beside_judge = 22, hidden = 42, way_up = 62;  // pixels: to the right, below the bench, and from there
  const double height = row_bench + hidden - raised * way_up;
  for (const auto& judge : jury)
    draw::sprite(spr_circus_card, judge.card, judge.seat * seat_width + beside_judge, height, {.tint = light});
}

// ---- Spotlights --------------------------------------------------------------------------------

// Moves the light a part of the way to the fighter, in every frame.
static void follow(Point& spot, const Instance* fighter) {
  constexpr double share = 0.12;
  if (!fighter) return;
  glide(spot.x, fighter->x, share);
  glide(spot.y, fighter->y, share);
}

// A cone of light from a lamp above the ring to a fighter
static void draw_spot(Point lamp, Point at, double strength) {
  constexpr double wide = 84;
  draw::pen = {.colour = {66, 62, 84}, .alpha = 0.2 * strength, .blend = draw::Blend::add};
  draw::triangle(lamp, {at.x - wide, at.y}, {at.x + wide, at.y});
  draw::pen.alpha = 0.36 * strength;
  draw::circle(at.x, at.y, wide);
  draw::pen = {};
}

// ---- The whole tent ----------------------------------------------------------------------------

void obj_circuscrowd::step() {
  Onlooker::step();
  const char* backdrop = layer(meadow_layer).visible ? meadow_layer : tent_layer;
  depth = layer(backdrop).depth - 0.5;
  move_guests();
  glide(cards_raised, boss_was_hit() ? 1 : 0, 0.2);
  dark = Approach(dark, second_half(), 0.02);
  layer(tent_layer).tint = mixed(white, {150, 150, 205}, dark);
  follow(spot_on_boss, first<Boss>());
  follow(spot_on_player, first<obj_player1>());
}

void obj_circuscrowd::draw() {
  const double middle = screen_width / 2.0;
  // Over the meadow, where the tent is gone, the sign hangs askew.
  if (layer(meadow_layer).visible) draw::sprite(spr_circus_applause, 0, middle + 4, -2, {.angle = 5});
  if (!layer(tent_layer).visible) return;
  draw::sprite(spr_circus_applause, 0, middle, 0);
  for (int row = 0; row < rows; ++row) {
    const double bench = bench_y + row * row_height, brightness = 0.5 + row * 0.12;
    const Colour light = mixed(black, layer(tent_layer).tint, brightness);
    for (int seat = 0; seat < seats; ++seat) draw_guest(row, seat, light);
    if (row == rows - 1) draw_jury(cards_raised, bench, light);
    draw::sprite_tiled(spr_circus_bench, 0, 0, bench, room_width(), row_height, {.tint = light});
  }
  constexpr double ring_y = 428, ring_height = 30;
  draw::sprite_tiled(spr_circus_ring, 0, 0, ring_y, room_width(), ring_height, {.tint = layer(tent_layer).tint});
  if (dark <= 0) return;
  constexpr Point right_lamp{780, -40}, left_lamp{180, -40};
  draw_spot(right_lamp, spot_on_boss, dark);
  draw_spot(left_lamp, spot_on_player, dark);
}
