/*
 * Sends a player from room to room through doors, boxes, hallways, shafts, pipes and teleporters,
 * and checks where he arrives and which speed and state he keeps. A test enters a room at a
 * lettered door, holds keys until a fade begins, and then waits in one of two ways. Waiting for
 * the end of the fade shows where he comes to rest, while stopping at the change of rooms shows
 * what he brought along.
 */
#include "frame/loadingscreen.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/pizza_boxes.h"
#include "tests/level/objects/visit.h"

namespace {

// The practice rooms "crossing_a" and "crossing_b" lead into each other: A by doors, B by boxes, C by hallways at the
// side, D by shafts.
struct Crossing : testing::Test {
  Stage s{{"P..", "###"}};

  void enter(std::string_view room, const std::string& door) {
    // Must be set before the room changes, as it names the door at which the player arrives.
    s.player().targetDoor = door;
    go_to_room(room_named(room));
    s.run(1);
  }
  // Runs until the player is in this room and the fade is over. Returns the number of frames.
  int cross(std::string_view room) {
    // The room changes while the screen is still dark, so the name of the room alone would end the
    // wait too early.
    return run_until(s, [&] { return current_room() == room && !exists<obj_fadeout>(); });
  }
  void leave(std::string_view room) {
    // Stops in the first frame of another room, before further frames can alter the player's speed
    // or place.
    run_until(s, [&] { return current_room() != room; });
  }
};

TEST_F(Crossing, ADoorLeadsToTheFootOfTheNextDoor) {
  enter("crossing_a", "A");
  s.hold(Key::up);
  run_until(s, [] { return exists<obj_fadeout>(); });
  s.release();
  constexpr int fade_length = 23;  // frames, if no textures must be loaded
  EXPECT_EQ(cross("crossing_b"), fade_length);
  constexpr Point foot_of_door{48, 50};  // pixels from the door's place to a player who stands before it
  EXPECT_EQ(s.player().x, s.find<obj_door>().x + foot_of_door.x);
  EXPECT_EQ(s.player().y, s.find<obj_door>().y + foot_of_door.y);
  EXPECT_TRUE(s.find<obj_door>().visited);
}

TEST_F(Crossing, AHeldKeyDoesNotLeadBackThroughTheDoor) {
  enter("crossing_a", "A");
  s.hold(Key::up).run(200);
  EXPECT_EQ(current_room(), "crossing_b");
  // One frame without the key makes the next hold count as a new press.
  s.release().run(1);
  s.hold(Key::up);
  EXPECT_LT(cross("crossing_a"), 60) << "a new press should lead back";
}

TEST_F(Crossing, TexturesAreLoadedWhileTheScreenIsDark) {
  enter("crossing_a", "A");
  s.find<obj_door>().group_arr = {"hubgroup"};
  s.hold(Key::up).run(2).release();
  const auto& fade = s.find<obj_fadeout>();
  int frames_of_loading = 0;
  // The limit ends the loop even if the room does not change. The count of frames proves
  // afterwards that the check of the fade ran at all.
  for (int frame = 0; frame < 200 && current_room() != "crossing_b"; ++frame) {
    if (exists<obj_loadingscreen>()) {
      ++frames_of_loading;
      // An alpha above 1 is more than full black, so nothing of the room shows while textures
      // load.
      EXPECT_GT(fade.fadealpha, 1);
    }
    s.run(1);
  }
  EXPECT_GT(frames_of_loading, 0);
  cross("crossing_b");
  EXPECT_FALSE(exists<obj_loadingscreen>());
}

TEST_F(Crossing, AHallwayHoldsARunnerUntilHeRunsOnInTheNextRoom) {
  enter("crossing_a", "B");
  s.hold(Key::left, Key::attack);
  run_until(s, [] { return exists<obj_fadeout>(); });
  // Read as the fade begins. The keys stay down, so an unchanged x two frames later shows that the
  // hallway holds him, not a lack of input.
  const double held_at = s.player().x, speed = s.player().movespeed;
  s.run(2);
  EXPECT_EQ(s.player().x, held_at);
  leave("crossing_a");
  constexpr int out_of_hallway = 100;  // pixels
  EXPECT_EQ(s.player().x, s.find<obj_hallway>().x - out_of_hallway);
  EXPECT_EQ(s.player().state, states::mach3);
  EXPECT_GE(s.player().movespeed, speed);
}

TEST_F(Crossing, ARunUpAWallGoesOnInTheRoomAbove) {
  enter("crossing_a", "A");
  s.hold(Key::right, Key::attack);
  leave("crossing_a");
  const double y = s.player().y;
  constexpr int frames = 15, least_speed = 15;
  for (int frame = 0; frame < frames; ++frame) EXPECT_EQ(s.run(1).player().state, states::climbwall);
  // He must rise by more than 15 * 15 = 225 pixels, which shows that the climb kept its speed and
  // not just its state.
  EXPECT_LT(s.player().y, y - frames * least_speed);
}

TEST_F(Crossing, ABoxLeadsDownWithADuckAndUpWithAJump) {
  enter("crossing_b", "B");
  s.player().x = s.find<obj_boxofpizza>().x;
  s.play("none*5 down*30");
  cross("crossing_a");
  const auto& above = s.find<obj_boxofpizza>();
  EXPECT_EQ(s.player().x, above.x);
  // A larger y is lower: he has come out beneath the box, from where a jump leads back up.
  EXPECT_GT(s.player().y, above.y);
  s.play("none*30 jump+up*40");
  cross("crossing_b");
  EXPECT_EQ(s.player().x, s.find<obj_boxofpizza>().x);
  EXPECT_EQ(s.run(10).player().state, states::normal);
}

TEST_F(Crossing, PipesAndTeleportersCarryThePlayerOn) {
  enter("tubes", "A");
  std::string seen, last;
  s.play("right*430 none*60", [&](const obj_player& player) {
    const std::string now = states::name(player.state);
    const bool between_pipes = now == "jump" || now == "machslide";  // how long he is in the air does not matter here
    if (now != last && !between_pipes) seen += now + " ";
    // Skipped states are remembered too, so a state that returns after a jump is written again:
    // tube, jump, tube would give "tube tube".
    last = now;
  });
  EXPECT_EQ(seen, "normal tube mach3 tube freefall freefallland normal teleport normal ");
  EXPECT_TRUE(s.player().visible);
}

TEST_F(Crossing, AFallGoesOnInTheNextRoom) {
  enter("crossing_b", "D");
  const auto& out = s.find<obj_verticalhallway>();
  constexpr int across = 96;  // pixels: three quarters of the shaft's width
  s.player().x = out.x + across;
  s.player().y = out.y - 60;
  s.player().vsp = 12;
  s.run(3);
  ASSERT_TRUE(exists<obj_fadeout>());
  // The speed is stored for the arrival when the fade begins. He may have fallen faster than 12 by
  // then, so the next room is compared with this value.
  const double speed = s.player().arrives.vsp;
  EXPECT_GE(speed, 12);
  leave("crossing_b");
  EXPECT_EQ(s.player().x, s.find<obj_verticalhallway>().x + across);
  EXPECT_EQ(s.player().vsp, speed);
}

TEST_F(Crossing, AHallwayWithoutATargetDoesNotHoldThePlayer) {
  enter("crossing_a", "C");
  auto& hallway = s.find<obj_hallway>();
  hallway.targetRoom = {};
  constexpr int in_hallway = 20;
  s.player().x = in_hallway;
  s.hold(Key::right).run(5);
  EXPECT_GT(s.player().x, in_hallway);
  EXPECT_FALSE(exists<obj_fadeout>());
}

TEST_F(Crossing, ADoorWithSeveralMarkersHasTheLastLetter) {
  enter("crossing_a", "A");
  const auto& door = s.find<obj_door>();
  EXPECT_EQ(door.letter(), "A");
  make<obj_doorE>(door.x, door.y);
  // Made in the order E, B, on a door that already has A: the answer E is neither the first nor
  // the newest marker, so the order of making does not count.
  make<obj_doorB>(door.x, door.y);
  EXPECT_EQ(door.letter(), "E");
}

}  // namespace
