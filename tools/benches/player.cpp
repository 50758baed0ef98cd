// The player at full speed over hills, in a room full of things.
#include "player/core/player.h"

#include "frame/solids.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

struct Hills {
  static TerrainText rows() {
    constexpr int hills = 60;
    TerrainText rows{"......", "......", "......", "./##\\.", "######"};
    for (std::string& row : rows) {
      const std::string hill = row;
      for (int i = 1; i < hills; ++i) row += hill;
    }
    rows[0][0] = 'P';
    return rows;
  }
  Stage stage{rows()};
  obj_player1& player = stage.player();

  Hills() {
    // Blocks in the sky, which the player never touches: his step has to find the ground among them.
    constexpr int rows = 5, blocks_in_row = 300;
    constexpr int gap_x = 38, gap_y = 64, lowest = -100;  // pixels
    for (int row = 0; row < rows; ++row)
      for (int i = 0; i < blocks_in_row; ++i) make<obj_solid>(i * gap_x, lowest - row * gap_y);
    stage.run(30);  // until the player has landed
    constexpr int warm_up = 600;
    for (int i = 0; i < warm_up; ++i) step_at_full_speed();
  }
  void step_at_full_speed() {
    player.state = states::mach3;
    player.hsp = player.movespeed = 20;
    begin_again_at_end();
    player.step();
  }
  void begin_again_at_end() {
    constexpr double near_end = 10000, start_x = 100;
    if (player.x > near_end) player.x = start_x;
  }
};

void a_player_runs(benchmark::State& state) {
  Hills hills;
  for (auto _ : state) hills.step_at_full_speed();
}
BENCHMARK(a_player_runs);

const Figure time_of_step = at_most(1, "% of a frame: the step of a player at 20 px a frame over hills",
                                    [] { return percent_of_frame("a_player_runs"); });

// With everything that the player leaves behind: clouds, flames, sparks, copies
const Figure memory_of_run = counted(0, "allocations in 300 frames of a run over hills, with sparks", [] {
  Hills hills;
  const auto run = [&](int frames) {
    for (int i = 0; i < frames; ++i) {
      hills.player.supercharged = true;  // gives off sparks
      hills.begin_again_at_end();
      hills.stage.run(1);
    }
  };
  hills.stage.hold(Key::right, Key::attack);
  constexpr int warm_up = 1200;  // until the memory for all effects has been taken
  run(warm_up);
  return double(allocations([&] { run(300); }));
});

}  // namespace
