#include "tests/player/moveset/plays.h"

// "M" charges with his shoulder, "V" shoots. Only the console makes them characters of the player.
static void play_as(obj_player& player, char character) {
  player.character = character;
  player.scr_characterspr();
}
static void as_m(obj_player& player) { play_as(player, 'M'); }
static void as_v(obj_player& player) { play_as(player, 'V'); }

TEST(OtherCharacters, HaveMovesOfTheirOwn) {
  // what he does, where, the keys, and then his state, speed and picture. "90 up" is his height above the floor
  expect_all({
      {"M walks", plain, "right*60", "normal, speed 6, pose move", as_m},
      {"M jumps", plain, "right*60 jump*10", "jump, speed 3.25, pose jump, 90 up", as_m},
      {"M charges", plain, "right+attack*28", "shoulderbash, speed 12, pose shoulderstart", as_m},
      {"V aims", plain, "slap*20", "revolver, speed 0, pose revolverhold", as_v},
      {"V shoots", plain, "slap*20 none*5", "revolver, speed 0, pose revolvershoot", as_v},
  });
}
