/*
 * Checks what a player can do while a toy, a hazard, a door or a key has hold of him, and when it
 * lets him go. Small functions put him straight into the situation that a touch would cause; the
 * tables then play keys and compare his state, speed, pose and height. Two longer tests cover
 * getting up in a corner and the change of poses in a scene.
 */
#include "level/objects/hazards/spider_web.h"
#include "level/objects/toys/golf/golf.h"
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
  // The web hangs 50 pixels higher and draws him up to it, hence "50 up"; the first frame of a
  // jump adds 11 and gives 61.
  player.webID = make<obj_spiderweb>(player.x, player.y - 50);
}
static void plays_golf(obj_player& player) {
  // The player's own state is left alone: a ball that he has grabbed is enough to bring him into
  // golf.
  auto& ball = make<obj_pizzaball>(player.x + 23, player.y);
  ball.state = states::grabbed;
  ball.grabbedby = 1;  // the first player
}
static void flees_bee(obj_player& player) {
  player.state = states::bee;
  // Counted in frames: after 149 he still flees, after 150 he is free.
  player.bee_buffer = 150;
}
static void swings_on_cheese(obj_player& player) {
  // No string is made, so the first frame already drops him, and his speed of -8 becomes 8.
  player.state = states::stringfall;
  player.movespeed = -8;
}

TEST(HeldPlayer, ByToysAndHazards) {
  expect_all({
      {"on a peel", plain, "none*20", "slipbanan, speed 11.50, pose slipbanan1, 130 up", slips},
      {"bouncing off a peel", plain, "none*46", "slipbanan, speed 8, pose rockethitwall, 6 up", slips},
      {"sliding after a peel", plain, "none*75", "slipbanan, speed 5.50, pose slipbanan2", slips},
      {"getting up after a peel", plain, "none*110", "normal, speed 0, pose idle", slips},
      {"a wet floor does not slow the player", plain, "none*60", "slipnslide, speed 8, pose idle", skates},
      {"caught in a web", plain, "right*20", "spiderweb, speed 0, pose fall, 50 up", hangs_in_web},
      {"tearing loose from a web", plain, "none*5 jump", "jump, speed 0, pose jump, 61 up", hangs_in_web},
      {"aiming at a golf ball", plain, "none*30", "golf, speed 0, pose golfidle", plays_golf},
      {"a golf stroke", plain, "none*5 slap none*20", "golf, speed 0, pose golfswing", plays_golf},
      {"the end of a golf stroke", plain, "none*5 slap none*40", "normal, speed 0, pose idle", plays_golf},
      {"fleeing from a bee", plain, "left*149", "bee, speed 10, pose hurtwalk", flees_bee},
      {"the bee has lost the player", plain, "left*150", "normal, speed 10, pose hurtwalk", flees_bee},
      {"a cheese string that is gone", plain, "none", "jump, speed 8, pose idle", swings_on_cheese},
  });
}

TEST(HeldPlayer, GetsUpWhereASlopeEndsAtAWall) {
  Stage s({"#......#", "#......#", "#....P.#", "######\\#", "########"});
  auto& player = s.run(3).player();
  slips(player);
  // Takes back the leap that slips gives him, so that he starts on the ground, close to the slope.
  player.vsp = 0;
  player.sprite = player.spr_slipbanan2;  // he slides on his back
  s.run(90);
  EXPECT_EQ(player.state, states::normal);
}

static void leaves(obj_player& player) {
  player.state = states::comingoutdoor;
  player.frame = 0;
}
static void finds_key(obj_player& player) {
  player.state = states::keyget;
  player.frame = 0;
}

TEST(HeldPlayer, InDoorsAndWithAKey) {
  // Right is held throughout, yet the speed stays 0 until he is free. In the frames checked, the
  // old pose is still shown after the state has changed.
  expect_all({
      {"coming out of a door", plain, "right*25", "comingoutdoor, speed 0, pose walkfront", leaves},
      {"free after a door", plain, "right*27", "normal, speed 0, pose walkfront", leaves},
      {"showing a key", plain, "right*48", "keyget, speed 0, pose keyget", finds_key},
      {"free after a key", plain, "right*50", "normal, speed 0, pose keyget", finds_key},
  });
}

// The player is startled, stands like that for a while, and then screams.
TEST(HeldPlayer, PlaysTheNextPoseOfASceneAfterOneThatWasHeld) {
  Stage s(plain);
  auto& player = s.run(3).player();
  player.state = states::actor;
  player.frame_speed = 0.35;
  player.show(spr_player_gnomecutscene2);
  // 60 * 0.35 = 21 pictures, enough to reach the last one and be held there. The next pose must
  // start moving again: 10 frames advance it by 3.5.
  s.run(60);
  EXPECT_TRUE(player.at_last_frame());
  player.show(spr_player_gnomecutscene3);
  s.run(10);
  EXPECT_GT(player.picture(), 0);
}
