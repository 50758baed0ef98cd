/*
 * Blows up TNT beside a row of rocks and checks the frame in which each one falls, and that a
 * collapse cut short by leaving the room still counts.
 */
#include "level/objects/blocks/rocks.h"

#include "global.h"
#include "tests/level/objects/blocks/in_the_air.h"

namespace {

struct RockWall : InTheAir {
  // Blows up TNT beside a wall of five rocks with this `timer`. Returns the frame in which each rock falls.
  static std::vector<int> falls_of_rocks(int timer) {
    auto& tnt = make<obj_tntblock>(0, 0);
    // A Ref can still be asked whether its rock exists after the rock is gone.
    std::vector<Ref<obj_rockblock>> wall;
    for (int i = 1; i <= 5; ++i) {
      wall.push_back(make<obj_rockblock>(big_block_size * i, 0));
      wall.back()->timer = timer;
    }
    destroy(tnt);
    std::vector<int> falls;
    // The check comes before run_frame, so a rock that is gone after 8 calls is noted as 8. A rock
    // that falls later than frame 40 is missing from the result.
    for (int frame = 0; frame <= 40; ++frame) {
      while (falls.size() < wall.size() && !wall[falls.size()].exists()) falls.push_back(frame);
      run_frame();
    }
    return falls;
  }
};

TEST_F(RockWall, FallsBlockByBlock) {
  EXPECT_EQ(falls_of_rocks(8), (std::vector{8, 16, 24, 32, 40}));
  EXPECT_EQ(falls_of_rocks(4), (std::vector{8, 12, 16, 20, 24})) << "the TNT always takes 8 frames to the first rock";
}

TEST_F(RockWall, IsGoneWhenThePlayerComesBackIfItHadBegunToFall) {
  make<obj_rockblock>(big_block_size, 0);
  const auto& left_behind = make<obj_rockblock>(2 * big_block_size, 0);
  destroy(make<obj_tntblock>(0, 0));
  // Three frames are too few even for the first rock, so the far one still stands when the player
  // leaves.
  s.run(3);
  go_to_room(room_named("stage"));
  s.run(1);
  EXPECT_TRUE(global.saveroom.holds(left_behind.id()));
}

}  // namespace
