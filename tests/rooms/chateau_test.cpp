// Checks of the chateau that its played runs (rooms/chateau/) do not make

#include <ranges>

#include "global.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/objects/toys/kingghost.h"
#include "tests/stage.h"
#include "tools/rooms/runs.h"

namespace {

constexpr const char* kicked = "right+attack?tumble";

struct Chateau : testing::Test {
  Stage s{TerrainText{"#"}};

  // Plays a run up to its nth visit to a room. The default room is the skittle alley.
  void run_to(const char* run, int visit, std::string_view room = "chateau_8") {
    play_run(run_named("chateau", run), [&](const RunLine& line) { return line.room != room || --visit > 0; });
    ASSERT_EQ(current_room().name(), room);
  }
};

TEST_F(Chateau, OneKickBowlsOverTenKnights) {
  run_to("perfect", 1);
  const int before = global.enemykilled;
  s.play(kicked).play("right>2226 left<200 right?mach3");
  EXPECT_EQ(global.enemykilled - before, 10);
}

TEST_F(Chateau, APlayerWhoFallsOffTheGalleryIsKickedOutAlsoOnALap) {
  run_to("perfect", 3);
  s.play("right?tumble right@chateau_5");
}

TEST_F(Chateau, TheKingKicksAgainAfterAContinue) {
  run_to("perfect", 3, "chateau_9");
  global.laps = 2;
  take_checkpoint(current_room());
  return_to_checkpoint();
  const PlayedRun run = run_named("chateau", "fast");
  const auto off_the_attic = std::ranges::find(run.lines | std::views::reverse, "chateau_9", &RunLine::room);
  s.run(120).play(off_the_attic->keys).play(kicked);
}

TEST_F(Chateau, JumpingOverTheTelevisionLeavesTheKingInIt) {
  run_to("fast", 1, "chateau_4");
  const PlayedRun run = run_named("chateau", "fast");
  const auto line = std::ranges::find(run.lines, "chateau_4", &RunLine::room);
  bool on_air = false;
  s.play(line->keys, [&](const obj_player1&) {
    const auto* king = first<obj_trapghost>();
    if (!king || !king->trapid || current_room() != "chateau_4") return;
    on_air = true;
    EXPECT_TRUE(king->trapid.get()->is<obj_tvtrap>()) << king->trapid->own_kind().name << " at " << king->trapid->x;
  });
  EXPECT_TRUE(on_air);
}

}  // namespace
