// The king's ghost and its traps, in the practice room "haunted"

#include "level/objects/toys/cross.h"
#include "level/objects/toys/kingghost.h"

#include "level/objects/blocks/blocks.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"

namespace {

struct Haunted : testing::Test {
  Visit v{"haunted"};
  obj_trapghost& ghost = v.find<obj_trapghost>();
  template <class Trap>
  bool sits_in() { return ghost.state == ghost.sits_in_trap && ghost.trapid->is<Trap>(); }
};

TEST_F(Haunted, TheGhostMovesFromTrapToTrapAndIsFreedFromTheTelevision) {
  v.play("right>330 none*30");
  EXPECT_TRUE(sits_in<obj_knighttrap>());
  v.play("right>1200 none*40");
  EXPECT_TRUE(sits_in<obj_anchortrap>());
  EXPECT_EQ(v.find<obj_knighttrap>().sprite, spr_kingghost_spike);
  v.play("right>1900 none*30");
  EXPECT_TRUE(sits_in<obj_pinballtrap>());
  v.play("right?tumble right>2600 none*60");
  EXPECT_TRUE(sits_in<obj_tvtrap>());
  v.stand_at(v.find<obj_knighttrap>(), 100).run(60);
  EXPECT_TRUE(sits_in<obj_tvtrap>()) << "the television should keep the ghost until it is broken";
  v.stand_at(v.find<obj_tvtrap>(), -100).play("none*40 jump*14 right+slap none*20");
  EXPECT_FALSE(exists<obj_tvtrap>());
  EXPECT_EQ(ghost.state, ghost.follows);
}

TEST_F(Haunted, TheKnightsSpikesAreOutForThirtyFramesInEighty) {
  const auto& knight = v.find<obj_knighttrap>();
  v.stand_at(knight, -150).run(100);
  constexpr int rounds = 2;
  int frames_out = 0;
  for (int frame = 0; frame < rounds * 80; ++frame) {
    v.run(1);
    if (knight.sprite == spr_kingghost_spike3) ++frames_out;
  }
  EXPECT_EQ(frames_out, rounds * 30);
  v.stand_at(knight).play("none?hurt");
}

TEST_F(Haunted, TheAnchorBreaksBlocksAndComesBackAlsoFromAPit) {
  const auto& anchor = v.find<obj_anchortrap>();
  for (bool pit : {false, true}) {
    if (pit) {
      const int x = anchor.x, in_the_ground = Visit::standing + floor_below + cell;
      for (auto& ground : all_in<obj_solid>({x, in_the_ground, x, in_the_ground})) remove(ground);
    }
    v.stand_at(anchor, -90).player().state = states::actor;
    v.player().float_ = true;
    run_until(v, [&] { return anchor.state == anchor.is_hauled_up; });
    EXPECT_EQ(count<obj_destroyable>(), 2);
    EXPECT_EQ(anchor.y > room_height(), pit);
    v.player().x -= 100;
    v.run(300);
    EXPECT_EQ(anchor.y, anchor.start_y);
    EXPECT_EQ(anchor.state, anchor.hangs);
  }
}

TEST_F(Haunted, ThereIsOneGhostHoweverOftenThePlayerReturns) {
  v.come_again();
  EXPECT_EQ(count<obj_trapghost>(), 1);
  make<obj_trapghost>();
  EXPECT_EQ(count<obj_trapghost>(), 1);
}

TEST_F(Haunted, TheCrossProtectsThePlayerForFiveSeconds) {
  v.stand_at(v.find<obj_crosspriest>()).run(60);
  v.stand_at(v.find<obj_knighttrap>()).run(290);
  EXPECT_EQ(global.player_damage, 0);
  EXPECT_EQ(count<obj_crosspriest_cross>(), 1);
  v.play("none?hurt");
  EXPECT_FALSE(exists<obj_crosspriest_cross>());
}

}  // namespace
