#pragma once
// The world: kinds of things, the instances that live in a room, and the order in which they act.
//
//   struct obj_superspring : obj_solid {
//     KIND(obj_superspring, obj_solid)
//     bool steppy = false;
//     void create() override;
//     void step() override;
//   };
//
//   make<obj_fadeout>(x, y);                     a new one; it acts from the next phase on
//   for (auto& enemy : all<obj_baddie>()) ...    every live one, child kinds too, oldest first
//   if (auto* door = touching<obj_door>(x, y))   (in a handler) the first overlap at that place
//   destroy(enemy);                              gone at once; remove(enemy) goes quietly
//
// The numbered lines here and in the other headers are what the rules of the game rely on. They keep
// their numbers, and the tests prove them.

#include <array>
#include <cmath>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "engine/numbers.h"
#include "engine/sprite.h"

class Instance;
struct Kind;

struct Point {
  double x = 0, y = 0;
};

// ---- Identity ----------------------------------------------------------------------------------

// Who an instance is, also after it is gone.
// 20. No identity is used twice in a run of the program. A placed instance has the same one on every
//     visit to its room; one made by code never equals it.
class Id {
 public:
  constexpr Id() = default;
  constexpr explicit Id(std::uint64_t number) : number_(number) {}
  constexpr explicit operator bool() const { return number_ != 0; }
  constexpr bool operator==(const Id&) const = default;
  constexpr auto operator<=>(const Id&) const = default;
  constexpr std::uint64_t number() const { return number_; }

 private:
  std::uint64_t number_ = 0;
};
template <>
struct std::hash<Id> {
  std::size_t operator()(Id id) const noexcept { return id.number() * 0x9E3779B97F4A7C15u; }
};

// A list of identities in the order in which they came, each once.
// 21. It outlives its instances, and `holds` takes constant time.
class IdList {
 public:
  bool add(Id id);  // false when it was there already
  bool drop(Id id);
  bool holds(Id id) const { return place_.contains(id); }
  void clear() { order_.clear(), place_.clear(); }
  std::size_t size() const { return place_.size(); }
  bool empty() const { return place_.empty(); }
  std::vector<Id> ids() const;

 private:
  std::vector<Id> order_;  // dropped ones stay as empty places until enough have gathered
  std::unordered_map<Id, std::uint32_t> place_;
};

// How one instance remembers another.
// 19. It tests false once the other is gone, asleep or frozen. A sleeping one can still be reached
//     through it, written and woken.
class AnyRef {
 public:
  AnyRef() = default;
  AnyRef(const Instance* instance);
  AnyRef(const Instance& instance) : AnyRef(&instance) {}

  explicit operator bool() const;  // lives and is awake
  bool exists() const;             // lives, awake or not
  Instance* get() const;           // nothing once it is gone; destroyed ones last until the frame ends
  void reset() { *this = {}; }
  bool operator==(const AnyRef&) const = default;

 protected:
  Instance* must(const Kind& kind) const;  // throws a std::logic_error when there is nobody

 private:
  std::uint32_t slot_ = 0, turn_ = 0;
};

template <class T>
class Ref : public AnyRef {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(const T* instance) : AnyRef(instance) {}
  Ref(const T& instance) : AnyRef(instance) {}

  T* get() const { return static_cast<T*>(AnyRef::get()); }
  T* operator->() const { return static_cast<T*>(must(T::kind)); }
  T& operator*() const { return *operator->(); }
};

// ---- Kinds -------------------------------------------------------------------------------------

// One row a kind that touches another: the handler runs once a frame for each overlapping partner.
struct TouchRow {
  Kind* partner;
  void (*run)(Instance& self, Instance& partner);
};

struct Kind {
  Kind(const char* name, Kind* parent, Instance* (*build)(), void (*describe)(Kind&));

  const char* name;
  Kind* parent;
  Instance* (*build)();
  void (*describe)(Kind&);  // fills in what follows from the class
  Kind* noted_before;

  const char* fields = "";         // that a room file may set, beside its parents'
  unsigned handlers = 0;           // a bit for each handler that it has, see Phase
  std::vector<TouchRow> touches;   // its own and its parents'
  int number = 0, last = 0;        // in tree order: number..last are this kind and its children
  std::vector<Instance*> members;  // of it and its children, oldest first, sleepers too

  bool is(const Kind& other) const { return number >= other.number && number <= other.last; }
  bool handles(unsigned phases) const { return handlers & phases; }
};

Kind* kind_named(std::string_view name);  // 18. Case counts. Nothing when there is none.
const std::vector<Kind*>& all_kinds();    // in tree order, by name

// KIND(obj_superspring, obj_solid) stands first in the class, DEFINE_KIND(obj_superspring) once in the
// .cpp of its family. That is all it takes to make it, to find it by name and to place it in a room.
#define KIND(self, parent_kind) \
  using Self = self;            \
  using Parent = parent_kind;   \
  static Kind kind;             \
  Kind& own_kind() const override { return kind; }

#define DEFINE_KIND(name) \
  Kind name::kind{#name, &name::Parent::kind, &build_kind<name>, &describe_kind<name>};

// TOUCHES(obj_player, obj_baddie) in a class that has `void touch(obj_player&)` and
// `void touch(obj_baddie&)`. Make them virtual where a child kind may have its own.
//  5. Each runs once a frame for every overlapping partner, as long as the overlap lasts. A partner
//     destroyed meanwhile is passed over.
#define TOUCHES(...) \
  static void add_touches(Kind& kind) { add_touch_rows<Self, __VA_ARGS__>(kind); }

// TOUCHED_BY(obj_player, obj_bombexplosion) does the same for things of which there are thousands: the
// partners look for them, so that they rest for nothing. The handlers are written as above.
#define TOUCHED_BY(...) \
  static void add_touched_by() { add_touched_rows<Self, __VA_ARGS__>(); }

// FIELDS(targetRoom, targetDoor) names the fields that a room file may set.
#define FIELDS(...)                                                                     \
  static constexpr const char* own_fields = #__VA_ARGS__;                               \
  bool set_field(std::string_view field_name, const FieldText& field_text) override {   \
    if (set_one_of(#__VA_ARGS__, field_name, field_text, __VA_ARGS__)) return true;     \
    return Parent::set_field(field_name, field_text);                                   \
  }

// ---- Tracked values ----------------------------------------------------------------------------

// The lists of the world on which an instance stands as long as there is need. Who rests costs nothing.
enum Lists : std::uint8_t {
  on_moved = 1,     // the grid has to look at it again
  on_animated = 2,  // its animation runs
  on_seen = 4,      // it is drawn
  on_alarmed = 8,   // one of its alarms runs
  new_shape = 16,   // no list: its box has to be measured again
};

// 37. Code writes `x += hsp`, changes scale or mask, and the next question sees it. Nobody calls an
//     update function.
// These values read as plain ones. `auto old = x` does not compile on purpose: write `double old = x`.
template <class T, unsigned changes = on_moved>
class Tracked {
 public:
  Tracked(const Tracked&) = delete;
  operator const T&() const { return value_; }
  explicit operator bool() const requires std::is_class_v<T> { return static_cast<bool>(value_); }
  Tracked& operator=(const T& value) {
    if (!(value_ == value)) value_ = value, changed();
    return *this;
  }
  Tracked& operator=(const Tracked& other) { return *this = other.value_; }
  Tracked& operator+=(const T& by) { return *this = value_ + by; }
  Tracked& operator-=(const T& by) { return *this = value_ - by; }
  Tracked& operator*=(const T& by) { return *this = value_ * by; }
  Tracked& operator/=(const T& by) { return *this = value_ / by; }
  Tracked& operator++() { return *this += 1; }
  Tracked& operator--() { return *this -= 1; }
  const T& operator->() const { return value_; }  // so that `sprite->frames` reads through

 private:
  friend class Instance;
  Tracked(Instance* owner, T value) : owner_(owner), value_(value) {}
  void changed();
  Instance* owner_;
  T value_;
};

// ---- Alarms ------------------------------------------------------------------------------------

//  8. Set to n, it fires n frames later, once. It never counts down in the frame in which it was set,
//     whichever handler set it.
//  9. It is stopped when its handler runs, which may set it again. Set anew every frame to 2, it never
//     fires. Without a handler it counts all the same.
// 10. Other code reads, sets and stops it.
class Alarm {
 public:
  Alarm& operator=(int frames);  // 0 or less: stop
  Alarm& operator=(const Alarm& other) { return *this = other.left_; }
  void stop() { *this = 0; }
  bool running() const { return left_ > 0; }
  int left() const { return left_; }
  bool counts_down();  // for the frame: true when it fires now

 private:
  friend class Instance;
  Instance* owner_ = nullptr;
  int left_ = 0;
  std::int64_t set_in_ = -1;  // the frame in which it was set
};

// ---- Instances ---------------------------------------------------------------------------------

struct Colour {
  std::uint8_t r = 255, g = 255, b = 255, a = 255;
  bool operator==(const Colour&) const = default;
};
inline constexpr Colour white{}, black{0, 0, 0};

struct FieldText;     // what a room file says of a field (room.h)
template <class T>
class Matches;

class Instance {
 public:
  static Kind kind;
  using Self = Instance;
  using Parent = Instance;

  Instance();
  virtual ~Instance();
  Instance(const Instance&) = delete;
  Instance& operator=(const Instance&) = delete;
  // The memory of those who are gone serves the next: play asks the system for none.
  static void* operator new(std::size_t size);
  static void operator delete(void* memory, std::size_t size);

  // Place. Scale stretches and mirrors picture and mask alike.
  // 35. Changing the picture changes the mask only where none was set. `no_mask` touches nothing.
  Tracked<double> x{this, 0}, y{this, 0};
  Tracked<double, on_moved | new_shape> scale_x{this, 1}, scale_y{this, 1};
  Tracked<Sprite, on_moved | on_animated | new_shape> sprite{this, {}};
  Tracked<Sprite, on_moved | new_shape> mask{this, {}};  // whose box it has; unset: that of `sprite`
  double start_x = 0, start_y = 0;

  // 46. The frame advances once a frame by its speed, which may be negative, and wraps at the count.
  // 47. A new sprite keeps the frame. One beyond the new count wraps silently at the next advance.
  double frame = 0;
  Tracked<double, on_animated> frame_speed{this, 1};

  // Look
  double depth = 0;  // largest first; of equals the later made is in front
  double draw_scale_x = 1, draw_scale_y = 1;  // of the picture alone, on top of the scale
  double angle = 0;                           // degrees, counter-clockwise
  double alpha = 1;
  Colour tint = white;
  Tracked<bool, on_seen> visible{this, true};  // false silences `draw` and `draw_screen`

  bool persistent = false;  // comes along into the next room
  std::array<Alarm, 12> alarms;

  // 6. Handlers are inherited one by one; a child's may call its parent's. Any code may call one of
  //    a live instance directly.
  virtual void create() {}
  virtual void begin_step() {}
  virtual void alarm(int /*which*/) {}
  virtual void step() {}
  virtual void end_step() {}
  virtual void animation_end() {}  // the animation has just wrapped
  virtual void destroyed() {}      // by `destroy`; can be called on one that stays
  virtual void clean_up() {}       // whichever way it goes
  virtual void game_start() {}
  virtual void room_start() {}
  virtual void room_end() {}
  virtual void draw() { draw_self(); }
  virtual void draw_screen() {}

  void draw_self();

  // Who it is
  virtual Kind& own_kind() const { return kind; }
  template <class T>
  bool is() const {
    static_assert(std::is_same_v<T, typename T::Self>, "a class without a KIND of its own cannot be told apart");
    return own_kind().is(T::kind);
  }
  template <class T>
  bool is_exactly() const { return &own_kind() == &T::kind; }
  template <class T>
  bool parent_is() const { return own_kind().parent == &T::kind; }
  template <class T>
  T* as() { return is<T>() ? static_cast<T*>(this) : nullptr; }
  Id id() const { return id_; }
  std::uint64_t age() const { return age_; }  // grows from each instance to the next
  bool placed() const { return id_.number() >> 63; }

  // Life
  bool alive() const { return alive_; }
  bool asleep() const { return asleep_; }
  bool frozen() const { return frozen_; }
  bool awake() const { return alive_ && !asleep_ && !frozen_; }

  // 48. Two signals: the last picture shows, for about three frames at 0.35; `animation_end`, once.
  int frames() const { return sprite->frames; }
  int picture() const { return static_cast<int>(std::floor(frame + tolerance)); }  // the one that shows
  bool at_last_frame() const { return picture() == frames() - 1; }

  // Its box here, or at another place. Empty without a mask.
  // 33. Whole pixels; right and bottom are the last ones covered; sharing one is touching. The box lies
  //     at floor(x + 0.5), floor(y + 0.5) plus the mask's offset.
  // 34. It is scaled and mirrored as an area: a symmetric box stays where it is when mirrored.
  Box box() const { return box_at(x, y); }
  Box box_at(double at_x, double at_y) const {
    const Box& shape = own_shape();
    return shape.empty() ? Box{} : shape.moved(pixel(at_x), pixel(at_y));
  }

  // Whom its box would overlap at a place, itself never. `touching` gives the oldest or nothing.
  template <class T>
  T* touching(double at_x, double at_y) const;
  template <class T>
  T* touching() const { return touching<T>(x, y); }
  template <class T>
  Matches<T> all_touching(double at_x, double at_y) const;
  template <class T>
  Matches<T> all_touching() const { return all_touching<T>(x, y); }
  bool overlaps(const Instance& other, double at_x, double at_y) const;
  bool overlaps(const Instance& other) const { return overlaps(other, x, y); }

  // Wholly outside, with a margin. Who has no box is as large as a pixel there.
  bool outside(const Box& area) const;
  bool outside_room(int margin = 0) const;
  bool outside_view(int margin = 0) const;
  Box extent() const;

  // A field by its name in a room file; false when the kind has none of that name (see FIELDS).
  virtual bool set_field(std::string_view field, const FieldText& text);
  static constexpr const char* own_fields = "";
  // What its room has got wrong, so that it stays idle: "has no content". See `room_complaints`.
  virtual std::string complaint() const { return {}; }

  static void add_touches(Kind&) {}
  static void add_touched_by() {}

 private:
  friend struct World;
  friend class AnyRef;
  friend class Alarm;
  template <class T, unsigned changes>
  friend class Tracked;
  friend void put_to_sleep(Instance&);
  friend void wake(Instance&);
  friend void freeze(Instance&);
  friend void thaw(Instance&);

  void list(unsigned lists);  // puts it on those lists on which it does not stand yet
  const Box& own_shape() const {
    if (reshaped_) find_shape();
    return shape_;
  }
  void find_shape() const;

  Id id_;
  std::uint64_t age_ = 0;
  std::uint32_t slot_ = 0;  // 0: not in the world yet
  std::uint8_t listed_ = 0;
  bool alive_ = true, ending_ = false, asleep_ = false, frozen_ = false;
  mutable bool reshaped_ = true;  // since `shape_` was found
  mutable Box shape_;             // its mask's box around its place
};

template <class T, unsigned changes>
void Tracked<T, changes>::changed() {
  constexpr unsigned lists = changes & ~new_shape;
  if (changes & new_shape) owner_->reshaped_ = true;
  if ((owner_->listed_ & lists) != lists) owner_->list(lists);
}

// ---- Life --------------------------------------------------------------------------------------

//  4. `make` runs `create` inside the call. The new instance joins from the next phase on: made in a
//     step, it gets touches and end step in that frame, and its first step in the next.
Instance& make(Kind& kind, double x, double y);
template <class T>
T& make(double x, double y) { return static_cast<T&>(make(T::kind, x, y)); }
template <class T>
T& make() { return make<T>(0, 0); }

// 11. Destroyed means gone at once for every lookup, question, touch and drawing. The running handler
//     goes on to its end; the fields stay readable and writable until the end of the frame.
// 12. An instance may destroy itself in `create`; `make` still returns it.
// 13. `destroy` runs `destroyed` and `clean_up`; `remove`, the end of a room and a restart `clean_up` only.
// 14. `destroyed` can be called on an instance that stays alive.
void destroy(Instance& instance);
void remove(Instance& instance);
template <class T>
void destroy_all();

// 23. Two separate bits: asleep (by the game) and frozen (by pause, loading screen, lost pad). Either
//     stops handlers, alarms, animation, drawing, lookups and touches, at once.
void put_to_sleep(Instance& instance);
void wake(Instance& instance);

// 24. Freezers nest. Each names what it spares and thaws only what it froze itself. What is made during
//     a freeze is live.
using Frozen = std::vector<AnyRef>;
Frozen freeze_all_but(const std::vector<const Kind*>& spared);
void freeze(Instance& instance);
void thaw(Instance& instance);
void thaw(Frozen& frozen);  // and empties it

// ---- Finding -----------------------------------------------------------------------------------
// 15. All of these, and every question below, cover child kinds, see who is awake, and answer oldest first.

// 16. A loop over `all` visits those that lived when it began. It passes over those that die meanwhile
//     and does not see those made meanwhile.
class KindWalk {
 public:
  explicit KindWalk(const Kind& kind) : kind_(&kind) {}
  struct End {};
  struct Walker {
    const Kind* kind;
    std::size_t place, end;
    Instance& operator*() const { return *kind->members[place]; }
    Walker& operator++() { return ++place, skip(); }
    bool operator!=(End) const { return place < end; }
    Walker& skip() {
      while (place < end && !kind->members[place]->awake()) ++place;
      return *this;
    }
  };
  Walker begin() const { return Walker{kind_, 0, kind_->members.size()}.skip(); }
  End end() const { return {}; }

 private:
  const Kind* kind_;
};
template <class T>
class All : public KindWalk {
 public:
  All() : KindWalk(T::kind) {}
  struct Walker : KindWalk::Walker {
    T& operator*() const { return static_cast<T&>(KindWalk::Walker::operator*()); }
    Walker& operator++() { return KindWalk::Walker::operator++(), *this; }
  };
  Walker begin() const { return {KindWalk::begin()}; }
};
template <class T>
All<T> all() { return {}; }
inline KindWalk all(const Kind& kind) { return KindWalk(kind); }

int count(const Kind& kind);
Instance* nth(const Kind& kind, int place);
Instance* nearest(const Kind& kind, double x, double y);  // by origin
Instance* find(Id id);                                    // also asleep

const std::vector<Instance*>& everyone_to_draw();         // who is awake and visible

template <class T>
int count() { return count(T::kind); }
template <class T>
T* first() { return static_cast<T*>(nth(T::kind, 0)); }
template <class T>
T* nth(int place) { return static_cast<T*>(nth(T::kind, place)); }
template <class T>
T* nearest(double x, double y) { return static_cast<T*>(nearest(T::kind, x, y)); }
template <class T>
bool exists() { return first<T>(); }

// ---- Asking the world --------------------------------------------------------------------------
// 42. Every question takes a place; nobody moves an instance to ask and moves it back.

// Who was found, oldest first. Like `all`, the loop passes over who dies meanwhile.
class MatchList {
 public:
  MatchList();
  MatchList(MatchList&&) noexcept = default;
  MatchList& operator=(MatchList&&) = delete;
  ~MatchList();  // its storage serves the next question
  std::vector<Instance*> found;
};
template <class T>
class Matches : MatchList {
 public:
  explicit Matches(MatchList&& list) : MatchList(std::move(list)) {}
  struct Walker {
    Instance* const* at;
    Instance* const* end;
    T& operator*() const { return static_cast<T&>(**at); }
    Walker& operator++() { return ++at, skip(); }
    bool operator!=(const Walker& other) const { return at != other.at; }
    Walker& skip() {
      while (at != end && !(*at)->awake()) ++at;
      return *this;
    }
  };
  Walker begin() const { return Walker{found.data(), found.data() + found.size()}.skip(); }
  Walker end() const { return {found.data() + found.size(), found.data() + found.size()}; }
  std::size_t size() const { return found.size(); }
  bool empty() const { return found.empty(); }
  T& operator[](std::size_t place) const { return static_cast<T&>(*found[place]); }
};

Instance* first_in(const Box& box, const Kind& kind, const Instance* but = nullptr);
MatchList all_in(const Box& box, const Kind& kind, const Instance* but = nullptr);
// Of all that the line meets, the one that it meets first on its way.
Instance* first_on_line(Point from, Point to, const Kind& kind, const Instance* but = nullptr);
bool any_on_line(Point from, Point to, const Kind& kind, const Instance* but = nullptr);
Instance* first_in_triangle(Point a, Point b, Point c, const Kind& kind);

template <class T>
T* first_at(double x, double y) {
  return static_cast<T*>(first_in({pixel(x), pixel(y), pixel(x), pixel(y)}, T::kind));
}
template <class T>
T* first_in(const Box& box) { return static_cast<T*>(first_in(box, T::kind)); }
template <class T>
Matches<T> all_in(const Box& box) { return Matches<T>(all_in(box, T::kind)); }
template <class T>
T* first_on_line(Point from, Point to) { return static_cast<T*>(first_on_line(from, to, T::kind)); }
template <class T>
bool any_on_line(Point from, Point to) { return any_on_line(from, to, T::kind); }
template <class T>
T* first_in_triangle(Point a, Point b, Point c) { return static_cast<T*>(first_in_triangle(a, b, c, T::kind)); }

long overlap_tests();  // how often two boxes were held against each other so far, for benchmarks

double distance(const Instance& a, const Instance& b);        // between origins
double box_distance(const Instance& a, const Instance& b);    // between boxes, 0 when they touch

// ---- The frame ---------------------------------------------------------------------------------
//  2. Begin step, alarms, step, touches, end step, animation, each over all instances before the next
//     begins; then a requested room change; then drawing.
//  3. Inside a phase the oldest instance goes first.

// Bits of Kind::handlers: who takes part in a phase at all. Resting pieces cost nothing.
enum Handles : unsigned {
  handles_begin_step = 1, handles_step = 2, handles_end_step = 4, handles_touches = 8,
  handles_draw_screen = 16, handles_animation_end = 32, handles_alarm = 64, handles_draw = 128,
};

void run_frame();
void empty_world();   // everybody goes with a clean-up; for restarts and tests

// ---- How the templates above work --------------------------------------------------------------

template <class T>
Instance* build_kind() { return new T; }

template <class T>
void describe_kind(Kind& kind) {
  // &T::step has the type of the class that wrote it, so it tells whether anybody did.
  auto has = [](auto mine, auto plain) { return !std::is_same_v<decltype(mine), decltype(plain)>; };
  kind.handlers = has(&T::begin_step, &Instance::begin_step) * handles_begin_step |
                  has(&T::step, &Instance::step) * handles_step |
                  has(&T::end_step, &Instance::end_step) * handles_end_step |
                  has(&T::draw, &Instance::draw) * handles_draw |
                  has(&T::draw_screen, &Instance::draw_screen) * handles_draw_screen |
                  has(&T::animation_end, &Instance::animation_end) * handles_animation_end |
                  has(&T::alarm, &Instance::alarm) * handles_alarm;
  if (&T::add_touches != &T::Parent::add_touches) T::add_touches(kind);
  if (&T::add_touched_by != &T::Parent::add_touched_by) T::add_touched_by();
  if (T::own_fields != T::Parent::own_fields) kind.fields = T::own_fields;
}

void add_touch_row(Kind& kind, TouchRow row);  // in place of a parent's row for the same partner
template <class Self, class... Partners>
void add_touch_rows(Kind& kind) {
  (add_touch_row(kind, {&Partners::kind,
                        [](Instance& self, Instance& partner) {
                          static_cast<Self&>(self).touch(static_cast<Partners&>(partner));
                        }}),
   ...);
}

void add_touched_row(Kind& partner, TouchRow row);  // for that kind and its children
template <class Self, class... Partners>
void add_touched_rows() {
  (add_touched_row(Partners::kind, {&Self::kind,
                                    [](Instance& partner, Instance& self) {
                                      static_cast<Self&>(self).touch(static_cast<Partners&>(partner));
                                    }}),
   ...);
}

template <class T>
T* Instance::touching(double at_x, double at_y) const {
  return static_cast<T*>(first_in(box_at(at_x, at_y), T::kind, this));
}
template <class T>
Matches<T> Instance::all_touching(double at_x, double at_y) const {
  return Matches<T>(all_in(box_at(at_x, at_y), T::kind, this));
}

template <class T>
void destroy_all() {
  for (auto& instance : all<T>()) destroy(instance);
}
