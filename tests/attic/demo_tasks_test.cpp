/*
 * Marks tasks as done in the shared `demo_tasks` and checks how the room of the older tasks shows
 * it, with rising badges and with a picture on a sign.
 */
#include "attic/menus/demo_tasks.h"

#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/stage.h"

// Marks tasks as done until the end of the test.
struct TasksDone {
  // The tasks are global, so the destructor has to clear them, or the next test would start with
  // them done.
  explicit TasksDone(const DemoTasks& tasks) { demo_tasks = tasks; }
  ~TasksDone() { demo_tasks = {}; }
};

TEST(DemoTasks, BadgesComeOneAfterTheOther) {
  constexpr int rises_for = 40, badge_shows_for = 250;  // frames
  Stage s(room_named("older_tasks"));
  const auto& marker = s.find<obj_KOVA2019achievementmarker>();
  const TasksDone done({.KOVAshotgunskorv = true, .KOVAtoppin = true});
  s.run(rises_for);
  for (const Sprite badge : {bg_KOVAskorvshotgun, bg_KOVAtoppin}) {
    EXPECT_EQ(marker.sprite, badge);
    EXPECT_EQ(marker.picy, marker.shown_y);
    s.run(badge_shows_for);
  }
  EXPECT_EQ(marker.picy, marker.hidden_y);
}

TEST(DemoTasks, ASignNamesItsTaskAndShowsAtTheNextVisitThatItIsDone) {
  constexpr int open = 0, ticked = 1;  // pictures of a sign
  Stage s(room_named("older_tasks"));
  const TasksDone done({.KOVAshotgunskorv = true});
  s.player().x = s.find<obj_cowboytask>().x;
  s.run(5);
  EXPECT_EQ(s.find<obj_tv>().message, "BUY ALL THE SHOTGUN IN SKORV CHALLENGE");
  EXPECT_EQ(s.find<obj_cowboytask>().frame, open);
  // The task was marked after the room had been built, so the sign keeps its open picture until
  // the room is entered again.
  go_to_room(current_room());
  EXPECT_EQ(s.run(3).find<obj_cowboytask>().frame, ticked);
}
