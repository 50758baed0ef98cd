/*
 * Plays key sequences for the player as character N, on the long hall of plays.h and on a hall
 * with a wall close by. Each row names a preparation that runs after the stage has settled and
 * before the first key. as_n() only switches the character, while charged() adds the pogo charge,
 * so a row about flying can begin with the flight itself.
 */
#include "tests/player/moveset/plays.h"

// Three free cells lie between the player and the right wall, so that a jump or a flight of a few
// frames reaches it.
static const TerrainText shaft = {"#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#.............................#",
                                 "#.........................P...#",
                                 "###############################"};

// Static, like charged() below, so these helpers stay private to this file and do not clash with
// functions of the same name in other tests.
static void as_n(obj_player& player) {
  player.character = "N";
  player.scr_characterspr();
}
static void charged(obj_player& player) {
  as_n(player);
  player.pogochargeactive = true;
}

// The rows build on each other's key counts: 14, 60 and 90 frames of the same two keys stop in the
// first, second and third hop.
TEST(SecondCharacter, HopsOnThePogoStick) {
  expect_all({
      {"the first hop", plain, "right+attack*14", "pogo 10 pogobounce 22 up", as_n},
      {"each adds 4, and the second charges him", plain, "right+attack*60", "pogo 14 pogofallmach 38 up", as_n},
      {"the third", plain, "right+attack*90", "pogo 18 pogofallmach 42 up", as_n},
      {"high", plain, "right+attack+jump*30", "pogo 6 pogofall 116 up", as_n},
      {"turned round he begins anew", plain, "right+attack*60 left+attack*30", "pogo 10 pogofallmach 42 up", as_n},
      {"off it", plain, "right+attack*60 right*2", "jump 13.90 fall 33 up", as_n},
      {"a taunt", plain, "right+attack*30 right+attack+taunt", "backbreaker 10 taunt 22 up", as_n},
      {"and on he hops", plain, "right+attack*30 right+attack+taunt right+attack*20",
       "pogo 10 pogofall 18 up", as_n},
  });
}

// The slip is the one row here prepared by as_n(), because it is meant to reach the jetpack
// without a charge. The last row spends the charge on a flight, jumps off, and presses dash again.
TEST(SecondCharacter, SpendsTheChargeOnAFlightOrASuperJump) {
  expect_all({
      {"he lights the jetpack", plain, "right+attack*14", "Sjumpprep 0.50 jetpackstart", charged},
      {"and flies", plain, "right+attack*20", "mach3 15 jetpackboost", charged},
      {"higher", plain, "right+attack*20 up*10", "mach3 15 jetpackboost 30 up", charged},
      {"rolls on the ground", plain, "right+attack*20 down*10", "machroll 15 jetpackslide", charged},
      {"and flies on", plain, "right+attack*20 down*10 none", "mach3 15 jetpackboost", charged},
      {"jumps off", plain, "right+attack*20 right+jump*5", "jump 14.60 noisebombspinjump 71 up", charged},
      {"onto the pogo stick, as fast", plain, "right+attack*20 right right+attack*15",
       "pogo 19 pogobouncemach 26 up", charged},
      {"out of a slip", plain, "right+slap right+down*30 right+attack*40", "mach3 12 jetpackboost", as_n},
      {"into a wall", shaft, "right+attack*30", "bump 0 hitwall 12 up", charged},
      {"straight up", plain, "up+attack*30", "Sjump 0 superjump 190 up", charged},
      {"and off to the side", plain, "up+attack*30 left+jump*3", "jump 2.50 noisebombspinjump 248 up", charged},
      {"the charge is spent", plain, "right+attack*20 right+jump right*40 attack*5", "pogo 0 pogobounce", charged},
  });
}

// One frame without jump separates the presses, since holding the key on would not count as
// another jump.
TEST(SecondCharacter, JumpsTwiceAndFromWalls) {
  expect_all({
      {"a second jump", plain, "jump*20 none jump*10", "jump 0 doublejumpfall 200 up", as_n},
      {"and no third", plain, "jump*20 none jump*5 none jump*4", "jump 0 doublejumpfall 167 up", as_n},
      {"he clings", shaft, "right+jump*20 right right+jump", "hang 0 wallclingstart 130 up", as_n},
      {"and springs off it", shaft, "right+jump*20 right right+jump*36", "jump 0 noisebombspinjump 188 up", as_n},
  });
}
