/*
 * Sets how the player is to arrive, sends him through a room change, and then looks where and in
 * what state he comes out. The tests put `targetDoor` and `arrives` on the player first where they
 * matter, and then call `enter`, which makes up the next room and changes to it at once. The shaft
 * tests go through `come_out`, which is built on `enter`. The last two check what the change does
 * to the secret count and to the followers.
 */
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/hallways.h"
#include "tests/stage.h"

namespace {

struct Arriving : testing::Test {
  Stage stage{{"P...", "####"}};
  obj_player1& player = stage.player();

  // Goes to a wide and empty room with these things in it.
  void enter(std::vector<Placed> placed) {
    RoomData next = room_of_terrain(room_named("next"), std::vector<std::string>(20, std::string(30, '.')));
    for (Placed& each : placed) {
      // Numbers the things from 1 in their order, so that two equal ones, such as the two portals
      // of one secret, still differ.
      each.object = static_cast<int>(next.placed.size()) + 1;
      next.placed.push_back(each);
    }
    // The room has to be known before `go_to_room` can lead to it. The change is done before
    // `enter` returns, so the tests can look at once.
    add_room(next);
    go_to_room(next.room);
    change_room_now();
  }
};

// Pixels between a door's marker and the player
constexpr double beside_door = 16, beside_box = 32, out_of_hallway = 100, above_marker = 14;
constexpr double height = 300;  // of the markers

TEST_F(Arriving, EachKindOfEntranceHasItsPlaceBesideTheMarker) {
  // With C at 100, the markers lie so far apart that a place beside the wrong one can't match: by
  // box through B he stands at 400 + 32 = 432.
  constexpr double door = 400, elevator = 800;  // where their markers are
  const struct { const char* letter; Arrival arrives; double x; } cases[] = {
      {.letter = "B", .arrives = {}, .x = door + beside_door},
      {.letter = "B", .arrives = {.by = Arrival::hallway, .direction = -1}, .x = door - out_of_hallway},
      {.letter = "B", .arrives = {.by = Arrival::hallway, .direction = 1}, .x = door + out_of_hallway},
      {.letter = "B", .arrives = {.by = Arrival::box}, .x = door + beside_box},
      {.letter = "LE", .arrives = {}, .x = elevator},
  };
  for (const auto& c : cases) {
    player.targetDoor = c.letter;
    player.arrives = c.arrives;
    enter({{.kind = &obj_doorC::kind, .x = 100, .y = height},
           {.kind = &obj_doorB::kind, .x = door, .y = height},
           {.kind = &obj_doorLE::kind, .x = elevator, .y = height}});
    SCOPED_TRACE(concat("door ", c.letter, ", should be at ", c.x));
    EXPECT_EQ(player.x, c.x);
    EXPECT_EQ(player.y, height - above_marker);
    EXPECT_EQ(player.roomstartx, c.x);
    EXPECT_EQ(player.arrives.by, Arrival::door) << "the next entrance should be a door again";
  }
}

// The room has nothing but C, at 100, so he is expected at 116, as if he had come through C.
TEST_F(Arriving, ADoorWithoutItsMarkerLeadsToAnotherMarker) {
  player.targetDoor = "G";
  enter({{.kind = &obj_doorC::kind, .x = 100, .y = height}});
  EXPECT_EQ(player.x, 100 + beside_door);
}

struct OutOfShaft : Arriving {
  static constexpr double left = 320, cells_wide = 4, speed = 12;
  // Pixels from the opening to the player's origin. He comes out a little further on, so that he does not fall back in.
  static constexpr double below = 32, above = 78, further_on = 20;

  // Lets the player come out of the middle of the opening, and move on for a frame. Returns the opening.
  Box come_out(Arrival arrives) {
    arrives.by = Arrival::shaft;
    // A share of the opening's width: half of four cells puts him two cells right of `left`.
    arrives.across = 0.5;
    player.targetDoor = "A";
    player.arrives = arrives;
    enter({{.kind = &obj_doorA::kind, .x = left, .y = 320},
           {.kind = &obj_verticalhallway::kind, .x = left, .y = 320, .scale_x = cells_wide,
            .fields = {{"sprite", {"spr_verticalhallway"}}}}});
    return first<obj_verticalhallway>()->box();
  }
};

// He starts 32 + 20 pixels under the opening, and a frame at 12 takes him to 64. His speed must
// still be 12.
TEST_F(OutOfShaft, AFallGoesOnAsFast) {
  const Box opening = come_out({.direction = 1, .vsp = speed});
  EXPECT_EQ(player.x, left + cells_wide / 2 * cell);
  EXPECT_EQ(player.y, opening.bottom + below + further_on + speed);
  EXPECT_EQ(player.vsp, speed);
}

// The frame moves him by `vsp`, not by `wallspeed`: 78 + 20 + 12 = 110 pixels above the opening.
// No test code sets `climbwall`; the arrival does.
TEST_F(OutOfShaft, ARunUpTheWallGoesOn) {
  constexpr double climb = 8;  // pixels a frame
  const Box opening = come_out({.direction = -1, .vsp = -speed, .wallspeed = climb});
  EXPECT_EQ(player.y, opening.top - above - further_on - speed);
  EXPECT_EQ(player.state, states::climbwall);
  EXPECT_EQ(player.wallspeed, climb);
}

TEST_F(Arriving, ASecretCountsOnceEvenWithSeveralWaysOut) {
  const Placed way_out{.kind = &obj_secretportal::kind, .x = 64, .y = 64, .fields = {{"secret", {"true"}}}};
  enter({way_out, way_out});
  EXPECT_EQ(global.secretfound, 1);
  enter({});
  EXPECT_EQ(global.secretfound, 1);
}

TEST_F(Arriving, AResetLeavesTheFollowersBehind) {
  global.levelreset = true;
  make<obj_divovufollow>(player.x, player.y);
  enter({{.kind = &obj_doorA::kind, .x = 100, .y = height}});
  EXPECT_FALSE(exists<obj_divovufollow>());
  EXPECT_FALSE(global.levelreset);
}

}  // namespace
