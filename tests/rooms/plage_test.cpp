// Checks of the beach that its played runs (rooms/plage/) do not make

#include <map>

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
  play_run(run, [&](const RunLine& line) {
    hold = &line;
    return line.room != "plage_ship1";
  });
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
  enum Part { in, back, lap };
  std::map<Part, int> came, went;  // how often the captain does so in each part of the run
  bool was_there = false;
  play_run(run_named("plage", "perfect"), [&](const RunLine&) {
    const Part part = !global.panic ? in : global.laps ? lap : back;
    const bool is_there = obj_frontcanongoblin::on_duty();
    came[part] += is_there && !was_there;
    went[part] += was_there && !is_there;
    was_there = is_there;
    return true;
  });
  for (const Part part : {in, back, lap}) {
    EXPECT_GE(came[part], 1) << part;
    EXPECT_GE(went[part], 1) << part;
  }
}
