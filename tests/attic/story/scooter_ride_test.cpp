#include "attic/story/scooter_ride.h"

#include "tests/stage.h"

TEST(ScooterRide, EndsAtABoulderAndLeadsToTheTower) {
  Stage stage(room_named("Finalintro"));
  destroy_all<obj_introscooter>();
  const auto& film = make<obj_scooterride>(0, 0);
  const double road = film.y;
  stage.run(160);
  EXPECT_EQ(film.ride, obj_scooterride::flies);
  EXPECT_LT(film.y, road);
  stage.run(60);
  EXPECT_EQ(film.state, obj_introscooter::tower);
}
