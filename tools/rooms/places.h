#pragma once
// The places of the things that one line of a layout names:
//
//   14,2              a cell, by column and row; halves too
//   4,1..9,2          these cells, filled
//   [3,0..3,2]        one thing, stretched over these cells
//   2,1..9,1*5        five in a row, from here to there
//   2,2..9,2*7^3      seven in an arc that is three cells high
//   o                 the cells that have this letter in the terrain's text, filled
//   [h]               one thing, stretched over each rectangle of this letter
//   @208,50           the thing's origin, in pixels

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "rooms/shapes.h"
#include "rooms/terrain.h"

// A thing's place and size in the room, as the map has them
struct Placement {
  double x = 0, y = 0, scale_x = 1, scale_y = 1;
  bool operator==(const Placement& other) const;  // also if they differ by less than a hundredth
};

// Reads a place, or throws a RoomError. `grid` is the terrain with the letters that stand for things.
std::vector<Placement> placements_at(const std::string& place, const Shape& shape, const TerrainText& grid);
std::optional<char> letter_in(const std::string& place);  // "h" and "[h]" have one

// ---- Back into words: place_words.cpp ----------------------------------------------------------

// A place in words, and for how many things it stands
struct Wording {
  std::string place;
  std::size_t count;
};
// Finds the place that stands for as many of these things as possible, beginning with the first. Unset if only pixels
// and scales can say where the first one is.
std::optional<Wording> place_of(std::span<const Placement> things, const Shape& shape, const TerrainText& grid);

std::string number_text(double number);  // as short as can be
