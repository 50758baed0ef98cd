#pragma once
// Who lies where, so that a question about a place looks at its neighbours and not at everybody.
// Only world.cpp and asking.cpp include this.
//
// Small boxes lie in small cells, large ones in large cells. After its last cell a layer begins again
// with its first, so a thing far outside the room costs what one inside costs.

#include <array>
#include <cstdint>
#include <vector>

#include "engine/world.h"

inline long boxes_compared = 0;

class Grid {
 public:
  void put(std::uint32_t slot, Instance& who, const Box& box);  // or moves it there
  void take_out(std::uint32_t slot);

  // Calls visit(instance, its box) for those of a kind that may lie there; more than once for who lies
  // in several cells. `reach(top, bottom)` tells how far the place extends between two rows of pixels.
  template <class Reach, class Visit>
  void look(int top, int bottom, Reach reach, const Kind& kind, Visit visit) const {
    if (kind.members.empty()) return;
    // What the loop needs is taken out of the members first: `visit` may write anywhere.
    const Link* const links = links_.data();
    const Entry* const entries = entries_.data();
    const int kind_from = kind.number;
    const unsigned kinds = kind.last - kind_from;
    for (const Layer& layer : layers_) {
      const int shift = layer.shift, first_row = top >> shift;
      const int last_row = std::min(bottom >> shift, first_row + side - 1);
      for (int row = first_row; row <= last_row; ++row) {
        // So far that the rows begin again: every cell counts.
        const auto [left, right] = last_row - first_row == side - 1
                                       ? reach(top, bottom)
                                       : reach(row << shift, (row << shift) + (1 << shift) - 1);
        const std::uint32_t* const cells = layer.cells.data() + (row & (side - 1)) * side;
        const int last_column = std::min(right >> shift, (left >> shift) + side - 1);
        for (int column = left >> shift; column <= last_column; ++column)
          for (std::uint32_t at = cells[column & (side - 1)]; at; at = links[at].next)
            if (static_cast<unsigned>(links[at].kind - kind_from) <= kinds)
              visit(*entries[links[at].slot].who, entries[links[at].slot].box);
      }
    }
  }
  template <class Visit>
  void look(const Box& place, const Kind& kind, Visit visit) const {
    const int left = place.left, right = place.right;
    look(place.top, place.bottom, [=](int, int) { return std::pair(left, right); }, kind,
         [&](Instance& who, const Box& box) {
           ++boxes_compared;
           if (box.touches(place)) visit(who);
         });
  }

 private:
  static constexpr int side = 128;  // cells in each direction
  struct Layer {
    int shift;  // a cell is 1 << shift pixels wide
    std::vector<std::uint32_t> cells = std::vector<std::uint32_t>(side * side);  // the first link of each
  };
  struct Link {
    std::uint32_t slot = 0, next = 0;
    int kind = 0;
  };
  struct Entry {
    Box box;
    Instance* who = nullptr;  // nobody: not in the grid
  };
  static int cell_at(int column, int row) { return (row & (side - 1)) * side + (column & (side - 1)); }
  Layer& layer_of(const Box& box) { return layers_[std::max(box.width(), box.height()) >= 256]; }
  template <class Act>
  void for_cells(const Box& box, Act act);

  std::array<Layer, 2> layers_{{{6}, {9}}};
  std::vector<Entry> entries_;  // by the instance's slot
  std::vector<Link> links_{1};
  std::uint32_t free_link_ = 0;
};
