// What he sees at full speed, in all played runs: how much of his way, and whether the HUD hangs over him.
#include "engine/files.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"
#include "tools/rooms/runs.h"

namespace {

struct Sight {
  double frames = 0, covered = 0, fast = 0, lead = 0;

  Sight() {
    const Stage tidies_up(TerrainText{"#"});
    for (const auto& level : std::filesystem::directory_iterator(files::data("rooms"))) {
      if (!level.is_directory()) continue;
      for (const PlayedRun& run : runs_of(level.path().filename().string()))
        for (const Leg& leg : play_run(run))
          frames += leg.frames, covered += leg.covered, fast += leg.fast, lead += leg.lead;
    }
  }
};
const Sight& sight() {
  static const Sight sight;
  return sight;
}

const Figure sight_figures[] = {
    at_least(47, "px that the view is ahead of him at mach 3, on average", [] { return sight().lead / sight().fast; }),
    at_most(1500, "frames of a million in which the HUD hangs over him",
            [] { return sight().covered / sight().frames * 1e6; }),
};

}  // namespace
