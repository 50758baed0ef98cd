/*
 * Tests the tower's slime over the runs of one save: the saved flag and `panic`, both set before
 * the room is entered, decide whether the slime, `obj_zurazi` or neither stands there, and killing
 * the slime sets that flag.
 */
#include "enemies/roster/walkers/slime.h"

#include "level/cycle/hub/tower_people.h"
#include "tests/level/cycle/little_level.h"

using TowerSlime = LittleLevel;

// Once the slime of the tower has been killed, `obj_zurazi` stands in its place in every run of this save.
TEST_F(TowerSlime, DiesOnceInASave) {
  const Room tower = furnish("tower", {a<obj_cheeseslime>(600, {{"zurazi", "true"}})});
  struct Visit {
    const char* when;
    bool panic = false, killed = false;
    int slimes = 0, zurazis = 0;
  };
  // Counts that a visit leaves out are 0, so at pizza time neither of the two should be there,
  // whether the slime has been killed or not.
  for (const Visit& visit : {Visit{.when = "first visit", .slimes = 1},
                             Visit{.when = "pizza time", .panic = true},
                             Visit{.when = "after its death", .killed = true, .zurazis = 1},
                             Visit{.when = "pizza time after its death", .panic = true, .killed = true}}) {
    SCOPED_TRACE(visit.when);
    start_run();
    global.panic = visit.panic;
    savesystem().ini_str.set("Game", "zurazi", visit.killed);
    enter(tower);
    EXPECT_EQ(count<obj_cheeseslime>(), visit.slimes);
    EXPECT_EQ(count<obj_zurazi>(), visit.zurazis);
  }
}

TEST_F(TowerSlime, IsSavedAsKilledAndPaysNothing) {
  enter(furnish("tower", {a<obj_cheeseslime>(600, {{"zurazi", "true"}})}));
  destroy(stage.find<obj_cheeseslime>());
  EXPECT_TRUE(savesystem().ini_str.flag("Game", "zurazi"));
  EXPECT_EQ(global.collect, 0);
}
