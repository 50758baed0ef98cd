#include "enemies/framework/spawners.h"

#include "enemies/framework/arena.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/solids.h"
#include "global.h"
#include "presentation/camera.h"
#include "tests/enemies/spawner_room.h"

namespace {

TEST(Spawners, BringANewEnemyOnceTheLastIsGone) {
  Stage stage(hall);
  auto& spawner = make<obj_baddiespawner>(400, 114);
  spawner.content = &obj_cheeseslime::kind;
  stage.run(40);
  ASSERT_EQ(count<obj_cheeseslime>(), 1);
  EXPECT_EQ(stage.find<obj_cheeseslime>().state, states::stun);
  stage.run(300);
  EXPECT_EQ(count<obj_cheeseslime>(), 1);

  destroy(stage.find<obj_cheeseslime>());
  EXPECT_EQ(global.collect, 0);
  stage.run(90);
  EXPECT_EQ(count<obj_cheeseslime>(), 0);
  stage.run(40);
  EXPECT_EQ(count<obj_cheeseslime>(), 1);
}

// Everything that the spawners bring disappears again, with all that it throws or loses.
TEST(Spawners, ARoomWithEverySpawnerDoesNotFillUp) {
  SpawnerRoom room;
  const int early = room.things_after(3000);
  EXPECT_NEAR(room.things_after(9000), early, 15);
}

struct Arena : testing::Test {
  Room room = room_named("arena");
  Stage stage{hall};
  obj_player1& player = stage.player();

  Arena() {
    RoomData data = room_of_terrain(room, hall);
    auto place = [&](Kind& kind, double x, std::vector<PlacedField> fields) {
      Placed thing;
      thing.object = static_cast<int>(data.placed.size()) + 1;
      thing.kind = &kind;
      thing.kind_name = kind.name;
      thing.x = x;
      thing.y = 114;
      thing.fields = std::move(fields);
      data.placed.push_back(thing);
    };
    place(obj_arenaspawn::kind, 600, {});
    place(obj_arenagate::kind, 1100, {});
    place(obj_arenadoor::kind, 800, {{"objectlist", {",obj_cheeseslime obj_cheeseslime"}}});
    place(obj_cheeseslime::kind, 500, {{"arena", {"true"}}});
    place(obj_cheeseslime::kind, 700, {{"arena", {"true"}}, {"wave", {"1"}}});
    add_room(data);
    enter();
  }
  void enter() {
    go_to_room(room);
    stage.run(1);
    player.state = states::normal;
    player.x = 900;
    stage.run(5);
  }
  int beat_wave() {
    int beaten = 0;
    for (int i = 0; i < 200; ++i) {
      stage.run(1);
      for (auto& enemy : all<obj_baddie>()) {
        ++beaten;
        destroy(enemy);
      }
    }
    return beaten;
  }
};

TEST_F(Arena, TheGatesOpenWhenAllWavesAreBeaten) {
  EXPECT_FALSE(exists<obj_baddie>());
  const int solids = count<obj_solid>();
  player.x = 550;
  stage.run(100);
  EXPECT_EQ(count<obj_baddie>(), 1);  // the first enemy has come out of its portal
  EXPECT_EQ(count<obj_solid>(), solids + 1);
  EXPECT_EQ(beat_wave(), 4);
  EXPECT_EQ(count<obj_solid>(), solids);
  EXPECT_FALSE(exists<obj_arenaspawn>());
  enter();
  EXPECT_FALSE(exists<obj_arenaspawn>());
}

TEST_F(Arena, AWaitingEnemyThatWasKilledBeforeStaysAway) {
  global.baddieroom.add(stage.find<obj_arenaspawn>().baddielist[0].enemy.get()->id());
  enter();
  player.x = 550;
  stage.run(100);
  EXPECT_EQ(beat_wave(), 3);
}

}  // namespace
