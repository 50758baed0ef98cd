/*
 * Places farmers at measured distances from the player and checks when they charge, give up or
 * throw. The player cannot be hurt, so each test can wait for a state and then compare positions,
 * hitboxes or counts of projectiles.
 */
#include "enemies/roster/chargers/farmers.h"
#include "enemies/roster/chargers/farmers_shots.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Farmers : Meetings {
  Farmers() { be_safe(); }

  // Hangs the player so high up that no farmer on the floor sees him.
  void hide_player() {
    player.state = states::actor;
    player.float_ = true;
    player.y -= 410;
  }
};

TEST_F(Farmers, AFarmerStaysAtItsPostUntilItSeesThePlayer) {
  constexpr double just_too_far = 280;  // pixels
  auto& farmer = put<obj_farmerbaddie>(just_too_far);
  stage.run(30);
  EXPECT_EQ(farmer.x, player.x + just_too_far);
  // The farmer stands to the right, so this step cuts the gap from 280 to 260 pixels and takes the
  // player into its sight.
  player.x += 20;
  run_until([&] { return farmer.state == states::charge; });
}

TEST_F(Farmers, AFarmerWhoLosesThePlayerTiresAndWalks) {
  auto& farmer = put<obj_farmerbaddie>(260);
  run_until([&] { return farmer.state == states::charge; });
  hide_player();
  constexpr int runs_on_for = 30, slows_down_for = 60;  // frames
  // The charge has already begun, so the count starts here: 30 + 60 = 90 frames, give or take one.
  EXPECT_NEAR(frames_in(farmer, states::charge), runs_on_for + slows_down_for, 1);
  EXPECT_FALSE(farmer.idle) << "it should not go back to its post";
  stage.run(1);
  EXPECT_FALSE(exists<obj_forkhitbox>()) << "it should lower its fork";
}

TEST_F(Farmers, AChestnutFarmerThrowsOnlyFromItsPost) {
  struct Case {
    double above;       // pixels above the player
    bool idle = false;  // at its post
    int burrs = 0;
  };
  constexpr double sight = 300;  // pixels down
  // At its post, 299 pixels above is in sight and gives three burrs, while 300 gives none. The
  // last case is well in sight at 200 but away from its post.
  for (auto [above, idle, burrs] : {Case{.above = sight - 1, .idle = true, .burrs = 3},
                                    Case{.above = sight, .idle = true}, Case{.above = 200}}) {
    auto& chestnut = put<obj_farmerbaddie2>(250, above);
    chestnut.grav = 0;  // keeps it at this height
    chestnut.idle = idle;
    EXPECT_EQ(made_within<obj_farmerbaddie2_projectile>(100), burrs) << above;
    remove(chestnut);
  }
}

}  // namespace
