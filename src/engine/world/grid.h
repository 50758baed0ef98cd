#pragma once
// Who lies where, so that a question about a place looks at its neighbours and not at everybody.
// Only world.cpp and asking.cpp include this.
//
// Small boxes lie in small cells, large ones in large cells. After its last cell a layer begins again
// with its first, so a thing far outside the room costs what one inside costs. Cells and layers
// know roughly which kinds they hold: who asks for a wall does not walk through a crowd.

#include <array>
#include <bit>
#include <cstdint>
#include <vector>

#include "engine/world.h"

inline long boxes_compared = 0;

class Grid {
 public:
  void put(std::uint32_t slot, Instance& who, const Box& box);  // or moves it there
  void take_out(std::uint32_t slot);

  // Calls visit(instance, its box) for those of a kind that may lie there; more than once for whoever lies
  // in several cells. `reach(top, bottom)` tells how far the place extends between two rows of pixels.
  template <class Reach, class Visit>
  void look(int top, int bottom, Reach reach, const Kind& kind, Visit visit) const {
    const Wanted wanted(kind);
    for (const Layer& layer : layers_) {
      if (!(layer.kinds & wanted.bits)) continue;
      const int shift = layer.shift, first_row = top >> shift;
      const int last_row = std::min(bottom >> shift, first_row + side - 1);
      for (int row = first_row; row <= last_row; ++row) {
        // So far that the rows begin again: every cell counts.
        const auto [left, right] = last_row - first_row == side - 1
                                       ? reach(top, bottom)
                                       : reach(row << shift, (row << shift) + (1 << shift) - 1);
        const int last_column = std::min(right >> shift, (left >> shift) + side - 1);
        for (int column = left >> shift; column <= last_column; ++column)
          look_into(layer.cells[cell_at(column, row)], wanted, visit);
      }
    }
  }
  // Calls visit(instance) for those of a kind that touch the place, once each.
  template <class Visit>
  void look(const Box place, const Kind& kind, Visit visit) const {
    const Wanted wanted(kind);
    long compared = 0;
    for (const Layer& layer : layers_)
      if (layer.kinds & wanted.bits)
        for_cells(layer, place, [&](const Cell& cell) {
          look_into(cell, wanted, [&](Instance& who, const Box& box) {
            ++compared;
            const int left = std::max(box.left, place.left), top = std::max(box.top, place.top);
            const int room = (std::min(box.right, place.right) - left) | (std::min(box.bottom, place.bottom) - top);
            // They overlap, and here is the first of the cells in which they do
            if (room >= 0 && &cell == &layer.cells[cell_at(left >> layer.shift, top >> layer.shift)]) visit(who);
          });
        });
    boxes_compared += compared;
  }

 private:
  static constexpr int side = 128;  // cells in each direction
  using KindBits = std::uint64_t;   // one for every sixteen kinds in tree order, and then from the start
  static KindBits bit_of(int kind) { return std::rotl(KindBits{1}, kind >> 4); }
  struct Wanted {
    int first;
    unsigned more;
    KindBits bits;
    explicit Wanted(const Kind& kind) : first(kind.number), more(kind.last - kind.number) {
      const int further = std::min((kind.last >> 4) - (first >> 4), 63);
      bits = std::rotl(~KindBits{0} >> (63 - further), first >> 4);
    }
  };
  struct Cell {
    KindBits kinds = 0;
    std::uint32_t first = 0;  // link
  };
  struct Layer {
    int shift;           // a cell is 1 << shift pixels wide
    int count = 0;       // of who lies in it
    KindBits kinds = 0;  // of all who did since it was last empty
    std::vector<Cell> cells = std::vector<Cell>(side * side);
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

  template <class AnyLayer, class Act>
  static void for_cells(AnyLayer& layer, const Box& box, Act act) {
    const int left = box.left >> layer.shift, top = box.top >> layer.shift;
    const int right = std::min(box.right >> layer.shift, left + side - 1);
    const int bottom = std::min(box.bottom >> layer.shift, top + side - 1);
    for (int row = top; row <= bottom; ++row)
      for (int column = left; column <= right; ++column) act(layer.cells[cell_at(column, row)]);
  }
  template <class Visit>
  void look_into(const Cell& cell, const Wanted& wanted, Visit visit) const {
    if (!(cell.kinds & wanted.bits)) return;
    for (std::uint32_t at = cell.first; at; at = links_[at].next)
      if (static_cast<unsigned>(links_[at].kind - wanted.first) <= wanted.more)
        visit(*entries_[links_[at].slot].who, entries_[links_[at].slot].box);
  }

  std::array<Layer, 2> layers_{{{6}, {9}}};
  std::vector<Entry> entries_;  // by the instance's slot
  std::vector<Link> links_{1};
  std::uint32_t free_link_ = 0;
};
