#pragma once
// For tests that watch a played run (rooms/<level>/<name>.run), or leave it half way.

#include "tests/stage.h"
#include "tools/rooms/runs.h"

// An empty stage. The run begins a game of its own on it, which is cleared away with the stage.
struct RunStage : Stage {
  RunStage() : Stage(TerrainText{"#"}) {}
};

// Plays a run up to its nth line in a room. Returns the lines that are left, from that one on.
inline std::vector<RunLine> play_up_to(PlayedRun run, std::string_view room, int visit = 1) {
  auto next = run.lines.begin();
  for (int visits = 0; next != run.lines.end(); ++next)
    if (next->room == room && ++visits == visit) break;
  const std::vector<RunLine> left(next, run.lines.end());
  run.lines.erase(next, run.lines.end());
  play_run(run);
  EXPECT_EQ(current_room().name(), room) << run.level << "/" << run.name << ".run should get there";
  return left;
}
