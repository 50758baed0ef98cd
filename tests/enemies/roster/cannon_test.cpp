#include "enemies/roster/set_pieces/cannon.h"

#include "level/objects/blows/bombs.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Cannon : Meetings {
  int most_instances_in(int frames) {
    int most = 0;
    for (int frame = 0; frame < frames; ++frame) {
      most = std::max(most, count<Instance>());
      stage.run(1);
    }
    return most;
  }
};

TEST_F(Cannon, FiresEveryHundredFramesWhenItsRoomSetsNoPause) {
  auto& cannon = put<obj_autocanon>(100);
  cannon.cooldownmax = 0;
  EXPECT_NE(cannon.complaint(), "");
  run_until([] { return exists<obj_canongoblinbomb>(); });
  destroy_all<obj_canongoblinbomb>();
  EXPECT_EQ(run_until([] { return exists<obj_canongoblinbomb>(); }), 100);
}

TEST_F(Cannon, LetsNothingPileUpInTenMinutes) {
  be_safe();
  put<obj_autocanon>(-100);
  put<obj_autocanon>(100, 600).cooldownrandom = true;  // this one fires over the wall and out of the room
  constexpr int minute = 3600;                         // frames
  constexpr int passing_effects = 10;                  // more of them may be there than in the first minute
  const int at_first = most_instances_in(minute);
  stage.run(8 * minute);
  EXPECT_LE(most_instances_in(minute), at_first + passing_effects);
}

}  // namespace
