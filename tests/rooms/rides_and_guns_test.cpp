// Plays the practice rooms of the rider, the rides and the guns, from the giver to the end. The keys wait for what has
// to happen, see devtools/key_script.h.

#include "bosses/floor/bullet_catcher.h"
#include "enemies/framework/baddie.h"
#include "frame/texts.h"
#include "global.h"
#include "tests/rooms/keys_or_pad.h"
#include "tests/stage.h"

namespace {

using PracticeRooms = KeysOrPad;
INSTANTIATE_TEST_SUITE_P(By, PracticeRooms, testing::Bool(), KeysOrPad::name);

// A room of rooms/practice, played on the keyboard or on a pad.
struct PracticeRoom : Stage {
  explicit PracticeRoom(const char* name) : Stage(room_named(name)) {}
  void play(const std::string& keys, const std::function<void(const obj_player1&)>& seen = {}) {
    Stage::play(KeysOrPad::as_played(keys), seen);
  }
  // Plays a part of the way. If its keys wait in vain, the failure names it.
  void leg(const char* what, const std::string& keys) {
    try {
      play(keys);
    } catch (const std::exception& fault) {
      throw std::runtime_error(concat(what, ": ", fault.what()));
    }
  }
  // Leaps from wall to wall, twice to and fro.
  void climb_shaft_as_rider() {
    for (int i = 0; i < 2; ++i)
      play("right+jump?ratmountclimbwall jump?ratmountbounce left+jump?ratmountclimbwall jump?ratmountbounce");
  }
};

TEST_P(PracticeRooms, TheRiderGetsThroughHisTwoRooms) {
  PracticeRoom s("rider");
  s.leg("the booth", "right?actor none?ratmount");
  s.leg("kicks his rat at three enemies, and it comes back", "right+attack>1150 up+slap none*100");
  EXPECT_EQ(global.combo, 3);
  EXPECT_TRUE(s.player().vedir);
  s.leg("through metal and plain blocks", "right+attack>2800");
  s.leg("under a wall, without his rat", "right+down>3150");
  s.leg("over spikes", "right+attack>3500 right+jump*10 right>3900");
  s.leg("by the door to the second room", "none?ground none*30 up@rider_heights none?ratmount");

  s.leg("leaps at the shaft's wall", "right>490 right+jump*14 right");
  s.climb_shaft_as_rider();
  s.leg("hangs under a rail, without his rat", "right+jump?ratmountgrind right*60");
  EXPECT_FALSE(s.player().vedir);
  s.leg("on to the next shaft", "right?ratmount none*50 right+attack>1950");
  s.leg("bounces down a shaft through plain and metal blocks", "none*20 right>2050 jump*12 none jump none_1000");
  s.leg("by the door back", "none?ratmount right>2480 none*30 up@rider none?ratmount");
  EXPECT_TRUE(s.player().vedir);
}

// The measures of this room and of the rider's cellar are those of the table in rooms/practice/forms.md.
TEST_P(PracticeRooms, TheBoxFlapsUpAChimneyAndOverAPit) {
  PracticeRoom s("box_chimney");
  s.leg("gets the box, and walks to the chimney", "right?boxxedpep none*60 right>800");
  // Flaps up the chimney. Each flap is weaker than the last one, and is held as long as it rises.
  for (int frames : {33, 29, 26, 24, 21, 19, 17, 15}) s.play(concat("jump*", frames, " none"));
  s.leg("out at the top, and on to the pit", "right+jump>930 none?ground right>1160");
  for (int frames : {63, 56, 50}) s.play(concat("right+jump*", frames, " right"));  // flaps over the pit
  s.leg("lands behind the pit", "right>2780 none?ground");
  s.leg("spins through plain blocks, to the priest", "right>2880 right+slap right?normal");
  constexpr int end_of_blocks = 94 * cell;
  EXPECT_GT(s.player().x, end_of_blocks);
}

TEST_P(PracticeRooms, TheRiderClimbsOutOfTheCellarAndHangsUpAndDownARail) {
  PracticeRoom s("rider_cellar");
  s.leg("the booth", "right?actor none?ratmount");
  s.leg("through metal, and over a pit", "right+attack>1390 right+attack+jump*40 right>2100");
  s.leg("leaps at the shaft's wall", "right+jump*21 right");
  s.climb_shaft_as_rider();
  s.leg("under a wall", "right?ratmount right+down>2660");
  s.leg("a launcher and a ramp", "right?tumble none?ratmounttrickjump none?ratmount");
  s.leg("jumps at the rail", "right>3860 none*30 jump?ratmountgrind");
  s.play("right>4560", [](const obj_player& rider) {
    EXPECT_EQ(rider.state, states::ratmountgrind) << "at x " << double{rider.x};
  });
}

TEST_P(PracticeRooms, AScarePutsThePlayerInTheSuitAndATeleporterKeepsIt) {
  PracticeRoom s("suit");
  s.leg("is scared into the suit", "left?fireass none?animatronic");
  s.leg("still wears it behind the teleporter", "right?teleport right?animatronic");
  s.leg("a dash pad takes the suit off", "right?mach3 right+down>2300 right@shotgun right*10");
  EXPECT_TRUE(s.player().grounded);
}

TEST_P(PracticeRooms, TheSteedGallopsThroughItsRoomAndBack) {
  PracticeRoom s("steed");
  s.play("right>440 right+slap?rideweenie right@car right*30 left@steed left*30");
  EXPECT_EQ(s.player().state, states::rideweenie);
  EXPECT_EQ(s.player().hsp, -16);
  EXPECT_GE(global.combo, 4);
}

TEST_P(PracticeRooms, TheCarsRoadEndsInAWall) {
  PracticeRoom s("car");
  s.leg("slams onto the driver", "right>470 right+jump*14 down?motorcycle");
  s.leg("jumps, and drives into the wall", "none>2230 jump*20 none?tumble none?normal");
  constexpr int last_stretch = 121 * cell;
  EXPECT_GT(s.player().x, last_stretch) << "the car should get as far as the last wall";
}

TEST_P(PracticeRooms, TheShotgunClearsTheCorridorAndIsLostAtADetector) {
  PracticeRoom s("shotgun");
  s.leg("takes the shotgun", "right>150 right+slap?shotgun none?normal");
  constexpr int end_of_corridor = 1500, most_shots = 500;
  for (int shot = 0; shot < most_shots && s.player().x < end_of_corridor; ++shot) s.play("slap right?normal right*2");
  ASSERT_GE(s.player().x, end_of_corridor);
  EXPECT_FALSE(exists<obj_baddie>());
  s.leg("under a wall", "right>1900 right+down>2140 right>2340");
  s.leg("shoots the blocks below, and falls through", "none*5 jump*3 down none*90");
  s.leg("up to the detector", "right>2720 right+jump*25");
  EXPECT_TRUE(s.player().shotgunAnim);
  s.play("right@revolver");
  EXPECT_FALSE(s.player().shotgunAnim);
}

TEST_P(PracticeRooms, TheRevolverShootsTheDummiesOnTheWay) {
  PracticeRoom s("revolver");
  s.leg("takes the revolver", "right>290 right+slap none*150");
  ASSERT_TRUE(global.pistol);
  EXPECT_EQ(count<obj_targetguy>(), 3);
  for (int shot = 0; shot < 6; ++shot) s.play("slap none*30");
  EXPECT_EQ(count<obj_targetguy>(), 1);  // the last one stands behind a wall
  s.leg("under the wall, and a charged shot", "right>1300 right+down>1440 none*20 slap*120 none*90");
  EXPECT_EQ(count<obj_targetguy>(), 0);
}

}  // namespace
