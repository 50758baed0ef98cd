#pragma once
// Three ways to remember an instance: its identity, a list of identities, and a reference to it.

#include <cstddef>
#include <cstdint>
#include <unordered_map>
#include <vector>

class Instance;
struct Kind;

// Identifies an instance, also after it is gone. No identity is used twice in a run of the program. An instance that
// a room file places has the same identity on every visit, and none made by code ever shares it.
class Id {
 public:
  constexpr Id() = default;
  constexpr explicit Id(std::uint64_t number) : number_(number) {}
  constexpr explicit operator bool() const { return number_ != 0; }
  constexpr auto operator<=>(const Id&) const = default;
  constexpr std::uint64_t number() const { return number_; }

 private:
  std::uint64_t number_ = 0;
};
template <>
struct std::hash<Id> {
  std::size_t operator()(Id id) const noexcept { return id.number() * 0x9E3779B97F4A7C15u; }
};

// A list of identities in the order in which they were added, each once. An identity stays on it when its instance
// is gone. `holds` takes constant time.
class IdList {
 public:
  bool add(Id id);  // false if it was there already
  bool drop(Id id);
  bool holds(Id id) const { return place_.contains(id); }
  void clear() { *this = {}; }
  std::size_t size() const { return place_.size(); }
  bool empty() const { return place_.empty(); }
  std::vector<Id> ids() const;

 private:
  std::vector<Id> order_;  // a dropped identity leaves a gap; many gaps are closed at once
  std::unordered_map<Id, std::uint32_t> place_;  // of each identity in `order_`
};

// A reference to an instance, which stays safe when the instance is gone. It tests false once the instance is gone,
// asleep or frozen. An instance that is asleep can still be changed and woken through it.
class AnyRef {
 public:
  AnyRef() = default;
  AnyRef(const Instance* instance);
  AnyRef(const Instance& instance) : AnyRef(&instance) {}

  explicit operator bool() const;  // alive and awake
  bool exists() const;             // alive, awake or not
  Instance* get() const;           // nullptr once it is gone; a destroyed one lasts until the frame ends
  void reset() { *this = {}; }
  bool operator==(const AnyRef&) const = default;

 protected:
  Instance* get_or_throw(const Kind& kind) const;  // a std::logic_error that names the kind

 private:
  std::uint32_t slot_ = 0;
  std::uint32_t turn_ = 0;  // which of the instances that have had this slot
};

template <class T>
class Ref : public AnyRef {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(const T* instance) : AnyRef(instance) {}
  Ref(const T& instance) : AnyRef(instance) {}

  T* get() const { return static_cast<T*>(AnyRef::get()); }
  T* operator->() const { return static_cast<T*>(get_or_throw(T::kind)); }
  T& operator*() const { return *operator->(); }
};
