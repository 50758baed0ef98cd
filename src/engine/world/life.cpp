// The life of instances: how they are made and end, and how they sleep and freeze meanwhile.

#include <memory_resource>

#include "engine/world/world_inside.h"

World& World::get() {
  static World& world = *new World;  // outlives every static that may still refer to it
  return world;
}

#ifdef SANITIZED  // with a pool, it would not notice the use of a deleted instance
void* Instance::operator new(std::size_t size) { return ::operator new(size); }
void Instance::operator delete(void* memory, std::size_t) { ::operator delete(memory); }
#else
static auto& instance_memory() {
  static auto& memory = *new std::pmr::unsynchronized_pool_resource({.largest_required_pool_block = 16384});
  return memory;
}
void* Instance::operator new(std::size_t size) { return instance_memory().allocate(size); }
void Instance::operator delete(void* memory, std::size_t size) { instance_memory().deallocate(memory, size); }
#endif

// ---- The beginning -----------------------------------------------------------------------------

Instance::Instance() {
  for (Alarm& alarm : alarms) alarm.owner_ = this;
}
Instance::~Instance() = default;

static constexpr unsigned every_list = on_moved | on_animated | on_seen | on_alarmed;

void Instance::put_on_lists(unsigned wanted) {
  if (!slot_) return;  // it is not in the world yet: `World::add` puts it on all lists
  wanted &= ~listed_;
  listed_ |= wanted;
  for (World::WorkList* list : {&world.moved, &world.animated, &world.seen, &world.alarmed})
    if (wanted & list->bit) list->instances.push_back(this);
}

std::uint32_t World::take_free_slot() {
  if (free_slots_.empty()) {
    slots.emplace_back();
    return static_cast<std::uint32_t>(slots.size() - 1);
  }
  const std::uint32_t slot = free_slots_.back();
  free_slots_.pop_back();
  return slot;
}

Instance& World::add(Kind& kind, double x, double y, Id id) {
  all_kinds();  // numbers them, if that is still to be done
  Instance& instance = *kind.build();
  instance.birth_ = next_birth_++;
  instance.id_ = id ? id : Id(instance.birth_);
  instance.slot_ = take_free_slot();
  slots[instance.slot_].instance = &instance;
  if (id) placed[id] = &instance;

  instance.x = instance.start_x = x;
  instance.y = instance.start_y = y;
  instance.put_on_lists(every_list);
  for (Kind* k = &kind; k; k = k->parent) k->members.push_back(&instance);
  if (kind.handles(handles_begin_step)) begin_steppers.push_back(&instance);
  if (kind.handles(handles_step)) steppers.push_back(&instance);
  if (kind.handles(handles_end_step)) end_steppers.push_back(&instance);
  if (kind.handles(handles_touches)) touchers.push_back(&instance);
  return instance;
}

Instance& make(Kind& kind, double x, double y) {
  Instance& instance = world.add(kind, x, y);
  instance.create();
  return instance;
}

// ---- The end -----------------------------------------------------------------------------------

void World::end(Instance& instance, Farewell farewell) {
  if (instance.ending_) return;
  instance.ending_ = true;
  try {
    if (farewell == Farewell::destroyed_and_clean_up) instance.destroyed();
    instance.clean_up();
  } catch (...) {
    mark_dead(instance);
    throw;
  }
  mark_dead(instance);
}
void World::mark_dead(Instance& instance) {
  instance.alive_ = false;
  instance.put_on_lists(on_moved);  // so that it leaves the grid
  if (instance.placed()) placed.erase(instance.id());
  dead_.push_back(&instance);
}
void destroy(Instance& instance) { world.end(instance, World::Farewell::destroyed_and_clean_up); }
void remove(Instance& instance) { world.end(instance); }

void World::bury() {
  if (dead_.empty()) return;
  update_grid();  // takes the dead out of the grid and of `moved`
  auto is_dead = [](const Instance* one) { return !one->alive(); };
  for (WorkList* list : {&animated, &seen, &alarmed}) std::erase_if(list->instances, is_dead);
  // Search only from the oldest of the dead on: most die young, near the end of the lists by age.
  const std::uint64_t oldest = (*std::ranges::min_element(dead_, older))->birth();
  auto sweep = [&](std::vector<Instance*>& list) {
    const auto from = std::ranges::lower_bound(list, oldest, {}, &Instance::birth);
    list.erase(std::remove_if(from, list.end(), is_dead), list.end());
  };
  for (auto* list : {&begin_steppers, &steppers, &end_steppers, &touchers}) sweep(*list);
  for (Kind* kind : kinds) sweep(kind->members);
  for (Instance* instance : dead_) {
    Slot& slot = slots[instance->slot_];
    slot.instance = nullptr;
    ++slot.turn;
    free_slots_.push_back(instance->slot_);
    delete instance;
  }
  dead_.clear();
}

void empty_world() {
  world.unstarted.clear();
  for (std::size_t i = 0; i < world.everyone.size(); ++i) world.end(*world.everyone[i]);  // also those made meanwhile
  world.bury();
}

// ---- Sleep and freeze --------------------------------------------------------------------------

// An instance that has stopped leaves the grid, and one that goes on is put on all lists again.
void put_to_sleep(Instance& instance) {
  instance.asleep_ = true;
  instance.put_on_lists(on_moved);
}
void wake(Instance& instance) {
  instance.asleep_ = false;
  instance.put_on_lists(every_list);
}
void freeze(Instance& instance) {
  instance.frozen_ = true;
  instance.put_on_lists(on_moved);
}
void thaw(Instance& instance) {
  instance.frozen_ = false;
  instance.put_on_lists(every_list);
}

Frozen freeze_all_but(const std::vector<const Kind*>& spared) {
  Frozen frozen;
  for (Instance* instance : world.everyone) {
    if (!instance->alive() || instance->frozen()) continue;
    const bool is_spared = std::ranges::any_of(spared, [&](auto* kind) { return instance->own_kind().is(*kind); });
    if (is_spared) continue;
    freeze(*instance);
    frozen.push_back(instance);
  }
  return frozen;
}

void World::run_room_starts(const std::vector<Instance*>& list) {
  std::vector<Instance*> due;  // chosen before any `room_start` runs, as one may put others to sleep
  for (Instance* one : list)
    if (one->alive() && !one->asleep()) due.push_back(one);
  for (Instance* one : due) {
    if (!one->alive()) continue;  // the `room_start` of another has ended it
    if (one->frozen()) unstarted.push_back(one);  // until it thaws
    else run_handler(*one, "room start", [one] { one->room_start(); });
  }
}

void thaw(Frozen& frozen) {
  for (AnyRef& one : frozen)
    if (one.exists()) thaw(*one.get());
  frozen.clear();

  std::vector<Instance*> late;
  for (const AnyRef& one : std::exchange(world.unstarted, {}))
    if (one.exists()) late.push_back(one.get());
  world.run_room_starts(late);
}
