#include "presentation/hud/places.h"

#include "engine/draw.h"
#include "enemies/framework/baddie.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "presentation/hud/widgets.h"

namespace {

struct Home {
  Hung what;
  Point edge;   // of the screen: 0 is the left or upper one, 1 the right or lower one
  Point at;     // from there
  Box covers;   // around that
  Point aside;  // how far it moves out of his way; what sinks below the screen comes in again from above
};

constexpr Home homes[] = {
    {Hung::score, {0, 0}, {121, 90}, {-96, -72, 174, 72}, {0, -300}},
    {Hung::television, {1, 0}, {-115, 80}, {-104, -76, 104, 76}, {0, -300}},
    {Hung::speech, {1, 0}, {-448, 53}, {-160, -52, 160, 52}, {0, -300}},
    {Hung::combo, {1, 0}, {-115, 197}, {-88, -36, 88, 36}, {300, 0}},
    {Hung::word, {1, 0}, {-128, 290}, {-96, -20, 96, 20}, {300, 0}},
    {Hung::bill, {1, 0}, {-128, 197}, {-104, -8, 104, 96}, {300, 0}},      // in the place of its combo
    {Hung::old_bill, {1, 0}, {-128, 322}, {-104, -8, 104, 96}, {300, 0}},  // below the next one's word
    {Hung::tip, {0.5, 0}, {38, 14}, {-212, -6, 212, 78}, {0, -300}},       // between score and television
    {Hung::banner, {0.5, 0}, {20, 0}, {-224, -6, 224, 58}, {0, -300}},
    {Hung::war_clock, {0.5, 0}, {0, 40}, {-60, -24, 60, 24}, {0, -300}},
    {Hung::money, {1, 0}, {-100, 60}, {-80, -60, 80, 60}, {0, -300}},
    {Hung::clock, {0.5, 1}, {-153, -76}, {0, -30, 360, 50}, {0, 272}},           // or above the tip
    {Hung::pumpkins, {0, 1}, {64, -60}, {-64, -60, 138, 60}, {-300, 0}},
    {Hung::gnomes, {1, 1}, {-224, -214}, {16, 0, 200, 200}, {300, 0}},
    {Hung::card, {1, 1}, {-120, -140}, {-112, -112, 112, 104}, {300, 0}},
};

const Home& home_of(Hung what) {
  for (const Home& home : homes)
    if (home.what == what) return home;
  return homes[0];
}

// In a menu there is nobody to make way for.
bool plays() { return !global.pause && !global.options_open && !room_facts().menu; }
double aside(Hung what) { return plays() ? global.on_screen.aside[static_cast<int>(what)] : 0; }

// From 0 to 1: how far a clock, the frame of a menu or a boss's stage has taken a tip's place at the top
double top_is_taken() {
  if (!plays() || exists<Countdown>() || is_bossroom()) return 1;
  return global.panic ? std::min(aside(Hung::clock), 1.0) : 0;
}

Point resting_place(const Home& home) {
  const Point at{std::floor(draw::width() * home.edge.x) + home.at.x,
                 std::floor(draw::height() * home.edge.y) + home.at.y};
  if (home.what != Hung::tip) return at;
  if (draw::width() < 960) return {std::min(at.x, draw::width() - 415.0), at.y + 142};  // left of the combo
  return {at.x, at.y + 78 * top_is_taken()};
}

Box covered(const Home& home, Point at) { return home.covers.moved(pixel(at.x), pixel(at.y)); }

}  // namespace

Point place_of(Hung what) {
  const Home& home = home_of(what);
  const Point at = resting_place(home);
  const double way = std::min(aside(what), 1.0), margin = 80;
  const double y = at.y + way * home.aside.y, bottom = draw::height() + margin;
  return {at.x + way * home.aside.x, y < bottom ? y : y - bottom - margin};
}

// What moves aside may pass before him, so it is a shadow before it gets there.
double clearness(Hung what) {
  if (!plays()) return 1;
  const double on_its_way = std::min(3 * aside(what), 1.0);
  const double hides = std::max(global.on_screen.heads_up, global.on_screen.hides[static_cast<int>(what)]);
  return 1 - std::max(0.9 * on_its_way, 0.8 * hides);
}

bool is_aside(Hung what) { return aside(what) > 0; }

Box box_of(Hung what) { return covered(home_of(what), place_of(what)); }

Box figure_on_screen(const obj_player& player) {
  const double zoom = draw::width() / view.width;
  return Box{-50, -54, 50, 46}.moved(pixel((player.x - view.x) * zoom), pixel((player.y - view.y) * zoom));
}

static bool sign_in(const Box& place) {
  constexpr double signs = 140;  // the depth at which every room hangs them
  for (const Layer& layer : all_layers()) {
    if (layer.depth != signs || !layer.visible) continue;
    for (const Decoration& sign : layer.decorations) {
      const Box board{0, 0, sign.sprite->width, sign.sprite->height};
      const double left = sign.x - sign.sprite->origin_x, top = sign.y - sign.sprite->origin_y;
      if (board.moved(pixel(left), pixel(top)).touches(place)) return true;
    }
  }
  return false;
}

// All that a box covers on its way.
static Box swept(const Box& box, int x, int y) {
  return {box.left + std::min(x, 0), box.top + std::min(y, 0), box.right + std::max(x, 0), box.bottom + std::max(y, 0)};
}

// Or is about to, as the view goes on by so much.
static bool hides_something(Hung what, int ahead_x, int ahead_y) {
  const double zoom = draw::width() / view.width;
  auto in_room = [&](int x, double edge) { return pixel(edge + x / zoom); };
  const Box on_screen = box_of(what);
  const Box behind = swept({in_room(on_screen.left, view.x), in_room(on_screen.top, view.y),
                            in_room(on_screen.right, view.x), in_room(on_screen.bottom, view.y)},
                           ahead_x, ahead_y);
  return first_in<obj_baddie>(behind) || first_in<obj_ratblock>(behind) || first_in<obj_pizzaboxunopen>(behind) ||
         sign_in(behind) || points_from(behind);
}

void make_way_on_screen(bool at_once) {
  constexpr int soon = 12;
  constexpr double frames = 20, patience = 3;  // it does not come back at each hop
  const auto* player = first<obj_player1>();
  if (!player) return;
  const Box now = figure_on_screen(*player), before = std::exchange(global.on_screen.figure, now);
  auto ahead = [](int way) { return std::abs(way) < 50 ? way * soon : 0; };  // unless he comes from elsewhere
  const Box way = swept(now, ahead(now.left - before.left), ahead(now.top - before.top));
  const Point at{player->x, player->y}, was = std::exchange(global.on_screen.at, at);
  const double down = at.y - was.y;
  const int ahead_x = ahead(pixel(at.x - was.x)), ahead_y = ahead(pixel(down));
  global.on_screen.heads_right = Approach(global.on_screen.heads_right, player->hsp > 8, 1 / frames);
  global.on_screen.heads_up = Approach(global.on_screen.heads_up, down < -4, 1 / frames);
  global.on_screen.heads_down = Approach(global.on_screen.heads_down, down > 4, 1 / frames);
  for (const Home& home : homes) {
    double& gone = global.on_screen.aside[static_cast<int>(home.what)];
    const bool in_his_way = way.touches(covered(home, resting_place(home)));
    gone = Approach(gone, in_his_way ? 1 + patience : 0, at_once && in_his_way ? 1 : 1 / frames);
    double& hides = global.on_screen.hides[static_cast<int>(home.what)];
    const bool behind_him = ahead_x * (home.edge.x - 0.5) < 0;  // where nothing comes towards him
    hides = Approach(hides, !behind_him && hides_something(home.what, ahead_x, ahead_y), 2 / frames);
  }
}
