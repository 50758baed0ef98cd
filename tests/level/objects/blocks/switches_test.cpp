/*
 * Works the switches of the room "gates" and checks which gates, blocks and enemies answer, for
 * how long, and what a new visit resets. Gates tell their state through shut(). The player works
 * the timer button and the space switch himself, while the enemy buttons need a slime, which
 * put_enemy_on supplies and remove takes away again. After each change a few frames must run
 * before a gate shows it.
 */
#include "level/objects/blocks/switches.h"

#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/space_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "presentation/hud/widgets.h"
#include "tests/level/objects/visit.h"

namespace {

struct Switches : testing::Test {
  Visit s{"gates"};
  // Puts a slime 32 pixels to the right of the button's x, at floor height, and runs 2 frames so
  // that the button goes down. To release it, remove the returned enemy and run again.
  Instance& put_enemy_on(const Instance& button) {
    Instance& enemy = make<obj_cheeseslime>(button.x + 32, Visit::standing);
    s.run(2);
    return enemy;
  }
  // Returns the first gate with the button's trigger, or null if there is none, so check the
  // result before use.
  static const obj_baddiegate* gate_of(const EnemyButton& button) {
    for (const auto& gate : all<obj_baddiegate>())
      if (gate.trigger == button.trigger) return &gate;
    return nullptr;
  }
};

TEST_F(Switches, PillarsSwapInPizzaTimeAndDoNotShutOnThePlayer) {
  auto& pillar = s.find<obj_minipillar>();
  auto& reverse = s.find<obj_reverseminipillar>();
  EXPECT_FALSE(pillar.shut());
  EXPECT_TRUE(reverse.shut());
  // He must stand there before the panic begins, or the pillar would shut at once. The reverse
  // pillar has nobody to wait for and opens.
  s.stand_at(pillar);
  global.panic = true;
  s.run(10);
  EXPECT_FALSE(pillar.shut()) << "the player stands in its place";
  EXPECT_FALSE(reverse.shut());
  s.play("right>420 left*60");  // steps out, and runs against the pillar
  EXPECT_GT(s.player().box().left, pillar.box().right);
  EXPECT_LT(s.player().box().left, pillar.box().right + 3);
}

TEST_F(Switches, TheTimerStartsWhenThePlayerStepsOffAndEndsWithTheRoom) {
  const auto& gate = s.find<obj_timedgate>();
  const auto& button = s.find<obj_timedgateclock>();
  // He stays on the button for longer than its whole time and the gate is still open, so the count
  // has not begun. After he steps off, the gate is open at time_max - 5 frames and shut at
  // time_max + 5.
  s.stand_at(button).run(button.time_max + 80);
  EXPECT_FALSE(gate.shut());
  s.stand_at(button, -300).run(button.time_max - 5);
  EXPECT_FALSE(gate.shut());
  s.run(10);
  EXPECT_TRUE(gate.shut());

  s.stand_at(button).run(2);
  EXPECT_TRUE(exists<obj_clock>());
  s.come_again();
  EXPECT_FALSE(global.timedgatetimer);
  EXPECT_FALSE(exists<obj_clock>());
}

TEST_F(Switches, TheTimerButtonBringsItsBlocksAndEnemiesOnEveryVisit) {
  // The second pass shows that the broken block and its enemy come back. It also finds collect
  // still at 0, so breaking that block paid nothing.
  for (int visit = 0; visit < 2; ++visit) {
    const int enemies = count<obj_baddie>();
    EXPECT_FALSE(exists<obj_destroyable3>());
    s.stand_at(s.find<obj_timedgateclock>()).run(30);
    EXPECT_EQ(count<obj_destroyable3>(), 1);
    EXPECT_EQ(count<obj_baddie>(), enemies + 1);
    EXPECT_EQ(global.collect, 0);
    destroy_all<obj_destroyable3>();
    s.come_again();
  }
}

TEST_F(Switches, AnEnemyOpensAGateAsLongAsHeStandsOnTheButton) {
  // An enemy of the room could hold a button down and spoil the result.
  destroy_all<obj_baddie>();
  const auto& gate = s.find<obj_baddiegate>();
  EXPECT_TRUE(gate.shut());
  Instance& enemy = put_enemy_on(s.find<obj_baddiebutton>());
  EXPECT_FALSE(gate.shut());
  remove(enemy);
  s.run(2);
  EXPECT_TRUE(gate.shut());
}

// A button turns its gates when it goes down, unless another one is down already, and whenever it comes up again.
TEST_F(Switches, EachEnemyWhoStepsOffOneOfTwoButtonsTurnsTheirGate) {
  destroy_all<obj_baddie>();
  const auto& gate = s.find<obj_baddiegate>();
  const auto& button = s.find<obj_baddiebutton>();
  const auto& second_button = make<obj_baddiebutton>(button.x + 128, button.y);
  // The first enemy opens the gate and the second changes nothing. When the first leaves, the gate
  // shuts, although the second button is still down. When the second leaves, it opens, and stays
  // so with no button pressed.
  Instance& enemy = put_enemy_on(button);
  Instance& second_enemy = put_enemy_on(second_button);
  EXPECT_FALSE(gate.shut()) << "a second pressed button should change nothing";
  remove(enemy);
  s.run(2);
  EXPECT_TRUE(gate.shut()) << "each enemy who steps off turns the gate";
  remove(second_enemy);
  s.run(2);
  EXPECT_FALSE(gate.shut());
}

TEST_F(Switches, ALastingButtonOpensItsGateForGood) {
  const auto& button = s.find<obj_baddiebutton_perma>();
  const obj_baddiegate* gate = gate_of(button);
  ASSERT_TRUE(gate && gate->shut());
  remove(put_enemy_on(button));
  s.run(2);
  EXPECT_FALSE(gate->shut());
  // A second press must not turn the gate back.
  put_enemy_on(button);
  EXPECT_FALSE(gate->shut());
}

TEST_F(Switches, TheSpaceSwitchFlipsOncePerTouch) {
  auto& face = s.find<obj_spaceblockswitch>();
  const Gate &block = s.find<obj_spaceblock>(), &reverse = s.find<obj_reversespaceblock>();
  // Stays away for the given frames, then touches the switch for one frame, which is the attempt
  // to flip it.
  const auto leave_for = [&](int frames) {
    s.stand_at(face, 300).run(frames);
    s.stand_at(face).run(1);
  };
  face.y = Visit::standing - 18;  // so low that a player on the floor touches it
  s.stand_at(face).run(200);
  EXPECT_TRUE(block.shut());
  EXPECT_FALSE(reverse.shut());
  constexpr int half_its_rest = 30;  // frames: the player must leave it alone for a second, in one go or in two
  leave_for(half_its_rest);
  EXPECT_TRUE(block.shut()) << "a touch that comes too early should do nothing";
  // 30 + 31 = 61 frames of rest are enough, so the early touch in between did not start the count
  // again.
  leave_for(half_its_rest + 1);
  EXPECT_FALSE(block.shut());
  EXPECT_TRUE(reverse.shut());
}

}  // namespace
