#pragma once
// What the pieces of a level have in common, whatever their family.

#include <string>

#include "engine/world.h"

// Draws a scaled piece as many copies of its picture, side by side, instead of a distorted one. `pace`: drawings a
// frame, by the game's clock, for a piece without an animation of its own.
void draw_repeated(const Instance& piece, double x, double y, double pace = 0);

// An animated piece that is drawn as copies side by side.
struct Strip : Instance {
  KIND(Strip, Instance)
  const char* footstep = "event:/sfx/pep/step";  // the sound of a player's steps on it
  Strip() { frame_speed = 0.35; }
  void draw() override { draw_repeated(*this, x, y); }
};

Point middle(const Box& box);
Point somewhere_in(const Box& box);
Point somewhere_near(const Instance& piece, int reach);  // up to `reach` pixels away, a whole number

// True if the piece is far outside the room, below or beside it: such things are removed.
bool has_left_room(const Instance& piece);

// Gives points, which appear at `at`. Adds 10 to the clock of the heat, and `combo_time` to that of the combo: 60 is
// full.
void pay_for_piece(int points, Point at, int combo_time = 10);

// ---- Pieces that work together have the same trigger number ------------------------------------

template <class Partner>
bool has_partner(int trigger) {
  for (const auto& one : all<Partner>())
    if (one.trigger == trigger) return true;
  return false;
}

// For `complaint`: empty if there is a partner.
template <class Partner>
std::string missing_partner(int trigger) {
  if (has_partner<Partner>(trigger)) return {};
  return std::string("has no ") + Partner::kind.name + " with trigger " + std::to_string(trigger);
}
