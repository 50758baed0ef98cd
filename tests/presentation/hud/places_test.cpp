/*
 * Checks where the parts of the HUD hang and how clearly they are drawn when the player or a sign
 * is behind them. The tests put the player at a point of the screen and step the camera, after
 * which place_of, box_of and clearness give the new layout. Mostly the camera alone is stepped, so
 * the player neither falls nor runs on between two frames. The last tests compare the places with
 * the pictures that hang there and with each other.
 */
#include "presentation/hud/places.h"

#include "frame/languages.h"
#include "frame/savesystem.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/pillar.h"
#include "presentation/camera.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

// Builds an empty hall with a floor in its last row and the player just above it in the fifth
// column. It therefore needs at least two rows and five columns.
TerrainText hall(int columns, int rows) {
  TerrainText text(rows, std::string(columns, '.'));
  text.back() = std::string(columns, '#');
  text[rows - 2][4] = 'P';
  return text;
}

struct Places : testing::Test {
  Stage stage{hall(120, 60), "farm"};

  // Where he is seen, in a room that is larger than the screen in each direction
  void stand_at(double x, double y) {
    auto& player = stage.player();
    // The camera stops at the edges of the room, so a point of the screen is measured from the
    // nearer edge. An x of 120 is 120 from the left edge; 850 becomes room_width() - 110, which is
    // seen at 850 when the 960 wide view rests against the right edge.
    player.x = x < 480 ? x : room_width() - 960 + x;
    player.y = y < 320 ? y : room_height() - 540 + y;
    player.hsp = player.vsp = 0;
  }
  bool hides_him(Hung what) { return box_of(what).touches(figure_on_screen(stage.player())); }
};

TEST_F(Places, WhatHeStandsUnderMakesWayAndComesBack) {
  struct { Hung what; double x, y; } const cases[] = {
      {Hung::score, 120, 90},  {Hung::television, 850, 90}, {Hung::combo, 850, 200}, {Hung::word, 850, 300},
      {Hung::bill, 850, 230},  {Hung::old_bill, 850, 380},  {Hung::clock, 400, 470}, {Hung::card, 850, 420},
  };
  for (const auto& [what, x, y] : cases) {
    const Point home = place_of(what);
    // Twenty frames must be enough to make way, and sixty to return. The point 479, 319 is the
    // last one still measured from the upper left, near the middle of the screen and away from
    // what hangs at its edges. The return has to be exact, since the coordinates are compared with
    // ==.
    for (int frame = 0; frame < 20; ++frame) stand_at(x, y), stage.find<obj_camera>().step();
    EXPECT_FALSE(hides_him(what)) << x << " " << y;
    for (int frame = 0; frame < 60; ++frame) stand_at(479, 319), stage.find<obj_camera>().step();
    EXPECT_TRUE(place_of(what).x == home.x && place_of(what).y == home.y) << x << " " << y;
  }
}

// It once went up along with him, and came down over his head.
TEST_F(Places, WhatMakesWayIsNoMoreThanAShadowBeforeHim) {
  auto expect_in_sight = [this](double x, double y) {
    stand_at(x, y), stage.find<obj_camera>().step();
    for (Hung what : {Hung::television, Hung::combo, Hung::word, Hung::bill})
      if (hides_him(what)) { EXPECT_LT(clearness(what), 0.4) << x << " " << y; }
  };
  // He rises by 10 a frame, waits at the top and comes down again. At y = 320 stand_at changes
  // from the lower to the upper edge of the room, but on the screen the path has no gap. Whatever
  // overlaps him in any of these frames must be below 0.4 at once, even while it is still moving.
  for (double y = 500; y > 60; y -= 10) expect_in_sight(840, y);
  for (int frame = 0; frame < 100; ++frame) expect_in_sight(840, 60);
  for (double y = 60; y < 500; y += 10) expect_in_sight(840, y);
}

TEST_F(Places, ASignCanBeReadThroughWhatHangsBeforeIt) {
  auto stand = [this] { stand_at(479, 319), stage.find<obj_camera>().step(); };
  stand();
  const Point combo = place_of(Hung::combo);
  // Places are points of the screen and decorations points of the room, so the view is added to
  // put the sign right behind the combo.
  const Decoration sign{sprite_named("spr_yard_limit"), view.x + combo.x, view.y + combo.y};
  add_layer({.name = "Signs", .depth = 140, .decorations = {sign}});
  for (int frame = 0; frame < 20; ++frame) stand();
  EXPECT_LT(clearness(Hung::combo), 0.4);
  EXPECT_EQ(clearness(Hung::score), 1);
}

TEST_F(Places, WhoRunsTowardsASignSeesItThroughWhateverHangsThere) {
  const double at = 1900;
  stand_at(479, 319), stage.find<obj_camera>().step();
  struct { Hung what, other; double pace; } const cases[] = {{Hung::combo, Hung::score, 14},
                                                             {Hung::score, Hung::combo, -14}};
  for (const auto& [what, other, pace] : cases) {
    add_layer({.name = "Signs", .depth = 140,
               .decorations = {{sprite_named("spr_yard_limit"), at, view.y + place_of(what).y}}});
    int frames = 0;
    // Starts 70 steps before the sign and ends 100 short of it. At a pace of 14 that is from x =
    // 920 upwards, at -14 from 2880 downwards.
    for (double x = at - 70 * pace; std::abs(at - x) > 100; x += pace) {
      stage.player().x = x, stage.find<obj_camera>().step();
      const Box box = box_of(what);
      // Counts only the frames in which the sign is behind the box. The check of frames after the
      // loop makes sure that there were some.
      if (at - view.x < box.left || at - view.x > box.right) continue;
      ++frames;
      EXPECT_LT(clearness(what), 0.3) << x;
      EXPECT_EQ(clearness(other), 1) << x;
    }
    EXPECT_GT(frames, 5);
  }
}

TEST_F(Places, APlaceIsAsLargeAsThePictureThatHangsThere) {
  const std::pair<Hung, Sprite> pictures[] = {
      {Hung::score, spr_pizzascore},         {Hung::television, spr_tv_bgfinal}, {Hung::speech, spr_tv_bubble},
      {Hung::combo, spr_tv_combobubble},     {Hung::word, spr_comboend_title1},  {Hung::bill, spr_comboend},
      {Hung::clock, spr_timer_bar},          {Hung::card, spr_cheftask},         {Hung::money, spr_pigtotal},
      {Hung::pumpkins, spr_pumpkincounter}};
  for (const auto& [what, picture] : pictures) {
    const Point at = place_of(what);
    const Box place = box_of(what);
    // A place is the point where the origin of the picture goes, so its upper left corner lies
    // that much before it. If this corner and the opposite one are in the box, the whole picture
    // is.
    const double left = at.x - picture->origin_x, top = at.y - picture->origin_y;
    EXPECT_TRUE(place.holds(left, top) && place.holds(left + picture->width, top + picture->height)) << picture->name;
  }
}

TEST_F(Places, AnOldBillHangsBelowTheNewWord) {
  make<obj_comboend>().comboscore = 1000;
  stage.run(2);
  // Word and bill share one spot, which is why the bill has to move down once a new word appears.
  EXPECT_TRUE(box_of(Hung::word).touches(box_of(Hung::bill)));
  make<obj_combotitle>();
  stage.run(30);
  const auto& bill = stage.find<obj_comboend>();
  EXPECT_EQ(bill.y, place_of(Hung::old_bill).y);
  EXPECT_FALSE(box_of(Hung::word).touches(box_of(bill.place())));
}

}  // namespace
