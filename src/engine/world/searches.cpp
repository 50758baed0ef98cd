// Searches for instances by their kind and in a box. Those on lines and in triangles are in shape_searches.cpp.

#include <limits>

#include "engine/world/world_inside.h"

// ---- By kind -----------------------------------------------------------------------------------

int count(const Kind& kind) { return static_cast<int>(std::ranges::count_if(kind.members, &Instance::awake)); }
Instance* nth(const Kind& kind, int place) {
  for (Instance& one : all(kind))
    if (place-- == 0) return &one;
  return nullptr;
}
Instance* nearest(const Kind& kind, double x, double y) {
  Instance* best = nullptr;
  double shortest = std::numeric_limits<double>::infinity();
  for (Instance& one : all(kind)) {
    const double away = std::hypot(one.x - x, one.y - y);
    if (away >= shortest) continue;
    best = &one;
    shortest = away;
  }
  return best;
}

// ---- In a box ----------------------------------------------------------------------------------

const Grid& World::update_grid() {
  for (Instance* one : moved.instances) {
    one->listed_ &= ~moved.bit;
    const Box box = one->awake() ? one->box() : Box{};
    if (box.empty()) grid_.take_out(one->slot_);
    else grid_.put(one->slot_, *one, box);
  }
  moved.instances.clear();
  return grid_;
}

// The storage of lists that are gone. It serves the next ones, so that a search need not ask for memory.
static std::vector<std::vector<Instance*>> spare_lists;
MatchList::MatchList() {
  if (spare_lists.empty()) return;
  found = std::move(spare_lists.back());
  spare_lists.pop_back();
}
MatchList::~MatchList() {
  if (!found.capacity()) return;
  found.clear();
  spare_lists.push_back(std::move(found));
}

MatchList all_in(const Box& box, const Kind& kind, const Instance* but) {
  MatchList list;
  if (box.empty() || kind.members.empty()) return list;
  world.update_grid().visit_touching(box, kind, [&](Instance& one) {
    if (&one != but) list.found.push_back(&one);
  });
  std::ranges::sort(list.found, older);
  return list;
}

Instance* first_in(const Box& box, const Kind& kind, const Instance* but) {
  Instance* first = nullptr;
  if (box.empty() || kind.members.empty()) return first;
  world.update_grid().visit_touching(box, kind, [&](Instance& one) {
    if (&one != but && (!first || older(&one, first))) first = &one;
  });
  return first;
}
