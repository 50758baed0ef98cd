// Ways to remember an instance: identities, lists of them, and references.

#include "engine/world/world_inside.h"

// The identity of a placed instance is this bit, its room, and the object's number in the lowest bits. That of any
// other instance is its number of birth.
static constexpr std::uint64_t placed_bit = 1ull << 63;
static constexpr int object_bits = 24;

Id placed_id(const std::string& room, int object) {
  std::uint64_t hash = 14695981039346656037u;  // FNV-1a: the same in every run
  for (unsigned char letter : room) hash = (hash ^ letter) * 1099511628211u;
  return Id(placed_bit | hash << object_bits | static_cast<std::uint64_t>(object));
}
int placed_object(Id id) { return static_cast<int>(id.number() & ((1u << object_bits) - 1)); }

Instance* find(Id id) {
  if (id.number() & placed_bit) {
    const auto found = world.placed.find(id);
    return found == world.placed.end() ? nullptr : found->second;
  }
  const auto found = std::ranges::lower_bound(world.everyone, id.number(), {}, &Instance::birth);
  const bool is_there = found != world.everyone.end() && (*found)->id() == id && (*found)->alive();
  return is_there ? *found : nullptr;
}

bool IdList::add(Id id) {
  if (!place_.emplace(id, order_.size()).second) return false;
  order_.push_back(id);
  return true;
}
bool IdList::drop(Id id) {
  const auto found = place_.find(id);
  if (found == place_.end()) return false;
  order_[found->second] = {};  // a gap, so that all others keep their places
  place_.erase(found);
  const bool has_many_gaps = order_.size() > 32 && order_.size() > 2 * place_.size();
  if (has_many_gaps) {
    order_ = ids();
    for (std::uint32_t i = 0; i < order_.size(); ++i) place_[order_[i]] = i;
  }
  return true;
}
std::vector<Id> IdList::ids() const {
  std::vector<Id> ids = order_;
  std::erase(ids, Id{});
  return ids;
}

// Slots are used again. Each new instance in a slot has another `turn`, by which a reference knows its own.
AnyRef::AnyRef(const Instance* instance) {
  if (!instance) return;
  slot_ = instance->slot_;
  turn_ = world.slots[slot_].turn;
}
Instance* AnyRef::get() const {
  const World::Slot& slot = world.slots[slot_];
  return slot.turn == turn_ ? slot.instance : nullptr;
}
bool AnyRef::exists() const { return get() && get()->alive(); }
AnyRef::operator bool() const { return get() && get()->awake(); }
Instance* AnyRef::get_or_throw(const Kind& kind) const {
  if (Instance* instance = get()) return instance;
  throw std::logic_error(std::string("a reference to an ") + kind.name + " was used that refers to no instance");
}
