// Plays the practice rooms of the rider, the rides and the guns, from the giver to the end.

#include "bosses/floor/dummy.h"
#include "enemies/framework/baddie.h"
#include "global.h"
#include "tests/rooms/keys_or_pad.h"
#include "tests/stage.h"

namespace {

using PracticeRooms = KeysOrPad;
INSTANTIATE_TEST_SUITE_P(By, PracticeRooms, testing::Bool(), KeysOrPad::name);

TEST_P(PracticeRooms, TheRiderGetsThroughHisTwoRooms) {
  Stage s(room_named("rider"));
  s.play(pressed("right?actor none?ratmount right+attack>1150 up+slap none*100"));
  EXPECT_EQ(global.combo, 3);
  EXPECT_TRUE(s.player().vedir);
  s.play(pressed("right+attack>2800 right+down>3150 right+attack>3500 right+jump*10 right>3900 none?ground none*30 "
                 "up@rider_heights none?ratmount right>490 right+jump*14 right"));
  for (int i = 0; i < 2; ++i)
    s.play(pressed("right+jump?ratmountclimbwall jump?ratmountbounce left+jump?ratmountclimbwall jump?ratmountbounce"));
  EXPECT_FALSE(s.play(pressed("right+jump?ratmountgrind right*60")).player().vedir);
  s.play(pressed("right?ratmount none*50 right+attack>1950 none*20 right>2050 jump*12 none jump none_1000 "
                 "none?ratmount right>2480 none*30 up@rider none?ratmount"));
  EXPECT_TRUE(s.player().vedir);
}

// This room and the rider's cellar were built from the table in rooms/practice/forms.md alone.
TEST_P(PracticeRooms, TheBoxFlapsUpAChimneyAndOverAPit) {
  Stage s(room_named("box_chimney"));
  s.play(pressed("right?boxxedpep none*60 right>800 jump*33 none jump*29 none jump*26 none jump*24 none jump*21 none "
                 "jump*19 none jump*17 none jump*15 none right+jump>930 none?ground right>1160 right+jump*63 right "
                 "right+jump*56 right right+jump*50 right right>2780 none?ground right>2880 right+slap right?normal"));
  EXPECT_GT(s.player().x, 94 * cell);
}

TEST_P(PracticeRooms, TheRiderClimbsOutOfTheCellarAndHangsUpAndDownARail) {
  Stage s(room_named("rider_cellar"));
  s.play(pressed("right?actor none?ratmount right+attack>1390 right+attack+jump*40 right>2100 right+jump*21 right"));
  for (int i = 0; i < 2; ++i)
    s.play(pressed("right+jump?ratmountclimbwall jump?ratmountbounce left+jump?ratmountclimbwall jump?ratmountbounce"));
  s.play(pressed("right?ratmount right+down>2660 right?tumble none?ratmounttrickjump none?ratmount right>3860 "
                 "none*30 jump?ratmountgrind"));
  s.play(pressed("right>4560"),
         [](const obj_player& rider) { EXPECT_EQ(rider.state, states::ratmountgrind) << +rider.x; });
}

TEST_P(PracticeRooms, AScarePutsThePlayerInTheSuitAndATeleporterKeepsIt) {
  Stage s(room_named("suit"));
  s.play(pressed("left?fireass none?animatronic right?teleport right?animatronic right?mach3 right+down>2300 "
                 "right@shotgun right*10"));
  EXPECT_TRUE(s.player().grounded);
}

TEST_P(PracticeRooms, TheSteedGallopsThroughItsRoomAndBack) {
  Stage s(room_named("steed"));
  s.play(pressed("right>440 right+slap?rideweenie right@car right*30 left@steed left*30"));
  EXPECT_EQ(s.player().state, states::rideweenie);
  EXPECT_EQ(s.player().hsp, -16);
  EXPECT_GE(global.combo, 4);
}

TEST_P(PracticeRooms, TheCarsRoadEndsInAWall) {
  Stage s(room_named("car"));
  s.play(pressed("right>470 right+jump*14 down?motorcycle none>2230 jump*20 none?tumble none?normal"));
  EXPECT_GT(s.player().x, 121 * cell);
}

TEST_P(PracticeRooms, TheShotgunClearsTheCorridorAndIsLostAtADetector) {
  Stage s(room_named("shotgun"));
  s.play(pressed("right>150 right+slap?shotgun none?normal"));
  while (s.player().x < 1500) s.play(pressed("slap right?normal right*2"));
  EXPECT_FALSE(exists<obj_baddie>());
  s.play(pressed("right>1900 right+down>2140 right>2340 none*5 jump*3 down none*90 right>2720 right+jump*25"));
  EXPECT_TRUE(s.player().shotgunAnim);
  EXPECT_FALSE(s.play(pressed("right@revolver")).player().shotgunAnim);
}

TEST_P(PracticeRooms, TheRevolverShootsTheDummiesOnTheWay) {
  Stage s(room_named("revolver"));
  s.play(pressed("right>290 right+slap none*150"));
  ASSERT_TRUE(global.pistol);
  const int dummies = count<obj_targetguy>();
  for (int shot = 0; shot < 6; ++shot) s.play(pressed("slap none*30"));
  s.play(pressed("right>1300 right+down>1440 none*20 slap*120 none*90"));
  EXPECT_EQ(count<obj_targetguy>(), dummies - 3);
}

}  // namespace
