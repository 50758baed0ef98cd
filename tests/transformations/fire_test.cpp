/*
 * Tests the fire-breathing form and the burning flight that a farmer's shot causes. The table
 * plays whole key sequences after a hot meal and compares state, speed, pose and height. The other
 * tests start from the form's giver, the shot or set_on_fire, and each looks at one rule of the
 * dive, the spin, haystacks or steering.
 */
#include "enemies/roster/chargers/farmers_shots.h"
#include "enemies/roster/throwers/fires.h"
#include "frame/solids.h"
#include "level/objects/hazards/haystack.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"
#include "transformations/fire.h"

namespace {

// The player needs about 80 frames to swallow the meal, and breathes fire from then on.
void eats_hot(obj_player& player) { make<obj_kentukykenny_projectile>(player.x, player.y); }

// The first row looks after 32 frames, during the meal; the others wait 80 frames, so that their
// keys reach the finished form.
TEST(Firemouth, RunsJumpsHighAndDashesOncePerJump) {
  expect_all({
      {"eating something hot", plain, "none*2 right+jump*30", "firemouth, speed 0, pose firemouthintro", eats_hot},
      {"running", plain, "none*80 right*30", "firemouth, speed 8.50, pose firemouth", eats_hot},
      {"jumping", plain, "none*80 jump*30", "firemouth, speed 0, pose firemouthspin, 240 up", eats_hot},
      {"a dash in the air", plain, "none*80 jump*30 slap none*10",
       "firemouth, speed 12, pose firemouthdash, 240 up", eats_hot},
      {"no second dash", plain, "none*80 jump*30 slap none*20 slap",
       "firemouth, speed 12, pose firemouthspin, 224 up", eats_hot},
  });
}

TEST_F(InAHall, AFireMouthDivesOncePerPress) {
  give(s, "fire mouth");
  s.play("jump*20 jump+down*6");  // down is pressed while the player still rises
  EXPECT_GT(player.vsp, 0) << "the dive should end the player's rise";
  constexpr double added_by_a_dive = 10;
  EXPECT_LT(player.vsp, added_by_a_dive) << "only a second dive makes him fall so fast";
}

TEST_F(InAHall, AFireMouthThatRisesPastAPlatformSpinsOn) {
  give(s, "fire mouth");
  s.play("jump*10");
  // The feet after 10 frames of a jump. The platform is put at this height, so the second, equal
  // jump meets it exactly in its tenth frame and passes it in the eleventh.
  const double feet = player.y + floor_below;
  s.play("none?ground none*20");
  make<obj_platform>(player.x - 64, feet).scale_x = 4;
  s.play("jump*11");  // the feet were exactly at the platform's height
  EXPECT_EQ(player.sprite, spr_player_firemouthspin);
}

TEST(Firemouth, LightsHaystacksOnTheWay) {
  Stage s(plain);
  auto& hay = make<obj_haystack>(s.player().x + 100, s.player().y - 18);
  give(s, "fire mouth");
  s.play("right*60");
  EXPECT_EQ(hay.sprite, spr_haystackburning);
}

TEST_F(InAHall, AFarmersFireAllowsNoSteeringUntilThePlayerFalls) {
  const double x = player.x;
  make<obj_farmerbaddie3_projectile>(x, player.y);
  s.play("none right*45");  // while he rises
  EXPECT_EQ(player.x, x);
  s.play("right*20");  // in the fall
  EXPECT_GT(player.x, x);
}

TEST_F(InAHall, AFarmersFireThrowsABurningPlayerStraightUp) {
  set_on_fire(player, /*rise=*/5);
  // Without the shot this speed could carry him sideways, so an unchanged x shows that the shot
  // took it away.
  player.movespeed = 6;
  make<obj_farmerbaddie3_projectile>(player.x, player.y);
  s.run(1);
  // Taken after one frame, in which the shot hits him.
  const double x = player.x;
  s.run(20);
  EXPECT_EQ(player.x, x);
}

}  // namespace
