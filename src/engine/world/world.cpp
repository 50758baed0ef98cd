#include "engine/world.h"

#include <memory_resource>

#include "engine/room.h"
#include "engine/world/world_inside.h"

World& World::now() {
  static World& world = *new World;  // outlives every static that may still refer to it
  return world;
}

// ---- Kinds -------------------------------------------------------------------------------------

// Every kind registers itself before `main` begins.
static Kind* last_registered = nullptr;
Kind::Kind(const char* name, Kind* parent, Instance* (*build)(), void (*describe)(Kind&))
    : name(name), parent(parent), build(build), describe(describe), registered_before(last_registered) {
  last_registered = this;
}
Kind Instance::kind{"Instance", nullptr, nullptr, nullptr};

void add_touch_row(Kind& kind, TouchRow row) {
  for (TouchRow& own : kind.touches)
    if (own.partner == row.partner) {
      own = row;
      return;
    }
  kind.touches.push_back(row);
}

// Rows of TOUCHED_BY, which are added to their partners when all kinds are known.
static std::vector<std::pair<Kind*, TouchRow>> touched_rows;
void add_touched_row(Kind& partner, TouchRow row) { touched_rows.emplace_back(&partner, row); }

using Children = std::unordered_map<const Kind*, std::vector<Kind*>>;

// Describes and numbers a kind, then its children.
static void take_in(Kind& kind, Children& children) {
  world.kinds.push_back(&kind);
  kind.number = static_cast<int>(world.kinds.size());
  if (kind.parent) kind.touches = kind.parent->touches;
  if (kind.describe) kind.describe(kind);
  if (!kind.touches.empty()) kind.handlers |= handles_touches;

  auto& own = children[&kind];
  std::sort(own.begin(), own.end(), [](Kind* a, Kind* b) { return std::string_view(a->name) < b->name; });
  for (Kind* child : own) take_in(*child, children);
  kind.last = static_cast<int>(world.kinds.size());
}

const std::vector<Kind*>& all_kinds() {
  if (!world.kinds.empty()) return world.kinds;

  Children children;
  for (Kind* kind = last_registered; kind; kind = kind->registered_before) children[kind->parent].push_back(kind);
  take_in(Instance::kind, children);
  for (const auto& [partner, row] : touched_rows)
    for (Kind* kind : world.kinds)
      if (kind->is(*partner)) {
        kind->touches.push_back(row);
        kind->handlers |= handles_touches;
      }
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

// ---- Identity ----------------------------------------------------------------------------------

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
  return Id((hash << 24 ^ static_cast<std::uint64_t>(object)) | placed_bit);
}

Instance* find(Id id) {
  if (id.number() & placed_bit) {
    auto found = world.placed.find(id);
    return found == world.placed.end() ? nullptr : found->second;
  }
  auto after = std::partition_point(world.everyone.begin(), world.everyone.end(),
                                    [&](Instance* one) { return one->birth() < id.number(); });
  return after != world.everyone.end() && (*after)->id() == id && (*after)->alive() ? *after : nullptr;
}

// ---- Life --------------------------------------------------------------------------------------

Instance::Instance() {
  for (Alarm& alarm : alarms) alarm.owner_ = this;
}
Instance::~Instance() = default;

#ifdef __SANITIZE_ADDRESS__  // with a pool, it would not notice the use of a deleted instance
void* Instance::operator new(std::size_t size) { return ::operator new(size); }
void Instance::operator delete(void* memory, std::size_t size) { ::operator delete(memory, size); }
#else
static auto& instance_memory() {
  static auto& memory = *new std::pmr::unsynchronized_pool_resource({0, 16384});
  return memory;
}
void* Instance::operator new(std::size_t size) { return instance_memory().allocate(size); }
void Instance::operator delete(void* memory, std::size_t size) { instance_memory().deallocate(memory, size); }
#endif

static constexpr unsigned every_list = on_moved | on_animated | on_seen | on_alarmed;

void Instance::list(unsigned wanted) {
  if (!slot_) return;  // `add` will do it
  wanted &= ~listed_;
  listed_ |= wanted;
  if (wanted & on_moved) world.moved.push_back(this);
  if (wanted & on_animated) world.animated.push_back(this);
  if (wanted & on_seen) world.seen.push_back(this);
  if (wanted & on_alarmed) world.alarmed.push_back(this);
}

Instance& World::add(Kind& kind, double x, double y, Id id) {
  all_kinds();  // numbers them, if that is still to be done
  Instance& instance = *kind.build();
  instance.birth_ = next_birth++;
  instance.id_ = id ? id : Id(instance.birth_);
  if (free_slots.empty()) {
    instance.slot_ = static_cast<std::uint32_t>(slots.size());
    slots.emplace_back();
  } else {
    instance.slot_ = free_slots.back();
    free_slots.pop_back();
  }
  slots[instance.slot_].instance = &instance;
  if (id) placed[id] = &instance;

  instance.x = instance.start_x = x;
  instance.y = instance.start_y = y;
  instance.list(every_list);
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

void World::end(Instance& instance, bool quietly) {
  if (instance.ending_) return;
  instance.ending_ = true;
  struct Gone {  // in a destructor, so that it happens even if a handler throws
    Instance& instance;
    ~Gone() {
      instance.alive_ = false;
      instance.list(on_moved);
      if (instance.placed()) world.placed.erase(instance.id());
      world.dead.push_back(&instance);
    }
  } gone{instance};
  if (!quietly) instance.destroyed();
  instance.clean_up();
}
void destroy(Instance& instance) { world.end(instance, false); }
void remove(Instance& instance) { world.end(instance); }

void World::bury() {
  if (dead.empty()) return;
  grid_now();
  auto is_dead = [](const Instance* one) { return !one->alive(); };
  for (auto* list : {&animated, &seen, &alarmed}) std::erase_if(*list, is_dead);
  // Search only from the oldest of the dead on: most die young, near the end of the lists by age.
  const std::uint64_t oldest = (*std::min_element(dead.begin(), dead.end(), older))->birth();
  auto sweep = [&](std::vector<Instance*>& list) {
    auto from = std::partition_point(list.begin(), list.end(), [&](Instance* one) { return one->birth() < oldest; });
    list.erase(std::remove_if(from, list.end(), is_dead), list.end());
  };
  for (auto* list : {&begin_steppers, &steppers, &end_steppers, &touchers}) sweep(*list);
  for (Kind* kind : kinds) sweep(kind->members);
  for (Instance* instance : dead) {
    Slot& slot = slots[instance->slot_];
    slot.instance = nullptr;
    ++slot.turn;
    free_slots.push_back(instance->slot_);
    delete instance;
  }
  dead.clear();
}

void World::start_room(const std::vector<Instance*>& list) {
  std::vector<Instance*> due;
  for (Instance* one : list)
    if (one->alive() && !one->asleep()) due.push_back(one);
  for (Instance* one : due) {
    if (one->frozen()) unstarted.push_back(one);
    else if (one->alive()) act_as(*one, "room start", [one] { one->room_start(); });
  }
}

void empty_world() {
  world.unstarted.clear();
  for (std::size_t i = 0; i < world.everyone.size(); ++i) world.end(*world.everyone[i]);
  world.bury();
}

void put_to_sleep(Instance& instance) {
  instance.asleep_ = true;
  instance.list(on_moved);
}
void wake(Instance& instance) {
  instance.asleep_ = false;
  instance.list(every_list);
}
void freeze(Instance& instance) {
  instance.frozen_ = true;
  instance.list(on_moved);
}
void thaw(Instance& instance) {
  instance.frozen_ = false;
  instance.list(every_list);
}

Frozen freeze_all_but(const std::vector<const Kind*>& spared) {
  Frozen frozen;
  for (Instance* instance : world.everyone) {
    if (!instance->alive() || instance->frozen()) continue;
    auto is_of = [&](const Kind* kind) { return instance->own_kind().is(*kind); };
    if (std::any_of(spared.begin(), spared.end(), is_of)) continue;
    freeze(*instance);
    frozen.push_back(instance);
  }
  return frozen;
}
void thaw(Frozen& frozen) {
  for (AnyRef& one : frozen)
    if (one.exists()) thaw(*one.get());
  frozen.clear();

  std::vector<Instance*> late;
  for (const AnyRef& one : std::exchange(world.unstarted, {}))
    if (one.exists()) late.push_back(one.get());
  world.start_room(late);
}

// ---- The frame ---------------------------------------------------------------------------------

Alarm& Alarm::operator=(int frames) {
  left_ = std::max(frames, 0);
  set_in_ = frame_clock.frame();
  if (left_) owner_->list(on_alarmed);
  return *this;
}

bool Alarm::counts_down() { return left_ && set_in_ != frame_clock.frame() && --left_ == 0; }

static bool alarm_runs(const Instance& one) {
  return std::any_of(one.alarms.begin(), one.alarms.end(), [](const Alarm& alarm) { return alarm.running(); });
}
static void count_down(Instance& one) {
  for (int i = 0; i < static_cast<int>(one.alarms.size()) && one.awake(); ++i)
    if (one.alarms[i].counts_down()) one.alarm(i);
}

static void touch(Instance& self) {
  for (const TouchRow& row : self.own_kind().touches) {
    if (row.partner->members.empty()) continue;  // saves time: most are, and a kind may have twenty partners
    for (Instance* partner : all_in(self.box(), *row.partner, &self).found)
      if (self.awake() && self.overlaps(*partner)) row.run(self, *partner);
  }
}

// True if the frame has to wrap, also if a sum of tenths misses the count by a hair.
static bool beyond(double frame, int count) { return reached(frame, count) || frame < -tolerance; }
static double wrapped(double frame, int count) {
  return std::max(0.0, frame - count * std::floor((frame + tolerance) / count));
}

static bool animates(const Instance& one) {
  if (!one.sprite) return false;
  if (beyond(one.frame, one.frames())) return true;
  if (one.frame_speed == 0) return false;
  // A single picture at a whole speed always wraps back to where it was.
  const bool rests = one.frames() == 1 && one.frame_speed == std::floor(one.frame_speed);
  return !rests || one.own_kind().handles(handles_animation_end);
}
static void animate(Instance& one) {
  const int count = one.frames();
  if (beyond(one.frame, count)) one.frame = wrapped(one.frame, count);  // the sprite has changed
  one.frame += one.frame_speed;
  if (!beyond(one.frame, count)) return;
  one.frame = wrapped(one.frame, count);
  one.animation_end();
}

const std::vector<Instance*>& everyone_to_draw() {
  return world.needed(world.seen, on_seen, [](Instance& one) -> bool { return one.visible; });
}

void run_frame() {
  world.bury();
  frame_clock.tick();
  chance_of_looks.seed(frame_clock.frame());  // so that it does not matter how often the last one was drawn
  world.phase("begin step", world.begin_steppers, [](Instance& one) { one.begin_step(); });
  world.phase("alarm", world.needed(world.alarmed, on_alarmed, alarm_runs), count_down);
  world.phase("step", world.steppers, [](Instance& one) { one.step(); });
  world.phase("touch", world.touchers, touch);
  world.phase("end step", world.end_steppers, [](Instance& one) { one.end_step(); });
  world.phase("animation", world.needed(world.animated, on_animated, animates), animate);
  move_layers();
  change_room_now();
}
