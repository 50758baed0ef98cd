#pragma once
// The world's own books, shared by world.cpp and room.cpp. Nobody else includes this.

#include <vector>

#include "engine/world.h"

struct World {
  struct Slot {
    Instance* instance = nullptr;
    std::uint32_t turn = 0;
  };
  std::vector<Slot> slots{1};  // slot 0 is nobody's
  std::vector<std::uint32_t> free_slots;
  std::vector<Instance*> everyone;  // by age; the dead stay until `bury`
  std::unordered_map<Id, Instance*> placed;

  // Who takes part in which phase, by age.
  std::vector<Instance*> begin_steppers, steppers, end_steppers, touchers;
  std::vector<Instance*> alarmed;  // whose alarms count
  std::vector<Instance*> dead;
  std::vector<Kind*> kinds;
  std::uint64_t next_age = 1, next_id = 1;

  // Puts a new one into the books without running `create`. An empty id: it gets a fresh one.
  Instance& add(Kind& kind, double x, double y, Id id = {});
  void end(Instance& instance, bool quietly = true);  // its last handlers, then it is gone
  void bury();                   // frees the dead; only between frames
  void take_in(Kind& kind);

  // Runs `act` for each of the list that lived when the phase began and is awake when its turn comes.
  template <class Act>
  void phase(std::vector<Instance*>& list, Act act) {
    for (std::size_t i = 0, end = list.size(); i < end; ++i)
      if (list[i]->awake()) act(*list[i]);
  }
  void alarm_phase();
  void touch_phase();
  void animation_phase();

  static World& now();
};

Id placed_id(const std::string& room, int object);
