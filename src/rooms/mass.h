#pragma once
// The inside of the ground: how deep each cell lies in it, its stones, and the things walled into it. A cell's place
// decides what it looks like, so a room looks the same every time.

#include "rooms/terrain.h"

unsigned luck_at(int column, int row);  // a number that looks random, but is always the same for this cell

class Mass {
 public:
  explicit Mass(const TerrainText& rows);  // rows of the same length

  // The part of a stone that fills a cell. Stones are two cells wide where there is room, and each course of them is
  // shifted by one cell against the next.
  struct Stone {
    int shade;  // 0 next to the air, then darker; `shades`: too dark to be seen
    enum Part { left, right, single } part;
    unsigned luck;
    bool is_seen() const { return shade < shades; }
  };
  static constexpr int shades = 4;
  Stone stone(int column, int row) const;

  // Places some of the sprites "spr_inlay_..." where the ground is thick enough: far from each other, and from the
  // decorations that the room already has in front of its ground.
  std::vector<Decoration> inlays(const RoomData& room) const;

 private:
  void measure_depths();
  int depth(int column, int row) const;  // half cells to the air; outside the room, that of the nearest cell
  bool has_room_for_inlay(int column, int row) const;
  std::vector<Point> places_for_inlays(const RoomData& room) const;

  int columns_, rows_;
  std::vector<int> depths_;
};
