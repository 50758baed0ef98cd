// The teeth that run about

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/noisey.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Teeth = Meetings;

TEST_F(Teeth, DroppedTeethHurtOnlyOnceTheyHaveLanded) {
  auto& dropped = put<obj_noisey>(200, 200);
  dropped.bounce = true;  // its landing will daze it
  stage.run(10);
  EXPECT_FALSE(exists<obj_baddiecollisionbox>());
  EXPECT_FALSE(exists<obj_forkhitbox>());
  // The fall ends in a daze because of `bounce`. This waits it out, and the hitboxes must appear
  // within the two frames that follow.
  EXPECT_GT(frames_in(dropped, states::stun), 20);
  stage.run(2);
  EXPECT_TRUE(exists<obj_baddiecollisionbox>());
  EXPECT_TRUE(exists<obj_forkhitbox>());
}

TEST_F(Teeth, TeethThatFloatOffPayNothing) {
  const Ref<obj_noisey> floater = make<obj_noisey>(128, -64);
  floater->state = states::float_;
  floater->x_to = 600;
  floater->y_to = 200;
  // If the teeth are still there after 900 frames, the result is -1, so this fails both when they
  // go too soon and when they stay.
  EXPECT_GT(frames_until([&] { return !floater; }), 200);
  EXPECT_EQ(global.enemykilled, 0);
}

}  // namespace
