// The keys "none?stringfall" wait for that state, and "none^100" until the player's y is at most 100.

#include "level/objects/toys/stringycheese.h"

#include "frame/solids.h"
#include "tests/level/objects/visit.h"
#include "tests/transformations/givers.h"

namespace {

TEST(StringyCheese, SlingsThePlayerUpTheWayHeSwings) {
  Visit v("folk");
  v.stand_at(v.find<obj_stringycheese>(), 250).play("left?stringfall left?jump");
  EXPECT_EQ(v.player().vsp, -20);
  EXPECT_EQ(v.player().xscale, -1);
  v.play("none^100");
}

// Lets the player rise towards the cheese in an uppercut, to the right (1) or to the left (-1).
void punch_up(obj_player& player, int way) {
  player.state = states::punch;
  player.movespeed = 10 * way;
  player.xscale = way;
  player.vsp = -12;
}

TEST(StringyCheese, CatchesAndReleasesThePlayerWithoutTurningHim) {
  for (const int way : {1, -1}) {
    Stage s(hall_of(80, 30));
    obj_player& player = s.run(3).player();
    make<obj_stringycheese>(player.x, player.y - 260);  // right above the player
    punch_up(player, way);
    const double x = player.x;
    s.play("none?stringfall none*30");
    EXPECT_GT((player.x - x) * way, 100) << way;
  }
}

TEST(StringyCheese, ReleasesAPlayerWhoIsStuckUnderACeiling) {
  Visit v("folk");
  auto& cheese = v.find<obj_stringycheese>();
  constexpr int cells = 20, close_above = 62;  // pixels
  make<obj_solid>(cheese.x - cells * cell / 2, Visit::standing - close_above).scale_x = cells;
  v.stand_at(cheese).play("none?stringfall none?normal");
  EXPECT_EQ(cheese.shootbuffer, 20) << "the hand should wait before it grabs again";
}

TEST(StringyCheese, ReleasesThePlayerAlsoAfterAHitStop) {
  Visit v("folk");
  v.stand_at(v.find<obj_stringycheese>()).play("none?stringfall").player().hit_stop(5);
  v.play("none^100");
}

}  // namespace
