// Places that could hold a player for good in pizza time. No played run (rooms/*/*.run) stops there.

#include "tests/pizza_time.h"
#include "tests/stage.h"

namespace {

struct InPizzaTime : Stage {
  InPizzaTime(const char* room, Point at) : Stage(room_named(room)) {
    run(2);
    begin_pizza_time();
    player().x = at.x;
    player().y = at.y;
  }
};

// The current throws the player against the rats, off which he slides back towards it.
TEST(PizzaTimeRooms, TheCurrentThrowsAPlayerAgainstTheRatsOnlyOnce) {
  InPizzaTime s("tower_escape7", {2760, 700});  // between the current and the rats
  s.play("none*20 left*40 none*300");
  EXPECT_EQ(s.player().state, states::normal);
}

// Mini pillars shut the shaft above the spring. Under them, the spring threw the player up for good.
TEST(PizzaTimeRooms, TheSpringUnderTheShutShaftHoldsNobody) {
  constexpr double left_of_spring = 1600;
  InPizzaTime s("ruin_3", {left_of_spring, 1170});
  s.play("right*60 left*60");
  EXPECT_LT(s.player().x, left_of_spring);
}

TEST(PizzaTimeRooms, ABurningPlayerCanLeaveTheShaftOnceTheSauceHasFilledIt) {
  InPizzaTime s("dungeon_8", {1100, 1300});  // in the shaft, above the sauce
  s.play("none*2800 "  // the sauce lifts the player to the ceiling
         "left@dungeon_7");
  EXPECT_TRUE(current_room() == "dungeon_7");
}

}  // namespace
