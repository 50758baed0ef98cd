// The ghoul and the ghost of a knight

#include "enemies/framework/remains.h"
#include "enemies/roster/flyers/haunts.h"
#include "frame/solids.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Haunts = Meetings;

TEST_F(Haunts, AGhoulSwoopsInAUAndFloatsHomeThroughWalls) {
  be_safe();
  constexpr double frames_of_swoop = 45, width_of_swoop = 440;
  const Ref<obj_ghoul> ghoul = put<obj_ghoul>(-200, 150);
  EXPECT_NEAR(frames_in(*ghoul, obj_ghoul::swoops), frames_of_swoop, 1);
  // It starts 200 pixels to the left of the player, so a swoop of 440 ends about 240 to his right.
  EXPECT_NEAR(ghoul->x - ghoul->start_x, width_of_swoop, 10);
  EXPECT_EQ(ghoul->y, ghoul->start_y);
  EXPECT_EQ(ghoul->facing(), -1) << "it should have turned, to swoop back";

  // At 100 pixels to the right, the wall stands between the end of the swoop and the start.
  auto& wall_on_way_home = make<obj_solid>(player.x + 100, player.y - 200);
  wall_on_way_home.scale_y = 7;  // cells high
  ghoul->be_thrown_back(0, 0);   // after a stun, it floats home
  // Also stops if the ghoul dies, and does not end the test itself. The assertion below then tells
  // the two outcomes apart.
  frames_until([&] { return !ghoul || ghoul->state == obj_ghoul::watches; });
  ASSERT_TRUE(ghoul);
  EXPECT_EQ(ghoul->x, ghoul->start_x);
  EXPECT_EQ(ghoul->facing(), 1) << "it should face as at its start";
}

TEST_F(Haunts, AGhostKnightCannotBeGrabbedButDiesOfTheCross) {
  const Ref<obj_ghostknight> knight = put<obj_ghostknight>(100);
  stage.play("right+slap right*30");
  ASSERT_TRUE(knight);
  EXPECT_NE(knight->state, states::grabbed);

  player.holycross = 100;  // frames
  // Puts the player right on the ghost while the cross lasts, so that the touch needs no keys.
  player.x = knight->x;
  player.y = knight->y;
  stage.run(2);
  EXPECT_FALSE(knight);
  const auto& body = stage.find<obj_sausageman_dead>();  // the body of any enemy
  constexpr double fainter_than_the_ghost = 0.3;
  EXPECT_EQ(body.alpha, fainter_than_the_ghost);
}

}  // namespace
