#pragma once
// The inside of the ground: how deep each cell lies in it, and its stones. A cell's place decides its look, so a room
// looks the same every time.

#include <vector>

#include "rooms/terrain.h"

unsigned luck_at(int column, int row);  // a number that looks random, but is always the same for this cell

class Mass {
 public:
  explicit Mass(const TerrainText& rows);  // rows of the same length

  int depth(int column, int row) const;  // half cells to the air; outside the room, that of the nearest cell

  // The part of a stone that fills a cell. Stones are two cells wide where there is room, and each course of them is
  // shifted by one cell against the next.
  struct Stone {
    int shade;  // 0 next to the air, then darker; `shades`: too dark to be seen
    enum Part { left, right, single } part;
    unsigned luck;  // chooses its picture; the same for both halves
    bool is_seen() const { return shade < shades; }
  };
  static constexpr int shades = 4;
  Stone stone(int column, int row) const;

 private:
  int columns_, rows_;
  std::vector<int> depths_;
  void measure_depth(int column, int row, int before);
};
