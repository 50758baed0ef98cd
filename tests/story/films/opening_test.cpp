#include "story/films/opening.h"

#include <map>

#include "level/objects/passages/fade.h"
#include "tests/stage.h"

TEST(Opening, CannotBeSkippedAndEndsInTheEntranceHall) {
  Stage stage(room_named("Finalintro"));
  const auto& opening = stage.find<obj_introscooter>();
  std::map<int, int> frames;  // for which each state of the film lasts
  for (int frame = 0; frame < 1000 && !exists<obj_fadeout>(); ++frame) {
    ++frames[opening.state];
    const bool presses = frame % 2;
    stage.play(presses ? "jump+start+slap+right" : "none");
  }
  // The times of the film, and a frame more in which each state ends
  EXPECT_EQ(frames, (std::map<int, int>{{obj_introscooter::dark, 1},
                                        {obj_introscooter::tower, 430 + 1},
                                        {obj_introscooter::flash, 120 + 1},
                                        {obj_introscooter::dark_again, 10 + 1}}));
  stage.play("none@tower_entrancehall none?comingoutdoor none?normal");
}
