#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/chargers/snowman.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Snowmen = Meetings;

TEST_F(Snowmen, ASnowmanFallsIntoSixPieces) {
  destroy(put<obj_snowman>(300));
  EXPECT_EQ(count<obj_sausageman_dead>(), 6);
}

TEST_F(Snowmen, ASnowmanLooksRoundBeforeItTurns) {
  auto& snowman = put<obj_snowman>(500);
  ASSERT_GE(frames_until([&] { return snowman.state == states::idle; }), 0);
  stage.run(8);
  EXPECT_EQ(snowman.facing(), 1);
  stage.run(8);
  constexpr double pace = 6, nose = 22;  // pixels a frame; pixels above its middle
  EXPECT_EQ(snowman.hsp, -pace);
  EXPECT_EQ(stage.find<obj_forkhitbox>().y, snowman.y - nose);
}

}  // namespace
