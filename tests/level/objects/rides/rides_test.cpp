// Taxi and shuttle, in the practice rooms "rides_a" to "rides_c"

#include "level/cycle/escape/countdown.h"
#include "level/objects/passages/fade.h"
#include "level/objects/rides/shuttle.h"
#include "level/objects/rides/taxi.h"
#include "player/core/who_is_played.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"
#include "tools/checker/reach.h"

namespace {

// Boards the vehicle in this room. It is under way for one frame then.
template <class Vehicle>
void board(Visit& v) {
  v.stand_at(v.find<Vehicle>());
  // Puts a player who is still in the state of an earlier ride or scene back to standing, on foot
  // or on the rat, before he presses up.
  v.player().state = v.player().plain_state();
  v.play("none*3 up*2");
  // A failed ASSERT leaves only this function. The calling test goes on, and reports its own
  // failures after this one.
  ASSERT_FALSE(v.player().visible) << "the player should be aboard";
}

// Rides to another room with the vehicle in this one.
template <class Vehicle>
void ride_to(Visit& v, const std::string& room) {
  board<Vehicle>(v);
  double darkness = 0;  // of the fade, in the last frame of the old room
  // The callback also sees the first frame of the new room. It returns early there, so that the
  // value from the last old frame is kept.
  v.play("none@" + room, [&](const obj_player1&) {
    if (current_room() == room) return;
    // The fade counts only while the picture of the ride is shown. A fade without it gives 0 and
    // fails the check below.
    darkness = exists<obj_fadeout>() && exists<RidePicture>() ? first<obj_fadeout>()->fadealpha : 0;
  });
  EXPECT_GE(darkness, 1) << "the old room should be dark until the change";
  v.run(200);  // until the vehicle has come in and left
  EXPECT_TRUE(v.player().visible);
  EXPECT_EQ(v.player().state, v.player().plain_state());
  EXPECT_FALSE(global.musicmuffle);
  EXPECT_FALSE(v.player().policetaxi);
  EXPECT_FALSE(exists<obj_taxidud>()) << "the vehicle should have driven on";
}

TEST(Rides, TakeThePlayerRoundThreeRoomsOnFootAndOnTheRat) {
  // Each pass has a Visit of its own, so the rider does not start from what the chef has left
  // behind.
  for (bool rider : {false, true}) {
    SCOPED_TRACE(rider ? "on the rat" : "on foot");
    Visit v("rides_a");
    if (rider) scr_switchvavevar();
    ride_to<obj_taxi>(v, "rides_b");
    EXPECT_EQ(v.player().x, v.find<obj_stopsign>().x);
    ride_to<obj_taxi>(v, "rides_c");
    // The third ride closes the circle, and brings the player into the room of the first taxi
    // again.
    ride_to<obj_spaceshuttle>(v, "rides_a");
    EXPECT_EQ(v.player().x, v.find<obj_spaceshuttlestop>().x);
    EXPECT_FALSE(exists<obj_getingetin>()) << "the sign should have left with its taxi";
  }
}

TEST(Rides, PizzaTimeHasATaxiOfItsOwn) {
  Visit v("rides_a");
  EXPECT_FALSE(v.find<obj_taxi>().escape);
  global.panic = true;
  v.come_again();
  EXPECT_EQ(count<obj_taxi>(), 1);
  EXPECT_TRUE(v.find<obj_taxi>().escape);
}

TEST(Rides, APoliceTaxiWaitsForItsSirenAndArrivesAsAPoliceTaxi) {
  Visit v("rides_b");
  const auto& taxi = v.find<obj_taxi>();
  // Counted from the end of board(). After 49 more frames the taxi still stands at its start, and
  // the fiftieth moves it by its first 10 pixels.
  constexpr int siren = 50;  // frames
  board<obj_taxi>(v);
  v.run(siren - 1);
  EXPECT_EQ(taxi.x, taxi.start_x);
  v.run(1);
  EXPECT_EQ(taxi.x, taxi.start_x + 10);
  v.play("none@rides_c");
  EXPECT_EQ(v.find<obj_taxidud>().sprite, spr_taxicop);
}

TEST(Rides, WithoutAStopThePlayerGetsOutAtTheFirstDoor) {
  Visit v("rides_a");
  // Replaces the destination that the room has given the taxi, before the player boards.
  v.find<obj_taxi>().targetRoom = room_named("ferry");
  ride_to<obj_taxi>(v, "ferry");
  EXPECT_EQ(v.player().x, v.find<obj_doorA>().x + 16);
}

TEST(Rides, AShuttleCanFlyWithinItsRoom) {
  Visit v("rides_a");
  // This shuttle gets no target room, so the flight has to end at the stop in the same room.
  make<obj_spaceshuttle>(600, 212);
  board<obj_spaceshuttle>(v);
  v.play("none?bump");
  EXPECT_EQ(v.player().x, v.find<obj_spaceshuttlestop>().x);
}

TEST(Rides, ATaxiWithoutADestinationStaysWhereItIs) {
  Visit v("rides_b");
  // An empty room stands for no destination. Pressing up for ten frames must then leave the player
  // in his normal state.
  v.find<obj_taxi>().targetRoom = {};
  v.stand_at(v.find<obj_taxi>()).play("up*10");
  EXPECT_EQ(v.player().state, states::normal);
}

TEST(Rides, EndWhenSomethingElseTakesThePlayer) {
  for (const bool in_the_film : {false, true}) {
    SCOPED_TRACE(in_the_film ? "during the film" : "as the taxi drives off");
    Visit v("rides_a");
    board<obj_taxi>(v);
    // Without this the ride is broken off ten frames after boarding, and with it ten frames after
    // the picture has appeared.
    if (in_the_film) run_until(v, [] { return exists<RidePicture>(); });
    v.run(10);
    // Stands for a scene that takes the player over. The ride has to notice the foreign state,
    // show him again and clear its picture and the muffled music, without changing the room.
    v.player().state = states::actor;
    v.run(300);
    EXPECT_EQ(current_room(), "rides_a");
    EXPECT_TRUE(v.player().visible);
    EXPECT_FALSE(exists<RidePicture>());
    EXPECT_FALSE(global.musicmuffle);
  }
}

TEST(Rides, StopTheClockOfTheWarOnlyUnderTheExtendedRules) {
  for (const bool extended : {false, true}) {
    SCOPED_TRACE(extended ? "extended rules" : "plain rules");
    Visit v("rides_a");
    global.quorvex = extended ? 1 : 0;  // the player's choice of rules
    const auto& clock = make<obj_wartimer>();
    board<obj_taxi>(v);
    const int at_boarding = clock.seconds_left();
    run_until(v, [] { return exists<RidePicture>(); });
    const int in_the_film = clock.seconds_left();
    // Under both rules the clock still runs between boarding and the film. Only the film makes a
    // difference.
    EXPECT_LT(in_the_film, at_boarding);
    constexpr int seconds = 2;
    // 120 frames are two seconds: the plain clock falls by 2, the extended one shows the same
    // number as before.
    v.run(60 * seconds);
    EXPECT_EQ(clock.seconds_left(), extended ? in_the_film : in_the_film - seconds);
  }
}

TEST(Rides, AreKnownToTheLevelChecker) {
  // The search is given one room only. It can count three only by following the rides from there
  // to the others.
  Reach reach({room_named("rides_a")}, RunPhase::calm);
  reach.start_at(reach.arrival(room_named("rides_a"), "A"));
  ASSERT_EQ(reach.rooms().size(), 3u);
  EXPECT_TRUE(reach.reaches(*reach.spots(obj_spaceshuttle::kind).at(0)));
}

}  // namespace
