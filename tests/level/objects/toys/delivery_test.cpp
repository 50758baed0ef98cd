// Deliveries of pizza, in the practice rooms "deliveries_a" and "deliveries_b".

#include "level/objects/toys/delivery.h"

#include "level/cycle/finds/toppins.h"
#include "level/objects/passages/door_markers.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"
#include "story/customers.h"
#include "story/cook.h"
#include "story/pizzataxi.h"
#include "tests/level/objects/visit.h"

namespace {

void expect_no_delivery() {
  EXPECT_FALSE(exists<obj_deliverytimer>());
  EXPECT_FALSE(exists<obj_deliveryfollower>());
  EXPECT_FALSE(exists<obj_clock>());
}

// The chef serves the first gnome, and the rider the other four.
TEST(Deliveries, FiveServedGnomesBringFiveToppins) {
  const std::string past_first_house = "right>900", past_booths = "right>950", past_last_house = "right>1400",
                    to_spare_pizza = "right>1620", back_past_last_house = "left<1100";
  Visit v("deliveries_a");
  v.play("none?actor none?normal");  // the cook gives the player his first pizza
  EXPECT_TRUE(global.pizzadelivery);
  EXPECT_FALSE(exists<obj_cutscene_handler>());

  v.play(past_first_house);
  EXPECT_EQ(global.pizzasdelivered, 1);
  EXPECT_FALSE(exists<obj_gnomecustomerblock>());
  expect_no_delivery();
  EXPECT_EQ(v.find<obj_customeractor>().sprite, spr_gnomehouse1_happy);
  EXPECT_EQ(v.find<obj_customeractor>().y, Visit::standing);

  // Through the booths, which bring the rider
  v.play("right@deliveries_b right?actor none?ratmount " + past_booths);
  EXPECT_TRUE(exists<obj_gnomecustomerblockfinal>());
  v.play(past_last_house);
  EXPECT_FALSE(exists<obj_gnomecustomerblockfinal>());
  EXPECT_TRUE(exists<obj_ratrunaway>());
  EXPECT_EQ(count<obj_pizzakinparent>(), 5);
  EXPECT_EQ(v.find<obj_gnome_checklist>().gnome_check, (std::array{true, true, true, true, true}));

  v.play(to_spare_pizza + " " + back_past_last_house);
  EXPECT_EQ(global.pizzasdelivered, 5) << "a served gnome should not take another pizza";
  v.play("left?actor none?normal");  // through the booths, which bring the chef back
  EXPECT_FALSE(v.player().isvavevar);
  EXPECT_EQ(count<obj_pizzakinparent>(), 5);
}

TEST(Deliveries, TheCookReleasesAPlayerWhoLeavesHisRoom) {
  for (int frames : {1, 35, 50}) {  // at the beginning of his scene, and in the middle of it
    Visit v("deliveries_a");
    v.run(frames);
    v.stand_at(v.find<obj_doorB>()).player().state = states::actor;
    v.play("none@deliveries_b none*2");
    EXPECT_NE(v.player().state, states::actor) << frames;
    EXPECT_FALSE(exists<obj_cutscene_handler>()) << frames;
    EXPECT_FALSE(global.pizzadelivery) << frames;
  }
}

TEST(Deliveries, TheClockRunsOnInOtherRoomsAndEndsASecondAfterItShowsZero) {
  Visit v("deliveries_b");
  const auto& box = v.find<obj_deliverypizzabox>();
  const int seconds = box.minutes * 60 + box.seconds;
  v.stand_at(box).run(1);
  v.come_again(room_named("rides_b"));
  constexpr int just_before_the_end = 5;  // frames
  v.run((seconds + 1) * 60 - just_before_the_end);
  EXPECT_TRUE(exists<obj_deliveryfollower>());
  EXPECT_TRUE(exists<obj_clock>());
  v.run(just_before_the_end - 1);
  expect_no_delivery();
  EXPECT_TRUE(v.run(60).find<obj_deliveryfolloweranim>().at_last_frame()) << "the gnome should stay behind";
  v.come_again(room_named("deliveries_b"));
  EXPECT_EQ(count<obj_deliverypizzabox>(), 2) << "the lost pizza should not come back in this run";
}

TEST(Deliveries, EndWithTheRun) {
  Visit v("deliveries_b");
  v.stand_at(v.find<obj_deliverypizzabox>()).run(2);
  scr_playerreset();
  v.run(2);
  expect_no_delivery();
}

// Shows what follows the loss of a pizza: a taxi takes the player to the cook, who thrashes him.
void pay_for_lost_pizza(Visit& v) {
  make<obj_vavevar>(400, Visit::standing);
  do_dialog_cutscene({cutscene_taxi_start(v.player()), cutscene_taxi_end(v.player(), room_named("rides_a"))});
  v.play("none@rides_a none?normal");
  make<obj_vavevar>(v.player().x + 200, Visit::standing);
  meet_cook();
  v.play("none?actor none?normal none*200");
}

TEST(Deliveries, ALostPizzaCostsPointsAndHurtsNobody) {
  Visit v("rides_b");
  constexpr int price_of_blow = 50, points = 51;  // one is left after the first blow, so that toppings scatter
  global.collect = points;
  pay_for_lost_pizza(v);
  EXPECT_LE(global.collect, points - price_of_blow);
  EXPECT_EQ(global.player_damage, 0) << "the thrashing should not count as a hit";
  EXPECT_FALSE(exists<obj_cutscene_handler>());
  v.play("right*60");
  EXPECT_TRUE(global.pizzadelivery) << "the cook should give the player another one";
}

}  // namespace
