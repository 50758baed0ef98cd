/*
 * Plays key sequences on small stages and compares the player's state, speed, pose and height at
 * the end with one line of text. For each row expect_all() builds a new stage, lets three frames
 * pass, runs the row's preparation if it has one, and only then plays the keys, so no row depends
 * on the one before it. Heights count from where he stood after those three frames. The stages are
 * shared, and a test that needs a variant changes a copy. The last test steers its stage by hand,
 * because it has to look at the player's position twice.
 */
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
// The block begins at column 10 and is 8 cells high. A cell is 32 pixels, so its top lies 8 * 32 =
// 256 pixels above the floor, which is the height expected once the player has run over the edge.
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
// The same wall at column 10, but the top row reaches out over columns 6 to 9, so that a climb
// ends under a ceiling instead of at an edge.
static const TerrainText corner = {"#.....##########",
                                   "#.........######",
                                   "#.........######",
                                   "#.........######",
                                   "#.........######",
                                   "#P........######",
                                   "################"};
// The block over columns 6 to 13 leaves a gap one cell high, too low to stand up in. Rows that use
// it must end while the player is still beneath the block.
static const TerrainText tunnel = {"#............................#",
                                   "#............................#",
                                   "#............................#",
                                   "#.....########...............#",
                                   "#.....########...............#",
                                   "#P...........................#",
                                   "##############################"};

// In the tunnel, 60 frames at the crouching speed of 4 make about 240 pixels, or seven and a half
// cells. That takes him from column 1 to the middle of the block, so letting go of down, or
// pressing slap and attack, has to leave him ducked.
TEST(Moves, OnFootAndLow) {
  expect_all({
      {"walking", field, "right*16", "normal, speed 8, pose move"},
      {"against a wall", field, "left*30", "normal, speed 0, pose move"},
      {"a jump", field, "jump*22", "jump, speed 0, pose fall, 132 up"},
      {"a short jump", field, "jump none*3", "jump, speed 0, pose jump, 12 up"},
      {"a jump pressed 10 frames before landing", field, "jump*33 none jump*20", "jump, speed 0, pose jump, 83 up"},
      {"down held during a press of jump", field, "down+jump", "crouch, speed 0, pose idle"},
      {"ducked", field, "down*20", "crouch, speed 4, pose crouch"},
      {"a low jump", field, "down*20 down+jump*5", "crouchjump, speed 4, pose crouchjump, 36 up"},
      {"staying low under a ceiling", tunnel, "down+right*60 none*10", "crouch, speed 4, pose crouch"},
      {"no slide under a ceiling", tunnel, "down+right*60 slap+attack*5", "crouch, speed 4, pose crouch"},
  });
}

// A run starts at 6 and gains 0.1 a frame, so frame 61 has 6 + 60 * 0.1 = 12, and mach 3 follows
// one frame later. The two rows about releasing dash lie on either side of 8: 19 frames and one
// more give 7.90 and a walk, 21 and one more give 8.10 and a skid. They also differ in whether
// right is still held.
TEST(Moves, Running) {
  // Many rows are counted to the exact frame, so a small change of acceleration moves several of
  // them at once. The skid from 12 loses about 0.4 a frame, has 1.22 left after 28 frames and is
  // over in the 29th. Later tests rely on that length.
  expect_all({
      {"the first frame of a run", field, "right+attack", "mach2, speed 6, pose mach1"},
      {"a jump from standing is a running jump", field, "right+attack+jump*2",
       "mach2, speed 6, pose secondjump1, 22 up"},
      {"a run after a second", field, "right+attack*61", "mach2, speed 12.00, pose mach"},
      {"mach 3 begins", field, "right+attack*62", "mach3, speed 12.00, pose mach4"},
      {"releasing dash soon", field, "right+attack*19 right", "normal, speed 7.90, pose mach"},
      {"releasing dash later", field, "right+attack*21 none", "machslide, speed 8.10, pose machslidestart"},
      {"the skid lasts 28 frames", field, "right+attack*62 none*28", "machslide, speed 1.22, pose machslide"},
      {"the frame after the skid", field, "right+attack*62 none*29", "normal, speed 0, pose machslide"},
      {"turning soon after the start", field, "right+attack*19 left+attack", "mach2, speed 6, pose mach"},
      {"turning a run", field, "right+attack*60 left+attack", "machslide, speed 12.00, pose machslideboost"},
      {"a run after the turn", field, "right+attack*60 left+attack*20", "mach2, speed 8.30, pose mach"},
      {"turning at mach 3", field, "right+attack*70 left+attack*10", "machslide, speed 8.62, pose mach3boost"},
      {"mach 3 after the turn", field, "right+attack*70 left+attack*30", "mach3, speed 12.15, pose mach4"},
      {"into a wall", wall, "right+attack*40", "bump, speed 0, pose wallsplat"},
      {"into a wall at full speed", field, "right+attack*180", "bump, speed 0, pose hitwall, 41 up"},
  });
}

// The step is one cell high and begins three cells from the player, so 30 frames of walking bring
// him up against it before dash is pressed.
static const TerrainText step = {"....................",
                                 "....................",
                                 "....................",
                                 "....................",
                                 "P..#################",
                                 "####################"};
// Runs after the stage has settled, so the crate is placed from the player's resting position,
// three cells ahead of him.
static void before_a_crate(obj_player& player) { make<obj_destroyable>(player.x + 96, player.y - 18); }

TEST(Moves, NoRunBeginsInFrontOfAnObstacle) {
  expect_all({
      {"a step", step, "right*30 right+attack*21", "normal, speed 0, pose move"},
      {"a crate", field, "right*30 right+attack*20", "normal, speed 0, pose move", before_a_crate},
      {"a wall", wall, "right*60 right+attack*20", "normal, speed 0, pose move"},
      {"a jump beside a wall", wall, "right*60 right+attack+jump*20", "jump, speed 0, pose jump, 130 up"},
  });
}

// The skid lasts 28 frames, so a key pressed after 20 is still remembered when it ends, while one
// pressed after 3 has been forgotten, even though it is held throughout. The late jump is held for
// 21 frames beyond its first, 22 in all, and so reaches the same 132 pixels as the plain jump of
// 22 frames. Letting go before the jump begins still cuts it short.
TEST(Moves, APressIsRememberedForAMomentHoweverLongItIsHeld) {
  expect_all({
      {"a grab late in a skid", field, "right+attack*62 none*20 slap*20", "handstandjump, speed 10, pose suplexdash"},
      {"a grab held from its beginning", field, "right+attack*62 none*3 slap*45", "normal, speed 0, pose idle"},
      {"a jump late in a skid", field, "right+attack*62 none*20 jump?jump jump*21", "jump, speed 0, pose fall, 132 up"},
      {"a jump let go before the skid ends is cut", field, "right+attack*62 none*20 jump*3 none?jump none*4",
       "jump, speed 0, pose jump, 11 up"},
      {"a jump as the turn begins", field, "right+attack*70 left+attack*2 left+attack+jump*42",
       "mach3, speed 12.50, pose mach4"},
      {"a slam while thrown back by a wall", field, "right+attack?bump none*5 down*3 none*60",
       "normal, speed 0, pose idle"},
  });
}

// The rows come in pairs that differ by a single frame of running, 34 against 35 and 165 against
// 166. They fix the last frame in which a move still gets ahead of the collision, so any change to
// the acceleration or to the distance from the wall means finding these counts again.
TEST(Moves, AMoveBegunInTheFrameOfHittingAWallIsTooLate) {
  expect_all({
      {"a jump before the wall", wall, "right+attack*34 right+attack+jump*20",
       "climbwall, speed 9.40, pose machclimbwall, 215 up"},
      {"a jump at the wall", wall, "right+attack*35 right+attack+jump*20", "bump, speed 0, pose wallsplat, 11 up"},
      {"an uppercut before the wall", field, "right+attack*165 right+up+attack+slap*2",
       "punch, speed 14.08, pose breakdanceuppercut, 20 up"},
      {"an uppercut at the wall", field, "right+attack*166 right+up+attack+slap*2",
       "bump, speed 0, pose hitwall, 12 up"},
  });
}

// Rolling neither gains nor loses speed: 12.22 is the same after 30 frames as after 40. A slow
// roll at 6.50 still ends in a skid. In the tunnel he has covered between eight and nine cells by
// the end, so the block is above him and he goes on rolling without down.
TEST(Moves, Rolling) {
  expect_all({
      {"a roll keeps its speed", field, "right+attack*70 down+attack*40", "tumble, speed 12.22, pose backslide"},
      {"a run out of a roll", field, "right+attack*70 down+attack*30 attack", "mach3, speed 12.22, pose rollgetup"},
      {"a skid out of a roll", field, "right+attack*70 down+attack*30 none",
       "machslide, speed 12.22, pose machslidestart"},
      {"a skid out of a slow roll", field, "right+attack*5 down+attack*30 none",
       "machslide, speed 6.50, pose machslidestart"},
      {"rolling on under a ceiling", tunnel, "right+attack*10 down+attack*20 right+attack*10",
       "tumble, speed 7.00, pose machroll"},
  });
}

// Built from a copy, so the tests on the plain wall keep their stage. Statics in one file are
// initialised in the order in which they are defined, so wall has to stay above this.
static const TerrainText ramp = [] {
  TerrainText rows = wall;
  // Column 9 of the row above the floor is the last free cell before the block, so the slope leads
  // straight into the wall.
  rows[rows.size() - 2][9] = '/';
  return rows;
}();

// The first two rows expect the same text on purpose: a jump long finished must leave no trace in
// the later climb. A climb begun at 8.00 goes on at 8.00, yet the player comes over the edge with
// 12.00, fast enough for mach 3.
TEST(Moves, UpWalls) {
  expect_all({
      {"releasing dash after running up a ramp", ramp, "right+attack?climbwall right+attack*8 right*12",
       "jump, speed 5, pose fall, 114 up"},
      {"an earlier jump that has led nowhere changes nothing", ramp,
       "right+attack*21 none*2 jump none*40 left*60 right+attack?climbwall right+attack*8 right*12",
       "jump, speed 5, pose fall, 114 up"},
      {"a wall met in the air", wall, "right+attack*20 attack+jump*30",
       "climbwall, speed 8.00, pose machclimbwall, 246 up"},
      {"over the edge of a wall", wall, "right+attack*20 attack+jump*60", "mach3, speed 12.00, pose mach4, 256 up"},
      {"releasing dash on a wall", wall, "right+attack*20 attack+jump*30 right*3", "jump, speed 1, pose fall, 266 up"},
      {"a wall jump", wall, "right+attack*20 attack+jump*20 attack*10 attack+jump*3",
       "mach2, speed 10, pose walljumpstart, 278 up"},
      {"up a wall into a ceiling", corner, "right+attack*20 attack+jump*20",
       "Sjumpland, speed 0, pose superjumpland, 98 up"},
  });
}

// The ledge is five cells wide. Its surface is the top of row 2 and the floor is the top of row
// 30, so the fall measures 28 * 32 = 896 pixels, the number expected in the row about the long
// fall.
static const TerrainText cliff = [] {
  TerrainText rows(31, "#####..................");
  rows.front() = "#......................";
  rows[1] = "#P.....................";
  rows.back() = "#######################";
  return rows;
}();
// The slopes are written in a raw string, where each backslash stands for itself and the columns
// stay in line with the other rows.
static const TerrainText hill = {"#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#..P..........................#",
                                 R"(#\\\\.........................#)",
                                 "###############################"};

// The first two rows show the grace after walking off the ledge: a jump after 30 frames still
// lifts him, and four frames later the same key does nothing and he is already 42 pixels down.
TEST(Moves, InTheAirAndDown) {
  expect_all({
      {"a jump a little too late", cliff, "right*30 right+jump*3", "jump, speed 6.50, pose jump, 23 up"},
      {"a jump much too late", cliff, "right*34 right+jump*3", "jump, speed 6, pose fall, 42 down"},
      {"a long fall ends hard with dash held", cliff, "right*30 attack*70",
       "freefallland, speed 0, pose bodyslamland, 896 down"},
      {"a slam", field, "jump*20 down none*40", "freefallland, speed 0, pose bodyslamland"},
      {"a slam onto a slope", hill, "jump*20 down*40", "tumble, speed 8, pose crouchslip, 27 down"},
      {"a super jump out of a run", field, "right+attack*62 up+attack*30 none*12",
       "Sjump, speed 2, pose superjump, 138 up"},
      {"a super jump's run", field, "right+attack*62 up+attack*30 none*5 attack*18",
       "mach3, speed 13, pose Sjumpcancel, 59 up"},
  });
}

// Puts the player straight into a slide, without the keys that lead to one. From 12 he loses 0.2 a
// frame, which leaves 10.00 after ten frames. A dive after five frames keeps the 10.80 of the
// sixth.
static void slides(obj_player& player) {
  player.state = states::crouchslide;
  player.movespeed = 12;
  player.sprite = player.spr_crouchslip;
}
// Ladder and platform share the same top, 82 pixels above the player's position, so climbing off
// the ladder puts him on the platform. He then stands 128 pixels higher, because his position is
// 46 pixels above his feet.
static void climbs(obj_player& player) {
  player.state = states::ladder;
  make<obj_ladder>(player.x - 16, player.y - 82).scale_y = 4;
  make<obj_platform>(player.x - 16, player.y - 82);
}

// He climbs 6 pixels a frame and descends 10: up for 10 frames and down for 4 leaves 60 - 40 = 20.
// After 19 frames he is at 114, just short of the top, and the other key must leave him there.
TEST(Moves, SlidingAndClimbing) {
  expect_all({
      {"a slide", field, "none*10", "crouchslide, speed 10.00, pose crouchslip", slides},
      {"a slide that ends in a duck", field, "down*50", "crouch, speed 4, pose crouch", slides},
      {"a dive out of a slide", field, "none*5 jump*10", "crouchslide, speed 10.80, pose jumpdive2, 90 up", slides},
      {"a run out of a slide", field, "none*5 attack", "mach2, speed 8, pose rollgetup", slides},
      {"up a ladder", field, "up*10", "ladder, speed 0, pose laddermove, 60 up", climbs},
      {"down a ladder", field, "up*10 down*4", "ladder, speed 0, pose ladderdown, 20 up", climbs},
      {"jumping off a ladder", field, "up*10 jump*3", "jump, speed 0, pose jump, 86 up", climbs},
      {"up a ladder onto the floor above", field, "up*40", "normal, speed 0, pose idle, 128 up", climbs},
      {"other keys do not leave a ladder", field, "up*19 right*12", "ladder, speed 0, pose Ladder, 114 up", climbs},
  });
}

TEST(Moves, ThePlayerCanTurnBackWhereARoomEndsWithoutAWall) {
  TerrainText open = field;
  // Opens the right side in every row but the floor, which is recognised by its second cell being
  // solid.
  for (std::string& row : open)
    if (row[1] == '.' || row[1] == 'P') row.back() = '.';
  Stage s(open);
  constexpr double speed = 18, frames_to_end = 20;
  // He starts 18 * 20 = 360 pixels before the end, already at speed, and then runs for three times
  // the frames he needs. This shows that he stops exactly at the room's width and does not leave
  // it.
  s.player().x = room_width() - speed * frames_to_end;
  s.player().state = states::mach3;
  s.player().movespeed = speed;
  s.hold(Key::right, Key::attack).run(3 * frames_to_end);
  EXPECT_EQ(s.player().x, room_width());
  s.release().hold(Key::left).run(90);
  constexpr double clearly_back = 100;  // pixels
  EXPECT_LT(s.player().x, room_width() - clearly_back);
}
