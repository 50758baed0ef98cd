// Checks of the chateau that its played runs (rooms/chateau/) do not make. The king is the ghost that haunts its traps.
// A test also fails when keys wait in vain: for a state (`right?tumble`), an x (`right>2226`) or a room (`none@attic`).

#include "global.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/objects/toys/kingghost.h"
#include "tests/rooms/run_stage.h"

namespace {

constexpr const char *skittle_alley = "chateau_8", *attic = "chateau_9";
constexpr int on_the_lap = 3;  // the perfect run's third visit to the alley and to the attic
constexpr const char* kicked = "right+attack?tumble";  // by the king

struct Chateau : testing::Test {
  RunStage s;

  // Plays a run up to its nth visit to a room. Returns the keys with which it would go on there.
  std::string run_to(const char* run, std::string_view room, int visit = 1) {
    return play_up_to(run_named("chateau", run), room, visit).at(0).keys;
  }
};

TEST_F(Chateau, OneKickBowlsOverTenKnights) {
  run_to("perfect", skittle_alley);
  const int before = global.enemykilled;
  s.play(kicked).play("right>2226 left<200 right?mach3");  // down the alley and back
  EXPECT_EQ(global.enemykilled - before, 10);
}

TEST_F(Chateau, APlayerWhoFallsOffTheGalleryIsKickedOutAlsoOnALap) {
  run_to("perfect", skittle_alley, on_the_lap);
  s.play("right?tumble right@chateau_5");
}

TEST_F(Chateau, TheKingKicksAgainAfterAContinue) {
  const std::string down_to_the_alley = run_to("perfect", attic, on_the_lap);
  global.laps = 2;  // the chasers of this lap come along
  take_checkpoint(current_room());
  return_to_checkpoint();
  s.run(120).play(down_to_the_alley).play(kicked);
}

TEST_F(Chateau, JumpingOverTheTelevisionLeavesTheKingInIt) {
  const std::string over_the_television = run_to("fast", "chateau_4");
  bool on_air = false;
  s.play(over_the_television, [&](const obj_player1&) {
    const auto* king = first<obj_trapghost>();
    if (!king || !king->trapid || current_room() != "chateau_4") return;
    on_air = true;
    EXPECT_TRUE(king->trapid.get()->is<obj_tvtrap>()) << king->trapid->own_kind().name << " at " << king->trapid->x;
  });
  EXPECT_TRUE(on_air);
}

}  // namespace
