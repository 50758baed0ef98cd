#include "tests/player/moveset/plays.h"

// "M" charges with his shoulder, "V" shoots. Only the console makes them characters of the player.
template <char letter>  // so that `as<'M'>` is a function that a row can hold
static void as(obj_player& player) {
  player.character = letter;
  player.scr_characterspr();
}

TEST(OtherCharacters, HaveMovesOfTheirOwn) {
  // what he does, where, the keys, and then his state, speed and picture. "90 up" is his height above the floor
  expect_all({
      {"M walks", plain, "right*60", "normal 6 move", as<'M'>},
      {"M jumps", plain, "right*60 jump*10", "jump 3.25 jump 90 up", as<'M'>},
      {"M charges", plain, "right+attack*28", "shoulderbash 12 shoulderstart", as<'M'>},
      {"V aims", plain, "slap*20", "revolver 0 revolverhold", as<'V'>},
      {"V shoots", plain, "slap*20 none*5", "revolver 0 revolvershoot", as<'V'>},
  });
}
