// The portals into secret rooms of the old desert.

#include "level/cycle/finds/secrets.h"
#include "level/objects/toys/visitors.h"
#include "startup.h"
#include "tests/stage.h"

static void go(Stage& s, const char* room) {
  s.player().targetDoor = "A";
  go_to_room(room_named(room));
  s.run(2);
}

static void stand_at(Stage& s, const Instance& thing) {
  s.player().x = thing.x;
  s.player().y = thing.y;
}

static void taunt_at_each_trigger(Stage& s) {
  for (auto& trigger : all<obj_secrettrigger>()) {
    stand_at(s, trigger);
    s.run(20).tap(Key::taunt).run(60);
  }
}

// The taunts count in any order of rooms. The secret room lets the player out where he came in.
TEST(LegacySecrets, SixTauntsOpenTheDesertsPortal) {
  Stage s({"P", "#"});
  start_game_in(room_named("desert_1"), "A");
  for (const char* room : {"desert_14", "desert_3", "desert_1"}) {
    go(s, room);
    taunt_at_each_trigger(s);
  }
  go(s, "desert_11");
  EXPECT_FALSE(s.find<obj_secretportal>().active);
  taunt_at_each_trigger(s);
  ASSERT_TRUE(s.find<obj_secretportal>().active);
  stand_at(s, s.find<obj_secretportal>());
  s.play("none@desert_secret2 none?normal");
  stand_at(s, s.find<obj_secretportal>());
  s.play("none@desert_11 none?normal");
  EXPECT_EQ(current_room(), "desert_11");
}

TEST(LegacySecrets, TheAlienOpensAPortalOfTheDesert) {
  Stage s({"P", "#"});
  start_game_in(room_named("desert_1"), "A");
  go(s, "desert_15");
  stand_at(s, s.find<obj_secrettrigger>());
  s.run(5);
  EXPECT_FALSE(s.find<obj_secretportal>().active) << "the player has come alone";
  go(s, "desert_13");
  stand_at(s, s.find<obj_alienpickup>());
  s.run(5);
  go(s, "desert_15");
  stand_at(s, s.find<obj_secrettrigger>());
  s.run(5);
  EXPECT_TRUE(s.find<obj_secretportal>().active);
}
