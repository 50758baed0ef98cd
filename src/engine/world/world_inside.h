#pragma once
// The data of the world, shared by the files of this folder. No other file includes this.

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/world.h"
#include "engine/world/grid.h"

inline bool older(const Instance* a, const Instance* b) { return a->birth() < b->birth(); }

struct World {
  // A reference names its instance by a slot. `turn` counts the instances that the slot has held.
  struct Slot {
    Instance* instance = nullptr;
    std::uint32_t turn = 0;
  };
  std::vector<Slot> slots{1};  // slot 0 stays empty
  std::vector<std::uint32_t> free_slots;
  std::unordered_map<Id, Instance*> placed;
  std::vector<Instance*>& everyone = Instance::kind.members;  // by age; the dead stay on it until `bury`
  std::vector<Instance*> dead;
  std::vector<Kind*> kinds;
  std::uint64_t next_birth = 1;

  // The instances with a handler for the phase, by age.
  std::vector<Instance*> begin_steppers, steppers, end_steppers, touchers;
  // Each of these lists holds the instances that need one kind of work, in any order. `listed_` of an instance has the
  // bits of the lists on which it is. Before the phase that does the work, `keep_needed` tidies up its list.
  std::vector<Instance*> moved;     // bit on_moved
  std::vector<Instance*> animated;  // bit on_animated
  std::vector<Instance*> seen;      // bit on_seen
  std::vector<Instance*> alarmed;   // bit on_alarmed
  std::vector<AnyRef> unstarted;  // frozen when this room began: they get their `room_start` when they thaw
  Grid grid;
  std::vector<std::vector<Instance*>> spare_lists;  // storage of MatchLists

  std::uint32_t take_free_slot();
  // Adds a new instance without running `create`. Without an id it gets a fresh one.
  Instance& add(Kind& kind, double x, double y, Id id = {});
  enum class Farewell { clean_up, destroyed_and_clean_up };  // the handlers that run at the end
  void end(Instance& instance, Farewell farewell = Farewell::clean_up);
  void mark_dead(Instance& instance);
  void bury();  // deletes the dead; only between frames
  void start_room(const std::vector<Instance*>& list);  // runs `room_start` for those of the list that are not asleep
  const Grid& update_grid();  // takes in all that has moved

  // Takes off a list all instances that are asleep or do not need its work any more. Returns the others, oldest first.
  template <class Needs>
  const std::vector<Instance*>& keep_needed(std::vector<Instance*>& list, Upkeep bit, Needs still_needs_it) {
    std::erase_if(list, [&](Instance* one) {
      const bool stays = one->awake() && still_needs_it(*one);
      if (!stays) one->listed_ &= ~bit;
      return !stays;
    });
    if (!std::is_sorted(list.begin(), list.end(), older)) std::sort(list.begin(), list.end(), older);
    return list;
  }

  // Runs a handler. If it throws an exception, the text of that then names the kind and the handler.
  template <class Act>
  static void run_handler(const Instance& one, const char* handler, Act act) {
    try {
      act();
    } catch (const std::exception& fault) {
      throw std::runtime_error(std::string(one.own_kind().name) + ", " + handler + ": " + fault.what());
    }
  }

  // Runs `act` for each instance that was on the list when the phase began and is awake when its turn comes.
  template <class Act>
  void phase(const char* handler, const std::vector<Instance*>& list, Act act) {
    for (std::size_t at = 0, end = list.size(); at < end; ++at)
      if (Instance& one = *list[at]; one.awake()) run_handler(one, handler, [&] { act(one); });
  }

  static World& now();
};

// The identity of a placed instance. The top bit marks it as placed, and the lowest 24 are the object's number in the
// room file.
inline constexpr std::uint64_t placed_bit = 1ull << 63;
Id placed_id(const std::string& room, int object);
inline int placed_object(Id id) { return static_cast<int>(id.number() & 0xFFFFFF); }

// Each file has a reference of its own: kinds and references are made before `main`, when one that belongs to another
// file might not be set yet.
static World& world = World::now();
