#include "tests/player/moveset/plays.h"

// Where it happens. P is where he stands at first.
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
static const TerrainText gap = {"#............................#",
                                "#............................#",
                                "#............................#",
                                "#.....########...............#",
                                "#.....########...............#",
                                "#P...........................#",
                                "##############################"};

TEST(Moves, OnFootAndLow) {
  expect_all({
      {"walking", field, "right*16", "normal 8 move"},
      {"against a wall", field, "left*30", "normal 0 move"},
      {"a jump", field, "jump*22", "jump 0 fall 132 up"},
      {"a tap", field, "jump none*3", "jump 0 jump 12 up"},
      {"a jump asked for 10 frames early", field, "jump*33 none jump*20", "jump 0 jump 83 up"},
      {"down held", field, "down+jump", "crouch 0 idle"},
      {"ducked", field, "down*20", "crouch 4 crouch"},
      {"a low jump", field, "down*20 down+jump*5", "crouchjump 4 crouchjump 36 up"},
      {"under a ceiling he stays low", gap, "down+right*60 none*10", "crouch 4 crouch"},
  });
}

TEST(Moves, Running) {
  expect_all({
      {"the first step", field, "right+attack", "mach2 6 mach1"},
      {"a jump from standing is a running jump", field, "right+attack+jump*2", "mach2 6 secondjump1 22 up"},
      {"after a second", field, "right+attack*61", "mach2 12.00 mach"},
      {"it is mach 3", field, "right+attack*62", "mach3 12.00 mach4"},
      {"letting go soon", field, "right+attack*19 right", "normal 7.90 mach"},
      {"letting go", field, "right+attack*21 none", "machslide 8.10 machslidestart"},
      {"the skid lasts 28 frames", field, "right+attack*62 none*28", "machslide 1.22 machslide"},
      {"and no more", field, "right+attack*62 none*29", "normal 0 machslide"},
      {"turning soon", field, "right+attack*19 left+attack", "mach2 6 mach"},
      {"turning", field, "right+attack*60 left+attack", "machslide 12.00 machslideboost"},
      {"and off he goes", field, "right+attack*60 left+attack*20", "mach2 8.30 mach"},
      {"turning at mach 3", field, "right+attack*70 left+attack*10", "machslide 8.62 mach3boost"},
      {"and off he goes", field, "right+attack*70 left+attack*30", "mach3 12.15 mach4"},
      {"into a wall", wall, "right+attack*40", "bump 0 wallsplat"},
      {"into a wall at full speed", field, "right+attack*180", "bump 0 hitwall 41 up"},
  });
}

TEST(Moves, Rolling) {
  expect_all({
      {"a roll keeps its speed", field, "right+attack*70 down+attack*40", "tumble 12.22 backslide"},
      {"out of it he runs on", field, "right+attack*70 down+attack*30 attack", "mach3 12.22 rollgetup"},
      {"or skids", field, "right+attack*70 down+attack*30 none", "machslide 12.22 machslidestart"},
      {"or skids, slow or fast", field, "right+attack*5 down+attack*30 none", "machslide 6.50 machslidestart"},
      {"under a ceiling he rolls on", gap, "right+attack*10 right+attack+down*20 right+attack*10", "tumble 7.00 machroll"},
  });
}

TEST(Moves, UpWalls) {
  expect_all({
      {"a wall met in the air", wall, "right+attack*20 right+attack+jump*30", "climbwall 8.00 machclimbwall 246 up"},
      {"over its edge", wall, "right+attack*20 right+attack+jump*60", "mach3 12.25 mach4 256 up"},
      {"letting go", wall, "right+attack*20 right+attack+jump*30 right*3", "jump 1 fall 266 up"},
      {"jumping off", wall, "right+attack*20 right+attack+jump*20 right+attack*10 right+attack+jump*3", "mach2 10 walljumpstart 278 up"},
      {"under a ceiling", corner, "right+attack*20 right+attack+jump*20", "Sjumpland 0 superjumpland 98 up"},
  });
}
