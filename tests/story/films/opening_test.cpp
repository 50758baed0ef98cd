#include "story/films/opening.h"

#include "level/objects/passages/fade.h"
#include "tests/stage.h"

TEST(Opening, CannotBeSkippedAndEndsInTheEntranceHall) {
  Stage stage(room_named("Finalintro"));
  const auto& opening = stage.find<obj_introscooter>();
  std::map<int, int> frames;
  for (int i = 0; i < 1000 && !exists<obj_fadeout>(); ++i) {
    ++frames[opening.state];
    stage.play(i % 2 ? "jump+start+slap+right" : "none");
  }
  EXPECT_EQ(frames, (std::map<int, int>{{3, 1}, {4, 431}, {5, 121}, {6, 11}}));
  stage.play("none@tower_entrancehall none?comingoutdoor none?normal");
}

TEST(Opening, TheRideEndsAtABoulderAndLeadsToTheTower) {
  Stage stage(room_named("Finalintro"));
  auto& opening = stage.find<obj_introscooter>();
  opening.state = obj_introscooter::rides;
  stage.run(160);
  EXPECT_EQ(opening.state, obj_introscooter::flies);
  EXPECT_LT(opening.y, 402);
  stage.run(60);
  EXPECT_EQ(opening.state, obj_introscooter::tower);
}
