// The player at full speed over hills, in a room full of things.
#include "player/core/player.h"

#include "frame/solids.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

TerrainText hills(int count) {
  TerrainText rows{"......", "......", "......", "./##\\.", "######"};
  for (std::string& row : rows) {
    const std::string hill = row;
    for (int i = 1; i < count; ++i) row += hill;
  }
  rows[0][0] = 'P';
  return rows;
}

// Blocks in the sky, which the player never touches: his step has to find the ground among them.
void hang_up_blocks() {
  constexpr int rows = 5, blocks_in_row = 300, gap_x = 38, gap_y = 64, lowest = -100;
  for (int row = 0; row < rows; ++row)
    for (int i = 0; i < blocks_in_row; ++i) make<obj_solid>(i * gap_x, lowest - row * gap_y);
}

struct RunOverHills {
  Stage stage{hills(60)};
  obj_player1& player = stage.player();

  RunOverHills() {
    hang_up_blocks();
    stage.run(30);  // until the player has landed
    for (int i = 0; i < 600; ++i) step_at_full_speed();  // what is only done once should not count
  }
  void step_at_full_speed() {
    player.state = states::mach3;
    player.hsp = player.movespeed = 20;
    begin_again_at_end();
    player.step();
  }
  // Plays whole frames, with everything that the player leaves behind: clouds, flames, sparks, copies.
  void play(int frames) {
    stage.hold(Key::right, Key::attack);
    for (int i = 0; i < frames; ++i) {
      player.supercharged = true;  // gives off sparks
      begin_again_at_end();
      stage.run(1);
    }
  }

 private:
  void begin_again_at_end() {
    constexpr double near_end = 10000, start_x = 100;
    if (player.x > near_end) player.x = start_x;
  }
};

void a_player_runs(benchmark::State& state) {
  RunOverHills run;
  for (auto _ : state) run.step_at_full_speed();
}
BENCHMARK(a_player_runs);

const Figure time_of_step = at_most(1, "% of a frame: the step of a player at 20 px a frame over hills",
                                    [] { return percent_of_frame("a_player_runs"); });

const Figure memory_of_run = count_at_most(0, "allocations in 300 frames of a run over hills, with sparks", [] {
  RunOverHills run;
  run.play(1200);  // until the memory for all effects has been taken
  return allocations([&] { run.play(300); });
});

}  // namespace
