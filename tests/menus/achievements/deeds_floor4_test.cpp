// The achievements of the fourth floor. proofs.h explains how each is proved.
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/flyers/santa.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/pizzaboy.h"
#include "enemies/roster/walkers/sausageman.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/toys/pigs.h"
#include "level/objects/toys/stringycheese.h"
#include "tests/menus/achievements/proofs.h"
#include "transformations/rider/brickball.h"

namespace proofs {

// The rolling rat meets so many enemies in a row.
static Act bowls_over(int enemies) {
  // The number is copied, as the act runs after this function has returned.
  return [=](Stage& s) {
    // The row is complete before the rat appears. Three enemies stand 200, 260 and 320 pixels to
    // the right of the player.
    for (int i = 0; i < enemies; ++i) make<obj_cheeseslime>(s.player().x + 200 + i * 60, s.player().y);
    // The act is built and carried out at once on this stage. The rat starts between the player
    // and the row and has 60 frames. Two enemies and then one, in separate rows, add up to three
    // kills but must not earn street2.
    meets(obj_brickball::kind, {.right = 100}, "none*60")(s);
  };
}

TEST(AchievementsNeedTheWholeDeed, OnTheStreet) {
  // A second has 60 frames, so 61 include one look of the rule wherever its second began. The wait
  // alone is also the miss, which shows that the room matters.
  const Act until_it_is_noticed = keys("none*61");  // the rule looks once a second
  prove({
      in_any_level({.name = "street1", .what = "the player finds the bacon",
                    .earns = in_room("street_bacon") + until_it_is_noticed, .misses = {until_it_is_noticed}}),
      {.name = "street2", .what = "the rolling rat kills 3 enemies",
       .earns = bowls_over(3), .misses = {bowls_over(2) + bowls_over(1)}},
      in_any_level(
          counts("street3", "14 pigs pose", 14, meets(obj_pigcitizen::kind, {.right = 40}, "taunt none*25"))),
  });
}

TEST(AchievementsNeedTheWholeDeed, InTheSewer) {
  // A negative distance down means above: the cheese hangs 130 pixels over the player, who jumps
  // up to it and has 120 frames to be flung. The same act is allowed outside pizza time.
  const Act flung = meets(obj_stringycheese::kind, {.down = -130}, "jump*10 none*120") + recovers;
  prove({
      avoids("sewer1", "no pizza boy is killed", destroyed(obj_pizzaboy::kind)),
      counts("sewer2", "10 ninjas are parried", 10, parries(obj_ninja::kind),
             /*not_counted=*/parries(obj_forknight::kind)),
      avoids("sewer3", "no cheese flings the player in pizza time", panic + flung, /*allowed=*/flung),
  });
}

TEST(AchievementsNeedTheWholeDeed, InTheFactory) {
  // The order around the entry decides. A wound before it does no harm, but one after it loses the
  // achievement.
  const Act enters_secret = in_room("industrial_secret1"), ouch = hurt_by(obj_forknight::kind);
  // One sausage before the entry and ten inside make eleven deaths, yet only ten count.
  const Act sausage = destroyed(obj_sausageman::kind);
  // The exit is reported as an event with its room, without walking through a door. It comes last,
  // because the deaths and wounds in the secret are judged at that moment.
  const Act leaves = told(secret_left, {room_named("industrial_secret1")});
  prove({
      counts("industrial1", "4 priests free the player from the box", 4, in_state(states::boxxedpep) + blessed,
             /*not_counted=*/in_state(states::knightpep) + blessed),
      in_any_level({.name = "industrial2", .what = "11 sausages die in the secret, and the player leaves it unhurt",
                    .earns = ouch + enters_secret + 11 * sausage + leaves,
                    .misses = {sausage + enters_secret + 10 * sausage + leaves,
                               enters_secret + 11 * sausage + ouch + leaves}}),
      counts("industrial3", "31 robots are killed", 31, destroyed(obj_robot::kind),
             /*not_counted=*/destroyed(obj_cheeseslime::kind)),
  });
}

TEST(AchievementsNeedTheWholeDeed, InTheFreezer) {
  const Act frees_bird = [](Stage& s) {
    auto& ice = make<obj_iceblock_breakable>(64, 64);
    // The bird must be inside before the ice is destroyed, since the destruction sets it free. One
    // frame then lets it count, and each round brings its own block.
    ice.bird = true;
    destroy(ice);
    s.run(1);
  };
  // The last proof turns the usual order round: merely ending the level earns freezer3, and a fall
  // before the end takes it away.
  prove({
      counts("freezer1", "13 birds are freed", 13, frees_bird),
      counts("freezer2", "5 fake Santas are killed", 5, destroyed(obj_fakesanta::kind)),
      {.name = "freezer3", .what = "the player does not fall", .earns = level_ends, .misses = {falls_out + level_ends}},
  });
}

}  // namespace proofs
