// The anchovy

#include "enemies/roster/flyers/ancho.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Anchovies : Meetings {
  Anchovies() { be_safe(); }
};

// The anchovy starts 300 pixels to the player's right, and a stun marks the end of its dart. An x
// below 70 shows that it flew past him as far as the left wall.
TEST_F(Anchovies, DartAheadUntilAWallStopsThem) {
  auto& ancho = put<obj_ancho>(300, 40);
  run_until([&] { return ancho.state == states::stun; });
  constexpr double near_wall = 70;  // x
  EXPECT_LT(ancho.x, near_wall);
}

TEST_F(Anchovies, DropStraightOntoTheGroundIfTheyAreElites) {
  auto& diver = put_elite<obj_ancho>(300, 50);
  run_until([&] { return diver.sprite == spr_ancho_rage3; });  // its landing
  // An unchanged x shows that it fell without moving sideways.
  EXPECT_EQ(diver.x, diver.start_x);
  EXPECT_EQ(diver.y, player.y);
}

TEST_F(Anchovies, DoNotDartIfASpawnerHasReleasedThem) {
  auto& released = put<obj_ancho>(300, 40);  // from where others dart
  released.important = true;                 // as spawners mark it
  // Has to be set before the first frame runs, or the anchovy could begin its dart unmarked.
  EXPECT_EQ(frames_in(released, states::charge), 0);
}

}  // namespace
