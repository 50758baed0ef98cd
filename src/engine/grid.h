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

class Grid {
 public:
  void put(std::uint32_t slot, Instance& who, const Box& box);  // or moves it there
  void take_out(std::uint32_t slot);

  // Calls visit(instance, its box) for those of a kind that may lie there; more than once for who lies
  // in several cells. `reach(top, bottom)` tells how far the place extends between two rows of pixels.
  template <class Reach, class Visit>
  void look(int top, int bottom, Reach reach, const Kind& kind, Visit visit) const {
    const unsigned kinds = kind.last - kind.number;
    for (const Layer& layer : layers_) {
      const int rows = std::min((bottom >> layer.shift) - (top >> layer.shift) + 1, side);
      for (int i = 0, row = top >> layer.shift; i < rows; ++i, ++row) {
        const int row_top = row << layer.shift, row_bottom = row_top + (1 << layer.shift) - 1;
        // So far that the rows begin again: every cell counts.
        const auto [left, right] = rows == side ? reach(top, bottom) : reach(row_top, row_bottom);
        const int columns = std::min((right >> layer.shift) - (left >> layer.shift) + 1, side);
        for (int k = 0, column = left >> layer.shift; k < columns; ++k, ++column)
          for (std::uint32_t at = layer.cells[cell_at(column, row)]; at; at = links_[at].next) {
            const Entry& entry = entries_[links_[at].slot];
            if (static_cast<unsigned>(entry.kind - kind.number) <= kinds) visit(*entry.who, entry.box);
          }
      }
    }
  }
  template <class Visit>
  void look(const Box& place, const Kind& kind, Visit visit) const {
    look(place.top, place.bottom, [&](int, int) { return std::pair(place.left, place.right); }, kind,
         [&](Instance& who, const Box& box) {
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
  };
  struct Entry {
    Box box;
    Instance* who = nullptr;  // nobody: not in the grid
    int kind = 0;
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
