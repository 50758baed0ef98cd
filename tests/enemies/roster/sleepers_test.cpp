/*
 * Puts five kinds of attackers to sleep in the middle of an attack, and checks that the hitbox
 * goes and comes back on waking. A table pairs each foe with the hitbox to count. Each round has a
 * `Meeting` of its own, so that foes do not meet those of earlier rounds.
 */
#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/farmers.h"
#include "enemies/roster/chargers/pudding.h"
#include "enemies/roster/chargers/squire.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/fighters/tank.h"
#include "tests/enemies/roster/meeting.h"

namespace {

// An enemy that runs out of view falls asleep, and its hitbox disappears.
TEST(Sleepers, StillHurtWhenTheyWakeInTheMiddleOfAnAttack) {
  struct Case {
    Kind &foe, &hitbox;
    bool elite = false;
  };
  for (const Case& one : {Case{.foe = obj_peasanto::kind, .hitbox = obj_peasantohitbox::kind},
                          Case{.foe = obj_weeniesquire::kind, .hitbox = obj_forkhitbox::kind},
                          Case{.foe = obj_tank::kind, .hitbox = obj_minijohn_hitbox::kind, .elite = true},
                          Case{.foe = obj_robot::kind, .hitbox = obj_forkhitbox::kind},
                          Case{.foe = obj_farmerbaddie::kind, .hitbox = obj_forkhitbox::kind}}) {
    SCOPED_TRACE(one.foe.name);
    Meeting meeting;
    meeting.be_safe();
    auto& foe = meeting.put(one.foe, 190);
    foe.elite = one.elite;
    meeting.run_until([&] { return count(one.hitbox) == 1; });
    put_to_sleep(foe);
    meeting.stage.run(3);
    EXPECT_EQ(count(one.hitbox), 0);
    // Waking has to make the hitbox anew, and within two frames, as the attack goes on from where
    // it was.
    wake(foe);
    meeting.stage.run(2);
    EXPECT_EQ(count(one.hitbox), 1);
  }
}

}  // namespace
