/*
 * Tries the key door and the janitor's door with and without what opens them, and again on a later
 * visit. A test stands the player at a thing to collect it, sends him to the door and compares the
 * room he ends in with the one he started from. The globals tell whether the key or the janitor
 * was used up.
 */
#include "level/objects/passages/locked_doors.h"

#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/blocks/switches.h"
#include "tests/level/objects/visit.h"

namespace {

struct LockedDoors : testing::Test {
  Visit s{"doors"};
  const Room here = current_room();

  // Sends the player to the door, and returns whether he got into another room.
  bool gets_through(const Instance& door) {
    s.stand_at(door).play("none*2 up*2 none*150");
    // He must have control again, so that a player stuck in the doorway does not pass for one who
    // was refused.
    EXPECT_EQ(s.player().state, states::normal);
    return current_room() != here;
  }
};

TEST_F(LockedDoors, TheKeyOpensItsDoorForTheWholeRun) {
  EXPECT_FALSE(gets_through(s.find<obj_keydoor>()));
  EXPECT_TRUE(exists<obj_uparrow>()) << "the arrow should appear without the key, too";
  s.stand_at(s.find<obj_key>()).run(150);
  EXPECT_TRUE(gets_through(s.find<obj_keydoor>()));
  // The key is used up, so the passage on the second visit rests on the door having been opened
  // before.
  EXPECT_FALSE(global.key_inv);
  s.come_again(here);
  EXPECT_TRUE(gets_through(s.find<obj_keydoor>()));
}

TEST_F(LockedDoors, TheJanitorOpensHisBarrierAndDoorAndStaysBehind) {
  EXPECT_FALSE(gets_through(s.find<obj_divovudoor>()));
  EXPECT_FALSE(exists<obj_uparrow>());
  EXPECT_TRUE(s.find<obj_divovublock>().shut());
  s.stand_at(s.find<obj_divovu>()).run(60);
  EXPECT_FALSE(s.find<obj_divovublock>().shut());
  EXPECT_TRUE(gets_through(s.find<obj_divovudoor>()));
  EXPECT_FALSE(exists<obj_divovufollow>());
  s.come_again(here);
  // The barrier depends on the janitor being there and shuts again, while the door stays open.
  EXPECT_TRUE(s.find<obj_divovublock>().shut());
  EXPECT_TRUE(gets_through(s.find<obj_divovudoor>()));
}

TEST_F(LockedDoors, AHeldKeyDoesNotLeadBackThroughTheJanitorsDoor) {
  s.player().targetDoor = "C";
  go_to_room(room_named("farm_treasure"));
  s.run(1).hold(Key::up).run(200);
  EXPECT_EQ(current_room(), "farm_6");
}

TEST_F(LockedDoors, AKeyDoorThatLetsNobodyInTakesNoKey) {
  global.key_inv = true;
  global.horse = true;
  EXPECT_FALSE(gets_through(s.find<obj_keydoor>())) << "no door should open during a race";
  global.horse = false;
  s.find<obj_keydoor>().targetRoom = {};
  EXPECT_FALSE(gets_through(s.find<obj_keydoor>())) << "this door leads nowhere";
  // Checked after both refusals, so neither the race nor the empty target may cost the key.
  EXPECT_TRUE(global.key_inv);
}

TEST_F(LockedDoors, TheJanitorsOpenDoorTakesASecondJanitorToo) {
  global.saveroom.add(s.find<obj_divovudoor>().id());
  // The room must start anew for the door to find its id in saveroom and be open from the
  // beginning.
  s.come_again();
  s.stand_at(s.find<obj_divovu>()).run(60);
  EXPECT_TRUE(gets_through(s.find<obj_divovudoor>()));
  EXPECT_FALSE(global.divovu);
  EXPECT_FALSE(exists<obj_divovufollow>());
}

}  // namespace
