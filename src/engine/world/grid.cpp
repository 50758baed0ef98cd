/*
 * Keeps the chains of the cells in step with the boxes of instances as these come, move and go. A
 * move within the same cells only replaces the stored box; any other takes the instance out and
 * links it anew. The stored box is also the way back to the cells, so it must not change cells
 * while links exist.
 */
#include "engine/world/grid.h"

bool Grid::lie_in_same_cells(const Box& a, const Box& b) {
  const Layer& layer = layer_of(a);
  if (&layer != &layer_of(b)) return false;
  auto cells_of = [shift = layer.shift](const Box& box) {
    return Box{box.left >> shift, box.top >> shift, box.right >> shift, box.bottom >> shift};
  };
  return cells_of(a) == cells_of(b);
}

// Links are known by number because the vector may move them when it grows.
std::uint32_t Grid::take_free_link() {
  if (free_link_ == no_link) {
    links_.emplace_back();
    return static_cast<std::uint32_t>(links_.size() - 1);
  }
  const std::uint32_t link = free_link_;
  free_link_ = links_[link].next;
  return link;
}

// Takes the instance's link out of the cell's chain, and adds it to the free ones.
void Grid::unlink(Cell& cell, std::uint32_t slot) {
  // The slot must be in this chain, as the loop has no other end. Holding the place of the number
  // lets the first link go like any other.
  std::uint32_t* pointing_at_it = &cell.first;  // where the chain holds the number of the link that is looked at
  while (links_[*pointing_at_it].slot != slot) pointing_at_it = &links_[*pointing_at_it].next;
  const std::uint32_t link = *pointing_at_it;
  *pointing_at_it = links_[link].next;
  links_[link].next = free_link_;
  free_link_ = link;
}

Grid::KindBits Grid::kinds_in(const Cell& cell) const {
  KindBits kinds = 0;
  for (std::uint32_t at = cell.first; at != no_link; at = links_[at].next) kinds |= bit_of(links_[at].kind);
  return kinds;
}

void Grid::put(std::uint32_t slot, Instance& instance, const Box& box) {
  if (slot >= entries_.size()) entries_.resize(slot + 1);
  Entry& entry = entries_[slot];
  if (entry.instance && lie_in_same_cells(entry.box, box)) {
    entry.box = box;
    return;
  }
  // Has to come before the entry is overwritten, because the old box tells which cells to leave.
  take_out(slot);
  entry = {.box = box, .instance = &instance};
  const int kind = instance.own_kind().number;
  Layer& layer = layer_of(box);
  ++layer.count;
  layer.kinds |= bit_of(kind);
  for_cells(layer, box, [&](Cell& cell) {
    const std::uint32_t link = take_free_link();
    links_[link] = {.slot = slot, .next = cell.first, .kind = kind};
    cell.first = link;
    cell.kinds |= bit_of(kind);
  });
}

void Grid::take_out(std::uint32_t slot) {
  if (slot >= entries_.size() || !entries_[slot].instance) return;
  // Marks the slot as free but leaves the box, which the steps below still need.
  entries_[slot].instance = nullptr;
  Layer& layer = layer_of(entries_[slot].box);
  --layer.count;
  // Until the layer is empty its bits may be out of date, which costs a search time but hides no
  // instance.
  if (layer.count == 0) layer.kinds = 0;
  for_cells(layer, entries_[slot].box, [&](Cell& cell) {
    unlink(cell, slot);
    cell.kinds = kinds_in(cell);  // collected anew: kinds share bits, so another instance may still need this one
  });
}
