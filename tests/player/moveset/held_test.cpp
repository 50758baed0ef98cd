#include "level/objects/hazards/animals.h"
#include "level/objects/toys/golf.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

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
  ball.grabbedby = 1;  // the first player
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
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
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
      // what the row shows, where, the keys, "state speed pose height" in the end, how the player begins
      {"coming out of a door", plain, "right*25", "comingoutdoor 0 walkfront", leaves},
      {"free after a door", plain, "right*27", "normal 0 walkfront", leaves},
      {"showing a key", plain, "right*48", "keyget 0 keyget", finds_key},
      {"free after a key", plain, "right*50", "normal 0 keyget", finds_key},
  });
}
