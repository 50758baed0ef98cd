#pragma once
// What the pieces of a level have in common, whatever their family.

#include <string>

#include "engine/world.h"

// A stretched piece shows its picture as often as its scale says, where another would show it distorted.
// With a pace, in pictures a frame, it moves by the clock: that costs nothing while nobody looks.
void draw_repeated(const Instance& piece, double x, double y, double pace = 0);

// One that does so where it is, and is animated.
struct Strip : Instance {
  KIND(Strip, Instance)
  const char* footstep = "event:/sfx/pep/step";  // the sound of who walks over it
  Strip() { frame_speed = 0.35; }
  void draw() override { draw_repeated(*this, x, y); }
};

Point middle(const Box& box);
Point somewhere_in(const Box& box);
Point somewhere_near(const Instance& piece, int reach);  // a whole number of pixels each way

// What was made during play ends here: far below the room, or beside it.
bool has_left_room(const Instance& piece);

// A small reward: points that show where they were won, and time for heat and combo.
void pay_for_piece(int points, Point at, int combo = 10);

// For `complaint`: nothing, if one of that kind has the same number.
template <class Partner>
std::string missing_partner(int trigger) {
  for (const auto& one : all<Partner>())
    if (one.trigger == trigger) return {};
  return std::string("has no ") + Partner::kind.name + " with trigger " + std::to_string(trigger);
}
