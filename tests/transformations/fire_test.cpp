#include "enemies/roster/fires.h"
#include "level/objects/hazards/haystack.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"

namespace {

void eats_hot(obj_player& player) { make<obj_kentukykenny_projectile>(player.x, player.y); }

TEST(Firemouth, RunsJumpsHighAndDashesOncePerJump) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"eating something hot", plain, "none*2 right+jump*30", "firemouth 0 firemouthintro", eats_hot},
      {"running", plain, "none*80 right*30", "firemouth 8.50 firemouth", eats_hot},
      {"jumping", plain, "none*80 jump*30", "firemouth 0 firemouthspin 240 up", eats_hot},
      {"a dash in the air", plain, "none*80 jump*30 slap none*10", "firemouth 12 firemouthdash 240 up", eats_hot},
      {"no second dash", plain, "none*80 jump*30 slap none*20 slap", "firemouth 12 firemouthspin 224 up", eats_hot},
  });
}

TEST_F(InAHall, AFireMouthDivesOncePerPress) {
  give(s, "fire mouth");
  s.play("jump*20 jump+down*6");
  EXPECT_LT(player.vsp, 10) << "each press adds 10";
}

TEST(Firemouth, LightsHaystacksOnTheWay) {
  Stage s(plain);
  auto& hay = make<obj_haystack>(s.player().x + 100, s.player().y - 18);
  eats_hot(s.player());
  s.play("none*80 right*60");
  EXPECT_EQ(hay.sprite, spr_haystackburning);
}

TEST(FarmersFire, AllowsNoSteeringUntilThePlayerFalls) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  const double x = player.x;
  make<obj_farmerbaddie3_projectile>(x, player.y);
  s.play("none right*45");  // while he rises
  EXPECT_EQ(player.x, x);
  s.play("right*20");  // in the fall
  EXPECT_GT(player.x, x);
}

}  // namespace
