#include "enemies/roster/chargers/squire.h"
#include "level/objects/blocks/blocks.h"
#include "tests/enemies/roster/meeting.h"
#include "transformations/rides/weenie.h"

namespace {

using Squires = Meetings;

TEST_F(Squires, ASquireLeavesHisSteed) {
  destroy(put<obj_weeniesquire>(290));
  EXPECT_EQ(count<obj_weeniemount>(), 1);
}

TEST_F(Squires, ASquireRamsThroughBlocksIntoTheWall) {
  be_safe();
  pile_blocks(320);
  auto& squire = put<obj_weeniesquire>(290);
  stage.run(2);
  constexpr double near_wall = 100;  // x
  std::vector<double> speeds;        // to the left, on the way to the wall
  double fastest = 0;
  run_until([&] {
    if (squire.x >= near_wall) speeds.push_back(-squire.hsp);
    fastest = std::max(fastest, -squire.hsp);
    return squire.state == states::stun;
  });
  EXPECT_TRUE(std::ranges::is_sorted(speeds)) << "blocks should not slow the squire down";
  EXPECT_NEAR(fastest, 24, 1.5);
  EXPECT_LT(squire.x, near_wall);
  EXPECT_FALSE(exists<obj_destroyable>());
}

}  // namespace
