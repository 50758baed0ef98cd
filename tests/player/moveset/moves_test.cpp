#include "frame/solids.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/platforms.h"
#include "tests/player/moveset/plays.h"

// In the keys, `attack?climbwall` holds a key until the player is in that state, `attack>400` until he is at that x.

// The stages. P is where the player begins.
static const TerrainText field = {"#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#.............................................................#",
                                  "#P............................................................#",
                                  "###############################################################"};
static const TerrainText wall = {"#............................#",
                                 "#............................#",
                                 "#............................#",
                                 "#............................#",
                                 "#.........####################",
                                 "#.........####################",
                                 "#.........####################",
                                 "#.........####################",
                                 "#.........####################",
                                 "#.........####################",
                                 "#.........####################",
                                 "#P........####################",
                                 "##############################"};
static const TerrainText corner = {"#.....##########",
                                   "#.........######",
                                   "#.........######",
                                   "#.........######",
                                   "#.........######",
                                   "#P........######",
                                   "################"};
static const TerrainText tunnel = {"#............................#",
                                   "#............................#",
                                   "#............................#",
                                   "#.....########...............#",
                                   "#.....########...............#",
                                   "#P...........................#",
                                   "##############################"};

TEST(Moves, OnFootAndLow) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"walking", field, "right*16", "normal 8 move"},
      {"against a wall", field, "left*30", "normal 0 move"},
      {"a jump", field, "jump*22", "jump 0 fall 132 up"},
      {"a short jump", field, "jump none*3", "jump 0 jump 12 up"},
      {"a jump pressed 10 frames before landing", field, "jump*33 none jump*20", "jump 0 jump 83 up"},
      {"down held during a press of jump", field, "down+jump", "crouch 0 idle"},
      {"ducked", field, "down*20", "crouch 4 crouch"},
      {"a low jump", field, "down*20 down+jump*5", "crouchjump 4 crouchjump 36 up"},
      {"staying low under a ceiling", tunnel, "down+right*60 none*10", "crouch 4 crouch"},
      {"no slide under a ceiling", tunnel, "down+right*60 slap+attack*5", "crouch 4 crouch"},
  });
}

TEST(Moves, Running) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"the first frame of a run", field, "right+attack", "mach2 6 mach1"},
      {"a jump from standing is a running jump", field, "right+attack+jump*2", "mach2 6 secondjump1 22 up"},
      {"a run after a second", field, "right+attack*61", "mach2 12.00 mach"},
      {"mach 3 begins", field, "right+attack*62", "mach3 12.00 mach4"},
      {"releasing dash soon", field, "right+attack*19 right", "normal 7.90 mach"},
      {"releasing dash later", field, "right+attack*21 none", "machslide 8.10 machslidestart"},
      {"the skid lasts 28 frames", field, "right+attack*62 none*28", "machslide 1.22 machslide"},
      {"the frame after the skid", field, "right+attack*62 none*29", "normal 0 machslide"},
      {"turning soon after the start", field, "right+attack*19 left+attack", "mach2 6 mach"},
      {"turning a run", field, "right+attack*60 left+attack", "machslide 12.00 machslideboost"},
      {"a run after the turn", field, "right+attack*60 left+attack*20", "mach2 8.30 mach"},
      {"turning at mach 3", field, "right+attack*70 left+attack*10", "machslide 8.62 mach3boost"},
      {"mach 3 after the turn", field, "right+attack*70 left+attack*30", "mach3 12.15 mach4"},
      {"into a wall", wall, "right+attack*40", "bump 0 wallsplat"},
      {"into a wall at full speed", field, "right+attack*180", "bump 0 hitwall 41 up"},
  });
}

static const TerrainText step = {"....................",
                                 "....................",
                                 "....................",
                                 "....................",
                                 "P..#################",
                                 "####################"};
static void before_a_crate(obj_player& player) { make<obj_destroyable>(player.x + 96, player.y - 18); }

TEST(Moves, NoRunBeginsInFrontOfAnObstacle) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"a step", step, "right*30 right+attack*21", "normal 0 move"},
      {"a crate", field, "right*30 right+attack*20", "normal 0 move", before_a_crate},
      {"a wall", wall, "right*60 right+attack*20", "normal 0 move"},
      {"a jump beside a wall", wall, "right*60 right+attack+jump*20", "jump 0 jump 130 up"},
  });
}

TEST(Moves, APressIsRememberedForAMomentHoweverLongItIsHeld) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"a grab late in a skid", field, "right+attack*62 none*20 slap*20", "handstandjump 10 suplexdash"},
      {"a grab held from its beginning", field, "right+attack*62 none*3 slap*45", "normal 0 idle"},
      {"a jump late in a skid", field, "right+attack*62 none*20 jump?jump jump*21", "jump 0 fall 132 up"},
      {"a jump let go before the skid ends is cut", field, "right+attack*62 none*20 jump*3 none?jump none*4",
       "jump 0 jump 11 up"},
      {"a jump as the turn begins", field, "right+attack*70 left+attack*2 left+attack+jump*42", "mach3 12.50 mach4"},
      {"a slam while thrown back by a wall", field, "right+attack?bump none*5 down*3 none*60", "normal 0 idle"},
  });
}

TEST(Moves, AMoveBegunInTheFrameOfHittingAWallIsTooLate) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"a jump before the wall", wall, "right+attack*34 right+attack+jump*20", "climbwall 9.40 machclimbwall 215 up"},
      {"a jump at the wall", wall, "right+attack*35 right+attack+jump*20", "bump 0 wallsplat 11 up"},
      {"an uppercut before the wall", field, "right+attack*165 right+up+attack+slap*2",
       "punch 14.08 breakdanceuppercut 20 up"},
      {"an uppercut at the wall", field, "right+attack*166 right+up+attack+slap*2", "bump 0 hitwall 12 up"},
  });
}

TEST(Moves, Rolling) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"a roll keeps its speed", field, "right+attack*70 down+attack*40", "tumble 12.22 backslide"},
      {"a run out of a roll", field, "right+attack*70 down+attack*30 attack", "mach3 12.22 rollgetup"},
      {"a skid out of a roll", field, "right+attack*70 down+attack*30 none", "machslide 12.22 machslidestart"},
      {"a skid out of a slow roll", field, "right+attack*5 down+attack*30 none", "machslide 6.50 machslidestart"},
      {"rolling on under a ceiling", tunnel, "right+attack*10 down+attack*20 right+attack*10", "tumble 7.00 machroll"},
  });
}

static const TerrainText ramp = [] {
  TerrainText rows = wall;
  rows[rows.size() - 2][9] = '/';
  return rows;
}();

TEST(Moves, UpWalls) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"releasing dash after running up a ramp", ramp, "right+attack?climbwall right+attack*8 right*12",
       "jump 5 fall 114 up"},
      {"the same long after a useless jump", ramp,
       "right+attack*21 none*2 jump none*40 left*60 right+attack?climbwall right+attack*8 right*12",
       "jump 5 fall 114 up"},
      {"a wall met in the air", wall, "right+attack*20 attack+jump*30", "climbwall 8.00 machclimbwall 246 up"},
      {"over the edge of a wall", wall, "right+attack*20 attack+jump*60", "mach3 12.00 mach4 256 up"},
      {"releasing dash on a wall", wall, "right+attack*20 attack+jump*30 right*3", "jump 1 fall 266 up"},
      {"a wall jump", wall, "right+attack*20 attack+jump*20 attack*10 attack+jump*3", "mach2 10 walljumpstart 278 up"},
      {"up a wall into a ceiling", corner, "right+attack*20 attack+jump*20", "Sjumpland 0 superjumpland 98 up"},
  });
}

static const TerrainText cliff = [] {
  TerrainText rows(31, "#####..................");
  rows.front() = "#......................";
  rows[1] = "#P.....................";
  rows.back() = "#######################";
  return rows;
}();
static const TerrainText hill = {"#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#..P..........................#",
                                 "#\\\\\\\\.........................#",
                                 "###############################"};

TEST(Moves, InTheAirAndDown) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"a jump a little too late", cliff, "right*30 right+jump*3", "jump 6.50 jump 23 up"},
      {"a jump much too late", cliff, "right*34 right+jump*3", "jump 6 fall 42 down"},
      {"a long fall ends hard with dash held", cliff, "right*30 attack*70", "freefallland 0 bodyslamland 896 down"},
      {"a slam", field, "jump*20 down none*40", "freefallland 0 bodyslamland"},
      {"a slam onto a slope", hill, "jump*20 down*40", "tumble 8 crouchslip 27 down"},
      {"a super jump out of a run", field, "right+attack*62 up+attack*30 none*12", "Sjump 2 superjump 138 up"},
      {"a super jump's run", field, "right+attack*62 up+attack*30 none*5 attack*18", "mach3 13 Sjumpcancel 59 up"},
  });
}

static void slides(obj_player& player) {
  player.state = states::crouchslide;
  player.movespeed = 12;
  player.sprite = player.spr_crouchslip;
}
static void climbs(obj_player& player) {
  player.state = states::ladder;
  make<obj_ladder>(player.x - 16, player.y - 82).scale_y = 4;
  make<obj_platform>(player.x - 16, player.y - 82);
}

TEST(Moves, SlidingAndClimbing) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"a slide", field, "none*10", "crouchslide 10.00 crouchslip", slides},
      {"a slide that ends in a duck", field, "down*50", "crouch 4 crouch", slides},
      {"a dive out of a slide", field, "none*5 jump*10", "crouchslide 10.80 jumpdive2 90 up", slides},
      {"a run out of a slide", field, "none*5 attack", "mach2 8 rollgetup", slides},
      {"up a ladder", field, "up*10", "ladder 0 laddermove 60 up", climbs},
      {"down a ladder", field, "up*10 down*4", "ladder 0 ladderdown 20 up", climbs},
      {"jumping off a ladder", field, "up*10 jump*3", "jump 0 jump 86 up", climbs},
      {"up a ladder onto the floor above", field, "up*40", "normal 0 idle 128 up", climbs},
      {"other keys do not leave a ladder", field, "up*19 right*12", "ladder 0 Ladder 114 up", climbs},
  });
}

TEST(Moves, ThePlayerCanTurnBackWhereARoomEndsWithoutAWall) {
  TerrainText open = field;
  for (std::string& row : open)
    if (row[1] == '.' || row[1] == 'P') row.back() = '.';
  Stage s(open);
  s.player().x = room_width() - 300;
  s.player().state = states::mach3;
  s.player().movespeed = 18;
  s.hold(Key::right, Key::attack).run(60);
  EXPECT_EQ(s.player().x, room_width());
  s.release().hold(Key::left).run(90);
  EXPECT_LT(s.player().x, room_width() - 100);
}
