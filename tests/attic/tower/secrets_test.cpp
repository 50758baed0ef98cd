// The portals into secret rooms of the old desert.

#include "level/cycle/finds/secrets.h"
#include "level/objects/toys/visitors.h"
#include "tests/stage.h"

namespace {

struct LegacySecrets : testing::Test {
  Stage s{room_named("desert_1")};

  void go(const char* room) {
    // The door is named before the room changes, because the arrival looks for it. The frames
    // afterwards let the new room begin.
    s.player().targetDoor = "A";
    go_to_room(room_named(room));
    s.run(2);
  }
  void stand_at(const Instance& thing) {
    s.player().x = thing.x;
    s.player().y = thing.y;
    s.run(5);
  }
  void taunt_at_each_trigger() {
    for (auto& trigger : all<obj_secrettrigger>()) {
      stand_at(trigger);
      // The first frames let him settle at the trigger, and the 60 let the taunt end before he is
      // moved to the next one.
      s.run(15).tap(Key::taunt).run(60);
    }
  }
  bool portal_is_open() { return s.find<obj_secretportal>().active; }
  void pass_portal_to(const std::string& room) {
    stand_at(s.find<obj_secretportal>());
    // Waits without keys until the room has changed, and then until the player is back in his
    // normal state.
    s.play("none@" + room + " none?normal");
  }
};

// The taunts count in any order of rooms. The secret room lets the player out where he came in.
TEST_F(LegacySecrets, SixTauntsOpenTheDesertsPortal) {
  // The taunts of these rooms must still count after each change of room, since the portal opens
  // only with those of desert_11.
  for (const char* room : {"desert_14", "desert_3", "desert_1"}) {
    go(room);
    taunt_at_each_trigger();
  }
  go("desert_11");
  EXPECT_FALSE(portal_is_open());
  taunt_at_each_trigger();
  ASSERT_TRUE(portal_is_open());
  pass_portal_to("desert_secret2");
  pass_portal_to("desert_11");
}

TEST_F(LegacySecrets, TheAlienOpensAPortalOfTheDesert) {
  go("desert_15");
  // The same trigger is visited twice, so that only the alien picked up in between can make the
  // difference.
  stand_at(s.find<obj_secrettrigger>());
  EXPECT_FALSE(portal_is_open()) << "the player has come alone";
  go("desert_13");
  stand_at(s.find<obj_alienpickup>());
  go("desert_15");
  stand_at(s.find<obj_secrettrigger>());
  EXPECT_TRUE(portal_is_open());
}

}  // namespace
