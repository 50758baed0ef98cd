/*
 * Checks the line that walks behind the player: its distances, its order, and what the farmers in
 * it do. For distances, `glide` moves him evenly until the line has settled. The farmer tests set
 * `global.hasfarmer` or `farmerpos` and call the farmers' functions directly.
 */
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

  // Moves the player evenly from the first frame on, which no key does.
  void glide(int frames, double speed) {
    for (int i = 0; i < frames; ++i) {
      // Moves him by place and not by speed, so every frame adds exactly the same way.
      player.x += speed;
      stage.run(1);
    }
  }
};

struct TwoFollowers : Followers {
  static constexpr double speed = 4;  // pixels a frame
  // Members are made in the order of their declaration, and the first one made walks nearer to the
  // player.
  obj_followcharacter& nearer = make<obj_followcharacter>();
  obj_followcharacter& farther = make<obj_followcharacter>();
  TwoFollowers() { glide(110, speed); }  // until both keep their distance
};

// The nearer one stands 25 pixels behind the player's place of ten frames ago. The farther one
// does the same behind the nearer: 10 * 4 + 25 = 65 pixels.
TEST_F(TwoFollowers, AreEachTenFramesBehindTheOneAhead) {
  constexpr double gap = 25;
  const double then = player.x;
  glide(10, speed);
  EXPECT_EQ(nearer.x, then - gap);
  EXPECT_EQ(farther.x, nearer.x - 10 * speed - gap);
}

TEST_F(TwoFollowers, CloseUpAtADoor) {
  player.state = states::door;
  stage.run(30);
  EXPECT_EQ(nearer.x, player.x);
}

// No frame runs in between: destroying one must itself close the line.
TEST_F(TwoFollowers, MoveUpWhenTheOneAheadIsGone) {
  destroy(nearer);
  EXPECT_EQ(farther.pos, 0);
  EXPECT_FALSE(farther.followid);
}

TEST_F(Followers, TheChosenFarmerComesFirstAndATauntChoosesTheNext) {
  // The third farmer is made first, so the right order can't come from the order of making. The
  // choice goes from 0 to 2, past the missing second farmer, and then around to 0.
  global.hasfarmer = {true, false, true};  // the first and the third
  make<obj_farmer3follow>();
  make<obj_followcharacter>();
  make<obj_farmer1follow>();
  EXPECT_TRUE(global.followerlist.front()->is_exactly<obj_farmer1follow>());
  scr_change_farmers(player);
  EXPECT_EQ(player.farmerpos, 2);
  EXPECT_TRUE(global.followerlist.front()->is_exactly<obj_farmer3follow>());
  scr_change_farmers(player);
  EXPECT_EQ(player.farmerpos, 0);
  EXPECT_EQ(following_count(obj_followcharacter::kind), 1);
}

TEST_F(Followers, FarmersMoveHaystacks) {
  constexpr double start = 300, pushed = 64;  // pixels
  const double on_floor = player.y + floor_below - 2 * cell;  // a haystack is two cells high
  global.hasfarmer = {true, true, true};
  struct { const char* what; int farmer; double x; bool burns; } const cases[] = {
      {.what = "pushes it away", .farmer = pushes_hay, .x = start + pushed, .burns = false},
      {.what = "pulls it near", .farmer = pulls_hay, .x = start - pushed, .burns = false},
      {.what = "sets it on fire", .farmer = lights_hay, .x = start, .burns = true},
  };
  for (const auto& [what, farmer, x, burns] : cases) {
    auto& hay = make<obj_haystack>(start, on_floor);
    player.farmerpos = farmer;
    scr_shoot_farmerprojectile(player);
    // Long enough for the projectile to reach the hay, do its work and vanish.
    stage.run(40);
    EXPECT_EQ(hay.x, x) << what;
    EXPECT_EQ(hay.sprite == spr_haystackburning, burns) << what;
    EXPECT_FALSE(exists<obj_farmerprojectile>()) << what;
    remove(hay);
  }
}

}  // namespace
