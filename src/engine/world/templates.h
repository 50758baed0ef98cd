#pragma once
// The templates behind engine/world.h. That header includes this file at its end, and declares all that is used here.

// ---- The lists that searches return ------------------------------------------------------------

// A loop over a list of instances, which skips those that are not awake. It goes by their numbers in the list, as new
// instances may join a kind meanwhile, and visits only those that were there when it began.
template <class T>
class AwakeWalk {
 public:
  explicit AwakeWalk(const std::vector<Instance*>& list) : list_(list) {}
  struct End {};
  struct Walker {
    const std::vector<Instance*>& list;
    std::size_t place, end;
    T& operator*() const { return static_cast<T&>(*list[place]); }
    bool operator!=(End) const { return place < end; }
    Walker& operator++() {
      ++place;
      return skip_to_awake();
    }
    Walker& skip_to_awake() {
      while (place < end && !list[place]->awake()) ++place;
      return *this;
    }
  };
  Walker begin() const { return Walker{list_, 0, list_.size()}.skip_to_awake(); }
  End end() const { return {}; }

 private:
  const std::vector<Instance*>& list_;
};

class KindWalk : public AwakeWalk<Instance> {
 public:
  explicit KindWalk(const Kind& kind) : AwakeWalk(kind.members) {}
};
inline KindWalk all(const Kind& kind) { return KindWalk(kind); }

template <class T>
class All : public AwakeWalk<T> {
 public:
  All() : AwakeWalk<T>(T::kind.members) {}
};
template <class T>
All<T> all() { return {}; }

template <class T>
void destroy_all() {
  for (auto& instance : all<T>()) destroy(instance);
}

// The instances that a search by place has found, oldest first.
class MatchList {
 public:
  MatchList();
  MatchList(MatchList&&) noexcept = default;
  MatchList& operator=(MatchList&&) = delete;
  ~MatchList();  // keeps its storage for the next search
  std::vector<Instance*> found;
};
template <class T>
class Matches {
 public:
  explicit Matches(MatchList&& list) : list_(std::move(list)) {}
  auto begin() const { return AwakeWalk<T>(list_.found).begin(); }
  auto end() const { return AwakeWalk<T>(list_.found).end(); }
  std::size_t size() const { return list_.found.size(); }  // also counts those that a loop skips by now
  bool empty() const { return list_.found.empty(); }
  T& operator[](std::size_t place) const { return static_cast<T&>(*list_.found[place]); }

 private:
  MatchList list_;
};

template <class T>
T* Instance::touching(double at_x, double at_y) const {
  return static_cast<T*>(first_in(box_at(at_x, at_y), T::kind, this));
}
template <class T>
Matches<T> Instance::all_touching(double at_x, double at_y) const {
  return Matches<T>(all_in(box_at(at_x, at_y), T::kind, this));
}

// ---- How a kind registers what its class has ---------------------------------------------------

template <class T>
Instance* build_kind() { return new T; }

template <class T>
void describe_kind(Kind& kind) {
  // The type of &T::step names the class that defines `step`. If that is Instance, the kind has no such handler.
  auto look_for = [&kind](auto mine, auto plain, Handles handler) {
    if (!std::is_same_v<decltype(mine), decltype(plain)>) kind.handlers |= handler;
  };
  look_for(&T::begin_step, &Instance::begin_step, handles_begin_step);
  look_for(&T::step, &Instance::step, handles_step);
  look_for(&T::end_step, &Instance::end_step, handles_end_step);
  look_for(&T::draw, &Instance::draw, handles_draw);
  look_for(&T::draw_screen, &Instance::draw_screen, handles_draw_screen);
  look_for(&T::animation_end, &Instance::animation_end, handles_animation_end);
  // The same test for what TOUCHES, TOUCHED_BY and FIELDS add to a class: without them it has that of its parent.
  if (&T::add_touches != &T::Parent::add_touches) T::add_touches(kind);
  if (&T::add_touched_by != &T::Parent::add_touched_by) T::add_touched_by();
  if (T::own_fields != T::Parent::own_fields) kind.fields = T::own_fields;
}

// TOUCHES: the kind itself searches for its partners. TOUCHED_BY: each partner searches for it.
template <class Self, class Partner>
void run_touch(Instance& self, Instance& partner) { static_cast<Self&>(self).touch(static_cast<Partner&>(partner)); }
template <class Self, class Partner>
void run_touched(Instance& partner, Instance& self) { run_touch<Self, Partner>(self, partner); }

void add_touch_row(Kind& kind, TouchRow row);        // replaces a parent's row for the same partner
void add_touched_row(Kind& searcher, TouchRow row);  // adds it to that kind and its children
template <class Self, class... Partners>
void add_touch_rows(Kind& kind) { (add_touch_row(kind, {&Partners::kind, run_touch<Self, Partners>}), ...); }
template <class Self, class... Partners>
void add_touched_rows() { (add_touched_row(Partners::kind, {&Self::kind, run_touched<Self, Partners>}), ...); }
