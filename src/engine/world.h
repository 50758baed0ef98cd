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
//   destroy(enemy);                              gone at once; remove(enemy) skips its `destroyed`
//
// What nearly every kind needs comes along with this header: references, numbers, chance and the clock.

#include <array>
#include <cmath>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/chance.h"
#include "engine/clock.h"
#include "engine/identity.h"
#include "engine/kinds.h"
#include "engine/numbers.h"
#include "engine/sprite.h"
#include "engine/world/tracked.h"

struct Point {
  double x = 0, y = 0;
};

struct Colour {
  std::uint8_t r = 255, g = 255, b = 255, a = 255;
  bool operator==(const Colour&) const = default;
};
inline constexpr Colour white{}, black{0, 0, 0};

struct FieldText;  // a field's text in a room file, see fields.h

// What searches return, for a loop, see world/templates.h. `All` and `Matches` give each instance as a T.
class KindWalk;   // the instances of a kind
class MatchList;  // the instances in one place
template <class T>
class All;
template <class T>
class Matches;

// Counts down frames, then calls its instance's `alarm` once. `alarms[0] = n` fires n frames later: it does not count
// down in the frame in which it is set. An alarm that is set to 2 in every frame never fires. When `alarm` runs, it
// has stopped and may be set again. Other code may read, set and stop it, too.
class Alarm {
 public:
  Alarm& operator=(int frames);  // 0 or less: stop
  Alarm& operator=(const Alarm& other) { return *this = other.left_; }
  void stop() { *this = 0; }
  bool running() const { return left_ > 0; }
  int left() const { return left_; }
  bool count_down();  // called once a frame; returns true if it fires now

 private:
  friend class Instance;
  Instance* owner_ = nullptr;
  int left_ = 0;
  std::int64_t set_in_ = -1;  // the frame in which it was set
};

class Instance {
 public:
  static Kind kind;
  using Self = Instance;
  using Parent = Instance;

  Instance();
  virtual ~Instance();
  Instance(const Instance&) = delete;
  Instance& operator=(const Instance&) = delete;
  // New instances reuse the memory of deleted ones, so that play does not have to ask the system for it.
  static void* operator new(std::size_t size);
  static void operator delete(void* memory, std::size_t size);

  // Place and shape. The scale stretches and mirrors both the picture and the collision box.
  Tracked<double> x{this, 0}, y{this, 0};
  Tracked<double, on_moved | new_shape> scale_x{this, 1}, scale_y{this, 1};
  Tracked<Sprite, on_moved | on_animated | new_shape> sprite{this, {}};
  Tracked<Sprite, on_moved | new_shape> mask{this, {}};  // gives the collision box; unset: `sprite` does
  double start_x = 0, start_y = 0;  // where it was made

  // The place in the animation. It advances once a frame by `frame_speed`, which may be negative, and wraps at the
  // number of pictures. It stays when the sprite changes; if the new one has fewer pictures, it wraps without a call
  // of `animation_end`.
  double frame = 0;
  Tracked<double, on_animated> frame_speed{this, 1};

  // Look
  double depth = 0;  // the largest is drawn first; of equal ones, the older instance
  double draw_scale_x = 1, draw_scale_y = 1;  // on top of the scale, for the picture only
  double angle = 0;                           // degrees, counter-clockwise
  double alpha = 1;
  Colour tint = white;
  Tracked<bool, on_seen> visible{this, true};  // if false, `draw` and `draw_screen` do not run

  bool persistent = false;  // comes along into the next room
  std::array<Alarm, 12> alarms;

  // Handlers. A kind inherits those that it does not write anew, and its own may call the parent's. Other code may
  // call the handlers of a live instance, too.
  virtual void create() {}
  virtual void begin_step() {}
  virtual void alarm(int /*which*/) {}
  virtual void step() {}
  virtual void end_step() {}
  virtual void animation_end() {}  // the animation has just wrapped
  virtual void destroyed() {}      // runs in `destroy`; other code may call it for its effects alone
  virtual void clean_up() {}       // runs whichever way the instance goes
  virtual void game_start() {}
  virtual void room_start() {}
  virtual void room_end() {}
  virtual void draw() { draw_self(); }
  virtual void draw_screen() {}  // over the world; places count from the picture's corner
  void draw_self();

  // Kind and identity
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
  std::uint64_t birth() const { return birth_; }  // a newer instance has a higher one
  bool placed() const { return id_.number() >> 63; }  // by a room file, whose identities have the top bit

  // Life
  bool alive() const { return alive_; }
  bool asleep() const { return asleep_; }
  bool frozen() const { return frozen_; }
  bool awake() const { return alive_ && !asleep_ && !frozen_; }

  // `at_last_frame` is true as long as the last picture shows, about three frames at a speed of 0.35. `animation_end`
  // runs once.
  int frames() const { return sprite->frames; }
  int picture() const { return static_cast<int>(std::floor(frame + tolerance)); }  // the number of the one that shows
  bool at_last_frame() const { return picture() == frames() - 1; }
  void show(Sprite look) { sprite = look; frame = 0; }  // from its first picture on

  // The collision box in the room, for the instance's own or another place, which is rounded to a whole pixel. Empty
  // if the mask has no box. A symmetric box stays where it is when it is mirrored.
  Box box() const { return box_at(x, y); }
  Box box_at(double at_x, double at_y) const {
    const Box& shape = own_shape();
    return shape.empty() ? Box{} : shape.moved(pixel(at_x), pixel(at_y));
  }

  // The instances that this one's box would overlap at a place, never itself. `touching` gives the oldest, or nullptr.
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

  // True if the whole box lies outside the area, which `margin` widens. An instance without a box counts as one pixel.
  bool outside(const Box& area) const;
  bool outside_room(int margin = 0) const;
  bool outside_view(int margin = 0) const;
  Box extent() const;  // the box or, if there is none, that pixel

  // Sets a field by its name in a room file. False if the kind has no field of that name, see FIELDS.
  virtual bool set_field(std::string_view field, const FieldText& text);
  // The mistake in the room file that keeps this instance from working: "has no content". See `room_complaints`.
  virtual std::string complaint() const { return {}; }

  // FIELDS, TOUCHES and TOUCHED_BY replace these in the kinds that have them.
  static constexpr const char* own_fields = "";
  static void add_touches(Kind&) {}
  static void add_touched_by() {}

 private:  // the world's own notes, which no kind needs
  friend struct World;
  friend class AnyRef;
  friend class Alarm;
  template <class T, unsigned changes>
  friend class Tracked;
  friend void put_to_sleep(Instance&);
  friend void wake(Instance&);
  friend void freeze(Instance&);
  friend void thaw(Instance&);

  void put_on_lists(unsigned wanted);  // bits of Upkeep; nothing happens for those on which it is already
  const Box& own_shape() const {
    if (reshaped_) find_shape();
    return shape_;
  }
  void find_shape() const;

  Id id_;
  std::uint64_t birth_ = 0;
  std::uint32_t slot_ = 0;  // 0: not in the world yet
  std::uint8_t listed_ = 0;  // bits of Upkeep: the lists on which it is
  bool alive_ = true, asleep_ = false, frozen_ = false;
  bool ending_ = false;  // its last handlers run, or have run
  mutable bool reshaped_ = true;  // `shape_` has to be measured again
  mutable Box shape_;             // the collision box, counted from x and y
};

template <class T, unsigned changes>
void Tracked<T, changes>::changed() {
  constexpr unsigned lists = changes & ~new_shape;
  if (changes & new_shape) owner_->reshaped_ = true;
  if ((owner_->listed_ & lists) != lists) owner_->put_on_lists(lists);
}

// ---- Life --------------------------------------------------------------------------------------

// Makes an instance and runs its `create`. It takes part from the next phase on: an instance that is made in a `step`
// gets touches and `end_step` in the same frame, and its first `step` in the next.
Instance& make(Kind& kind, double x, double y);
template <class T>
T& make(double x, double y) { return static_cast<T&>(make(T::kind, x, y)); }
template <class T>
T& make() { return make<T>(0, 0); }

// `destroy` runs `destroyed` and `clean_up`. `remove`, the end of a room and a restart run `clean_up` only.
// From then on no search finds the instance, nothing touches it, and it is not drawn. A handler that is running goes on
// to its end, and the fields can be read and written until the frame ends. An instance may destroy itself in `create`:
// `make` still returns it.
void destroy(Instance& instance);
void remove(Instance& instance);
template <class T>
void destroy_all();

// An instance can be asleep (far from the view), frozen (by a pause, a loading screen, a lost pad), or both. Either
// stops its handlers, alarms and animation at once. It is not drawn, and neither searches nor touches find it.
void put_to_sleep(Instance& instance);
void wake(Instance& instance);

// Freezes all instances but those of the spared kinds, and returns what it has frozen, for `thaw`. An instance that is
// frozen already is left to whoever froze it. One that is made afterwards is not frozen.
using Frozen = std::vector<AnyRef>;
Frozen freeze_all_but(const std::vector<const Kind*>& spared);
void freeze(Instance& instance);
void thaw(Instance& instance);
void thaw(Frozen& frozen);  // thaws all of them and empties the list

// ---- Finding -----------------------------------------------------------------------------------
// All searches include child kinds, skip instances that are asleep or frozen, and give the oldest first.

// The instances of a kind, for a loop. It visits those that existed when it began, but for those destroyed meanwhile.
template <class T>
All<T> all();
KindWalk all(const Kind& kind);

int count(const Kind& kind);
Instance* nth(const Kind& kind, int place);
Instance* nearest(const Kind& kind, double x, double y);  // by the distance to its origin
Instance* find(Id id);                                    // also asleep
const std::vector<Instance*>& everyone_to_draw();         // all that are awake and visible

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

// ---- Finding by place --------------------------------------------------------------------------

// The oldest instance whose box meets an area, and all of them. `but` is never found. A loop over what `all_in` returns
// skips instances that were destroyed meanwhile.
Instance* first_in(const Box& box, const Kind& kind, const Instance* but = nullptr);
MatchList all_in(const Box& box, const Kind& kind, const Instance* but = nullptr);
// The instance that is met first on the way from `from` to `to`.
Instance* first_on_line(Point from, Point to, const Kind& kind, const Instance* but = nullptr);
bool any_on_line(Point from, Point to, const Kind& kind, const Instance* but = nullptr);
Instance* first_in_triangle(Point a, Point b, Point c, const Kind& kind);

// The oldest T whose box covers this pixel.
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

long overlap_tests();  // how many boxes were compared so far, for benchmarks

double distance(const Instance& a, const Instance& b);      // between origins
double box_distance(const Instance& a, const Instance& b);  // between boxes, 0 when they touch

// ---- The frame ---------------------------------------------------------------------------------

// The phases of a frame are begin step, alarms, step, touches, end step and animation. Each goes over all instances,
// the oldest first, before the next begins. Then comes a requested change of room, and then drawing.
void run_frame();
void empty_world();  // removes all instances, for restarts and tests

#include "engine/world/templates.h"
