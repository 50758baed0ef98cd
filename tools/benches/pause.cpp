// A pause costs less than a frame.
#include "menus/pause.h"

#include "enemies/roster/walkers/slime.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// 2,000 instances, as a large room has them: most rest, some shine, a few walk about.
struct FullRoom {
  const std::string air = std::string(200, '.');
  Stage stage{{air, air, air, "P" + air.substr(1), std::string(200, '#')}};

  FullRoom() {
    constexpr int away = 800;  // pixels from the player to the first
    for (int slime = 0; slime < 60; ++slime) make<obj_cheeseslime>(away + slime * 90, 80);
    for (int topping = 0; topping < 440; ++topping) make<obj_collect>(away + topping * 12, 0);
    stage.run(30);
    constexpr int in_a_row = 100, below_floor = 300, side = 2 * cell;
    for (int block = 0; count<Instance>() < 2000; ++block)
      make<obj_destroyable>(block % in_a_row * side, below_floor + block / in_a_row * side);
  }
};

void frame_of_a_full_room(benchmark::State& state) {
  FullRoom room;
  for (auto _ : state) room.stage.run(1);
}
void freeze_and_thaw(benchmark::State& state) {
  FullRoom room;
  auto& pause = make<obj_pause>();
  for (auto _ : state) {
    Frozen stopped = scr_pause_deactivate_objects(pause);
    thaw(stopped);
  }
}
BENCHMARK(frame_of_a_full_room);
BENCHMARK(freeze_and_thaw);

const Figure freezing = at_most(1, "of a frame to freeze and thaw its room of 2,000",
                                [] { return ms("freeze_and_thaw") / ms("frame_of_a_full_room"); });

}  // namespace
