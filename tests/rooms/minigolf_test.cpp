// Checks of the golf club that its played runs (rooms/minigolf/) do not make

#include <map>

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/toys/golf/boards.h"
#include "level/objects/toys/golf/golf.h"
#include "tests/rooms/run_stage.h"

namespace {

bool in_picture(const Instance& one) {
  return one.x > view.x && one.x < view.x + view.width && one.y > view.y && one.y < view.y + view.height;
}

TEST(Minigolf, EachOfTheElevenHolesPaysFourHundred) {
  RunStage s;
  const PlayedRun run = run_named("minigolf", "perfect");
  begin_run(run);
  std::map<Id, int> paid;  // highest points of each tally, which pays them out bit by bit
  for (const RunLine& line : run.lines)
    s.play(line.keys, [&](const obj_player1&) {
      if (const auto* tally = first<obj_pizzaball_rank>())
        paid[tally->id()] = std::max(paid[tally->id()], tally->collect);
    });
  EXPECT_EQ(paid.size(), 11u) << "nine holes lie on the way, and two in secrets";
  for (const auto& [tally, points] : paid) EXPECT_EQ(points, 400);
}

TEST(Minigolf, APlayerWithThirtyStrokesPerHoleCanStillFinish) {
  const RunStage stage;
  std::map<std::string, int> strokes_in_room;
  const auto legs = play_run(run_named("minigolf", "slow"), [&](const RunLine&) {
    if (!global.panic) strokes_in_room[current_room().name()] = global.golfhit;  // on the way back nobody plays
    return true;
  });
  EXPECT_EQ(legs.back().fault, "");
  strokes_in_room.erase("minigolf_8");  // the room of the pillar, which has no hole
  EXPECT_EQ(strokes_in_room.size(), 7u) << "the run should have played in every room on the way in";
  for (const auto& [room, strokes] : strokes_in_room) EXPECT_GE(strokes, 30) << room;
}

TEST(Minigolf, TheMachineTakesOneStrokeAndKeepsBallAndPlayerInThePicture) {
  // However long the player waits before the machine
  for (int waits = 10; waits <= 100; waits += 10) {
    SCOPED_TRACE(concat("after ", waits, " frames"));
    RunStage s;
    const auto left_to_play = play_up_to(run_named("minigolf", "fast"), "minigolf_7");
    const RunLine& next = left_to_play.front();  // leads into the machine
    int strokes = 0, unseen_frames = 0;
    s.play(concat("none*", waits, " ", next.keys), [&](const obj_player1& chef) {
      strokes = std::max(strokes, global.golfhit);
      const auto* ball = first<obj_pizzaball>();
      const bool flies = global.golfhit > 0 && ball;
      if (flies && !(in_picture(*ball) && in_picture(chef))) ++unseen_frames;
    });
    EXPECT_EQ(strokes, 1);
    EXPECT_EQ(unseen_frames, 0);
  }
}

}  // namespace
