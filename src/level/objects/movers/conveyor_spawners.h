#pragma once
// What drops things onto conveyor belts, and what clears them away at the end.

#include <string>
#include <vector>

#include "engine/fields.h"
#include "engine/world.h"

std::vector<Kind*> conveyor_riders();  // what belts carry, unless a map has a list of its own

// Drops the kinds of its list in turn, beginning with the second.
struct obj_conveyorspawner : Instance {
  KIND(obj_conveyorspawner, Instance)
  FIELDS(objectlist, delaymax, dir)
  std::vector<Kind*> objectlist = conveyor_riders();
  int delaymax = 50;  // frames between two drops
  int dir = 1;        // the way its dash pads face: 1 is right

  obj_conveyorspawner();
  std::string complaint() const override;
  void step() override;

 private:
  int delay = 0;        // frames until the next drop
  std::size_t pos = 0;  // the place in the list of what it has dropped last
};
// Clears away whatever of the kinds in its list touches it.
struct obj_conveyordespawner : Instance {
  KIND(obj_conveyordespawner, Instance)
  FIELDS(objectlist)
  std::vector<Kind*> objectlist = conveyor_riders();
  obj_conveyordespawner();
  std::string complaint() const override;
  void step() override;
};
