// Enemies that a room's map places.

#include "enemies/roster/chargers/golfdemon.h"
#include "enemies/roster/chargers/minijohn.h"
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/forknight.h"
#include "engine/room.h"
#include "level/objects/blocks/secret_blocks.h"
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

TEST(PlacedEnemies, CannotBeHitBehindASecretBlockNorWhileTheyHopOut) {
  for (Kind* kind : {&obj_golfdemon::kind, &obj_minijohn::kind, &obj_ninja::kind, &obj_pepgoblin::kind}) {
    SCOPED_TRACE(kind->name);
    Stage stage{hall};
    RoomData room = room_of_terrain(room_named("hideout"), hall);
    room.placed.push_back({.object = 1, .kind = &obj_secretbigblock::kind, .x = 168, .y = hall_y - 18});
    room.placed.push_back({.object = 2, .kind = kind, .x = 200, .y = hall_y});
    add_room(room);
    go_to_room(room.room);
    stage.run(5);
    const auto& enemy = stage.find<obj_baddie>();
    EXPECT_FALSE(enemy.can_be_hit());
    destroy(*first<obj_secretbigblock>());
    run_until(stage, [&] { return enemy.state != states::secrethide || enemy.can_be_hit(); }, 60);
    EXPECT_NE(enemy.state, states::secrethide) << "it can be hit too soon";
  }
}

}  // namespace
