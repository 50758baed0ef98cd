// Checks of the beach that its played runs (rooms/plage/) do not make

#include "enemies/roster/set_pieces/captain.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/stage.h"
#include "tools/rooms/runs.h"
#include "transformations/priest.h"

TEST(Plage, OneBarrelRollsFromTheHatchToThePriest) {
  Stage s{TerrainText{"#"}};
  const PlayedRun run = run_named("plage", "fast");
  const RunLine* hold = nullptr;
  play_run(run, [&](const RunLine& line) { return hold = &line, line.room != "plage_ship1"; });
  std::vector<std::string> left_barrel;
  bool in_barrel = false;
  for (; hold->room != "plage_shipmain"; ++hold)
    s.play(hold->keys, [&](const obj_player1& chef) {
      const bool still = chef.in(states::barrel, states::barrelslide, states::barreljump, states::barrelclimbwall) ||
                         (in_barrel && chef.state == states::chainsaw);  // a hit-stop holds the player for a moment
      if (in_barrel && !still)
        left_barrel.push_back(concat(current_room().name(), chef.touching<obj_priest>() ? " by a priest" : ""));
      in_barrel = still;
    });
  EXPECT_EQ(left_barrel, std::vector<std::string>{"plage_ship3 by a priest"});
}

TEST(Plage, TheCaptainComesAndGoesOnTheWayInBackAndOnALap) {
  const Stage tidies_up(TerrainText{"#"});
  enum { in, back, lap, ways };
  int came[ways] = {}, went[ways] = {};
  bool was_there = false;
  play_run(run_named("plage", "perfect"), [&](const RunLine&) {
    const int way = !global.panic ? in : global.laps ? lap : back;
    const bool is_there = obj_frontcanongoblin::on_duty();
    came[way] += is_there && !was_there;
    went[way] += was_there && !is_there;
    was_there = is_there;
    return true;
  });
  for (int way : {in, back, lap}) {
    EXPECT_GE(came[way], 1) << way;
    EXPECT_GE(went[way], 1) << way;
  }
}
