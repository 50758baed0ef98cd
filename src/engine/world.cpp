/*
 * Keeps kinds and instances in one World and runs the frame over them. `add` builds an instance,
 * gives it an age, an id and a slot, and appends it to the lists of its kinds and handlers, so
 * these run from oldest to newest. `end` only marks an instance as dead; `bury` takes it off the
 * lists and deletes it when the next frame starts or the world is emptied, so pointers hold until
 * then. Searches walk the members of a kind, and references compare the turn of a slot to notice
 * that their instance is gone.
 */
#include "engine/world.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/room.h"
#include "engine/world_inside.h"

// The static is built at the first call, so other files can use the world while they are still
// being initialised, in whatever order that happens.
World& World::now() {
  static World world;
  return world;
}
static World& world = World::now();

// ---- Kinds -------------------------------------------------------------------------------------

static void number_kinds() {
  std::unordered_map<const Kind*, std::vector<Kind*>> children;
  for (Kind* kind : world.kinds)
    if (kind->parent) children[kind->parent].push_back(kind);
  std::vector<Kind*> ordered;
  // Numbers the tree parent first, so that a kind and its descendants fill the range from `number`
  // to `last`. If the root has the children A and C, and A has the child B, then the root gets 1
  // to 4, A 2 to 3, B 3 to 3 and C 4 to 4.
  auto visit = [&](auto& visit, Kind& kind) -> void {
    kind.number = static_cast<int>(ordered.size()) + 1;
    ordered.push_back(&kind);
    // The inner calls may add entries to `children`, but an unordered_map keeps references to its
    // values valid when it grows.
    for (Kind* child : children[&kind]) visit(visit, *child);
    kind.last = static_cast<int>(ordered.size());
  };
  visit(visit, Instance::kind);
  world.kinds = std::move(ordered);
}

// Returns false for a kind that is listed already. The 1 is only a mark against listing it twice;
// `number_kinds` has to run afterwards to give the real number.
static bool list_kind(Kind& kind) {
  if (kind.number) return false;
  kind.number = 1;
  // The parent comes first, because its touches are complete only after its own `describe`. The
  // kind starts with a copy of them, to which its own `describe` can add.
  if (kind.parent) {
    list_kind(*kind.parent);
    kind.touches = kind.parent->touches;
  }
  if (kind.describe) kind.describe(kind);
  if (!kind.touches.empty()) kind.handlers |= handles_touches;
  world.kinds.push_back(&kind);
  return true;
}

// For a kind that was not given to `set_kinds`: it joins when its first instance is made, and all
// kinds are numbered anew.
void World::take_in(Kind& kind) {
  if (list_kind(kind)) number_kinds();
}

void set_kinds(std::initializer_list<Kind*> kinds) {
  for (Kind* kind : kinds) list_kind(*kind);
  number_kinds();
}

Kind* kind_named(std::string_view name) {
  for (Kind* kind : world.kinds)
    if (name == kind->name) return kind;
  return nullptr;
}
const std::vector<Kind*>& all_kinds() { return world.kinds; }

// ---- Identity ----------------------------------------------------------------------------------

bool IdList::add(Id id) {
  if (!place_.emplace(id, order_.size()).second) return false;
  order_.push_back(id);
  return true;
}
bool IdList::drop(Id id) {
  auto found = place_.find(id);
  if (found == place_.end()) return false;
  // Leaves a hole instead of closing the gap, so that the places noted for the other ids stay
  // right.
  order_[found->second] = {};
  place_.erase(found);
  // Closes the holes once they outnumber the ids in a list of more than 32. With 40 places, 20 ids
  // left change nothing, but 19 do. The order stays, and each place is noted anew.
  if (order_.size() > 32 && order_.size() > 2 * place_.size()) {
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
// Still gives an instance that has ended, until `bury` raises the turn of its slot. `exists`
// leaves out the dead, and the test as a bool also those asleep or frozen.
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
Instance* AnyRef::must() const {
  if (Instance* instance = get()) return instance;
  throw std::logic_error("a reference was used after its instance was gone");
}

Id placed_id(const std::string& room, int object) {
  std::uint64_t hash = 14695981039346656037u;  // FNV-1a: the same in every run
  for (unsigned char letter : room) hash = (hash ^ letter) * 1099511628211u;
  // The shift frees the low 24 bits for the object's number, so objects of one room with numbers
  // below 1 << 24 cannot collide. The top bit tells these ids from those that are plain ages.
  return Id((hash << 24 ^ static_cast<std::uint64_t>(object)) | 1ull << 63);
}

Instance* find(Id id) {
  if (id.number() >> 63) {
    auto found = world.placed.find(id);
    return found == world.placed.end() ? nullptr : found->second;
  }
  // An id without the top bit is an age, and `everyone` is sorted by age, so a binary search does.
  // The id is compared as well, since the search may stop at a newer instance or at a placed one,
  // whose id is not its age.
  auto after = std::partition_point(world.everyone.begin(), world.everyone.end(),
                                    [&](Instance* one) { return one->age() < id.number(); });
  return after != world.everyone.end() && (*after)->id() == id && (*after)->alive() ? *after : nullptr;
}

// ---- Life --------------------------------------------------------------------------------------

Instance::Instance() {
  for (Alarm& alarm : alarms) alarm.owner_ = this;
}
Instance::~Instance() = default;

template <class T>
void Tracked<T>::changed() {
  owner_->moved_ = true;
}
template void Tracked<double>::changed();
template void Tracked<Sprite>::changed();

Instance& World::add(Kind& kind, double x, double y, Id id) {
  // Has to come before the lists below, because `list_kind` may still add `handles_touches` to the
  // handlers.
  if (!kind.number) take_in(kind);
  Instance& instance = *kind.build();
  instance.age_ = next_age++;
  instance.id_ = id ? id : Id(instance.age_);
  if (free_slots.empty()) {
    instance.slot_ = static_cast<std::uint32_t>(slots.size());
    slots.emplace_back();
  } else {
    // A used slot keeps the turn that `bury` raised, so references to its former instance do not
    // find the new one.
    instance.slot_ = free_slots.back();
    free_slots.pop_back();
  }
  slots[instance.slot_].instance = &instance;
  if (id) placed[id] = &instance;

  instance.x = instance.start_x = x;
  instance.y = instance.start_y = y;
  everyone.push_back(&instance);
  // Also enters it with each ancestor, which is how a search for a kind finds its child kinds
  // without a walk through the tree.
  for (Kind* k = &kind; k; k = k->parent) k->members.push_back(&instance);
  if (kind.handlers & handles_begin_step) begin_steppers.push_back(&instance);
  if (kind.handlers & handles_step) steppers.push_back(&instance);
  if (kind.handlers & handles_end_step) end_steppers.push_back(&instance);
  if (kind.handlers & handles_touches) touchers.push_back(&instance);
  return instance;
}

Instance& make(Kind& kind, double x, double y) {
  Instance& instance = world.add(kind, x, y);
  // By now the instance has its slot and is on its lists, so `create` can refer to it, find it or
  // destroy it.
  instance.create();
  return instance;
}

void World::end(Instance& instance, bool quietly) {
  // A second call does nothing, also one from the instance's own `destroyed` or `clean_up`.
  if (std::exchange(instance.ending_, true)) return;
  struct Gone {  // whatever its handlers throw
    Instance& instance;
    ~Gone() {
      // This runs after the handlers, so the instance still counts as alive while they run.
      instance.alive_ = false;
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
  // The lists are swept before anything is deleted, because the sweep asks each instance whether
  // it is alive. No loop over these lists may be under way.
  auto sweep = [](std::vector<Instance*>& list) { std::erase_if(list, [](Instance* one) { return !one->alive(); }); };
  for (auto* list : {&everyone, &begin_steppers, &steppers, &end_steppers, &touchers, &alarmed}) sweep(*list);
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

void empty_world() {
  // Counts by index, because a `clean_up` may make instances. That can move the vector's memory,
  // and the new ones are ended here too.
  for (std::size_t i = 0; i < world.everyone.size(); ++i) world.end(*world.everyone[i]);
  world.bury();
}

void put_to_sleep(Instance& instance) { instance.asleep_ = true; }
void wake(Instance& instance) { instance.asleep_ = false; }
void freeze(Instance& instance) { instance.frozen_ = true; }
void thaw(Instance& instance) { instance.frozen_ = false; }

Frozen freeze_all_but(std::initializer_list<const Kind*> spared) {
  Frozen frozen;
  for (Instance* instance : world.everyone) {
    // Sleeping instances are frozen as well, so one that is woken meanwhile does not start to act.
    if (!instance->alive() || instance->frozen()) continue;
    if (std::any_of(spared.begin(), spared.end(), [&](auto* kind) { return instance->own_kind().is(*kind); })) continue;
    freeze(*instance);
    frozen.push_back(instance);
  }
  return frozen;
}
void thaw(Frozen& frozen) {
  for (AnyRef& one : frozen)
    if (one.exists()) thaw(*one.get());
  frozen.clear();
}

// ---- Boxes and finding -------------------------------------------------------------------------

// A side of a box under a scale: the area [from, to + 1) is stretched or mirrored, then taken back
// to first and last pixel. A symmetric box stays where it is when it is mirrored.
static void scale_side(int& from, int& to, double scale) {
  if (scale == 1) return;
  // `to` is the last pixel covered, so the area ends at `to` + 1. From -8 to 7, a scale of 2 gives
  // -16 to 15, and -1 gives -8 to 7 again. From 0 to 15, -1 gives -16 to -1.
  double a = from * scale, b = (to + 1) * scale;
  if (a > b) std::swap(a, b);
  from = pixel(a);
  to = pixel(b) - 1;
}

Box Instance::box_at(double at_x, double at_y) const {
  // `no_mask` counts as set, so its empty box wins over the sprite's.
  const Sprite& shape = mask.operator const Sprite&() ? mask.operator const Sprite&() : sprite.operator const Sprite&();
  Box box = shape->box;
  if (box.empty()) return {};
  scale_side(box.left, box.right, scale_x);
  scale_side(box.top, box.bottom, scale_y);
  // A scale near 0 can leave no pixel of the box.
  if (box.empty()) return {};
  return box.moved(pixel(at_x), pixel(at_y));
}

bool Instance::overlaps(const Instance& other, double at_x, double at_y) const {
  // Only the other one has to be awake. The place given is for this instance; the other is taken
  // where it stands.
  if (&other == this || !other.awake()) return false;
  Box mine = box_at(at_x, at_y), its = other.box();
  return !mine.empty() && !its.empty() && mine.touches(its);
}

bool Instance::outside_room(double margin) const {
  // The last pixel of a room 320 wide is 319. With a margin of 16 the area runs from -16 to 335,
  // and a box that shares one pixel with it is not outside.
  return !box().touches(Box{0, 0, room_width() - 1, room_height() - 1}.grown(static_cast<int>(margin)));
}
bool Instance::outside_view(double margin) const {
  Box seen{pixel(view.x), pixel(view.y), pixel(view.x + view.width) - 1, pixel(view.y + view.height) - 1};
  return !box().touches(seen.grown(static_cast<int>(margin)));
}

bool Instance::at_last_frame() const { return static_cast<int>(frame) == frames() - 1; }

int count(const Kind& kind) {
  return static_cast<int>(std::count_if(kind.members.begin(), kind.members.end(), [](auto* one) { return one->awake(); }));
}
Instance* nth(const Kind& kind, int place) {
  // `place` counts from 0 and goes down only at instances that are awake.
  for (Instance* one : kind.members)
    if (one->awake() && place-- == 0) return one;
  return nullptr;
}
Instance* nearest(const Kind& kind, double x, double y) {
  Instance* best = nullptr;
  double best_distance = 0;
  for (Instance& one : all(kind)) {
    double distance = std::hypot(one.x - x, one.y - y);
    // Of two at the same distance the older one stays, because only a shorter distance replaces
    // it.
    if (!best || distance < best_distance) best = &one, best_distance = distance;
  }
  return best;
}

template <class Test>
static MatchList matches(const Kind& kind, const Instance* but, Test test) {
  MatchList list;
  for (Instance& one : all(kind)) {
    if (&one == but) continue;
    Box box = one.box();
    // Empty boxes have to be sorted out first, as `touches` does not: 0, 0, -1, -1 would touch a
    // box from -5 to 5.
    if (!box.empty() && test(box)) list.found.push_back(&one);
  }
  return list;
}
MatchList::MatchList(MatchList&&) noexcept = default;
MatchList::~MatchList() = default;

MatchList all_in(const Box& box, const Kind& kind, const Instance* but) {
  if (box.empty()) return {};
  return matches(kind, but, [&](const Box& other) { return other.touches(box); });
}
Instance* first_in(const Box& box, const Kind& kind, const Instance* but) {
  MatchList list = all_in(box, kind, but);
  return list.found.empty() ? nullptr : list.found[0];
}

// Where a line enters a box, from 0 at its start to 1 at its end; more than 1: nowhere. A pixel covers
// half a pixel around its place, and the line runs between whole pixels.
static double way_to(const Box& box, Point from, Point to) {
  double enter = 0, leave = 1;
  // Narrows the part of the way that lies inside the box, one axis at a time. From 0 to 10 past a
  // box from 4 to 6, the sides at 3.5 and 6.5 give 0.35 to 0.65. Backwards, the two change places,
  // hence min and max.
  auto clip = [&](double start, double end, double low, double high) {
    double way = end - start;
    if (way == 0) {
      // The line does not move along this axis, so it is either between the sides all the way or
      // never. The 2 is above any `leave` and thus means nowhere.
      if (start < low || start > high) enter = 2;
      return;
    }
    double a = (low - start) / way, b = (high - start) / way;
    enter = std::max(enter, std::min(a, b));
    leave = std::min(leave, std::max(a, b));
  };
  clip(pixel(from.x), pixel(to.x), box.left - 0.5, box.right + 0.5);
  clip(pixel(from.y), pixel(to.y), box.top - 0.5, box.bottom + 0.5);
  return enter <= leave ? enter : 2;
}

Instance* first_on_line(Point from, Point to, const Kind& kind, const Instance* but) {
  Instance* best = nullptr;
  // Starts at the value for nowhere, so a box that the line misses is never taken.
  double shortest = 2;
  for (Instance& one : all(kind)) {
    Box box = one.box();
    if (&one == but || box.empty()) continue;
    double way = way_to(box, from, to);
    if (way < shortest) best = &one, shortest = way;
  }
  return best;
}
bool any_on_line(Point from, Point to, const Kind& kind, const Instance* but) {
  return first_on_line(from, to, kind, but);
}

// No line separates them: neither a side of the box nor one of the triangle.
static bool meets(const Box& box, const std::array<Point, 3>& corners) {
  const Point ends[] = {{box.left - 0.5, box.top - 0.5}, {box.right + 0.5, box.top - 0.5},
                        {box.left - 0.5, box.bottom + 0.5}, {box.right + 0.5, box.bottom + 0.5}};
  Point axes[5] = {{1, 0}, {0, 1}};
  for (int i = 0; i < 3; ++i) {
    const Point &a = corners[i], &b = corners[(i + 1) % 3];
    // At right angles to the edge. Its length does not matter, as box and triangle are measured
    // along the same axis. Two equal corners give 0, 0, which separates nothing.
    axes[2 + i] = {a.y - b.y, b.x - a.x};
  }
  for (Point axis : axes) {
    auto reach = [&](auto& points) {
      double low = 1e300, high = -1e300;
      for (const Point& point : points) {
        double at = point.x * axis.x + point.y * axis.y;
        low = std::min(low, at), high = std::max(high, at);
      }
      return std::pair(low, high);
    };
    auto [low, high] = reach(ends);
    auto [from, to] = reach(corners);
    if (high < from || to < low) return false;
  }
  return true;
}
Instance* first_in_triangle(Point a, Point b, Point c, const Kind& kind) {
  std::array<Point, 3> corners{a, b, c};
  for (Point& corner : corners) corner = {double(pixel(corner.x)), double(pixel(corner.y))};
  for (Instance& one : all(kind)) {
    Box box = one.box();
    if (!box.empty() && meets(box, corners)) return &one;
  }
  return nullptr;
}

double distance(const Instance& a, const Instance& b) { return std::hypot(a.x - b.x, a.y - b.y); }
double box_distance(const Instance& a, const Instance& b) {
  Box p = a.box(), q = b.box();
  // At most one of the differences is above 0. A box that ends at 10 and one that starts at 14 are
  // 4 apart, neighbours 1, and boxes that share a column 0.
  double dx = std::max({0, q.left - p.right, p.left - q.right});
  double dy = std::max({0, q.top - p.bottom, p.top - q.bottom});
  return std::hypot(dx, dy);
}

const std::vector<Instance*>& everyone_to_draw() { return world.everyone; }

// ---- The frame ---------------------------------------------------------------------------------

Alarm& Alarm::operator=(int frames) {
  left_ = std::max(frames, 0);
  set_in_ = frame_clock.frame();
  // The flag keeps an instance with several alarms from being listed twice. A stopped alarm stays
  // listed until the end of the next `alarm_phase`.
  if (left_ && !owner_->alarms_listed_) {
    owner_->alarms_listed_ = true;
    world.alarmed.push_back(owner_);
  }
  return *this;
}

void World::alarm_phase() {
  std::sort(alarmed.begin(), alarmed.end(), [](auto* a, auto* b) { return a->age() < b->age(); });
  // A copy, because a handler that sets an alarm may append to `alarmed` during the loop.
  std::vector<Instance*> list = alarmed;
  for (Instance* one : list)
    for (int i = 0; i < 12 && one->awake(); ++i) {
      Alarm& alarm = one->alarms[i];
      // An alarm set to 1 during frame 10 is passed over in that frame and fires in frame 11.
      if (!alarm.running() || alarm.set_in_ == frame_clock.frame()) continue;
      if (--alarm.left_ == 0) one->alarm(i);
    }
  std::erase_if(alarmed, [](Instance* one) {
    one->alarms_listed_ = std::any_of(one->alarms.begin(), one->alarms.end(), [](auto& a) { return a.running(); });
    return !one->alarms_listed_;
  });
}

void World::touch_phase() {
  phase(touchers, [](Instance& self) {
    for (const TouchRow& row : self.own_kind().touches) {
      // Searched anew for each row, so a row sees where the earlier ones have moved the instance.
      // Within a row the partners are fixed, and only whether both are awake is asked again.
      MatchList partners = all_in(self.box(), *row.partner, &self);
      for (Instance* partner : partners.found)
        if (self.awake() && partner->awake()) row.run(self, *partner);
    }
  });
}

void World::animation_phase() {
  phase(everyone, [](Instance& one) {
    int frames = one.frames();
    if (frames <= 0) return;
    // Brings a place that is out of range back without a call, for instance after a change to a
    // sprite with fewer pictures.
    if (one.frame >= frames || one.frame < 0) one.frame = std::fmod(std::fmod(one.frame, frames) + frames, frames);
    one.frame += one.frame_speed;
    if (one.frame >= frames || one.frame < 0) {
      // `fmod` keeps the sign, so the length is added once and the rest taken again: with 4
      // pictures, -0.5 becomes 3.5. A single picture at speed 1 wraps in each frame, and so calls
      // `animation_end` each time.
      one.frame = std::fmod(std::fmod(one.frame, frames) + frames, frames);
      one.animation_end();
    }
  });
}

void run_frame() {
  // Comes first, while no phase walks the lists. The clock has to tick before the phases, because
  // alarms compare its frame with the one in which they were set.
  world.bury();
  frame_clock.tick();
  world.phase(world.begin_steppers, [](Instance& one) { one.begin_step(); });
  world.alarm_phase();
  world.phase(world.steppers, [](Instance& one) { one.step(); });
  world.touch_phase();
  world.phase(world.end_steppers, [](Instance& one) { one.end_step(); });
  world.animation_phase();
  change_room_now();
}
