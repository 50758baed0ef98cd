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
#include "tests/menus/achievements/deeds_acts.h"
#include "transformations/rider/brickball.h"

namespace deeds {

TEST(Deeds, OfTheFourthFloor) {
  const Act flung = meets(obj_stringycheese::kind, 0, -130, "jump*10 none*120") + recovers;
  const auto bowls = [](int pins) -> Act {
    return [=](Stage& s) {
      for (int i = 0; i < pins; ++i) make<obj_cheeseslime>(s.player().x + 200 + i * 60, s.player().y);
      meets(obj_brickball::kind, 100, 0, "none*60")(s);
    };
  };
  const Act frees_bird = [](Stage& s) {
    auto& ice = make<obj_iceblock_breakable>(64, 64);
    ice.bird = true;
    destroy(ice);
    s.run(1);
  };
  const Act secret = in_room("industrial_secret1"), sausage = destroyed(obj_sausageman::kind);
  const Act leaves = told(secret_left, {room_named("industrial_secret1")});
  prove({
      {.name = "street1",
       .what = "the player finds the bacon",
       .earns = in_room("street_bacon") + keys("none*61"),
       .misses = {keys("none*61")}},
      {.name = "street2",
       .what = "the rolling rat kills 3 enemies",
       .earns = bowls(3),
       .misses = {bowls(2) + bowls(1)}},
      counts("street3", "14 pigs pose", 14, meets(obj_pigcitizen::kind, 40, 0, "taunt none*25")),
      avoids("sewer1", "no pizza boy is killed", destroyed(obj_pizzaboy::kind)),
      counts("sewer2", "10 ninjas are parried", 10, parries(obj_ninja::kind), parries(obj_forknight::kind)),
      avoids("sewer3", "no cheese flings the player in pizza time", panic + flung, flung),
      counts("industrial1", "4 priests free the player from the box", 4,
             as(states::boxxedpep) + blessed, as(states::knightpep) + blessed),
      {.name = "industrial2",
       .what = "11 sausages die in the secret, and the player leaves it unhurt",
       .earns = hurt_by(obj_forknight::kind) + secret + 11 * sausage + leaves,
       .misses = {sausage + secret + 10 * sausage + leaves,
                  secret + 11 * sausage + hurt_by(obj_forknight::kind) + leaves}},
      counts("industrial3", "31 robots are killed", 31, destroyed(obj_robot::kind), destroyed(obj_cheeseslime::kind)),
      counts("freezer1", "13 birds are freed", 13, frees_bird),
      counts("freezer2", "5 fake Santas are killed", 5, destroyed(obj_fakesanta::kind)),
      {.name = "freezer3",
       .what = "the player does not fall",
       .earns = level_ends,
       .misses = {falls_out + level_ends}},
  });
}

}  // namespace deeds
