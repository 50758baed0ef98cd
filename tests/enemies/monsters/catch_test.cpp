// How a monster catches the player, and what that changes

#include "enemies/monsters/alert.h"
#include "enemies/monsters/jumpscare.h"
#include "enemies/monsters/pineapple_monster.h"
#include "level/cycle/escape/escape.h"
#include "level/objects/blocks/space_blocks.h"
#include "sprites.h"
#include "tests/enemies/hall.h"
#include "tests/enemies/monsters/monsters_room.h"

namespace {

// Each case gets a fresh visit, so a jumpscare left by one case cannot count for the next. The
// states are forced and `touch` is called directly, so the outcome depends on the two states and
// not on how the monster or the player would have come into them.
TEST(Monsters, CatchOnlyWhileAwakeAndOnlyAPlayerWhoCanRun) {
  const struct {
    int monster, player;  // their states
    bool caught;
  } cases[] = {{.monster = states::monsteridle, .player = states::normal, .caught = false},
               {.monster = states::monsteralert, .player = states::normal, .caught = true},
               {.monster = states::monsterchase, .player = states::door, .caught = false},
               {.monster = states::monsterchase, .player = states::taxi, .caught = false},
               {.monster = states::monsterchase, .player = states::hit, .caught = false},
               {.monster = states::monsterchase, .player = states::mach3, .caught = true}};
  for (const auto& one : cases) {
    Visit s("monsters");
    auto& robot = s.find<obj_robotmonster>();
    robot.state = one.monster;
    s.player().state = one.player;
    robot.touch(s.player());
    EXPECT_EQ(exists<obj_jumpscare>(), one.caught) << states::name(one.monster) << " " << states::name(one.player);
  }
}

// The rider has to get his own state back, not the chef's, so both are tried. The second catch
// shows that the first one left nothing behind that would keep the suit from coming or going
// again.
TEST(Monsters, EveryCatchPutsThePlayerIntoASuitForAWhile) {
  for (const bool rides : {false, true}) {
    SCOPED_TRACE(rides ? "the rider" : "the chef");
    AloneWith<obj_puppetmonster> s;
    if (rides) {
      s.player().isvavevar = true;
      s.player().state = states::ratmount;
    }
    for (int catches = 0; catches < 2; ++catches) {
      scr_monster_activate(s.player());
      // Waits for the catch, then for the suit, then 170 frames more, which is still short of 180.
      // The 40 frames that follow bring the count to 210, well past the suit's end.
      s.play("none?actor none?animatronic none*170");  // the suit lasts for 180 frames
      EXPECT_EQ(s.player().state, states::animatronic);
      s.run(40);
      EXPECT_EQ(s.player().state, rides ? states::ratmount : states::normal);
    }
  }
}

// Registers a room under the given name with the hall's terrain, so that a test can choose the
// name on which the monster's behaviour depends. The room has to be added before a stage is
// started in it, which is why this runs inside the stage's initializer.
Room small_room(const char* name) {
  add_room(room_of_terrain(room_named(name), hall));
  return room_named(name);
}

// A monster catches the player after he has thrown a lever and stunned a patroller.
struct CatchInSecret {
  // The stage must stay the first member: members are initialized in the order of their
  // declaration, and the lever and the patroller are made in the room that it starts.
  Stage s;
  obj_spaceblockswitch& lever = make<obj_spaceblockswitch>(400, 32);
  obj_patroller& patroller = make<obj_patroller>(500, 100);
  static constexpr double strayed_to = 300;  // x of the patroller

  // Brings the lever, the patroller and the switch into a disturbed condition first and lets the
  // puppet touch the player last. A reset then shows as a change from these values, and a catch
  // without a reset leaves them as they are here.
  explicit CatchInSecret(const char* room) : s(small_room(room)) {
    auto& puppet = make<obj_puppetmonster>(600, 100);
    s.run(2).player().state = states::normal;
    global.spaceblockswitch = false;
    lever.sprite = spr_spaceblockswitch_sad;
    patroller.x = strayed_to;
    patroller.state = states::stun;
    puppet.state = states::monsterchase;
    puppet.touch(s.player());
  }
};

// The patroller was made at x 500 and moved to 300, so being back at `start_x` can only come from
// the reset. No frame runs after the catch, so the reset has to happen within `touch` itself.
TEST(Monsters, ACatchInTheSecondSecretResetsItsPuzzle) {
  CatchInSecret secret("kidsparty_secret2");
  ASSERT_TRUE(exists<obj_jumpscare>());
  EXPECT_TRUE(global.spaceblockswitch);
  EXPECT_EQ(secret.lever.sprite, spr_switchblock_happy);
  EXPECT_EQ(secret.patroller.x, secret.patroller.start_x);
  EXPECT_EQ(secret.patroller.state, states::walk);
}

// The jumpscare is asserted first, because without a catch the unchanged values would prove
// nothing.
TEST(Monsters, ACatchInAnotherSecretLeavesLeversAndPatrollersAlone) {
  CatchInSecret secret("kidsparty_secret1");
  ASSERT_TRUE(exists<obj_jumpscare>());
  EXPECT_FALSE(global.spaceblockswitch);
  EXPECT_EQ(secret.lever.sprite, spr_spaceblockswitch_sad);
  EXPECT_EQ(secret.patroller.x, secret.strayed_to);
  EXPECT_EQ(secret.patroller.state, states::stun);
}

TEST(Monsters, TheFirstCatchInARoomNeverYodels) {
  Visit s("monsters");
  auto& robot = s.find<obj_robotmonster>();
  // A catch changes the states of both, so they are set again before each touch. The jumpscare is
  // removed after it is read, so that the next call finds its own and not an old one.
  auto be_caught = [&] {  // returns whether the monster yodels
    s.player().state = states::normal;
    robot.state = states::monsterchase;
    robot.touch(s.player());
    auto& scare = s.find<obj_jumpscare>();
    const bool yodeled = scare.oktoberfest;
    remove(scare);
    return yodeled;
  };
  constexpr int rooms = 200;
  int first_yodels = 0, later_yodels = 0;
  for (int i = 0; i < rooms; ++i) {
    // With the list empty, the next catch counts as the first in this room. The call after it
    // finds the room listed, so it may yodel.
    global.scarerooms.clear();
    first_yodels += be_caught();
    later_yodels += be_caught();
  }
  EXPECT_EQ(first_yodels, 0);
  // With 200 later catches, 20 yodels are expected, and the chance involved may take the number
  // from 8 to 32.
  EXPECT_NEAR(later_yodels, rooms / 10, 12) << "one in ten should yodel";
}

TEST(Monsters, AfterACatchInPizzaTimeTheMonsterAndThePineappleWaitForThePlayerAgain) {
  AloneWith<obj_robotmonster> s;
  auto& robot = s.monster;
  robot.escape = true;
  // The field is set on a robot that is already in the room, so the start of the room is repeated
  // by hand for the robot to act on it.
  robot.room_start();
  begin_pizza_time();
  const double zone = s.find<obj_pineapplemonsterzone>().x;
  s.player().x = zone;
  s.run(2);
  ASSERT_TRUE(robot.awake());
  ASSERT_TRUE(exists<obj_pineapplemonster>());
  s.play("none?actor none?animatronic none*30");
  EXPECT_TRUE(robot.asleep());
  EXPECT_EQ(robot.x, robot.start_x);
  EXPECT_EQ(count<obj_escapespawn>(), 1) << "one should be there to wake the robot again";

  // The catch has ended and the player may be elsewhere, so he is put into the zone once more.
  // Only a zone that is armed again can release a second pineapple.
  s.player().x = zone;
  s.run(2);
  EXPECT_TRUE(exists<obj_pineapplemonster>()) << "the catch should arm the pineapple's zone again";
}

}  // namespace
