/*
 * Tests the moves that the player has only as character N: pogo hops, the jetpack, the super jump,
 * the double jump and jumps off walls. Most are tables for expect_all(), whose preparation
 * switches the character before the first key and, for flights, gives him the charge as well. Two
 * tests play their stages by hand, because they check positions near a wall or the edge of the
 * room.
 */
#include "tests/player/moveset/plays.h"

// The rows are lines of plays.h: what they show, the stage, the keys, what is seen in the end, and how it begins.

// A hall whose right wall is near
static const TerrainText near_wall = {"#.............................#",
                                      "#.............................#",
                                      "#.............................#",
                                      "#.............................#",
                                      "#.............................#",
                                      "#.............................#",
                                      "#.............................#",
                                      "#.........................P...#",
                                      "###############################"};

// The character is set before scr_characterspr() is called, so that it is already in place when
// the sprites are chosen.
static void prankster(obj_player& player) {
  player.character = "N";
  player.scr_characterspr();
}
// As after his second hop: ready for the jetpack or a super jump
static void charged(obj_player& player) {
  // Switches the character first and then sets the flag directly, which spares each row the two
  // hops that would otherwise earn the charge.
  prankster(player);
  player.pogochargeactive = true;
}

// Each hop adds 4 to a speed that starts at 6, which gives 10, 14 and 18. Turning round drops back
// to the start, so one hop later he has 10 again. A taunt keeps the speed: it is 10 during the
// taunt and still 10 when he hops on.
TEST(Prankster, HopsOnThePogoStick) {
  expect_all({
      {"the first hop", plain, "right+attack*14", "pogo, speed 10, pose pogobounce, 22 up", prankster},
      {"the second hop, 4 faster, charges him", plain, "right+attack*60",
       "pogo, speed 14, pose pogofallmach, 38 up", prankster},
      {"the third hop", plain, "right+attack*90", "pogo, speed 18, pose pogofallmach, 42 up", prankster},
      {"a high hop", plain, "right+attack+jump*30", "pogo, speed 6, pose pogofall, 116 up", prankster},
      {"turning round begins again", plain, "right+attack*60 left+attack*30",
       "pogo, speed 10, pose pogofallmach, 42 up", prankster},
      {"off the pogo stick, a speed above 8 wears off", plain, "right+attack*60 right*2",
       "jump, speed 13.90, pose fall, 33 up", prankster},
      {"a taunt while hopping", plain, "right+attack*30 right+attack+taunt",
       "backbreaker, speed 10, pose taunt, 22 up", prankster},
      {"hopping on after a taunt", plain, "right+attack*30 right+attack+taunt right+attack*20",
       "pogo, speed 10, pose pogofall, 18 up", prankster},
  });
}

// A flight holds 15. Jumping off loses 0.1 a frame after the first, so five frames leave 14.60,
// and landing on the pogo stick adds the usual 4, making 19. The flight out of a slip starts
// without a charge and reaches only 12. The last row shows that a flight uses the charge up, since
// the next dash brings out the pogo stick.
TEST(Prankster, SpendsHisChargeOnAFlightOrASuperJump) {
  expect_all({
      {"lighting the jetpack", plain, "right+attack*14", "Sjumpprep, speed 0.50, pose jetpackstart", charged},
      {"flying", plain, "right+attack*20", "mach3, speed 15, pose jetpackboost", charged},
      {"flying higher", plain, "right+attack*20 up*10", "mach3, speed 15, pose jetpackboost, 30 up", charged},
      {"rolling on the ground", plain, "right+attack*20 down*10", "machroll, speed 15, pose jetpackslide", charged},
      {"flying on after a roll", plain, "right+attack*20 down*10 none", "mach3, speed 15, pose jetpackboost", charged},
      {"jumping off the jetpack", plain, "right+attack*20 right+jump*5",
       "jump, speed 14.60, pose noisebombspinjump, 71 up", charged},
      {"onto the pogo stick at the same speed", plain, "right+attack*20 right right+attack*15",
       "pogo, speed 19, pose pogobouncemach, 26 up", charged},
      {"flying out of a slip", plain, "right+slap right+down*30 right+attack*40",
       "mach3, speed 12, pose jetpackboost", prankster},
      {"flying into a wall", near_wall, "right+attack*30", "bump, speed 0, pose hitwall, 12 up", charged},
      {"a super jump", plain, "up+attack*30", "Sjump, speed 0, pose superjump, 190 up", charged},
      {"a jump out of a super jump", plain, "up+attack*30 left+jump*3",
       "jump, speed 2.50, pose noisebombspinjump, 248 up", charged},
      {"no second flight", plain, "right+attack*20 right+jump right*40 attack*5",
       "pogo, speed 0, pose pogobounce", charged},
  });
}

// Two shapes that could hold a sliding player: a slope that narrows towards a ceiling, and the
// steep back of a ramp. The backslashes are doubled because these are ordinary strings, so each
// pair is one cell.
TEST(Prankster, FallsBackFromTheWallAtTheEndOfASlide) {
  const TerrainText walls[] = {{"..................######",  // a slope leads into a ceiling
                                "..................../###",
                                ".................../####",
                                "P................./#####",
                                "########################"},
                               {"........................",  // the back of a ramp
                                "........................",
                                "..................\\.....",
                                "P.................\\.....",
                                "########################"}};
  for (const TerrainText& wall : walls) {
    Stage s(wall);
    charged(s.run(3).player());
    // The first two parts wait for a state instead of counting frames: he has to be flying before
    // down can turn the flight into a roll. The 90 frames after that are ample to reach the wall
    // and fall back from it.
    s.play("right+attack?mach3 right+attack+down?machroll right+attack+down*90");
    EXPECT_NE(s.player().state, states::machroll);
    const double corner = s.player().x;
    s.play("left*120");
    EXPECT_LT(s.player().x, corner - 100) << "the player should not be stuck at the wall";
  }
}

// The room has no wall on the left and the player stands at its very edge, so nothing but the rule
// under test can hold him at 0.
TEST(Prankster, SteersNoSuperJumpOutOfTheRoom) {
  Stage s({"....",
           "....",
           "....",
           "P...",
           "####"});
  obj_player& player = s.run(3).player();
  prankster(player);
  player.x = 0;
  player.state = states::Sjump;
  player.show(player.spr_superjump);
  s.hold(Key::left).run(5);
  // An ASSERT, because the position would prove nothing if the super jump had already ended.
  ASSERT_EQ(player.state, states::Sjump);
  EXPECT_EQ(player.x, 0);
}

// The single frame without jump between two presses matters: a key that stays down is no second
// press. The wall rows do the same with one frame of right alone, and the near wall leaves just
// three free cells to cross.
TEST(Prankster, JumpsTwiceAndFromWalls) {
  expect_all({
      {"a second jump", plain, "jump*20 none jump*10", "jump, speed 0, pose doublejumpfall, 200 up", prankster},
      {"no third jump", plain, "jump*20 none jump*5 none jump*4",
       "jump, speed 0, pose doublejumpfall, 167 up", prankster},
      {"clinging to a wall", near_wall, "right+jump*20 right right+jump",
       "hang, speed 0, pose wallclingstart, 130 up", prankster},
      {"a jump off a wall", near_wall, "right+jump*20 right right+jump*36",
       "jump, speed 0, pose noisebombspinjump, 188 up", prankster},
  });
}
