#pragma once
// The data of the world, shared by the files of this folder. No other file includes this.

#include <algorithm>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/room_data.h"
#include "engine/world.h"
#include "engine/world/grid.h"

inline constexpr auto older = [](const Instance* a, const Instance* b) { return a->birth() < b->birth(); };

struct World {
  static World& get();

  std::vector<Kind*> kinds;
  std::vector<Instance*>& everyone = Instance::kind.members;  // by age; the dead stay on it until `bury`
  std::unordered_map<Id, Instance*> placed;                   // those that a room file places, without the dead
  std::vector<AnyRef> unstarted;  // frozen when this room began: they get their `room_start` when they thaw

  // A reference names its instance by a slot. `turn` counts the instances that the slot has held.
  struct Slot {
    Instance* instance = nullptr;
    std::uint32_t turn = 0;
  };
  std::vector<Slot> slots{1};  // slot 0 stays empty

  // The instances with a handler for the phase, by age
  std::vector<Instance*> begin_steppers, steppers, end_steppers, touchers;

  // The instances that need one kind of work, in any order. Each of them has the list's bit in its `listed_`.
  struct WorkList {
    const Upkeep bit;
    std::vector<Instance*> instances{};
  };
  WorkList moved{on_moved}, animated{on_animated}, seen{on_seen}, alarmed{on_alarmed};

  // Adds a new instance without running `create`. Without an id it gets a fresh one.
  Instance& add(Kind& kind, double x, double y, Id id = {});
  enum class Farewell { clean_up, destroyed_and_clean_up };  // the handlers that run at the end
  void end(Instance& instance, Farewell farewell = Farewell::clean_up);
  void bury();  // deletes the dead; only between frames
  void run_room_starts(const std::vector<Instance*>& list);  // an instance that is asleep gets none
  const Grid& update_grid();  // takes in all that has moved

  // Takes off a list all instances that are asleep or do not need its work any more. Returns the others, oldest first.
  template <class Needs>
  const std::vector<Instance*>& keep_needed(WorkList& list, Needs still_needs_it) {
    std::erase_if(list.instances, [&](Instance* one) {
      const bool stays = one->awake() && still_needs_it(*one);
      if (!stays) one->listed_ &= ~list.bit;
      return !stays;
    });
    if (!std::ranges::is_sorted(list.instances, older)) std::ranges::sort(list.instances, older);
    return list.instances;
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

 private:
  std::uint32_t take_free_slot();
  void mark_dead(Instance& instance);

  std::uint64_t next_birth_ = 1;
  std::vector<std::uint32_t> free_slots_;
  std::vector<Instance*> dead_;
  Grid grid_;
};

// The identity of a placed instance is made of its room and its number in the room file.
Id placed_id(const std::string& room, int object);
int placed_object(Id id);

// Makes the instances that the file of the current room places, and logs what is wrong with them, see placing.cpp.
void make_placed(const RoomData& room, const RoomScripts& scripts);
void log_complaints(const RoomData& room);

// Each file has a reference of its own: kinds and references are made before `main`, when one that belongs to another
// file might not be set yet.
static World& world = World::get();
