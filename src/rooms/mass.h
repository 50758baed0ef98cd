#pragma once
// The inside of the ground: how deep each cell lies in it, and what is found there. All of it is chosen by
// place, so a room looks the same every time.

#include "rooms/terrain.h"

unsigned luck_at(int column, int row);  // any number, another for each cell

class Mass {
 public:
  explicit Mass(const TerrainText& rows);  // all of one length

  // Stones are two cells wide where there is room, and lie in courses that break joint.
  struct Stone {
    int shade;  // 0 at the open air, and darker inwards; `shades`: lost in the dark, not to be seen
    enum Part { left, right, single } part;
    unsigned luck;
  };
  static constexpr int shades = 4;
  Stone stone(int column, int row) const;

  // Some of the sprites "spr_inlay_...", where the ground is thick enough: far from each other, and from
  // the decorations that lie in front of the room's ground already.
  std::vector<Decoration> inlays(const RoomData& room) const;

 private:
  int depth(int column, int row) const;  // in half cells from the air; beyond the room's edge as at the edge
  bool has_room_for_inlay(int column, int row) const;

  int columns_, rows_;
  std::vector<int> depths_;
};
