#include "global.h"
#include "level/cycle/run/losing.h"
#include "level/objects/hazards/animals.h"
#include "level/objects/toys/golf.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

// The last text of each row is what is seen in the end: the player's state, speed and pose, and how many pixels he is
// above the place where he stood.

// What each thing does to a player who touches it
static void slips(obj_player& player) {
  player.state = states::slipbanan;
  player.show(player.spr_slipbanan1);
  player.vsp = -11;
  player.movespeed = 12;
}
static void skates(obj_player& player) {
  player.state = states::slipnslide;
  player.movespeed = 8;
}
static void hangs_in_web(obj_player& player) {
  player.state = states::spiderweb;
  player.webID = make<obj_spiderweb>(player.x, player.y - 50);
}
static void plays_golf(obj_player& player) {
  auto& ball = make<obj_pizzaball>(player.x + 23, player.y);
  ball.state = states::grabbed;
  ball.grabbedby = 1;
}
static void flees_bee(obj_player& player) {
  player.state = states::bee;
  player.bee_buffer = 150;
}
static void swings_on_cheese(obj_player& player) {
  player.state = states::stringfall;
  player.movespeed = -8;
}

TEST(Held, ByToysAndHazards) {
  expect_all({
      {"on a peel", plain, "none*20", "slipbanan 11.50 slipbanan1 130 up", slips},
      {"bouncing off a peel", plain, "none*46", "slipbanan 8 rockethitwall 6 up", slips},
      {"sliding after a peel", plain, "none*75", "slipbanan 5.50 slipbanan2", slips},
      {"getting up after a peel", plain, "none*110", "normal 0 idle", slips},
      {"a wet floor does not slow the player", plain, "none*60", "slipnslide 8 idle", skates},
      {"caught in a web", plain, "right*20", "spiderweb 0 fall 50 up", hangs_in_web},
      {"tearing loose from a web", plain, "none*5 jump", "jump 0 jump 61 up", hangs_in_web},
      {"aiming at a golf ball", plain, "none*30", "golf 0 golfidle", plays_golf},
      {"a golf stroke", plain, "none*5 slap none*20", "golf 0 golfswing", plays_golf},
      {"the end of a golf stroke", plain, "none*5 slap none*40", "normal 0 idle", plays_golf},
      {"fleeing from a bee", plain, "left*149", "bee 10 hurtwalk", flees_bee},
      {"the bee has lost the player", plain, "left*150", "normal 10 hurtwalk", flees_bee},
      {"a cheese string that is gone", plain, "none", "jump 8 idle", swings_on_cheese},
  });
}

static void leaves(obj_player& player) {
  player.state = states::comingoutdoor;
  player.frame = 0;
}
static void finds_key(obj_player& player) {
  player.state = states::keyget;
  player.frame = 0;
}

TEST(Held, InDoorsAndWithAKey) {
  expect_all({
      {"coming out of a door", plain, "right*25", "comingoutdoor 0 walkfront", leaves},
      {"free after a door", plain, "right*27", "normal 0 walkfront", leaves},
      {"showing a key", plain, "right*48", "keyget 0 keyget", finds_key},
      {"free after a key", plain, "right*50", "normal 0 keyget", finds_key},
  });
}

TEST(Held, AnEjectedPlayerComesBackToTheRoomBefore) {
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
    for (int i = 0; i < 200 && current_room() == "stage"; ++i) s.run(1);
    EXPECT_EQ(current_room().name(), comes_to);
    EXPECT_NE(player.state, states::actor);  // the player was not lost below the room
    EXPECT_EQ(global.seconds, 20);
  }
}

// When time is up, the player waits for the sign, and then falls through everything.
TEST(Held, AfterTimeIsUpThePlayerFallsThroughTheFloor) {
  Stage s(plain);
  auto& player = s.run(3).player();
  player.state = states::timesup;
  player.frame = 0;
  s.run(60);
  EXPECT_EQ(player.picture(), 9);
  make<obj_timesup>(player.x, player.y).sprite = spr_player_mask;
  s.run(1);
  EXPECT_EQ(player.state, states::gameover);
  const double y = player.y;
  s.run(50);
  EXPECT_GT(player.y, y + 100);
}
