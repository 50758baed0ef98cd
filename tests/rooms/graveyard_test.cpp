// Checks of the graveyard that its played runs (rooms/graveyard/) do not make. The keys wait for what has to happen,
// and fail if it does not: a ghost can neither duck nor open a door.

#include "tests/pizza_time.h"
#include "tests/stage.h"

TEST(Graveyard, AGhostCanLeaveTheOpenGraveAgain) {
  Stage s(room_named("graveyard_6"));
  s.play("left?ghost left+up^800 left<2384 down*60 right@graveyard_6b "  // over the stones, and down into the grave
         "down?normal left<320 up@graveyard_6");
}

TEST(Graveyard, AGhostGetsHisBodyBackBeforeTheLowGapOfTheEscape) {
  Stage s(room_named("graveyard_8"));
  begin_pizza_time();
  s.run(2);
  s.player().x = 4440;  // before the last mushroom
  s.player().y = 840;
  s.play("right?ghost right+up*40 "  // over the priest
         "right+down?normal right+down@graveyard_9");
}
