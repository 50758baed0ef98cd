// Enemies that a room's map places.

#include "enemies/roster/walkers/forknight.h"
#include "engine/room.h"
#include "tests/enemies/hall.h"

namespace {

// A room sets a knight's fields twice: before its `create`, which clears them, and after it. `before_create` leaves out
// the second time.
struct GuardRoom {
  enum When { before_create, always };
  Stage stage{hall};
  explicit GuardRoom(When when) {
    const bool only_early = when == before_create;
    RoomData room = room_of_terrain(room_named("guard_room"), hall);
    room.placed.push_back({.object = 9999, .kind = &obj_forknight::kind, .kind_name = "obj_forknight", .x = 200,
                           .y = 114,
                           .fields = {{"elite", {"true", {}}, only_early}, {"escape", {"true", {}}, only_early}}});
    add_room(room);
    go_to_room(room.room);
    stage.run(2);
  }
};

TEST(PlacedEnemies, ArePlainWhenTheirFieldsAreSetBeforeCreateOnly) {
  GuardRoom room(GuardRoom::before_create);
  ASSERT_TRUE(exists<obj_forknight>()) << "it should not wait for the escape";
  EXPECT_FALSE(room.stage.find<obj_forknight>().elite);
}

TEST(PlacedEnemies, WaitForTheEscapeWhenTheirRoomSaysSo) {
  GuardRoom room(GuardRoom::always);
  EXPECT_FALSE(exists<obj_forknight>());
}

}  // namespace
