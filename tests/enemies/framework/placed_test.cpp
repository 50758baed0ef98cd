// Enemies that a room's map places.

#include "enemies/roster/walkers/forknight.h"
#include "engine/room.h"
#include "tests/enemies/hall.h"

namespace {

// A room with a knight whose map says that it is an elite and appears in pizza time only. A map sets a field before the
// knight's `create`, which clears it, and usually once more after that.
struct GuardRoom {
  enum When { only_before_create, also_after_create };
  Stage stage{hall};
  explicit GuardRoom(When when) {
    auto switched_on = [when](const char* field) {
      return PlacedField{.name = field, .text = {.text = "true"}, .early = when == only_before_create};
    };
    RoomData room = room_of_terrain(room_named("guard_room"), hall);
    room.placed.push_back({.object = 1, .kind = &obj_forknight::kind, .kind_name = "obj_forknight",
                           .x = 200, .y = hall_y, .fields = {switched_on("elite"), switched_on("escape")}});
    add_room(room);
    go_to_room(room.room);
    stage.run(2);
  }
};

TEST(PlacedEnemies, ArePlainWhenTheirFieldsAreSetBeforeCreateOnly) {
  GuardRoom room(GuardRoom::only_before_create);
  ASSERT_TRUE(exists<obj_forknight>()) << "it should not wait for the escape";
  EXPECT_FALSE(room.stage.find<obj_forknight>().elite);
}

TEST(PlacedEnemies, WaitForTheEscapeWhenTheirRoomSaysSo) {
  GuardRoom room(GuardRoom::also_after_create);
  EXPECT_FALSE(exists<obj_forknight>());
}

}  // namespace
