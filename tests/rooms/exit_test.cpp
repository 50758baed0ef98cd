// A check of the way out of the tower that its played runs (rooms/exit/) do not make

#include "global.h"
#include "tests/stage.h"

namespace {

// The current throws the player against the rats, off which he slides back towards it.
TEST(Exit, TheCurrentThrowsAPlayerAgainstTheRatsOnlyOnce) {
  Stage s(room_named("tower_escape7"));
  s.run(2);
  global.panic = true;
  global.fill = 4000;
  obj_player& player = s.player();
  player.x = 2760;  // between the current and the rats
  player.y = 700;
  s.play("none*20 left*40 none*300");
  EXPECT_EQ(player.state, states::normal);
}

}  // namespace
