#include "level/objects/blocks/rocks.h"

#include "global.h"
#include "tests/level/objects/blocks/in_the_air.h"

namespace {

using RockWall = InTheAir;

TEST_F(RockWall, FallsBlockByBlock) {
  constexpr int length = 5;  // blocks
  for (int pace : {8, 4}) {  // frames from block to block
    auto& tnt = make<obj_tntblock>(0, 0);
    std::vector<Ref<obj_rockblock>> wall;
    for (int i = 1; i <= length; ++i) {
      wall.push_back(make<obj_rockblock>(block_size * i, 0));
      wall.back()->timer = pace;
    }
    destroy(tnt);
    for (int frame = 0; frame <= 40; ++frame) {
      for (int i = 0; i < length; ++i) {
        const int falls_at = RockChain::usual_timer + pace * i;  // the TNT always lights the first one at this pace
        ASSERT_EQ(wall[i].exists(), frame < falls_at) << "block " << i << " in frame " << frame;
      }
      run_frame();
    }
  }
}

TEST_F(RockWall, IsGoneWhenThePlayerComesBackIfItHadBegunToFall) {
  make<obj_rockblock>(block_size, 0);
  const auto& left_behind = make<obj_rockblock>(2 * block_size, 0);
  destroy(make<obj_tntblock>(0, 0));
  s.run(3);
  go_to_room(room_named("stage"));
  s.run(1);
  EXPECT_TRUE(global.saveroom.holds(left_behind.id()));
}

}  // namespace
