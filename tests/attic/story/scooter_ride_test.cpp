/*
 * Plays the older scooter film by frames alone, past the boulder and up to the tower.
 */
#include "attic/story/scooter_ride.h"

#include "tests/stage.h"

TEST(ScooterRide, EndsAtABoulderAndLeadsToTheTower) {
  Stage stage(room_named("Finalintro"));
  destroy_all<obj_introscooter>();  // the film that the room shows today
  const auto& film = make<obj_scooterride>(0, 0);
  // The height of the road is kept because y grows downwards: a smaller y later means that he is
  // in the air.
  const double road = film.y;
  constexpr int until_flight = 160, until_tower = 60;  // frames
  stage.run(until_flight);
  EXPECT_EQ(film.ride, obj_scooterride::flies) << "the boulder should have thrown him up";
  EXPECT_LT(film.y, road);
  stage.run(until_tower);
  EXPECT_EQ(film.state, obj_introscooter::tower) << "the film should go on at the tower";
}
