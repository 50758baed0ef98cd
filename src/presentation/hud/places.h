#pragma once
// What hangs where on the screen. Whatever the player stands under, or is about to, moves aside until he has passed.
//
//   const Point at = place_of(Hung::word);   where it hangs in this frame; its home is a row in places.cpp

#include <array>

#include "engine/world.h"

struct obj_player;

enum class Hung {
  score, television, speech, combo, word, bill, old_bill, tip, banner, war_clock, clock, card, money, pumpkins, gnomes,
  how_many
};

Point place_of(Hung what);
bool is_aside(Hung what);
Box box_of(Hung what);  // what it covers there
double clearness(Hung what);  // 1, or less while he should see what is behind it
Box figure_on_screen(const obj_player& player);

// Once a frame, as soon as the view is in its place. At once: as a room begins
void make_way_on_screen(bool at_once = false);

struct WayOnScreen {
  Box figure;  // where he was seen last
  double heads_right = 0, heads_up = 0, heads_down = 0;  // 1 once he has gone there for a moment
  Point at;  // where he was in the room
  // Of each thing: 0 at home, 1 out of his way, and more the longer he stays.
  std::array<double, static_cast<int>(Hung::how_many)> aside{};
  std::array<double, static_cast<int>(Hung::how_many)> hides{};  // 1: somebody, a sign, or what stops him
};
