// The player at full speed over hills, in a room full of things.
#include "player/core/player.h"

#include "frame/solids.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

struct Hills {
  static TerrainText rows() {
    TerrainText rows{"P.....", "......", "......", "./##\\.", "######"};
    for (std::string& row : rows)
      for (int i = 1; i < 60; ++i) row += i == 1 && row[0] == 'P' ? "......" : row.substr(row.size() - 6);
    return rows;
  }
  Stage stage{rows()};
  obj_player1& player = stage.player();

  Hills() {
    for (int i = 0; i < 1500; ++i) make<obj_solid>(i % 300 * 38, -100 - i / 300 * 64);
    stage.run(30);
    for (int i = 0; i < 600; ++i) run();
  }
  void run() {
    player.state = states::mach3;
    player.hsp = player.movespeed = 20;
    if (player.x > 11000) player.x = 100;
    player.step();
  }
};

void a_player_runs(benchmark::State& state) {
  Hills hills;
  for (auto _ : state) hills.run();
}
BENCHMARK(a_player_runs);
const Figure step = at_most(1, "% of a frame: the step of a player at 20 px a frame over hills",
                            [] { return percent_of_frame("a_player_runs"); });
// With everything that the player leaves behind: clouds, flames, sparks, copies
const Figure memory = counted(0, "allocations in 300 frames of a run over hills, with sparks", [] {
  Hills hills;
  const auto run = [&] {
    hills.player.supercharged = true;
    if (hills.player.x > 10000) hills.player.x = 100;
    hills.stage.run(1);
  };
  hills.stage.hold(Key::right, Key::attack);
  for (int i = 0; i < 1200; ++i) run();
  return double(allocations([&] {
    for (int i = 0; i < 300; ++i) run();
  }));
});

}  // namespace
