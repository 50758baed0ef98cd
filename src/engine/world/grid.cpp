#include "engine/world/grid.h"

void Grid::put(std::uint32_t slot, Instance& who, const Box& box) {
  if (slot >= entries_.size()) entries_.resize(slot + 1);
  Entry& entry = entries_[slot];
  if (entry.who) {
    const int shift = layer_of(box).shift;
    auto same = [&](int a, int b) { return a >> shift == b >> shift; };
    const Box& old = entry.box;
    if (&layer_of(old) == &layer_of(box) && same(old.left, box.left) && same(old.top, box.top) &&
        same(old.right, box.right) && same(old.bottom, box.bottom)) {
      entry.box = box;
      return;
    }
    take_out(slot);
  }
  entry.box = box;
  entry.who = &who;
  const int kind = who.own_kind().number;
  Layer& layer = layer_of(box);
  ++layer.count;
  layer.kinds |= bit_of(kind);
  for_cells(layer, box, [&](Cell& cell) {
    std::uint32_t link = free_link_;
    if (link) {
      free_link_ = links_[link].next;
    } else {
      link = static_cast<std::uint32_t>(links_.size());
      links_.emplace_back();
    }
    links_[link] = {slot, cell.first, kind};
    cell = {cell.kinds | bit_of(kind), link};
  });
}

void Grid::take_out(std::uint32_t slot) {
  if (slot >= entries_.size() || !entries_[slot].who) return;
  entries_[slot].who = nullptr;
  Layer& layer = layer_of(entries_[slot].box);
  if (--layer.count == 0) layer.kinds = 0;
  for_cells(layer, entries_[slot].box, [&](Cell& cell) {
    std::uint32_t* at = &cell.first;
    while (links_[*at].slot != slot) at = &links_[*at].next;
    const std::uint32_t link = *at;
    *at = links_[link].next;
    links_[link].next = free_link_;
    free_link_ = link;
    cell.kinds = 0;
    for (std::uint32_t rest = cell.first; rest; rest = links_[rest].next) cell.kinds |= bit_of(links_[rest].kind);
  });
}
