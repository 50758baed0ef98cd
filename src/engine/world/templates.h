#pragma once
// The templates behind engine/world.h. That header includes this file at its end, and declares all that is used here.

// ---- The lists that searches return ------------------------------------------------------------
// `all` returns a walk over the kind's own list of members, a search by place a list that it has filled.

// Walks over the members of a kind by their number in the list, because a loop may add members.
class KindWalk {
 public:
  explicit KindWalk(const Kind& kind) : kind_(&kind) {}
  struct End {};
  struct Walker {
    const Kind* kind;
    std::size_t place, end;
    Instance& operator*() const { return *kind->members[place]; }
    Walker& operator++() {
      ++place;
      return skip_to_awake();
    }
    bool operator!=(End) const { return place < end; }
    Walker& skip_to_awake() {
      while (place < end && !kind->members[place]->awake()) ++place;
      return *this;
    }
  };
  Walker begin() const { return Walker{kind_, 0, kind_->members.size()}.skip_to_awake(); }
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
    Walker& operator++() {
      KindWalk::Walker::operator++();
      return *this;
    }
  };
  Walker begin() const { return {KindWalk::begin()}; }
};
template <class T>
All<T> all() { return {}; }
inline KindWalk all(const Kind& kind) { return KindWalk(kind); }

// The instances that a search has found, oldest first. A loop over them skips those destroyed meanwhile.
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
  struct Walker {
    Instance* const* at;
    Instance* const* end;
    T& operator*() const { return static_cast<T&>(**at); }
    Walker& operator++() {
      ++at;
      return skip_to_awake();
    }
    bool operator!=(const Walker& other) const { return at != other.at; }
    Walker& skip_to_awake() {
      while (at != end && !(*at)->awake()) ++at;
      return *this;
    }
  };
  Walker begin() const { return Walker{list_.found.data(), past_last()}.skip_to_awake(); }
  Walker end() const { return {past_last(), past_last()}; }
  std::size_t size() const { return list_.found.size(); }
  bool empty() const { return list_.found.empty(); }
  T& operator[](std::size_t place) const { return static_cast<T&>(*list_.found[place]); }

 private:
  Instance* const* past_last() const { return list_.found.data() + list_.found.size(); }
  MatchList list_;
};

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
  look_for(&T::alarm, &Instance::alarm, handles_alarm);
  // The same test for what TOUCHES, TOUCHED_BY and FIELDS add to a class: without them it has that of its parent.
  if (&T::add_touches != &T::Parent::add_touches) T::add_touches(kind);
  if (&T::add_touched_by != &T::Parent::add_touched_by) T::add_touched_by();
  if (T::own_fields != T::Parent::own_fields) kind.fields = T::own_fields;
}

void add_touch_row(Kind& kind, TouchRow row);  // replaces a parent's row for the same partner
template <class Self, class... Partners>
void add_touch_rows(Kind& kind) {
  (add_touch_row(kind, {&Partners::kind,
                        [](Instance& self, Instance& partner) {
                          static_cast<Self&>(self).touch(static_cast<Partners&>(partner));
                        }}),
   ...);
}

void add_touched_row(Kind& partner, TouchRow row);  // adds it to that kind and its children
template <class Self, class... Partners>
void add_touched_rows() {
  (add_touched_row(Partners::kind, {&Self::kind,
                                    [](Instance& partner, Instance& self) {
                                      static_cast<Self&>(self).touch(static_cast<Partners&>(partner));
                                    }}),
   ...);
}

// ---- Searches from an instance -----------------------------------------------------------------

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
