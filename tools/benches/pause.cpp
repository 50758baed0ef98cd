// To stop the world for a pause and to let it go on takes no longer than a frame of play.
#include "menus/pause.h"

#include "enemies/roster/walkers/slime.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"
#include "tools/benches/long_hall.h"

namespace {

// 2,000 instances, as a large room has them: most rest, some shine, a few walk about.
struct FullRoom {
  Stage stage{long_hall(200)};

  FullRoom() {
    constexpr int slimes = 60, toppings = 440, all = 2000;
    constexpr int far_from_player = 800;  // pixels
    for (int i = 0; i < slimes; ++i) make<obj_cheeseslime>(far_from_player + i * 90, 80);
    for (int i = 0; i < toppings; ++i) make<obj_collect>(far_from_player + i * 12, 0);
    stage.run(30);
    constexpr int in_a_row = 100, below_floor = 300, side = 2 * cell;
    for (int i = 0; count<Instance>() < all; ++i)
      make<obj_destroyable>(i % in_a_row * side, below_floor + i / in_a_row * side);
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
    Frozen world = scr_pause_deactivate_objects(pause);
    thaw(world);
  }
}
BENCHMARK(frame_of_a_full_room);
BENCHMARK(freeze_and_thaw);

const Figure freezing = at_most(1, "of a frame to freeze and thaw its room of 2,000",
                                [] { return ms("freeze_and_thaw") / ms("frame_of_a_full_room"); });

}  // namespace
