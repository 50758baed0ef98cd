#pragma once
// Finds the instances near a place without a look at all of them. Only this folder includes it.
//
// Small boxes lie in the small cells of one layer, large boxes in the large cells of another. Behind its
// last cell a layer begins again with its first, so an instance far outside the room costs no more than
// one inside. Cells and layers know roughly which kinds they hold, so that a search for walls skips a
// cell full of enemies.

#include <array>
#include <bit>
#include <cstdint>
#include <vector>

#include "engine/world.h"

inline long boxes_compared = 0;

class Grid {
 public:
  void put(std::uint32_t slot, Instance& who, const Box& box);  // adds an instance, or moves it
  void take_out(std::uint32_t slot);

  // Calls visit(instance, its box) for those of a kind that may lie in an area; for one in several cells, more than
  // once. `reach(top, bottom)` gives the left and right end of the area between two rows of pixels.
  template <class Reach, class Visit>
  void look(int top, int bottom, Reach reach, const Kind& kind, Visit visit) const {
    const Wanted wanted(kind);
    for (const Layer& layer : layers_) {
      if (!(layer.kinds & wanted.bits)) continue;
      const int shift = layer.shift, first_row = top >> shift;
      const int last_row = std::min(bottom >> shift, first_row + side - 1);
      for (int row = first_row; row <= last_row; ++row) {
        // A row of cells that the area passes several times gets the whole width.
        const auto [left, right] = last_row - first_row == side - 1
                                       ? reach(top, bottom)
                                       : reach(row << shift, (row << shift) + (1 << shift) - 1);
        const int last_column = std::min(right >> shift, (left >> shift) + side - 1);
        for (int column = left >> shift; column <= last_column; ++column)
          look_into(layer.cells[cell_at(column, row)], wanted, visit);
      }
    }
  }
  // Calls visit(instance) once for each of a kind that touches the place.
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
            const int right = std::min(box.right, place.right), bottom = std::min(box.bottom, place.bottom);
            const bool overlap = ((right - left) | (bottom - top)) >= 0;  // neither is negative
            // Of all cells in which they overlap, only the first counts.
            if (overlap && &cell == &layer.cells[cell_at(left >> layer.shift, top >> layer.shift)]) visit(who);
          });
        });
    boxes_compared += compared;
  }

 private:
  static constexpr int side = 128;  // cells in each direction
  using KindBits = std::uint64_t;   // a bit for sixteen kinds in tree order; after the last bit, the first again
  static KindBits bit_of(int kind) { return std::rotl(KindBits{1}, kind >> 4); }
  struct Wanted {  // a kind and its children
    int first;       // number of the kind
    unsigned more;   // number of its children, whose own numbers follow
    KindBits bits;
    explicit Wanted(const Kind& kind) : first(kind.number), more(kind.last - kind.number) {
      const int further = std::min((kind.last >> 4) - (first >> 4), 63);
      bits = std::rotl(~KindBits{0} >> (63 - further), first >> 4);
    }
  };
  struct Cell {
    KindBits kinds = 0;
    std::uint32_t first = 0;  // in `links_`
  };
  struct Layer {
    int shift;           // a cell is 1 << shift pixels wide
    int count = 0;       // of instances in it
    KindBits kinds = 0;  // of all instances in it since it was last empty
    std::vector<Cell> cells = std::vector<Cell>(side * side);
  };
  struct Link {
    std::uint32_t slot = 0, next = 0;
    int kind = 0;
  };
  struct Entry {
    Box box;
    Instance* who = nullptr;  // nullptr: not in the grid
  };
  static int cell_at(int column, int row) { return (row & (side - 1)) * side + (column & (side - 1)); }
  Layer& layer_of(const Box& box) {
    const bool large = std::max(box.width(), box.height()) >= 256;
    return layers_[large ? 1 : 0];
  }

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

  std::array<Layer, 2> layers_{{{.shift = 6}, {.shift = 9}}};  // cells of 64 and of 512 pixels
  std::vector<Entry> entries_;  // by the instance's slot
  std::vector<Link> links_{1};
  std::uint32_t free_link_ = 0;
};
