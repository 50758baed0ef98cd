/*
 * Puts a television, the older HUD and its corner display into a flat stage and checks what they
 * report and draw. Most tests write to the globals, the camera or the player, run single frames
 * and then read fields such as the television's message. The others compare rendered pictures, or
 * collect the sprites that were drawn.
 */
#include "presentation/watchers/older_hud.h"

#include <set>

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/objects/toys/golf/golf.h"
#include "presentation/camera.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct OlderHud : testing::Test {
  Stage stage{{"................................",
               "P...............................",
               "################################"}};
  obj_tv& tv = make<obj_tv>();
  obj_oldhud& hud = make<obj_oldhud>();
  obj_oldhuddraw& corner = make<obj_oldhuddraw>();
  OlderHud() {
    scr_get_languages();
    stage.run(1);
  }

  // The witness points to a local set, so it has to be null again before the return: later drawing
  // would otherwise write through a stale pointer.
  std::set<Sprite> seen() {
    std::set<Sprite> pictures;
    draw::witness = &pictures;
    stage.picture();
    draw::witness = nullptr;
    return pictures;
  }

  // Gives 50 rows of 120 pixels, row by row, so that two calls can be compared as whole vectors.
  std::vector<Colour> upper_middle() {  // of the screen
    const draw::Pixels screen = stage.picture();
    std::vector<Colour> colours;
    for (int y = 20; y < 70; ++y)
      for (int x = screen.width / 2 - 60; x < screen.width / 2 + 60; ++x) colours.push_back(screen.at(x, y));
    return colours;
  }
  // Draws the same moment twice, with and without the corner. No frame runs in between, so a
  // difference can only come from the corner, which stays invisible afterwards.
  bool shows_time() {
    corner.visible = true;
    const auto with_corner = upper_middle();
    corner.visible = false;
    return with_corner != upper_middle();
  }
};

TEST_F(OlderHud, ReplacesTheUsualHud) {
  EXPECT_FALSE(tv.visible);
  EXPECT_FALSE(stage.find<obj_camera>().visible);
  EXPECT_TRUE(hud.visible);
  EXPECT_TRUE(corner.visible);
  stage.enter("next");
  EXPECT_FALSE(stage.find<obj_camera>().visible) << "the usual HUD should not flash up in a new room";
}

TEST_F(OlderHud, ShowsNoTimeWhereALongLapHasItsClock) {
  global.panic = true;
  // This first check proves that the compared area does hold the time; without it, the second one
  // could pass for a wrong area.
  EXPECT_TRUE(shows_time());
  make<obj_wartimer>();
  EXPECT_FALSE(shows_time());
}

TEST_F(OlderHud, ShowsTipsInCapitals) {
  create_transformation_tip("{u}[J] in the air,/ then [g]!");
  stage.run(1);
  EXPECT_EQ(tv.message, "JUMP IN THE AIR, THEN GROUNDPOUND!");
  EXPECT_TRUE(tv.showtext);
  EXPECT_FALSE(exists<obj_transfotip>());
  constexpr int shown_for = 200, sinks_for = 310;  // frames
  // With the frame above, 199 frames have passed here and the text still shows. Two more make 201,
  // and it is gone.
  stage.run(shown_for - 2);
  EXPECT_TRUE(tv.showtext);
  stage.run(2);
  EXPECT_FALSE(tv.showtext);
  stage.run(sinks_for);
  EXPECT_EQ(tv.message, "");
}

// One rank a frame, from the best down
TEST_F(OlderHud, ReportsEachRankOncePerLevel) {
  global.arank = 300;
  global.brank = 200;
  global.crank = 100;
  global.collect = 1000;
  // 1000 points are enough for all three ranks at once, yet each frame reports one. The fourth
  // frame has nothing new, so the message stays at rank C.
  for (const char* last : {"RANK A", "RANK B", "RANK C", "RANK C"}) {
    stage.run(1);
    EXPECT_TRUE(tv.message.ends_with(last)) << tv.message;
  }
  EXPECT_EQ(hud.sprite, spr_oldhud_tv_rankc);
}

TEST_F(OlderHud, ReportsEveryThirdHit) {
  std::string told;
  for (int hurt = 1; hurt <= 6; ++hurt) {
    global.vavazuz_damage = hurt;
    stage.run(1);
    // An old message stays on the screen: at hit 4 it still says 3 TIMES. Comparing with the
    // present number counts fresh messages only.
    if (tv.message == concat("YOU HAVE HURT VAVAZUZ ", hurt, " TIMES...")) told += concat(hurt, " ");
  }
  EXPECT_EQ(told, "3 6 ");
}

TEST_F(OlderHud, ShowsAHardLandingRatherThanTheJoyOverHealth) {
  auto& camera = stage.find<obj_camera>();
  camera.playerhealthup = true;
  camera.healthshaketime = 30;  // frames
  const struct {
    int state;
    Sprite face;
  } cases[] = {{states::normal, spr_oldhud_face_happy}, {states::Sjumpland, spr_oldhud_face_landing}};
  for (const auto& row : cases) {
    // The state is drawn without running a frame, so the player's own step cannot change it first.
    stage.player().state = row.state;
    EXPECT_TRUE(seen().contains(row.face)) << states::name(row.state);
  }
}

TEST_F(OlderHud, CountsStrokesAsLongAsThereIsABall) {
  Instance& ball = make<obj_pizzaball>(600, 0);
  stage.run(1);
  EXPECT_TRUE(hud.golf);
  remove(ball);
  stage.run(1);
  EXPECT_FALSE(hud.golf) << "the strokes should go with the ball, holed or not";
}

}  // namespace
