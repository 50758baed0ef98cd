// The life of instances, and the frame.

#include "engine/world.h"

#include <memory_resource>

#include "engine/room.h"
#include "engine/world/world_inside.h"

World& World::now() {
  static World& world = *new World;  // outlives every static that may still refer to it
  return world;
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
  static auto& memory = *new std::pmr::unsynchronized_pool_resource({.largest_required_pool_block = 16384});
  return memory;
}
void* Instance::operator new(std::size_t size) { return instance_memory().allocate(size); }
void Instance::operator delete(void* memory, std::size_t size) { instance_memory().deallocate(memory, size); }
#endif

static constexpr unsigned every_list = on_moved | on_animated | on_seen | on_alarmed;

void Instance::put_on_lists(unsigned wanted) {
  if (!slot_) return;  // it is not in the world yet: `World::add` puts it on all lists
  wanted &= ~listed_;
  listed_ |= wanted;
  if (wanted & on_moved) world.moved.push_back(this);
  if (wanted & on_animated) world.animated.push_back(this);
  if (wanted & on_seen) world.seen.push_back(this);
  if (wanted & on_alarmed) world.alarmed.push_back(this);
}

std::uint32_t World::take_free_slot() {
  if (free_slots.empty()) {
    slots.emplace_back();
    return static_cast<std::uint32_t>(slots.size() - 1);
  }
  const std::uint32_t slot = free_slots.back();
  free_slots.pop_back();
  return slot;
}

Instance& World::add(Kind& kind, double x, double y, Id id) {
  all_kinds();  // numbers them, if that is still to be done
  Instance& instance = *kind.build();
  instance.birth_ = next_birth++;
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
  dead.push_back(&instance);
}
void destroy(Instance& instance) { world.end(instance, World::Farewell::destroyed_and_clean_up); }
void remove(Instance& instance) { world.end(instance); }

void World::bury() {
  if (dead.empty()) return;
  update_grid();  // takes the dead out of the grid and of `moved`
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
    const bool was_ended_meanwhile = !one->alive();  // by the `room_start` of another
    if (was_ended_meanwhile) continue;
    if (one->frozen()) unstarted.push_back(one);  // until it thaws
    else run_handler(*one, "room start", [one] { one->room_start(); });
  }
}

void empty_world() {
  world.unstarted.clear();
  for (std::size_t i = 0; i < world.everyone.size(); ++i) world.end(*world.everyone[i]);  // also those that it makes
  world.bury();
}

void put_to_sleep(Instance& instance) {
  instance.asleep_ = true;
  instance.put_on_lists(on_moved);  // so that it leaves the grid
}
void wake(Instance& instance) {
  instance.asleep_ = false;
  instance.put_on_lists(every_list);
}
void freeze(Instance& instance) {
  instance.frozen_ = true;
  instance.put_on_lists(on_moved);  // so that it leaves the grid
}
void thaw(Instance& instance) {
  instance.frozen_ = false;
  instance.put_on_lists(every_list);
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
  if (left_) owner_->put_on_lists(on_alarmed);
  return *this;
}

bool Alarm::count_down() {
  // So it fires n frames later, whichever handler has set it to n.
  const bool was_set_in_this_frame = set_in_ == frame_clock.frame();
  if (left_ == 0 || was_set_in_this_frame) return false;
  --left_;
  return left_ == 0;
}

static bool alarm_runs(const Instance& one) {
  return std::any_of(one.alarms.begin(), one.alarms.end(), [](const Alarm& alarm) { return alarm.running(); });
}
static void run_alarms(Instance& one) {
  for (int i = 0; i < static_cast<int>(one.alarms.size()) && one.awake(); ++i)
    if (one.alarms[i].count_down()) one.alarm(i);
}

static void touch(Instance& self) {
  for (const TouchRow& row : self.own_kind().touches) {
    if (row.partner->members.empty()) continue;  // saves time: most are, and a kind may have twenty partners
    for (Instance* partner : all_in(self.box(), *row.partner, &self).found)
      if (self.awake() && self.overlaps(*partner)) row.run(self, *partner);
  }
}

// `frame` is the place in an animation of so many pictures. True if it has to wrap, also if a sum of tenths misses the
// end by a hair.
static bool beyond(double frame, int pictures) { return reached(frame, pictures) || frame < -tolerance; }
static double wrapped(double frame, int pictures) {
  return std::max(0.0, frame - pictures * std::floor((frame + tolerance) / pictures));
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
  const int pictures = one.frames();
  const bool has_fewer_pictures_now = beyond(one.frame, pictures);  // the sprite has changed: that is no end
  if (has_fewer_pictures_now) one.frame = wrapped(one.frame, pictures);
  one.frame += one.frame_speed;
  if (!beyond(one.frame, pictures)) return;
  one.frame = wrapped(one.frame, pictures);
  one.animation_end();
}

const std::vector<Instance*>& everyone_to_draw() {
  return world.keep_needed(world.seen, on_seen, [](Instance& one) -> bool { return one.visible; });
}

void run_frame() {
  world.bury();
  frame_clock.tick();
  chance_of_looks.seed(frame_clock.frame());  // so that it does not matter how often the last one was drawn
  world.phase("begin step", world.begin_steppers, [](Instance& one) { one.begin_step(); });
  world.phase("alarm", world.keep_needed(world.alarmed, on_alarmed, alarm_runs), run_alarms);
  world.phase("step", world.steppers, [](Instance& one) { one.step(); });
  world.phase("touch", world.touchers, touch);
  world.phase("end step", world.end_steppers, [](Instance& one) { one.end_step(); });
  world.phase("animation", world.keep_needed(world.animated, on_animated, animates), animate);
  move_layers();
  change_room_now();
}
