// The king ghost and its traps, in the practice room "haunted"

#include "level/objects/toys/cross.h"
#include "level/objects/toys/kingghost.h"

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"

namespace {

struct Haunted : testing::Test {
  Visit v{"haunted"};
  // Bound once for the whole test, after the visit has loaded the room. Tests that use it have to
  // stay in that room.
  obj_trapghost& ghost = v.find<obj_trapghost>();
  // The state is tested first, so trapid is followed only while the ghost sits in a trap.
  template <class Trap>
  bool sits_in() { return ghost.state == ghost.sits_in_trap && ghost.trapid->is<Trap>(); }
  // Lets the player run right up to so many pixels before a trap, and gives the ghost time to get there.
  template <class Trap>
  void approach(int distance) {
    // For a trap at x = 1000 and a distance of 260 this plays "right>740 none*40". The player has
    // to come from the left.
    v.play(concat("right>", pixel(v.find<Trap>().x) - distance, " none*40"));
  }
  void expect_hurt() { v.play("none?hurt"); }  // throws if nothing hurts the player within half a minute
};

TEST_F(Haunted, TheGhostMovesFromTrapToTrapAndIsFreedFromTheTelevision) {
  approach<obj_knighttrap>(260);
  EXPECT_TRUE(sits_in<obj_knighttrap>());
  approach<obj_anchortrap>(210);
  EXPECT_TRUE(sits_in<obj_anchortrap>());
  // The trap that the ghost has left must fall back to its idle sprite.
  EXPECT_EQ(v.find<obj_knighttrap>().sprite, spr_kingghost_spike);
  approach<obj_pinballtrap>(100);
  EXPECT_TRUE(sits_in<obj_pinballtrap>());
  v.play("right?tumble");
  approach<obj_tvtrap>(360);
  EXPECT_TRUE(sits_in<obj_tvtrap>());
  // Back beside the first trap, which would draw the ghost if it were free.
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
  // Two whole rounds are 160 frames, so it does not matter at which point of a round the count
  // begins: 60 of them must show the spikes.
  for (int frame = 0; frame < rounds * 80; ++frame) {
    v.run(1);
    if (knight.sprite == spr_kingghost_spike3) ++frames_out;
  }
  EXPECT_EQ(frames_out, rounds * 30);
  v.stand_at(knight);
  expect_hurt();
}

TEST_F(Haunted, TheAnchorBreaksBlocksAndComesBackAlsoFromAPit) {
  const auto& anchor = v.find<obj_anchortrap>();
  // Both passes use the same room. The blocks broken in the first stay broken, so two are left
  // after the second as well.
  for (bool pit : {false, true}) {
    SCOPED_TRACE(pit ? "over a pit" : "over the floor");
    const int x = anchor.x, in_the_ground = Visit::floor_y + cell;
    // Takes away the ground in the anchor's own column, so that it falls out of the room before it
    // is hauled up.
    if (pit)
      for (auto& ground : all_in<obj_solid>({x, in_the_ground, x, in_the_ground})) remove(ground);
    v.stand_at(anchor, -90).player().state = states::actor;
    v.player().float_ = true;  // keeps the player beside the anchor, also over the pit
    run_until(v, [&] { return anchor.state == anchor.is_hauled_up; });
    EXPECT_EQ(count<obj_destroyable>(), 2) << "of the four blocks, the two below the anchor should break";
    EXPECT_EQ(anchor.y > room_height(), pit);
    // Moves him out from under the anchor, so that it can rise to its start and hang there.
    v.player().x -= 100;
    v.run(300);
    EXPECT_EQ(anchor.y, anchor.start_y);
    EXPECT_EQ(anchor.state, anchor.hangs);
  }
}

TEST_F(Haunted, ThereIsOneGhostHoweverOftenThePlayerReturns) {
  v.come_again();
  EXPECT_EQ(count<obj_trapghost>(), 1);
  // A ghost made by hand must give way too, not only one that comes with the room.
  make<obj_trapghost>();
  EXPECT_EQ(count<obj_trapghost>(), 1);
}

TEST_F(Haunted, TheCrossProtectsThePlayerForFiveSeconds) {
  v.stand_at(v.find<obj_crosspriest>()).run(60);
  // Ten frames short of 5 * 60. Until then the trap does him no damage, and soon after it must
  // hurt him.
  constexpr int nearly_five_seconds = 290;
  v.stand_at(v.find<obj_knighttrap>()).run(nearly_five_seconds);
  EXPECT_EQ(global.player_damage, 0);
  EXPECT_EQ(count<obj_crosspriest_cross>(), 1);
  expect_hurt();
  EXPECT_FALSE(exists<obj_crosspriest_cross>());
}

}  // namespace
