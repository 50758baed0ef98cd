/*
 * Plays the rooms "obstacles" and "storyblocks" and checks what each obstacle does to the player,
 * what it pays and what is left of it later. A test puts the player near an object with stand_at,
 * lets frames pass with run or play, and then looks at the objects and at global. The call of
 * come_again divides most tests: what is checked after it must hold on the next visit too.
 */
#include "frame/savesystem.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/bottles.h"
#include "level/objects/blocks/electric_walls.h"
#include "level/objects/blocks/haunted_blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/story_blocks.h"
#include "level/objects/hazards/cars.h"
#include "tests/level/objects/visit.h"

namespace {

struct Obstacles : testing::Test {
  Visit s{"obstacles"};
};

TEST_F(Obstacles, AGhostAimsFromTheEdgeOfTheViewAndCharges) {
  s.stand_at(s.find<obj_johndestructible>(), -80).run(30);
  destroy(s.find<obj_johndestructible>());
  auto& ghost = s.find<obj_johnghost>();
  run_until(s, [&] { return ghost.state != ghost.glides; });
  // The glide ends 64 pixels inside the right edge of the view: if that edge is at 960, the ghost
  // is at 896. The hit must come after 120 frames of aiming and within the next 100, and the ghost
  // must be gone by then.
  constexpr int from_edge = 64, time_to_aim = 120;  // pixels, frames
  EXPECT_EQ(view.x + view.width - ghost.x, from_edge);
  s.run(time_to_aim);
  EXPECT_FALSE(s.player().hurted) << "the ghost should still take aim";
  s.run(100);
  EXPECT_TRUE(s.player().hurted);
  EXPECT_FALSE(exists<obj_johnghost>());
}

TEST_F(Obstacles, TheHeaterMeltsIceForGoodAndFreesItsToppings) {
  // The pointer is used unchecked, so the room must keep a topping within the box of the first ice
  // block.
  Instance& topping = *first_in<obj_collect>(s.find<obj_iceblock>().box());
  EXPECT_EQ(topping.frame_speed, 0);
  s.stand_at(s.find<obj_instanttemp>()).run(5);
  EXPECT_GT(topping.frame_speed, 0);
  s.come_again();
  EXPECT_FALSE(exists<obj_iceblock>());
  EXPECT_FALSE(exists<obj_iceblockslope>());
  EXPECT_EQ(s.find<obj_collect>().alpha, 1);
  constexpr int pay_for_ice = 10;
  // The total is read after the second visit, so ice that paid again for being gone would fail
  // here.
  EXPECT_EQ(global.collect, pay_for_ice);
}

TEST_F(Obstacles, AnIceBlockMeltsByTheRoomsTemperature) {
  constexpr int melts_at = 300;
  // The order matters, since the block does not come back: at 299 it must still stand, and at 300
  // it must be gone.
  for (int temperature : {melts_at - 1, melts_at}) {
    global.temperature = temperature;
    s.run(1);
    EXPECT_EQ(exists<obj_iceblock_temp>(), temperature < melts_at);
  }
}

TEST_F(Obstacles, ABottlePaysWhenItLandsOrWhenThePlayerLeaves) {
  constexpr int pay = 10;
  s.stand_at(s.find<obj_beer>()).run(5);
  EXPECT_EQ(global.collect, 0) << "the bottle should still fly";
  s.run(60);
  EXPECT_EQ(global.collect, pay);
  // This has to find another bottle, so the room needs two. The player leaves after 2 frames,
  // while it still flies, and it must pay all the same: 10 + 10 = 20.
  s.stand_at(s.find<obj_beer>()).run(2);
  s.come_again();
  EXPECT_EQ(global.collect, 2 * pay);
  EXPECT_FALSE(exists<obj_beer>());
}

TEST_F(Obstacles, AShortRunUpDoesNotMoveACar) {
  auto& car = s.find<obj_car>();
  s.stand_at(car, -200).play("right+attack*25");
  EXPECT_EQ(car.state, car.parks);
}

TEST_F(Obstacles, Mach3SendsACarFlying) {
  // The first step lasts until the hit-stop, the state chainsaw. The 12 frames after it give the
  // run time to go on.
  s.stand_at(s.find<obj_car>(), -900).play("right+attack?chainsaw right+attack*12");
  EXPECT_EQ(s.player().state, states::mach3) << "the run should go on after the hit-stop";
  constexpr int flight_speed = 34;  // pixels a frame
  EXPECT_EQ(s.find<obj_car_dead>().hsp, flight_speed);
  s.play("none*10");
  EXPECT_TRUE(exists<obj_pizzaslice>()) << "the car should give a slice when it explodes";
  s.come_again();
  EXPECT_FALSE(exists<obj_car>());
  EXPECT_FALSE(exists<obj_mach3solid>()) << "the parked car's wall should be gone";
}

TEST(StoryBlocks, ABlastOpensTheFactoryForTheWholeSave) {
  Visit s("storyblocks");
  auto& block = s.find<obj_factoryblock>();
  auto& blast = make<obj_canonexplosion>(block.x + 32, block.y - 20);
  s.run(2);
  remove(blast);
  EXPECT_TRUE(savesystem().ini_str.flag("cutscene", "factoryblock"));
  // Both the flag in memory and the list of broken objects could keep the block away. With both
  // reset, its absence on the next visit can only come from the save.
  global.factoryblock = StoryFlag("factoryblock");  // from here on, only the save knows
  global.saveroom.clear();
  s.come_again();
  EXPECT_FALSE(exists<obj_factoryblock>());
  EXPECT_TRUE(exists<obj_freezerblock>()) << "another story's block should stay";
}

TEST(ElectricWalls, HurtUntilTheirWireIsBroken) {
  Visit s("storyblocks");
  s.stand_at(s.find<obj_electricwall>(), -60).play("right*20");
  EXPECT_TRUE(s.player().hurted);
  // The wire takes its walls with it. One wall in the room has no wire, which shows that the
  // others go because of theirs.
  destroy(s.find<obj_wirewall>());
  EXPECT_EQ(count<obj_electricwall>(), 1) << "only the wall without a wire should stay";
  s.come_again();
  EXPECT_EQ(count<obj_electricwall>(), 1);
  EXPECT_TRUE(room_complaints().empty());
}

}  // namespace
