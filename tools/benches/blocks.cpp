// Resting blocks cost no time: whatever breaks them searches for them.
#include "level/objects/blocks/special_blocks.h"

#include "global.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/space_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/hazards/toxic.h"
#include "level/objects/hazards/traps.h"
#include "level/objects/movers/conveyors.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

void play_among(benchmark::State& state, int blocks) {
  const std::string air(120, '.');
  Stage stage({air, air, air, "P" + air.substr(1), std::string(120, '#')});
  Kind* const kinds[] = {&obj_destroyable::kind, &obj_destroyable2::kind, &obj_secretbigblock::kind,
                         &obj_metalblock::kind,  &obj_rockblock::kind,    &obj_iceblock::kind,
                         &obj_marbleblock::kind, &obj_destroyable3::kind, &obj_tntblock::kind,
                         &obj_spike::kind,       &obj_mine::kind,         &obj_minipillar::kind,
                         &obj_spaceblock::kind,  &obj_railh::kind,        &obj_electricwall::kind};
  for (int i = 0; i < blocks; ++i) make(*kinds[i % std::size(kinds)], i % 60 * 64, 300 + i / 60 * 64);
  stage.hold(Key::right, Key::attack).run(60);
  for (auto _ : state) run_frame();
}
void among_few_blocks(benchmark::State& state) { play_among(state, 30); }
void among_many_blocks(benchmark::State& state) { play_among(state, 3000); }
BENCHMARK(among_few_blocks);
BENCHMARK(among_many_blocks);

const Figure resting = at_most(1.2, "times the frame with 30 blocks when 3,000 rest",
                               [] { return ms("among_many_blocks") / ms("among_few_blocks"); });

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
