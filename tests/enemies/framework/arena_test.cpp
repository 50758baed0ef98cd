#include "enemies/framework/arena.h"

#include "enemies/roster/walkers/slime.h"
#include "frame/solids.h"
#include "global.h"
#include "tests/enemies/hall.h"

namespace {

// From left to right, by their x
constexpr double first_slime = 500, inside = 550, begins_at = 600, second_slime = 700, door = 800, outside = 900,
                 gate = 1100;

// The first wave is a slime that waits in the room. The second is another one, and two that come out of a door.
RoomData arena_room(Room room) {
  RoomData data = room_of_terrain(room, hall);
  auto place = [&](Kind& kind, double x, std::vector<PlacedField> fields) {
    const int number = static_cast<int>(data.placed.size()) + 1;
    data.placed.push_back({.object = number, .kind = &kind, .kind_name = kind.name, .x = x, .y = hall_y,
                           .fields = std::move(fields)});
  };
  place(obj_arenaspawn::kind, begins_at, {});
  place(obj_arenagate::kind, gate, {});
  const std::string nobody_and_then_two = ",obj_cheeseslime obj_cheeseslime";  // nobody before the comma: wave 0
  place(obj_arenadoor::kind, door, {{"objectlist", {nobody_and_then_two}}});
  place(obj_cheeseslime::kind, first_slime, {{"arena", {"true"}}});
  place(obj_cheeseslime::kind, second_slime, {{"arena", {"true"}}, {"wave", {"1"}}});
  return data;
}

struct Arena : testing::Test {
  Room room = room_named("arena");
  Stage stage{hall};
  obj_player1& player = stage.player();

  Arena() {
    add_room(arena_room(room));
    enter();
  }
  void enter() {
    go_to_room(room);
    stage.run(1);
    player.state = states::normal;
    player.x = outside;
    stage.run(5);
  }
  void begin() {
    constexpr int until_first_enemy = 100;  // frames, with the announcement and the portal
    player.x = inside;
    stage.run(until_first_enemy);
  }
  // Beats every enemy that comes out, in all waves. Returns how many came.
  int beat_all() {
    int beaten = 0;
    for (int frame = 0; frame < 200; ++frame) {  // long enough for both waves
      stage.run(1);
      for (auto& enemy : all<obj_baddie>()) {
        ++beaten;
        destroy(enemy);
      }
    }
    return beaten;
  }
};

TEST_F(Arena, KeepsItsGateShutUntilAllWavesAreBeaten) {
  EXPECT_FALSE(exists<obj_baddie>()) << "the enemies should wait for the player";
  const int solids = count<obj_solid>();
  begin();
  EXPECT_EQ(count<obj_baddie>(), 1) << "the first enemy should have come out of its portal";
  EXPECT_EQ(count<obj_solid>(), solids + 1) << "the gate should be shut";
  EXPECT_EQ(beat_all(), 4) << "two that wait in the room, and two from the door";
  EXPECT_EQ(count<obj_solid>(), solids) << "the gate should be open";
}

TEST_F(Arena, IsOverForTheRestOfTheRunOnceItIsBeaten) {
  begin();
  beat_all();
  EXPECT_FALSE(exists<obj_arenaspawn>());
  enter();
  EXPECT_FALSE(exists<obj_arenaspawn>()) << "at the next visit";
}

TEST_F(Arena, AWaitingEnemyThatWasKilledBeforeStaysAway) {
  const obj_baddie& waiting = *stage.find<obj_arenaspawn>().baddielist[0].get();
  global.baddieroom.add(waiting.id());
  enter();
  begin();
  EXPECT_EQ(beat_all(), 3) << "one of the two in the room should be missing";
}

}  // namespace
