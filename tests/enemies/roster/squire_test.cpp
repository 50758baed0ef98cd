#include "enemies/roster/chargers/squire.h"
#include "level/objects/blocks/blocks.h"
#include "tests/enemies/roster/meeting.h"
#include "transformations/rides/weenie.h"

namespace {

using Squires = Meetings;
constexpr double squires_place = 290;  // pixels to the player's right, from where the squire sees him

TEST_F(Squires, ASquireLeavesHisSteed) {
  destroy(put<obj_weeniesquire>(squires_place));
  EXPECT_EQ(count<obj_weeniemount>(), 1);
}

TEST_F(Squires, ASquireRamsThroughBlocksIntoTheWall) {
  constexpr double blocks = 320, near_wall = 100;  // x. The squire charges to the left, through the player
  be_safe();
  pile_blocks(blocks);
  auto& squire = put<obj_weeniesquire>(squires_place);
  stage.run(2);
  std::vector<double> speeds;  // to the left, in each frame until the wall is near
  for (int frame = 0; frame < too_long && squire.x >= near_wall; ++frame) {
    speeds.push_back(-squire.hsp);
    stage.run(1);
  }
  run_until([&] { return squire.state == states::stun; });
  EXPECT_TRUE(std::ranges::is_sorted(speeds)) << "blocks should not slow the squire down";
  EXPECT_NEAR(speeds.back(), 24, 1.5) << "it should reach its top speed";
  EXPECT_LT(squire.x, near_wall);
  EXPECT_FALSE(exists<obj_destroyable>());
}

}  // namespace
