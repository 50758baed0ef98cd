#include "engine/world/grid.h"

template <class Act>
void Grid::for_cells(const Box& box, Act act) {
  Layer& layer = layer_of(box);
  const int left = box.left >> layer.shift, top = box.top >> layer.shift;
  const int right = std::min(box.right >> layer.shift, left + side - 1);
  const int bottom = std::min(box.bottom >> layer.shift, top + side - 1);
  for (int row = top; row <= bottom; ++row)
    for (int column = left; column <= right; ++column) act(layer.cells[cell_at(column, row)]);
}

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
  for_cells(box, [&](std::uint32_t& first) {
    std::uint32_t link = free_link_;
    if (link) {
      free_link_ = links_[link].next;
    } else {
      link = static_cast<std::uint32_t>(links_.size());
      links_.emplace_back();
    }
    links_[link] = {slot, first, who.own_kind().number};
    first = link;
  });
}

void Grid::take_out(std::uint32_t slot) {
  if (slot >= entries_.size() || !entries_[slot].who) return;
  entries_[slot].who = nullptr;
  for_cells(entries_[slot].box, [&](std::uint32_t& first) {
    std::uint32_t* at = &first;
    while (links_[*at].slot != slot) at = &links_[*at].next;
    const std::uint32_t link = *at;
    *at = links_[link].next;
    links_[link].next = free_link_;
    free_link_ = link;
  });
}
