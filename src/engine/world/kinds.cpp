// The tree of kinds: how it is put together from the classes, and which kinds touch which.

#include <string_view>
#include <unordered_map>
#include <utility>

#include "engine/world/world_inside.h"

// Every kind registers itself before `main` begins.
static Kind* last_registered = nullptr;
Kind::Kind(const char* name, Kind* parent, Instance* (*build)(), void (*describe)(Kind&))
    : name(name), parent(parent), build(build), describe(describe), registered_before(last_registered) {
  last_registered = this;
}
Kind Instance::kind{"Instance", nullptr, nullptr, nullptr};

void add_touch_row(Kind& kind, TouchRow row) {
  const auto inherited = std::ranges::find(kind.touches, row.partner, &TouchRow::partner);
  if (inherited == kind.touches.end()) kind.touches.push_back(row);
  else *inherited = row;
}

// Rows of TOUCHED_BY, each with the kind that searches for overlaps. That kind gets the row when all kinds are known.
static std::vector<std::pair<Kind*, TouchRow>> touched_rows;
void add_touched_row(Kind& searcher, TouchRow row) { touched_rows.emplace_back(&searcher, row); }

using Children = std::unordered_map<const Kind*, std::vector<Kind*>>;

// Numbers and describes a kind, then its children, sorted by name.
static void add_to_tree(Kind& kind, Children& children) {
  world.kinds.push_back(&kind);
  kind.number = static_cast<int>(world.kinds.size());
  if (kind.parent) kind.touches = kind.parent->touches;
  if (kind.describe) kind.describe(kind);

  std::vector<Kind*>& own = children[&kind];
  std::ranges::sort(own, {}, [](const Kind* child) { return std::string_view(child->name); });
  for (Kind* child : own) add_to_tree(*child, children);
  kind.last = static_cast<int>(world.kinds.size());
}

static void build_tree() {
  Children children;
  for (Kind* kind = last_registered; kind; kind = kind->registered_before) children[kind->parent].push_back(kind);
  add_to_tree(Instance::kind, children);
  for (Kind* kind : world.kinds) {
    for (const auto& [searcher, row] : touched_rows)
      if (kind->is(*searcher)) kind->touches.push_back(row);
    if (!kind->touches.empty()) kind->handlers |= handles_touches;
  }
}

const std::vector<Kind*>& all_kinds() {
  if (world.kinds.empty()) build_tree();
  return world.kinds;
}

Kind* kind_named(std::string_view name) {
  static const auto by_name = [] {
    std::unordered_map<std::string_view, Kind*> kinds;
    for (Kind* kind : all_kinds()) kinds[kind->name] = kind;
    return kinds;
  }();
  const auto found = by_name.find(name);
  return found == by_name.end() ? nullptr : found->second;
}
