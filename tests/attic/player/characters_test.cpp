// Two characters that can be chosen only in the console: "M" charges with his shoulder, and "V" shoots.

#include "tests/player/moveset/plays.h"

static void become(obj_player& player, char character) {
  player.character = character;
  player.scr_characterspr();
}
static void as_m(obj_player& player) { become(player, 'M'); }
static void as_v(obj_player& player) { become(player, 'V'); }

TEST(OtherCharacters, HaveMovesOfTheirOwn) {
  expect_all({
      {"M walks", plain, "right*60", "normal, speed 6, pose move", as_m},
      {"M jumps", plain, "right*60 jump*10", "jump, speed 3.25, pose jump, 90 up", as_m},
      {"M charges", plain, "right+attack*28", "shoulderbash, speed 12, pose shoulderstart", as_m},
      {"V aims", plain, "slap*20", "revolver, speed 0, pose revolverhold", as_v},
      {"V shoots", plain, "slap*20 none*5", "revolver, speed 0, pose revolvershoot", as_v},
  });
}
