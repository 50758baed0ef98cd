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

  void enter(std::vector<Placed> placed) {
    RoomData next = room_of_terrain(room_named("next"), std::vector<std::string>(20, std::string(30, '.')));
    for (Placed& each : placed) {
      each.object = static_cast<int>(next.placed.size()) + 1;
      next.placed.push_back(each);
    }
    add_room(next);
    go_to_room(next.room);
    change_room_now();
  }
};

// Pixels between a door's marker and the player
constexpr double beside_door = 16, beside_box = 32, out_of_hallway = 100, above_marker = 14;

TEST_F(Arriving, EachKindOfEntranceHasItsPlaceBesideTheMarker) {
  constexpr double b = 400, elevator = 800;  // the places of the markers
  struct Case {
    const char* letter;
    Arrival arrives;
    double x;
  } const cases[] = {
      {.letter = "B", .arrives = {}, .x = b + beside_door},
      {.letter = "B", .arrives = {.by = Arrival::hallway, .direction = -1}, .x = b - out_of_hallway},
      {.letter = "B", .arrives = {.by = Arrival::hallway, .direction = 1}, .x = b + out_of_hallway},
      {.letter = "B", .arrives = {.by = Arrival::box}, .x = b + beside_box},
      {.letter = "LE", .arrives = {}, .x = elevator},
  };
  for (const Case& c : cases) {
    player.targetDoor = c.letter;
    player.arrives = c.arrives;
    enter({{.kind = &obj_doorC::kind, .x = 100, .y = 300},
           {.kind = &obj_doorB::kind, .x = b, .y = 300},
           {.kind = &obj_doorLE::kind, .x = elevator, .y = 300}});
    SCOPED_TRACE(concat("door ", c.letter, ", should be at ", c.x));
    EXPECT_EQ(player.x, c.x);
    EXPECT_EQ(player.y, 300 - above_marker);
    EXPECT_EQ(player.roomstartx, c.x);
    EXPECT_EQ(player.arrives.by, Arrival::door) << "the next entrance should be a door again";
  }
}

TEST_F(Arriving, ADoorWithoutItsMarkerLeadsToAnotherMarker) {
  player.targetDoor = "G";
  enter({{.kind = &obj_doorC::kind, .x = 100, .y = 300}});
  EXPECT_EQ(player.x, 100 + beside_door);
}

TEST_F(Arriving, AShaftKeepsThePlayersPlaceSpeedAndClimb) {
  const std::vector<Placed> shafts = {{.kind = &obj_doorA::kind, .x = 320, .y = 320},
                                      {.kind = &obj_verticalhallway::kind, .x = 320, .y = 320, .scale_x = 4,
                                       .fields = {{"sprite", {"spr_verticalhallway"}}}}};
  const auto arrive = [&](const Arrival& arrival) {
    player.targetDoor = "A";
    player.arrives = arrival;
    player.state = states::normal;
    enter(shafts);
  };
  constexpr double speed = 12, climb = 8;  // pixels a frame
  // Pixels from the shaft to the player's origin. He comes out below or above it, a little further on so that he does
  // not fall back in, and moves on for a frame.
  constexpr double below = 32, above = 78, further_on = 20;

  arrive({.by = Arrival::shaft, .direction = 1, .across = 0.5, .vsp = speed});
  const Box shaft = first<obj_verticalhallway>()->box();
  EXPECT_EQ(player.x, 320 + 2 * cell);  // the middle of four cells
  EXPECT_EQ(player.y, shaft.bottom + below + further_on + speed);
  EXPECT_EQ(player.vsp, speed);

  arrive({.by = Arrival::shaft, .direction = -1, .across = 0.5, .vsp = -speed, .wallspeed = climb});
  EXPECT_EQ(player.y, shaft.top - above - further_on - speed);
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
  enter({{.kind = &obj_doorA::kind, .x = 100, .y = 300}});
  EXPECT_FALSE(exists<obj_divovufollow>());
  EXPECT_FALSE(global.levelreset);
}

}  // namespace
