#pragma once
// Finds the instances near a place without a look at all of them. Only this folder includes it.
//
// Small boxes lie in the small cells of one layer, large boxes in the large cells of another. Behind its last cell a
// layer begins again with its first, so an instance far outside the room costs no more than one inside. Cells and
// layers know roughly which kinds they hold, so that a search for walls skips a cell full of enemies.
//
// Each cell has a chain of links, one for each instance in it. A link names the slot of its instance:
//
//   cell -> link -> link -> link
//             |       |       |
//           entry   entry   entry     by slot: the instance and its box

#include <algorithm>
#include <array>
#include <bit>
#include <cstdint>
#include <vector>

#include "engine/world.h"

inline long boxes_compared = 0;  // so far, for benchmarks

class Grid {
  // Kinds that follow each other in tree order form groups of sixteen, and each group has a bit. After the last bit
  // comes the first again, so the groups 0 and 64 share one.
  using KindBits = std::uint64_t;
  static int group_of(int kind) { return kind >> 4; }
  static KindBits bit_of(int kind) { return std::rotl(KindBits{1}, group_of(kind)); }

  static constexpr std::uint32_t no_link = 0;
  struct Cell {
    KindBits kinds = 0;
    std::uint32_t first = no_link;  // of its chain of links
  };
  // One instance in one cell. The links of a cell form a chain, and so do those that are free.
  struct Link {
    std::uint32_t slot = 0, next = no_link;
    int kind = 0;
  };
  struct Entry {
    Box box;
    Instance* instance = nullptr;  // nullptr: not in the grid
  };

  static constexpr int side = 128;  // cells in each direction
  static int cell_at(int column, int row) { return (row & (side - 1)) * side + (column & (side - 1)); }
  struct Layer {
    int shift;           // a cell is 1 << shift pixels wide
    int count = 0;       // of instances in it
    KindBits kinds = 0;  // of all instances in it since it was last empty
    std::vector<Cell> cells = std::vector<Cell>(side * side);
  };

  // What a search looks for: a kind and its children, whose numbers follow its own
  struct Wanted {
    int first;
    unsigned children;
    KindBits bits;  // of all groups that hold one of them: for the groups 3 to 5, the bits 3 to 5
    explicit Wanted(const Kind& kind) : first(kind.number), children(kind.last - kind.number) {
      const int more_bits = std::min(group_of(kind.last) - group_of(first), 63);
      bits = std::rotl(~KindBits{0} >> (63 - more_bits), group_of(first));
    }
    bool holds(int kind) const { return static_cast<unsigned>(kind - first) <= children; }  // below 0 becomes huge
  };

 public:
  void put(std::uint32_t slot, Instance& instance, const Box& box);  // adds an instance, or moves it
  void take_out(std::uint32_t slot);

  // Calls visit(instance) once for each of a kind that touches the place.
  template <class Visit>
  void visit_touching(const Box place, const Kind& kind, Visit visit) const {
    const Wanted wanted(kind);
    long compared = 0;
    for (const Layer& layer : layers_) {
      if (!(layer.kinds & wanted.bits)) continue;
      for_cells(layer, place, [&](const Cell& cell) {
        visit_cell(cell, wanted, [&](Instance& instance, const Box& box) {
          ++compared;
          const Box shared = shared_part(box, place);
          // An instance in several cells is met in each. Only the first one in which it touches the place counts.
          if (has_pixels(shared) && &cell == &first_cell(layer, shared)) visit(instance);
        });
      });
    }
    boxes_compared += compared;
  }

  // Calls visit(instance, its box) for those of a kind that may lie on a line or in a triangle; for one in several
  // cells, more than once. `columns(top, bottom)` gives the first and last column of pixels that the shape covers
  // between two rows of pixels.
  template <class Columns, class Visit>
  void visit_near(int top, int bottom, Columns columns, const Kind& kind, Visit visit) const {
    const Wanted wanted(kind);
    for (const Layer& layer : layers_) {
      if (!(layer.kinds & wanted.bits)) continue;
      const int shift = layer.shift, first_row = top >> shift;
      const int last_row = std::min(bottom >> shift, first_row + side - 1);
      // An area higher than the layer meets a row of cells at several heights, so each row gets the whole width.
      const bool meets_rows_again = last_row - first_row == side - 1;
      for (int row = first_row; row <= last_row; ++row) {
        const int row_top = row << shift, row_bottom = row_top + (1 << shift) - 1;
        const auto [left, right] = meets_rows_again ? columns(top, bottom) : columns(row_top, row_bottom);
        const int last_column = std::min(right >> shift, (left >> shift) + side - 1);
        for (int column = left >> shift; column <= last_column; ++column)
          visit_cell(layer.cells[cell_at(column, row)], wanted, visit);
      }
    }
  }

 private:
  Layer& layer_of(const Box& box) {
    constexpr int smallest_large = 256;  // pixels: smaller boxes lie in at most 25 of the small cells
    const bool is_large = std::max(box.width(), box.height()) >= smallest_large;
    return layers_[is_large ? 1 : 0];
  }
  bool lie_in_same_cells(const Box& a, const Box& b);
  std::uint32_t take_free_link();
  void unlink(Cell& cell, std::uint32_t slot);
  KindBits kinds_in(const Cell& cell) const;

  static Box shared_part(const Box& a, const Box& b) {
    return {std::max(a.left, b.left), std::max(a.top, b.top), std::min(a.right, b.right), std::min(a.bottom, b.bottom)};
  }
  // The same as `!box.empty()`, but faster: the bits of two numbers together are negative if one of the numbers is.
  static bool has_pixels(const Box& box) { return (box.width() | box.height()) >= 0; }
  static const Cell& first_cell(const Layer& layer, const Box& box) {
    return layer.cells[cell_at(box.left >> layer.shift, box.top >> layer.shift)];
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
  void visit_cell(const Cell& cell, const Wanted& wanted, Visit visit) const {
    if (!(cell.kinds & wanted.bits)) return;
    for (std::uint32_t at = cell.first; at != no_link; at = links_[at].next) {
      const Link& link = links_[at];
      if (wanted.holds(link.kind)) visit(*entries_[link.slot].instance, entries_[link.slot].box);
    }
  }

  std::array<Layer, 2> layers_{{{.shift = 6}, {.shift = 9}}};  // cells of 64 and of 512 pixels
  std::vector<Entry> entries_;         // by the instance's slot
  std::vector<Link> links_{1};         // number 0 is `no_link`
  std::uint32_t free_link_ = no_link;  // the first of the chain of free ones
};
