#include "story/films/opening.h"

#include "level/objects/passages/fade.h"
#include "tests/stage.h"

TEST(Opening, CannotBeSkippedAndEndsInTheEntranceHall) {
  Stage stage(room_named("Finalintro"));
  const auto& opening = stage.find<obj_introscooter>();
  std::map<int, int> frames;  // for which each state of the film lasts
  for (int i = 0; i < 1000 && !exists<obj_fadeout>(); ++i) {
    ++frames[opening.state];
    const bool tries_to_skip = i % 2;
    stage.play(tries_to_skip ? "jump+start+slap+right" : "none");
  }
  // The times of the film, and a frame more in which each state ends
  EXPECT_EQ(frames, (std::map<int, int>{{obj_introscooter::dark, 1},
                                        {obj_introscooter::tower, 430 + 1},
                                        {obj_introscooter::flash, 120 + 1},
                                        {obj_introscooter::leaves, 10 + 1}}));
  stage.play("none@tower_entrancehall none?comingoutdoor none?normal");
}
