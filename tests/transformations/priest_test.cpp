/*
 * Moves one priest to and from the player to check what his touch ends, what it pays, and what it
 * leaves as it was.
 */
#include "transformations/priest.h"

#include "global.h"
#include "tests/transformations/in_a_hall.h"
#include "transformations/fire.h"

namespace {

TEST_F(InAHall, APriestEndsEachFormButPaysOnlyForTheFirst) {
  const double out_of_reach = standing_y - 300;
  auto& priest = make<obj_priest>(player.x, out_of_reach);
  for (const char* form : {"knight", "box"}) {
    give(s, form);
    priest.x = player.x;
    priest.y = player.y;
    EXPECT_EQ(s.run(1).player().state, states::normal) << form;
    // The same sum in both rounds: the knight earns it, and the box must add nothing.
    EXPECT_EQ(global.collect, 500) << form;
    // Out of the way again, or he would end the next form while it is being given.
    priest.y = out_of_reach;
  }
}

TEST_F(InAHall, APriestDoesNotUndoALoss) {
  player.state = states::gameover;
  make<obj_priest>(player.x, player.y);
  EXPECT_EQ(s.run(1).player().state, states::gameover);
}

TEST_F(InAHall, APriestKeepsTheDirectionOfABurningPlayer) {
  set_on_fire(player, /*rise=*/10);
  // Turns him to the left in the air and lets him land before he meets the priest.
  s.play("left*5 left?ground none*3");
  make<obj_priest>(player.x, player.y);
  EXPECT_EQ(s.run(1).player().state, states::normal);
  EXPECT_EQ(player.xscale, -1);
}

}  // namespace
