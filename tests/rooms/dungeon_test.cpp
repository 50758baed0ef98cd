// A check of the dungeon that its played runs (rooms/dungeon/) do not make

#include "global.h"
#include "tests/stage.h"

TEST(Dungeon, ABurningPlayerCanLeaveTheShaftOnceTheSauceHasFilledIt) {
  Stage s(room_named("dungeon_8"));
  global.panic = true;
  global.fill = 4000;
  s.run(2);
  s.player().x = 1100;  // in the shaft, above the sauce
  s.player().y = 1300;
  s.play("none*2800 "  // the sauce lifts the player to the ceiling
         "left@dungeon_7");
}
