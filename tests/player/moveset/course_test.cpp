#include <set>

#include "frame/solids.h"
#include "tests/stage.h"

// Dash is held from the first to the last frame, down only under the low ceiling. The course leads over steps, slopes,
// a wall and a pit, through blocks, off a ramp and along a rail. The speed never falls; only the ramp sets its own.
TEST(Course, ARunKeepsItsSpeedToTheWallAtItsEnd) {
  Stage s(room_named("moves"));
  constexpr double speed_off_ramp = 14;
  double speed = 0;  // of the frame before
  std::set<int> states_seen;
  s.play("none right+attack>3900 right+attack+down>4400 right+attack>10000", [&](const obj_player& player) {
    if (player.state == states::trickjump) speed = speed_off_ramp;
    EXPECT_GE(player.movespeed, speed) << states::name(player.state) << " at " << player.x << ", " << player.y;
    speed = player.movespeed;
    states_seen.insert(player.state);
  });
  using namespace states;
  EXPECT_EQ(states_seen, std::set({normal, tumble, climbwall, grind, mach2, mach3, trickjump}));
  s.play("right+attack*5");
  EXPECT_EQ(s.player().sprite, s.player().spr_hitwall);
  EXPECT_GT(s.player().x, 10000);
}

// Holds the keys from each of 16 distances before a step of this height, and expects the player on it, still running.
static void expect_over_step(const char* keys, int height) {
  constexpr int floor = 64;  // y
  for (int off = 0; off < 16; ++off) {
    Stage s({"...........................", "P..........................", "###########################"});
    make<obj_solid>(200 + off, floor - height).scale_x = 30;
    s.play(keys);
    EXPECT_EQ(s.player().y, floor - floor_below - height) << keys << ", " << off << " pixels on";
    EXPECT_GE(s.player().movespeed, 6) << keys << ", " << off << " pixels on";
  }
}

TEST(Course, AStepDoesNotStopThePlayer) {
  constexpr int step = 4, ledge = 32;  // pixels: every move climbs a step, and a run also climbs a ledge
  // Walking, dashing for a short and a longer time, and rolling
  for (const char* keys : {"right*50", "right+attack*50", "right+attack*70", "right+attack*20 right+attack+down*30"})
    expect_over_step(keys, step);
  for (const char* keys : {"right+attack*50", "right+attack*70"}) expect_over_step(keys, ledge);
}
