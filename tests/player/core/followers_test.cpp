#include "global.h"
#include "level/objects/hazards/haystack.h"
#include "level/objects/toys/farmers.h"
#include "player/core/followers.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Followers : testing::Test {
  Stage stage{TerrainText{std::string(80, '.'), "P" + std::string(79, '.'), std::string(80, '#')}};
  obj_player1& player = stage.player();
  Followers() { player.state = states::shuttleride; }  // no script of this state changes his speed

  void walk(int frames, double speed) {
    for (int i = 0; i < frames; ++i) {
      player.hsp = speed;
      stage.run(1);
    }
  }
};

TEST_F(Followers, EachIsTenFramesBehindTheOneAhead) {
  auto& nearer = make<obj_followcharacter>();
  auto& farther = make<obj_followcharacter>();
  constexpr double speed = 4, gap = 25;
  walk(110, speed);  // until both follow at the same distance
  const double then = player.x;
  walk(10, speed);
  EXPECT_EQ(nearer.x, then - gap);
  EXPECT_EQ(farther.x, nearer.x - 10 * speed - gap);

  player.state = states::door;  // the followers close up at a door
  stage.run(30);
  EXPECT_EQ(nearer.x, player.x);

  destroy(nearer);
  stage.run(30);
  EXPECT_EQ(farther.pos, 0);
  EXPECT_FALSE(farther.followid);
}

TEST_F(Followers, TheChosenFarmerComesFirstAndATauntChoosesTheNext) {
  global.hasfarmer = {true, false, true};  // the first and the third
  make<obj_farmer3follow>();
  make<obj_followcharacter>();
  make<obj_farmer1follow>();
  EXPECT_TRUE(global.followerlist.front()->is_exactly<obj_farmer1follow>());
  player.scr_change_farmers();
  EXPECT_EQ(player.farmerpos, 2);
  EXPECT_TRUE(global.followerlist.front()->is_exactly<obj_farmer3follow>());
  player.scr_change_farmers();
  EXPECT_EQ(player.farmerpos, 0);
  EXPECT_EQ(following_count(obj_followcharacter::kind), 1);
}

TEST_F(Followers, FarmersMoveHaystacks) {
  auto& hay = make<obj_haystack>(300, player.y - 18);
  global.hasfarmer = {true, true, true};
  struct { int farmer; double x; bool burns; } const cases[] = {
      {.farmer = 1, .x = 364, .burns = false},  // pushes it away
      {.farmer = 2, .x = 300, .burns = false},  // pulls it back
      {.farmer = 0, .x = 300, .burns = true},   // sets it on fire
  };
  for (const auto& [farmer, x, burns] : cases) {
    player.farmerpos = farmer;
    player.scr_shoot_farmerprojectile();
    stage.run(40);
    EXPECT_EQ(hay.x, x) << farmer;
    EXPECT_EQ(hay.sprite == spr_haystackburning, burns) << farmer;
    EXPECT_FALSE(exists<obj_farmerprojectile>());
  }
}

}  // namespace
