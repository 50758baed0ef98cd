#include "presentation/watchers/draw_controller.h"

#include "bosses/floor/bullet_catcher.h"
#include "enemies/framework/baddie.h"
#include "global.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct DrawnTest : testing::Test {
  Stage stage{TerrainText(17, std::string(30, '.'))};
  obj_player1& player = make<obj_player1>(480, 270);
  obj_baddie& enemy = make<obj_baddie>(480, 270);

  DrawnTest() {
    player.state = states::actor;
    player.sprite = enemy.sprite = spr_solid;  // a full box of 32 pixels
    player.mask = enemy.mask = spr_solid;
    player.usepalette = false;
    player.tint = {0, 0, 255};
    enemy.tint = {255, 0, 0};
  }
  Colour at(int x, int y) { return stage.picture().at(x - pixel(view.x), y - pixel(view.y)); }
  std::string seen(int x, int y) {
    const Colour colour = at(x, y);
    if (colour.r && colour.g && colour.b) return "somebody without a tint";
    if (colour.r && colour.g) return "an elite enemy";  // yellow
    if (colour.r) return "the enemy";
    return colour.b ? "the player" : "nobody";
  }
};

TEST_F(DrawnTest, ThePlayerIsInFrontOfAnEnemyExceptLateInAPiledriver) {
  enemy.x = player.x - 10;
  constexpr int only_enemy = 475, both = 490, y = 280;  // points in their boxes
  EXPECT_EQ(seen(only_enemy, y), "the enemy");
  EXPECT_EQ(seen(both, y), "the player");

  enemy.state = states::grabbed;
  enemy.grabbedby = 1;
  player.state = states::superslam;
  player.baddiegrabbedID = enemy;
  constexpr int turned_over = 5;  // the picture from which on the enemy is on the near side
  player.frame = turned_over - 1;
  EXPECT_EQ(seen(both, y), "the player");
  player.frame = turned_over;
  EXPECT_EQ(seen(both, y), "the enemy");

  player.flash = true;  // white covers player and enemy
  EXPECT_EQ(at(both, y), white);
}

TEST_F(DrawnTest, AHurtPlayerBlinksEveryThreeFrames) {
  remove(enemy);
  player.hurted = true;
  player.alarms[obj_player::blink_off] = 1;
  std::string shown;  // the first letter of what is seen in each frame. The player's own step takes off his tint
  for (int i = 0; i < 12; ++i) {
    stage.run(1);
    shown += seen(pixel(player.x) + 10, pixel(player.y) + 10).front();
  }
  EXPECT_EQ(shown, "nnnsssnnnsss") << "n: nobody, s: somebody";
}

TEST_F(DrawnTest, AStunnedEnemyLiesLowerAndAnEliteOneIsYellow) {
  remove(player);
  enemy.state = states::stun;
  constexpr int x = 490, top_of_box = 275, foot_of_box = 300;
  EXPECT_EQ(seen(x, top_of_box), "nobody");
  EXPECT_EQ(seen(x, foot_of_box), "the enemy");
  enemy.elite = true;
  EXPECT_EQ(seen(x, foot_of_box), "an elite enemy");
}

// Right at a light a colour loses 0.4 of full brightness, and more with the distance. At 0.6 of the light's reach it is
// black.
TEST_F(DrawnTest, ADarkRoomHasColourOnlyNearALight) {
  global.use_dark = true;
  const Colour full{255, 200, 100};
  EXPECT_EQ(get_dark(full, player), black);
  auto& light = make<obj_lightsource>(player.x, player.y);
  constexpr int lost = 102;  // 0.4 of 255
  EXPECT_EQ(get_dark(full, player), (Colour{255 - lost, 200 - lost, 0}));
  const double black_from = light.distance * 0.6;
  EXPECT_EQ(get_dark(full, {player.x + black_from, player.y}), black);
  EXPECT_NE(get_dark(full, {player.x + black_from - 20, player.y}), black);
  light.distance = 0;
  EXPECT_EQ(get_dark(full, player), black);
}

TEST_F(DrawnTest, ATinCanThatIsHitFlashesWhiteInTheDarkToo) {
  remove(player);
  remove(enemy);
  global.use_dark = true;
  auto& can = make<obj_targetguy>(480, 270);
  can.sprite = spr_solid;
  constexpr int x = 490, y = 280;  // a point in its box
  EXPECT_EQ(at(x, y), black);
  can.flashbuffer = 1;
  EXPECT_EQ(at(x, y), white);
}

}  // namespace
