// The anchovy

#include "enemies/roster/flyers/ancho.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Anchovies = Meetings;

TEST_F(Anchovies, AnAnchoDartsIntoTheWall) {
  be_safe();
  auto& ancho = put<obj_ancho>(300, 40);
  frames_until([&] { return ancho.state == states::stun; });
  constexpr double near_wall = 70;  // x
  EXPECT_LT(ancho.x, near_wall);
}

TEST_F(Anchovies, AnEliteAnchoDives) {
  be_safe();
  auto& diver = put_elite<obj_ancho>(300, 50);
  frames_until([&] { return diver.sprite == spr_ancho_rage3; });
  EXPECT_EQ(diver.x, player.x + 300);
  EXPECT_EQ(diver.y, player.y);
}

TEST_F(Anchovies, AnAnchoFromASpawnerDoesNotDart) {
  be_safe();
  auto& released = put<obj_ancho>(-200);
  released.important = true;  // as spawners mark it
  EXPECT_EQ(frames_in(released, states::charge), 0);
}

}  // namespace
