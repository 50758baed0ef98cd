#include "enemies/roster/chargers/farmers.h"
#include "enemies/roster/shots.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Farmers : Meetings {
  void hang_out_of_sight() {
    constexpr double out_of_sight = 410;  // pixels above the farmers
    player.state = states::actor;
    player.float_ = true;
    player.y -= out_of_sight;
  }
};

TEST_F(Farmers, AFarmerWhoLosesThePlayerTiresAndWalks) {
  be_safe();
  constexpr double just_too_far = 280;
  auto& farmer = put<obj_farmerbaddie>(just_too_far);
  stage.run(30);
  EXPECT_EQ(farmer.x, player.x + just_too_far);
  player.x += 20;
  ASSERT_GE(frames_until([&] { return farmer.state == states::charge; }), 0);
  hang_out_of_sight();
  constexpr int runs_on_for = 30, slows_down_for = 60;  // frames
  EXPECT_NEAR(frames_in(farmer, states::charge), runs_on_for + slows_down_for, 1);
  EXPECT_FALSE(farmer.idle);
  stage.run(1);
  EXPECT_FALSE(exists<obj_forkhitbox>());
}

TEST_F(Farmers, AChestnutFarmerThrowsOnlyFromItsPost) {
  be_safe();
  struct Case {
    double above;       // pixels above the player: it sees him from less than 300
    bool idle = false;  // at its post
    int burrs = 0;
  };
  for (auto [above, idle, burrs] :
       {Case{.above = 299, .idle = true, .burrs = 3}, Case{.above = 300, .idle = true}, Case{.above = 200}}) {
    auto& chestnut = put<obj_farmerbaddie2>(250, above);
    chestnut.grav = 0;
    chestnut.idle = idle;
    EXPECT_EQ(made_within<obj_farmerbaddie2_projectile>(100), burrs) << above;
    remove(chestnut);
  }
}

}  // namespace
