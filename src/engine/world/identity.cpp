// Ways to remember an instance: identities, lists of them, and references.

#include "engine/world/world_inside.h"

bool IdList::add(Id id) {
  if (!place_.emplace(id, order_.size()).second) return false;
  order_.push_back(id);
  return true;
}
bool IdList::drop(Id id) {
  auto found = place_.find(id);
  if (found == place_.end()) return false;
  order_[found->second] = {};
  place_.erase(found);
  const bool many_gaps = order_.size() > 32 && order_.size() > 2 * place_.size();
  if (many_gaps) {
    std::erase(order_, Id{});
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
bool AnyRef::exists() const {
  const Instance* instance = get();
  return instance && instance->alive();
}
AnyRef::operator bool() const {
  const Instance* instance = get();
  return instance && instance->awake();
}
Instance* AnyRef::must(const Kind& kind) const {
  if (Instance* instance = get()) return instance;
  throw std::logic_error(std::string("a reference to an ") + kind.name + " was used that refers to no instance");
}

Id placed_id(const std::string& room, int object) {
  std::uint64_t hash = 14695981039346656037u;  // FNV-1a: the same in every run
  for (unsigned char letter : room) hash = (hash ^ letter) * 1099511628211u;
  const std::uint64_t of_room = hash << 24;  // leaves the low bits to the object's number
  return Id((of_room ^ static_cast<std::uint64_t>(object)) | placed_bit);
}

Instance* find(Id id) {
  if (id.number() & placed_bit) {
    auto found = world.placed.find(id);
    return found == world.placed.end() ? nullptr : found->second;
  }
  // An instance that code has made has its number of birth as identity, and `everyone` is sorted by birth.
  auto found = std::partition_point(world.everyone.begin(), world.everyone.end(),
                                    [&](Instance* one) { return one->birth() < id.number(); });
  if (found == world.everyone.end() || (*found)->id() != id) return nullptr;
  return (*found)->alive() ? *found : nullptr;  // `everyone` keeps the dead for a while, `placed` does not
}
