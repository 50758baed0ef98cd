#pragma once
// For tests that watch a played run (rooms/<level>/<name>.run), or leave it half way.

#include <algorithm>

#include "tests/stage.h"
#include "tools/rooms/runs.h"

// An empty stage. The run begins a game of its own on it, which is cleared away with the stage.
struct RunStage : Stage {
  RunStage() : Stage(TerrainText{"#"}) {}
};

// The line that the run plays at its nth visit to a room
inline auto line_of_visit(PlayedRun& run, std::string_view room, int visit) {
  return std::ranges::find_if(run.lines, [&](const RunLine& line) { return line.room == room && --visit == 0; });
}

// Plays a run up to its nth visit to a room. Returns the lines that are left, from that visit on.
inline std::vector<RunLine> play_up_to(PlayedRun run, std::string_view room, int visit = 1) {
  const auto next = line_of_visit(run, room, visit);
  const std::vector<RunLine> left(next, run.lines.end());
  run.lines.erase(next, run.lines.end());
  play_run(run);
  EXPECT_EQ(current_room().name(), room) << run.level << "/" << run.name << ".run should get there";
  return left;
}
