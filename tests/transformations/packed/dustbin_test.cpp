/*
 * Checks two ways in which a dustbin and its player could wrongly part or stay together: a hurt
 * while he is inside it, and a hop on water while he slides in it.
 */
#include "transformations/packed/dustbin.h"

#include "level/objects/movers/water.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ADustbinReleasesAPlayerWhoWasHurt) {
  auto& bin = make<obj_trash>(player.x, player.y);
  s.play("none?trashstart none*5");  // inside the bin
  player.scr_hurtplayer(bin);
  // Looks at every frame, as the throw could be over by the thirtieth.
  s.play("none*30", [](const obj_player& hurt) { EXPECT_NE(hurt.state, states::trashjump) << "the bin threw him up"; });
  s.play("none?normal");  // fails if he never gets up
}

TEST_F(InAHall, ADustbinStaysOnAPlayerWhoHopsOnWater) {
  player.state = states::trashroll;
  make<obj_water>(player.x - 16, player.y + floor_below);
  s.play("none*20", [](const obj_player& slides) { EXPECT_EQ(slides.sprite, spr_player_trashslide); });
  EXPECT_LT(player.y, standing_y);
}

}  // namespace
