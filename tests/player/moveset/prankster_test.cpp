#include "tests/player/moveset/plays.h"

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

static void prankster(obj_player& player) {
  player.character = "N";
  player.scr_characterspr();
}
// As after his second hop: ready for the jetpack or a super jump
static void charged(obj_player& player) {
  prankster(player);
  player.pogochargeactive = true;
}

TEST(Prankster, HopsOnThePogoStick) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"the first hop", plain, "right+attack*14", "pogo 10 pogobounce 22 up", prankster},
      {"the second hop, 4 faster, charges him", plain, "right+attack*60", "pogo 14 pogofallmach 38 up", prankster},
      {"the third hop", plain, "right+attack*90", "pogo 18 pogofallmach 42 up", prankster},
      {"a high hop", plain, "right+attack+jump*30", "pogo 6 pogofall 116 up", prankster},
      {"turning round begins again", plain, "right+attack*60 left+attack*30", "pogo 10 pogofallmach 42 up", prankster},
      {"off the pogo stick", plain, "right+attack*60 right*2", "jump 13.90 fall 33 up", prankster},
      {"a taunt while hopping", plain, "right+attack*30 right+attack+taunt", "backbreaker 10 taunt 22 up", prankster},
      {"hopping on after a taunt", plain, "right+attack*30 right+attack+taunt right+attack*20",
       "pogo 10 pogofall 18 up", prankster},
  });
}

TEST(Prankster, SpendsHisChargeOnAFlightOrASuperJump) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"lighting the jetpack", plain, "right+attack*14", "Sjumpprep 0.50 jetpackstart", charged},
      {"flying", plain, "right+attack*20", "mach3 15 jetpackboost", charged},
      {"flying higher", plain, "right+attack*20 up*10", "mach3 15 jetpackboost 30 up", charged},
      {"rolling on the ground", plain, "right+attack*20 down*10", "machroll 15 jetpackslide", charged},
      {"flying on after a roll", plain, "right+attack*20 down*10 none", "mach3 15 jetpackboost", charged},
      {"jumping off the jetpack", plain, "right+attack*20 right+jump*5", "jump 14.60 noisebombspinjump 71 up", charged},
      {"onto the pogo stick at the same speed", plain, "right+attack*20 right right+attack*15",
       "pogo 19 pogobouncemach 26 up", charged},
      {"flying out of a slip", plain, "right+slap right+down*30 right+attack*40", "mach3 12 jetpackboost", prankster},
      {"flying into a wall", near_wall, "right+attack*30", "bump 0 hitwall 12 up", charged},
      {"a super jump", plain, "up+attack*30", "Sjump 0 superjump 190 up", charged},
      {"a jump out of a super jump", plain, "up+attack*30 left+jump*3", "jump 2.50 noisebombspinjump 248 up", charged},
      {"no second flight", plain, "right+attack*20 right+jump right*40 attack*5", "pogo 0 pogobounce", charged},
  });
}

TEST(Prankster, JumpsTwiceAndFromWalls) {
  expect_all({
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"a second jump", plain, "jump*20 none jump*10", "jump 0 doublejumpfall 200 up", prankster},
      {"no third jump", plain, "jump*20 none jump*5 none jump*4", "jump 0 doublejumpfall 167 up", prankster},
      {"clinging to a wall", near_wall, "right+jump*20 right right+jump", "hang 0 wallclingstart 130 up", prankster},
      {"a jump off a wall", near_wall, "right+jump*20 right right+jump*36", "jump 0 noisebombspinjump 188 up",
       prankster},
  });
}
