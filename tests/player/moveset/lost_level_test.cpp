// How a lost level ends

#include "global.h"
#include "level/cycle/run/timesup.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

TEST(LostLevel, AnEjectedPlayerComesBackToTheRoomBefore) {
  const struct {
    const char* room_before;
    const char* comes_to;
  } cases[] = {{.room_before = "kitchen", .comes_to = "kitchen"},
               {.room_before = nullptr, .comes_to = "tower_entrancehall"}};
  for (const auto& [before, comes_to] : cases) {
    Stage s(plain);
    add_room(room_of_terrain(room_named("kitchen"), {"....", "P...", "####"}));
    add_room(room_of_terrain(room_named("tower_entrancehall"), {"....", "P...", "####"}));
    auto& player = s.run(3).player();
    player.lastroom = before ? room_named(before) : Room();
    player.state = states::ejected;
    player.vsp = -10;
    s.play("none@");  // waits for another room
    EXPECT_EQ(current_room().name(), comes_to);
    EXPECT_NE(player.state, states::actor) << "the player should not be lost below the room";
    constexpr int seconds_on_the_clock = 20;  // in place of the time that has run out
    EXPECT_EQ(global.seconds, seconds_on_the_clock);
  }
}

// When time is up, the player waits for the sign, and then falls through everything.
TEST(LostLevel, AfterTimeIsUpThePlayerFallsThroughTheFloor) {
  Stage s(plain);
  auto& player = s.run(3).player();
  player.state = states::timesup;
  player.frame = 0;
  s.run(60);
  constexpr int waits = 9;  // the picture
  EXPECT_EQ(player.picture(), waits);
  make<obj_timesup>(player.x, player.y).sprite = spr_player_mask;  // as large as he is, so that it touches him
  s.run(1);
  EXPECT_EQ(player.state, states::gameover);
  const double floor = player.y;
  s.run(50);
  EXPECT_GT(player.y, floor + 100);
}
