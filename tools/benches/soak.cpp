// Ten minutes of all that makes new things by itself: nothing may pile up.
#include <algorithm>
#include <array>
#include <cstdio>

#include "global.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/hazards/toxic.h"
#include "level/objects/movers/conveyor_spawners.h"
#include "level/objects/movers/conveyors.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// Fills the pit beside the player's floor: one belt ends in a despawner, the other lets things fall, and sauce rises.
void fill_pit() {
  constexpr int floor = 8 * cell, belt_cells = 16, first_belt = 256, second_belt = 1024;
  for (int left : {first_belt, second_belt}) {
    make<obj_railh2>(left, floor).scale_x = belt_cells;
    make<obj_conveyorspawner>(left + 80, floor - 4 * cell);
  }
  constexpr int end_of_first_belt = 700, behind_second_belt = 1700;
  make<obj_conveyordespawner>(end_of_first_belt, floor - 2 * cell);
  make<obj_risingboilingsauce>(behind_second_belt, floor).scale_x = 4;
}

// How many more things there are in the tenth minute than in the second. The first one begins with an empty room.
double growth_in_ten_minutes() {
  const std::string air(60, '.');
  Stage stage({air, air, air, air, air, air, air, ".P" + air.substr(2), "####" + air.substr(4)});
  fill_pit();
  make<obj_toxicbutton>(cell, 7 * cell);  // under the player, who never leaves it
  make<obj_toxicspray>(4 * cell, cell);
  global.panic = true;

  constexpr int minute = 60 * 60;  // frames
  std::array<std::size_t, 10> most{};  // instances at once, in each of ten minutes: they come and go
  for (std::size_t& things : most)
    for (int frame = 0; frame < minute; ++frame) {
      stage.run(1);
      things = std::max(things, Instance::kind.members.size());
    }
  std::printf("Instances in each of ten minutes:");  // shows when they pile up
  for (std::size_t things : most) std::printf(" %zu", things);
  std::puts("");
  return static_cast<double>(most.back()) - static_cast<double>(most[1]);
}
constexpr int usual_difference = 2;  // between two minutes, as things come and go
const Figure soak = count_at_most(usual_difference, "things more after ten minutes of conveyors, sauce and clouds",
                                  growth_in_ten_minutes);

}  // namespace
