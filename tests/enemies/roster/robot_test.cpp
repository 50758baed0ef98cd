// The robot, which looks like a toaster

#include "enemies/roster/fighters/robot.h"

#include "enemies/framework/hurtboxes.h"
#include "tests/enemies/roster/meeting.h"

namespace {

// Both flags start as false and are only ever switched on, so each tells whether something
// happened in at least one frame.
struct Attack {
  bool hurts_player = false, ends_at_wall = false;
};
// What a robot with this attack does to a player who stands so far from it
Attack attack_of_robot(int chosen, double distance) {
  Stage stage(hall);
  const obj_player& player = stage.run(1).player();
  auto& robot = make<obj_robot>(player.x + distance, player.y);
  robot.chosenstate = chosen;
  Attack attack;
  constexpr int longest_attack = 110;  // frames
  for (int frame = 0; frame < longest_attack; ++frame) {
    stage.run(1);
    attack.hurts_player |= player.state == states::hurt;
    attack.ends_at_wall |= robot.state == states::stun;
  }
  return attack;
}

TEST(Robot, UsesTheAttackThatItsRoomChooses) {
  struct Case {
    int chosen;
    bool reaches_far = false, ends_at_wall = false;
  };
  // A flag that a case leaves out is false: the slap and the tackle should reach the near player
  // alone, the other two also the one 300 pixels away, and just `mach1` should end in a stun.
  for (auto [chosen, reaches_far, ends_at_wall] :
       {Case{.chosen = states::slap}, Case{.chosen = states::tackle},
        Case{.chosen = states::throw_, .reaches_far = true},
        Case{.chosen = states::mach1, .reaches_far = true, .ends_at_wall = true}}) {
    SCOPED_TRACE(states::name(chosen));
    constexpr double near = 60, afar = 300;  // pixels
    const Attack from_near = attack_of_robot(chosen, near), from_afar = attack_of_robot(chosen, afar);
    EXPECT_TRUE(from_near.hurts_player);
    EXPECT_EQ(from_afar.hurts_player, reaches_far);
    EXPECT_EQ(from_near.ends_at_wall, ends_at_wall);
    EXPECT_EQ(from_afar.ends_at_wall, ends_at_wall);
  }
}

TEST(Robot, TacklesFor220Pixels) {
  Meeting s;
  auto& robot = s.put<obj_robot>(300);
  const double start = robot.x;
  s.frames_in(robot, states::tackle);
  // The robot stands on the player's right and tackles to the left, so the difference is positive:
  // it goes from 300 pixels to 80.
  EXPECT_EQ(start - robot.x, 220);
}

TEST(Robot, SlapsOnlyWhileItsHandIsOut) {
  Meeting s;
  auto& robot = s.put<obj_robot>(300);
  robot.chosenstate = states::slap;
  s.run_until([] { return exists<obj_forkhitbox>(); });
  EXPECT_EQ(robot.picture(), obj_robot::slap_hurts_from);
  s.run_until([] { return !exists<obj_forkhitbox>(); });
  // Pictures count from 0, so `frames() - 2` is the first of the last two: of ten pictures it
  // would be number 8, with 9 to follow.
  EXPECT_EQ(robot.picture(), robot.frames() - 2) << "the hand should be back for the last two frames";
}

}  // namespace
