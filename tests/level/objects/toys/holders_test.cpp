// Toys that hold the player release him after a pause, with a restart, and when time is up.

#include "level/cycle/run/losing.h"
#include "level/objects/rides/ride.h"
#include "presentation/camera.h"
#include "tests/menus/sitting.h"

namespace {

// Each test walks through the same table: be_held() brings the player into the toy, the test
// interrupts it, and expect_nothing_left() looks for traces. A new toy needs only a new row.
struct ToyHolds : Sitting {
  struct Hold {
    const char *toy, *room, *keys;  // these keys lead the player from the door into the toy
    // Runs after the room is entered and before the keys are played. By default it does nothing.
    void (*prepare)() = [] {};
    const char* to_go_on = "none";  // keys that end the hold after the pause
  };
  static void begin_escape() {
    global.panic = true;
    global.fill = 4000;
  }
  const std::vector<Hold> holds = {
      {.toy = "taxi", .room = "rides_a", .keys = "right>330 none*5 up none*120"},
      {.toy = "shuttle that takes off", .room = "rides_c", .keys = "right>970 none*5 up none*40"},
      {.toy = "shuttle on its way", .room = "rides_c", .keys = "right>970 none*5 up none*190"},
      {.toy = "police car", .room = "rides_a", .keys = "right>800 none?policecar", .prepare = begin_escape},
      {.toy = "boat", .room = "ferry", .keys = "right>300 none*20 up none*20"},
      {.toy = "chef's booth", .room = "deliveries_b", .keys = "right?actor none*20"},
      {.toy = "milk", .room = "prizes", .keys = "right?actor", .prepare = [] { global.noisejetpack = true; }},
      {.toy = "stringy cheese", .room = "folk", .keys = "right?stringfall"},
      {.toy = "fright", .room = "frights", .keys = "right?actor none*300"},
      {.toy = "monster", .room = "monsters", .keys = "right?fireass none?actor none*90"},
      {.toy = "golf ball", .room = "golf", .keys = "right>330 slap none?golf", .to_go_on = "slap"},
  };

  static void be_held(const Hold& hold) {
    begin_in(hold.room, "entrance");
    hold.prepare();
    play(hold.keys);
    // Without this a toy that never caught the player would pass every test, as there would be
    // nothing to release.
    ASSERT_FALSE(player().in(states::normal, states::jump));
  }
  // What a hold may change must be back: the player shown, no picture of a ride, the music clear,
  // the camera free.
  static void expect_nothing_left() {
    EXPECT_TRUE(player().visible);
    EXPECT_FALSE(exists<RidePicture>());
    EXPECT_FALSE(global.musicmuffle);
    EXPECT_FALSE(the<obj_camera>().lock);
  }
};

TEST_F(ToyHolds, GoOnAfterAPause) {
  for (const Hold& hold : holds) {
    SCOPED_TRACE(hold.toy);
    be_held(hold);
    // The first start opens the pause and the second closes it. Then come the keys that the toy
    // itself needs, such as the slap that strikes the golf ball.
    play(std::string("start none*20 start none*20 ") + hold.to_go_on);
    // A toy may let go of him in the air, so a jump counts as released too, but not while he is
    // frozen.
    wait_until([] { return player().in(player().plain_state(), states::jump) && !player().frozen(); });
    expect_nothing_left();
  }
}

TEST_F(ToyHolds, EndWithARestart) {
  for (const Hold& hold : holds) {
    SCOPED_TRACE(hold.toy);
    be_held(hold);
    restart_by_pause();
    play("none*400");  // taxi and booth allow no pause, and are over by then
    EXPECT_EQ(player().state, player().plain_state());
    expect_nothing_left();
  }
}

TEST_F(ToyHolds, EndWhenTimeIsUp) {
  for (const Hold& hold : holds) {
    SCOPED_TRACE(hold.toy);
    be_held(hold);
    lose_the_escape();
    play("none*60");
    // The toy must not keep him in its room, nor put its own state over the one for lost time.
    EXPECT_EQ(current_room(), "timesuproom");
    EXPECT_EQ(player().state, states::timesup);
    expect_nothing_left();
  }
}

}  // namespace
