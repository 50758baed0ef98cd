#pragma once
// For tests that watch a played run (rooms/<level>/<name>.run), or leave it half way.

#include "tests/stage.h"
#include "tools/rooms/runs.h"

// An empty stage. The run begins a game of its own on it, which is cleared away with the stage.
struct RunStage : Stage {
  RunStage() : Stage(TerrainText{"#"}) {}

  // Plays a run up to its nth line in a room. Returns the lines that are left, from that one on.
  static std::vector<RunLine> play_up_to(const PlayedRun& run, std::string_view room, int visit = 1) {
    std::vector<RunLine> left = run.lines;
    int visits_left = visit;
    play_run(run, [&](const RunLine& line) {
      if (line.room == room) --visits_left;
      if (visits_left == 0) return false;  // ends the run
      left.erase(left.begin());
      return true;
    });
    EXPECT_EQ(current_room().name(), room) << run.level << "/" << run.name << ".run should get there";
    return left;
  }
};
