// Plays every file rooms/<level>/<name>.run.

#include "tools/rooms/runs.h"

#include "engine/files.h"
#include "tests/rooms/run_stage.h"

using Misses = std::vector<std::string>;

// level and name of a run: "entrance", "fast"
using RunName = std::pair<std::string, std::string>;
// Finds the runs by their place on disk: rooms/entrance/fast.run becomes {"entrance", "fast"}. The
// order in which a directory is read is unspecified, so the list is sorted to keep the order of
// the tests stable.
static std::vector<RunName> run_names() {
  std::vector<RunName> names;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(files::data("rooms")))
    if (const files::Path& file = entry.path(); file.extension() == ".run")
      names.emplace_back(file.parent_path().filename(), file.stem());
  std::ranges::sort(names);
  return names;
}

// Makes a new stage for each call, so that a test can play several runs without one starting in
// the world of another.
static Misses misses_of(const PlayedRun& run) {
  const RunStage stage;
  return misses(run, play_run(run));
}

struct Played : testing::TestWithParam<RunName> {};
TEST_P(Played, EndsAsItsFileSays) {
  const auto& [level, run] = GetParam();
  EXPECT_EQ(misses_of(run_named(level, run)), Misses{})
      << "To see the player's way: tools/room play " << level << ' ' << run << " ROOM out.png. "
      << "Mend the room or the run. If a new move begins with keys that the run presses, let it begin with others";
}
// A new .run file becomes a test without a change here, named like entrance_fast. GoogleTest takes
// only letters, digits and underscores in such names, so the names of the folder and the file must
// keep to these.
INSTANTIATE_TEST_SUITE_P(Runs, Played, testing::ValuesIn(run_names()),
                         [](const auto& one) { return one.param.first + "_" + one.param.second; });

TEST(Runs, ABrokenRunReportsThePlayersRoomPlaceAndState) {
  PlayedRun run{.level = "entrance", .name = "trial", .ends = {"toppins=1", "unhurt"}};
  run.lines = {{.place = "trial.run:3", .room = "entrance_1", .keys = "none*5"}};
  EXPECT_EQ(misses_of(run), Misses{"entrance/trial.run must end with toppins=1: it has 0"});
  run.lines.push_back({.place = "trial.run:4", .room = "entrance_2", .keys = "none"});
  EXPECT_EQ(misses_of(run), Misses{"trial.run:4: the player is in entrance_1 instead"});
  // Replaces the line for entrance_2, so that only the wait can fail. The place in the message is
  // left open below, and just its beginning and the state at its end are compared.
  run.lines.back() = {.place = "trial.run:4", .room = "entrance_1", .keys = "down>9000"};
  const std::string told = misses_of(run).at(0);
  EXPECT_TRUE(told.starts_with("trial.run:4: down>9000 waits in vain in entrance_1 at ") && told.ends_with(": crouch"))
      << told;
}

TEST(Runs, AMisspeltGiftIsReported) {
  const RunStage stage;
  EXPECT_THROW(play_run({.level = "entrance", .name = "trial", .given = {"prankstr"}}), std::runtime_error);
}

// The second way to entrance_2 takes a taunt and 77 frames longer. The next number drawn there
// must still be the same, and the wide range makes an equal number by accident very unlikely.
TEST(Runs, ChanceBeginsAnewInEachRoom) {
  const RunStage stage;
  auto luck_after = [](const char* keys) {
    PlayedRun run{.level = "entrance", .name = "trial"};
    run.lines = {{.room = "entrance_1", .keys = keys}, {.room = "entrance_2", .keys = "none"}};
    play_run(run);
    return chance.whole(0, 1 << 30);
  };
  EXPECT_EQ(luck_after("right+attack@entrance_2"), luck_after("taunt none*77 right+attack@entrance_2"));
}
