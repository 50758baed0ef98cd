// Ten minutes of all that makes new things by itself: nothing may pile up.
#include "global.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/hazards/toxic.h"
#include "level/objects/movers/conveyors.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// How many more things there are in the tenth minute than in the second. The first one begins with an empty room.
double growth_in_ten_minutes() {
  const std::string air(60, '.');
  Stage stage({air, air, air, air, air, air, air, ".P" + air.substr(2), "####" + air.substr(4)});
  // One belt ends in a despawner, the other one over the pit.
  for (int left : {256, 1024}) {
    make<obj_railh2>(left, 256).scale_x = 16;
    make<obj_conveyorspawner>(left + 80, 128);
  }
  make<obj_conveyordespawner>(700, 192);
  make<obj_risingboilingsauce>(1700, 256).scale_x = 4;
  make<obj_toxicbutton>(32, 224);  // under the player, who never leaves it
  make<obj_toxicspray>(128, 32);
  global.panic = true;

  // The most there are in a minute: they come and go.
  constexpr int minute = 60 * 60;  // frames
  std::array<std::size_t, 10> most{};
  for (std::size_t& things : most)
    for (int frame = 0; frame < minute; ++frame) {
      stage.run(1);
      things = std::max(things, Instance::kind.members.size());
    }
  std::printf("Instances in each of ten minutes:");
  for (std::size_t things : most) std::printf(" %zu", things);
  std::puts("");
  return static_cast<double>(most.back()) - static_cast<double>(most[1]);
}
const Figure soak = counted(2, "things more after ten minutes of conveyors, sauce and clouds", growth_in_ten_minutes);

}  // namespace
