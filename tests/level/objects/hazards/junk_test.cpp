/*
 * Checks how junk is picked up, carried, thrown and pushed aside, and how televisions break, in
 * the practice room "junk". Junk and televisions that are destroyed must still be missing after
 * restart_room(), which the last checks of two tests look at by counting instances.
 */
#include "level/objects/hazards/breakable_tv.h"
#include "level/objects/hazards/junk.h"

#include "enemies/roster/walkers/slime.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/spikes.h"
#include "tests/stage.h"

namespace {

struct Junk : testing::Test {
  Stage s{room_named("junk")};
  // The members are built in this order: the stage first, then 30 frames of play before the player
  // is taken from it.
  obj_player1& player = s.run(30).player();
  obj_junk& junk = s.find<obj_junk>();
  void pick_up() { s.play("right+slap?grab none*20"); }
};

TEST_F(Junk, IsCarriedOverheadAndThrownThroughEnemiesAndBlocks) {
  pick_up();
  const int blocks = count<obj_destroyable>();
  s.play("right>330");
  EXPECT_EQ(junk.x, player.x);
  EXPECT_EQ(junk.y, player.y - 60);
  s.play("slap none*60");
  EXPECT_FALSE(exists<obj_cheeseslime>());
  EXPECT_LT(count<obj_destroyable>(), blocks);
  EXPECT_FALSE(junk.thrown);
  EXPECT_EQ(junk.hsp, 0);
}

TEST_F(Junk, CanBeThrownAheadUpDownOrPutDown) {
  destroy_all<obj_baddie>();
  struct { const char* keys; bool thrown; double hsp, vsp; } const cases[] = {
      {.keys = "slap", .thrown = true, .hsp = 15, .vsp = -6},
      {.keys = "up+slap", .thrown = true, .hsp = 0, .vsp = -25},
      {.keys = "jump*10 down", .thrown = true, .hsp = 10, .vsp = -10},
      {.keys = "down", .thrown = false, .hsp = 0, .vsp = 0}};
  // The rows share one room, so the two checks at the end of the loop also make sure that the next
  // row starts with a player who is free and junk that lies on the ground.
  for (const auto& row : cases) {
    SCOPED_TRACE(row.keys);
    player.x = 100;
    junk.x = 170;
    pick_up();
    s.play(row.keys);
    // Waits for the moment of release, when the speeds are still those of the throw. The limit of
    // 100 frames ends the loop if he does not let go.
    for (int frame = 0; frame < 100 && junk.grabbed; ++frame) s.run(1);
    EXPECT_EQ(junk.thrown, row.thrown);
    EXPECT_EQ(junk.hsp, row.hsp);
    // The vertical speed may already have changed a little by the time it is read, hence the
    // tolerance.
    EXPECT_NEAR(junk.vsp, row.vsp, 0.5);
    s.run(120);
    EXPECT_EQ(player.state, states::normal);
    EXPECT_TRUE(junk.grounded);
  }
}

TEST_F(Junk, CannotBeGrabbedIfItIsUnpickable) {
  junk.unpickable = true;
  s.play("right+slap right*30");
  EXPECT_FALSE(junk.grabbed);
}

TEST_F(Junk, StaysGoneForTheRunOnceItIsDestroyed) {
  // Has to be counted before destroy(), after which junk must not be used any more.
  const int others = count<obj_junk>() - 1;
  destroy(junk);
  restart_room();
  s.run(1);
  EXPECT_EQ(count<obj_junk>(), others);
}

TEST_F(Junk, IsPushedAsideBySpikes) {
  make<obj_spike>(junk.x + 32, junk.y + 14).scale_x = -3;
  s.run(10);
  EXPECT_LT(junk.x, junk.start_x - 15);
}

struct Television : Junk {};  // in the same room

TEST_F(Television, BreaksAtMach2AndMach3AndStaysBroken) {
  constexpr double before_first = 720, before_second = 1150;  // x
  player.x = before_first;
  s.play("right+attack?finishingblow none*3");
  EXPECT_EQ(count<obj_breakabletv>(), 1);
  // The first blow has to be over before the player is moved and given the speed of mach 3 by
  // hand.
  s.play("none?normal");
  player.x = before_second;
  player.state = states::mach3;
  player.movespeed = 12;
  s.play("right+attack?bump");
  EXPECT_EQ(count<obj_breakabletv>(), 0);
  EXPECT_TRUE(exists<obj_pizzaslice>());
  restart_room();
  s.run(1);
  EXPECT_FALSE(exists<obj_breakabletv>());
}

}  // namespace
