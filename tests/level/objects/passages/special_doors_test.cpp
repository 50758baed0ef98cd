/*
 * Checks what the key door and the janitor's door demand, what they take from the player, and what
 * they remember when he returns. Each test works in the room "doors": it collects a companion or
 * key by standing the player on it, or sets the globals directly, and then tries the door. Success
 * means that the player has ended in another room.
 */
#include "level/objects/passages/special_doors.h"

#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/companions.h"
#include "level/objects/blocks/switches.h"
#include "tests/level/objects/visit.h"

namespace {

struct SpecialDoors : testing::Test {
  Visit s{"doors"};
  const Room here = current_room();

  // Sends the player to the door, and returns whether he got into another room.
  bool gets_through(const Instance& door) {
    // The long wait without keys gives him time to get through and regain control before the room
    // is compared.
    s.stand_at(door).play("none*2 up*2 none*150");
    EXPECT_EQ(s.player().state, states::normal);
    return current_room() != here;
  }
};

TEST_F(SpecialDoors, TheKeyOpensItsDoorForTheWholeRun) {
  EXPECT_FALSE(gets_through(s.find<obj_keydoor>()));
  EXPECT_TRUE(exists<obj_uparrow>()) << "the arrow should appear without the key, too";
  s.stand_at(s.find<obj_key>()).run(150);
  // Set while he has the key, so that only the race can explain the refusal. The key must survive
  // it for the next try.
  global.horse = true;
  EXPECT_FALSE(gets_through(s.find<obj_keydoor>())) << "no door should open during a race";
  global.horse = false;
  EXPECT_TRUE(gets_through(s.find<obj_keydoor>()));
  EXPECT_FALSE(global.key_inv);
  s.come_again(here);
  EXPECT_TRUE(gets_through(s.find<obj_keydoor>()));
}

TEST_F(SpecialDoors, TheJanitorOpensHisBarrierAndDoorAndStaysBehind) {
  EXPECT_FALSE(gets_through(s.find<obj_divovudoor>()));
  EXPECT_FALSE(exists<obj_uparrow>());
  EXPECT_TRUE(s.find<obj_divovublock>().shut());
  s.stand_at(s.find<obj_divovu>()).run(60);
  EXPECT_FALSE(s.find<obj_divovublock>().shut());
  EXPECT_TRUE(gets_through(s.find<obj_divovudoor>()));
  EXPECT_FALSE(exists<obj_divovufollow>());
  s.come_again(here);
  EXPECT_TRUE(s.find<obj_divovublock>().shut());
  EXPECT_TRUE(gets_through(s.find<obj_divovudoor>()));
}

TEST_F(SpecialDoors, AKeyDoorWithoutATargetTakesNoKey) {
  global.key_inv = true;
  s.find<obj_keydoor>().targetRoom = {};
  EXPECT_FALSE(gets_through(s.find<obj_keydoor>()));
  EXPECT_TRUE(global.key_inv);
}

TEST_F(SpecialDoors, TheJanitorsOpenDoorTakesASecondJanitorToo) {
  // Marks the door as opened before the room is entered again, so the janitor who is fetched next
  // is not needed for it, but is taken all the same.
  global.saveroom.add(s.find<obj_divovudoor>().id());
  s.come_again();
  s.stand_at(s.find<obj_divovu>()).run(60);
  EXPECT_TRUE(gets_through(s.find<obj_divovudoor>()));
  EXPECT_FALSE(global.divovu);
  EXPECT_FALSE(exists<obj_divovufollow>());
}

}  // namespace
