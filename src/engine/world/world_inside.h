#pragma once
// The world's own books, shared by world.cpp, asking.cpp and room.cpp. Nobody else includes this.

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/world.h"
#include "engine/world/grid.h"

inline bool older(const Instance* a, const Instance* b) { return a->age() < b->age(); }

struct World {
  struct Slot {
    Instance* instance = nullptr;
    std::uint32_t turn = 0;
  };
  std::vector<Slot> slots{1};  // slot 0 is nobody's
  std::vector<std::uint32_t> free_slots;
  std::unordered_map<Id, Instance*> placed;
  std::vector<Instance*>& everyone = Instance::kind.members;  // by age; the dead stay until `bury`
  std::vector<Instance*> dead;
  std::vector<Kind*> kinds;
  std::uint64_t next_age = 1;

  // Who has a handler for the phase, by age.
  std::vector<Instance*> begin_steppers, steppers, end_steppers, touchers;
  // Who stands on one of the Lists, in any order: `needed` sorts one and lets go of whom it does not need.
  std::vector<Instance*> moved, animated, seen, alarmed;
  std::vector<AnyRef> unstarted;  // were frozen as this room began, and have their `room_start` when they thaw
  Grid grid;
  std::vector<std::vector<Instance*>> spare_lists;  // storage of MatchLists

  // Puts a new one into the books without running `create`. An empty id: it gets a fresh one.
  Instance& add(Kind& kind, double x, double y, Id id = {});
  void end(Instance& instance, bool quietly = true);  // its last handlers, then it is gone
  void bury();                                        // frees the dead; only between frames
  void start_room(const std::vector<Instance*>& list);  // for all who are awake, also if one puts the next to sleep
  const Grid& grid_now();  // with everything that has moved since the last question in its new place

  template <class Test>
  const std::vector<Instance*>& needed(std::vector<Instance*>& list, Lists bit, Test test) {
    std::erase_if(list, [&](Instance* one) {
      const bool needed = one->awake() && test(*one);
      if (!needed) one->listed_ &= ~bit;
      return !needed;
    });
    if (!std::is_sorted(list.begin(), list.end(), older)) std::sort(list.begin(), list.end(), older);
    return list;
  }

  // A fault in a handler says whose it was.
  template <class Act>
  static void act_as(const Instance& one, const char* handler, Act act) {
    try {
      act();
    } catch (const std::exception& fault) {
      throw std::runtime_error(std::string(one.own_kind().name) + ", " + handler + ": " + fault.what());
    }
  }

  // Runs `act` for each of the list that lived when the phase began and is awake when its turn comes.
  template <class Act>
  void phase(const char* handler, const std::vector<Instance*>& list, Act act) {
    for (std::size_t at = 0, end = list.size(); at < end; ++at)
      if (Instance& one = *list[at]; one.awake()) act_as(one, handler, [&] { act(one); });
  }

  static World& now();
};

// The identity of a placed one. Its last 24 bits are its number in the room file.
Id placed_id(const std::string& room, int object);
inline int placed_object(Id id) { return static_cast<int>(id.number() & 0xFFFFFF); }

static World& world = World::now();
