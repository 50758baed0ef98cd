// Checks of the golf club that its played runs (rooms/minigolf/) do not make

#include <map>

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/toys/golf.h"
#include "level/objects/toys/golf_boards.h"
#include "tests/stage.h"
#include "tools/rooms/runs.h"

namespace {

bool in_picture(const Instance& one) {
  return one.x > view.x && one.x < view.x + view.width && one.y > view.y && one.y < view.y + view.height;
}

TEST(Minigolf, EachOfTheElevenHolesPaysFourHundred) {
  Stage s{TerrainText{"#"}};
  const PlayedRun run = run_named("minigolf", "perfect");
  begin_run(run);
  std::map<Id, int> paid;  // highest points of each tally, which pays them out bit by bit
  for (const RunLine& line : run.lines)
    s.play(line.keys, [&](const obj_player1&) {
      if (const auto* tally = first<obj_pizzaball_rank>())
        paid[tally->id()] = std::max(paid[tally->id()], tally->collect);
    });
  EXPECT_EQ(paid.size(), 11u);
  for (const auto& [tally, points] : paid) EXPECT_EQ(points, 400);
}

TEST(Minigolf, APlayerWithThirtyStrokesPerHoleCanStillFinish) {
  const Stage tidies_up(TerrainText{"#"});
  std::map<std::string, int> strokes;
  const auto legs = play_run(run_named("minigolf", "slow"), [&](const RunLine&) {
    if (!global.panic) strokes[current_room().name()] = global.golfhit;
    return true;
  });
  EXPECT_EQ(legs.back().fault, "");
  strokes.erase("minigolf_8");  // the room of the pillar, which has no hole
  EXPECT_EQ(strokes.size(), 7u);
  for (const auto& [hole, count] : strokes) EXPECT_GE(count, 30) << hole;
}

TEST(Minigolf, TheMachineTakesOneStrokeAndKeepsBallAndPlayerInThePicture) {
  for (int waits = 10; waits <= 100; waits += 10) {
    Stage s{TerrainText{"#"}};
    std::string keys;
    play_run(run_named("minigolf", "fast"), [&](const RunLine& line) {
      keys = line.keys;
      return line.room != "minigolf_7";
    });
    int strokes = 0, unseen = 0;
    s.play(concat("none*", waits, " ", keys), [&](const obj_player1& chef) {
      strokes = std::max(strokes, global.golfhit);
      const auto* ball = first<obj_pizzaball>();
      if (global.golfhit && ball) unseen += !in_picture(*ball) || !in_picture(chef);
    });
    EXPECT_EQ(strokes, 1) << waits;
    EXPECT_EQ(unseen, 0) << waits;
  }
}

}  // namespace
