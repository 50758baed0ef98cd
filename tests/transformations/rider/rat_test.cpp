/*
 * Plays the rider's rat through its whole round: under him, kicked away as a ball, on its way
 * back, and under him again. The flag vedir tells whether he has it, and the ball and the
 * returning rat are objects of their own. The tests check what the ball strikes, when the rat
 * returns, and that it is neither lost nor doubled on the way.
 */
#include "enemies/roster/walkers/forknight.h"
#include "frame/notifications.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/movers/ladders.h"
#include "tests/transformations/rider/mounted.h"

namespace {

TEST(RidersRat, KnocksOverThreeEnemiesAndComesBack) {
  for (const int way : {1, -1}) {
    SCOPED_TRACE(way > 0 ? "to the right" : "to the left");
    Stage s(plain);
    obj_player& rider = mounted(s);
    // The enemies stand 200, 260 and 320 pixels away, on the side to which he will kick.
    for (int i = 0; i < 3; ++i) make_near(rider, obj_forknight::kind, {way * (200.0 + 60 * i), 0});
    s.play(way > 0 ? "right" : "left").play("up+slap none*30");
    EXPECT_FALSE(exists<obj_baddie>());
    EXPECT_FALSE(rider.vedir);
    EXPECT_TRUE(s.run(90).player().vedir);
    EXPECT_FALSE(exists<obj_shotgunbullet>()) << "the bullet that strikes for the rat should be gone";
    EXPECT_FALSE(exists<obj_brickballspeedline>());
  }
}

TEST(RidersRat, ReportsEachKillAndHitsAnEliteOnlyOnce) {
  Stage s(plain);
  obj_player& rider = mounted(s);
  // The listener collects the notices that are sent while the test runs, so it has to exist before
  // the kick.
  const auto& heard = make<Listener>().notify_queue;
  make_near(rider, obj_forknight::kind, {150, 0});
  auto& elite = *make_near(rider, obj_forknight::kind, {300, 0}).as<obj_forknight>();
  elite.elite = true;
  elite.elitehit = 1;
  elite.hp = 3;
  s.play("up+slap none*26");  // until the ball has rolled over both
  EXPECT_EQ(std::ranges::count(heard, Notice::rat_ball_killed, &notification::type), 1);
  // Stops the test here if the elite is gone too, since the next line still reads it.
  ASSERT_EQ(count<obj_baddie>(), 1);
  // The ball overlaps him for several frames, but only one hit may count: 3 - 1 = 2.
  EXPECT_EQ(elite.hp, 2);
}

// The block's left side is the shut one. To the rider's right it is met from there, so the block
// stays and the ball breaks. To his left it is met from the open side, and the outcome is the
// reverse.
TEST(RidersRat, BreaksAtTheShutSideOfAOneWayBlock) {
  for (const int side : {1, -1}) {
    SCOPED_TRACE(side > 0 ? "from the shut side" : "from the open side");
    Stage s(plain);
    obj_player& rider = mounted(s);
    make<obj_onewaybigblock>(rider.x + 250 * side, top_of_big_block(rider));
    s.play(side > 0 ? "right" : "left").play("up+slap none*25");
    EXPECT_EQ(exists<obj_onewaybigblock>(), side > 0);
    EXPECT_EQ(exists<obj_brickball>(), side < 0);
  }
}

TEST(RidersRat, BeginsToFallInTheHandsOfARiderWhoKicksItInAJump) {
  Stage s(plain);
  mounted(s);
  s.play("jump*12 up+slap none*5");
  const auto& ball = s.find<obj_brickball>();
  EXPECT_TRUE(ball.kicked());
  // The ball already falls faster than 2 pixels a frame, although the rider kicked it in the
  // middle of a jump.
  EXPECT_GT(ball.vsp, 2);
}

TEST(RidersRat, ReturnsThirtyFramesAfterACrouch) {
  Stage s(plain);
  mount(s.run(3).player());
  // After 28 frames the rat is still away and after 31 it is back, which leaves the thirtieth a
  // frame of room on either side.
  EXPECT_FALSE(s.play("down*100 none*28").player().vedir);
  EXPECT_TRUE(s.run(3).player().vedir);
}

TEST(RidersRat, StaysOffALadderEvenIfItReturnsInThatFrame) {
  Stage s(plain);
  obj_player& rider = mounted(s);
  // Takes the rat away by hand. The returning one made below stands in for it, so there is still
  // exactly one.
  rider.vedir = false;
  make_near(rider, obj_ladder::kind, {-16, -10});
  // The rat arrives in the frame in which the rider takes hold of the ladder.
  make<obj_brickcomeback>(rider.x, rider.y).phase = obj_brickcomeback::returns;
  s.play("up");
  EXPECT_EQ(rider.state, states::ratmountladder);
  EXPECT_FALSE(rider.vedir);
}

// Presses random keys for up to 3000 frames in each of two rooms and counts the rats after every
// frame. The run ends early if a booth turns the rider back.
TEST(RidersRat, IsThereExactlyOnceWhateverKeysArePressed) {
  constexpr int seed = 3;  // so that a failure can be repeated
  Chance fingers(seed);
  for (const char* room : {"rider", "rider_heights"}) {
    Stage s(room_named(room));
    // The door is chosen before the restart, which puts the player there.
    s.player().targetDoor = "B";
    restart_room();
    mount(s.run(2).player());
    for (int frame = 0; frame < 3000 && s.player().isvavevar; ++frame) {
      const Key key = fingers.one_of({Key::left, Key::right, Key::up, Key::down, Key::jump, Key::attack, Key::slap});
      // A key changes in about one frame of four and then stays as it is, so several are often
      // held together.
      if (fingers.one_in(4)) {
        if (fingers.one_in(2)) s.hold(key);
        else s.release(key);
      }
      const obj_player& player = s.run(1).player();
      // The flag counts as a number here: one rat for a rider, and none once he has been changed
      // back.
      ASSERT_EQ(rats(player), player.isvavevar) << room << ", frame " << frame << ": " << seen(player, 0);
    }
  }
}

}  // namespace
