// The police, in the practice room "rides_a"

#include "level/objects/rides/police.h"

#include "enemies/framework/remains.h"
#include "level/objects/passages/door_markers.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"

namespace {

const std::string past_booth = "right>800 ";
const std::string flee = past_booth + "right+jump*20 right*60";  // until the car is right behind the player

struct Police : testing::Test {
  Visit v{"rides_a"};
  // The flags are set before the room is entered again, so they already hold when it is set up
  // anew.
  void begin_pizza_time() {
    global.panic = true;
    global.fill = 4000;  // twelfths of a second: time enough
    v.come_again();
  }
};

TEST_F(Police, ComesInPizzaTimeOnly) {
  v.play(past_booth);
  EXPECT_FALSE(exists<obj_policecar>());
  begin_pizza_time();
  v.play(past_booth + "right*60");
  EXPECT_TRUE(exists<obj_policecar>());
}

TEST_F(Police, RepeatsThePlayersPath) {
  begin_pizza_time();
  std::vector<Point> path;
  // Called once a frame, so the last entry of the path is the frame in which the car is looked at.
  v.play(flee, [&](const obj_player1& player) { path.push_back({player.x, player.y}); });
  const auto& car = v.find<obj_policecar>();
  // Counts back from the newest entry: with 100 entries and a lag of 30 this would be entry 69.
  // The path must be longer than the lag, because the index is unsigned and would wrap round below
  // zero.
  const Point where_he_was = path[path.size() - 1 - obj_policecar::LAG_STEPS];
  EXPECT_EQ(car.x, where_he_was.x);
  EXPECT_EQ(car.y, where_he_was.y);
}

TEST_F(Police, SparesAPlayerInASceneAndThenTakesHimBackToTheDoor) {
  begin_pizza_time();
  v.play(flee);
  v.player().state = states::actor;
  v.player().hsp = 0;
  v.run(60);
  EXPECT_EQ(v.player().state, states::actor);
  v.player().state = states::normal;  // the scene is over
  v.run(2);
  EXPECT_EQ(v.player().state, states::arrested);
  // Waits out the arrest until the player has control again, and gives two more frames for the car
  // to go.
  v.play("none?normal none*2");
  EXPECT_TRUE(v.player().visible);
  EXPECT_EQ(v.player().x, v.find<obj_doorA>().x + 16);
  EXPECT_FALSE(exists<obj_policecar>());
}

TEST_F(Police, SendsAnotherCarWhenOneIsDestroyed) {
  begin_pizza_time();
  v.play(past_booth + "right+jump*20");
  // The wreck is an ordinary piece of enemy remains that wears the car's sprite.
  destroy(v.find<obj_policecar>());
  EXPECT_EQ(v.find<obj_sausageman_dead>().sprite, spr_policecar_dead);
  v.run(40);  // until the booth has opened again
  EXPECT_EQ(count<obj_policecar>(), 1);
}

}  // namespace
