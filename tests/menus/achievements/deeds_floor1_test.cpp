#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/hazards/machines.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/crumbling_platform.h"
#include "tests/menus/achievements/deeds_acts.h"

namespace deeds {

// Slides as a knight until he bumps into a wall.
const Act knight_bumps = as(states::knightpepslopes) + [](Stage& s) { s.player().movespeed = 12; } +
                         keys("none?knightpepbump");
// Sets the clock of the level.
static Act after(int minutes, double seconds) {
  return with(&Global::level_minutes, minutes) + with(&Global::level_seconds, seconds);
}

TEST(Deeds, OfTheFirstFloor) {
  const Act slime_ahead = meets(obj_cheeseslime::kind, 70, 0, "none*40");
  const auto rises_for = [](int frames) -> Act {
    return [=](Stage& s) {
      for (int i = 0; i < frames; ++i) {
        s.player().state = states::Sjump;
        s.player().y = 60;
        s.run(1);
      }
      recovers(s);
    };
  };
  const auto blows_up_rat = [](bool an_enemys) -> Act {
    return [=](Stage& s) {
      make<obj_ratblock>(200, 100);
      make<obj_canonexplosion>(220, 130).baddie = an_enemys;
      s.run(3);
    };
  };
  constexpr int two_seconds = 120;  // frames
  prove({
      counts("entrance1", "16 dead pillars break", 16,
             destroyed(obj_deadjohnparent::kind), destroyed(obj_smallforestblock::kind)),
      {.name = "entrance2",
       .what = "the level takes 2 minutes at most",
       .earns = after(2, 0.9) + level_ends,
       .misses = {after(2, 1) + level_ends, after(3, 0) + level_ends}},
      {.name = "entrance3",
       .what = "a combo of 99",
       .earns = combo_of(99),
       .misses = {combo_of(98)}},
      {.name = "entrance3",
       .what = "a combo of 99",
       .earns = with(&Global::combo, 98) + with(&Global::combotime, 60) + rolls_as_ball + slime_ahead,
       .misses = {with(&Global::combo, 97) + with(&Global::combotime, 60) + rolls_as_ball + slime_ahead}},
      {.name = "medieval1",
       .what = "5 priests take the armour of a knight who never slid into a wall",
       .earns = knight + knight_bumps + blessed + 5 * (knight + blessed),
       .misses = {knight + knight_bumps + blessed + 4 * (knight + blessed), 5 * (as(states::knightpep) + blessed)}},
      counts("medieval2", "10 fork knights are parried", 10,
             parries(obj_forknight::kind), destroyed(obj_forknight::kind)),
      {.name = "medieval3",
       .what = "a tumbling player kills an enemy",
       .earns = rolls_as_ball + slime_ahead,
       .misses = {destroyed(obj_cheeseslime::kind)}},
      avoids("ruin1", "no explosion hurts the player",
             meets(obj_canonexplosion::kind, 0, 0), hurt_by(obj_forknight::kind)),
      {.name = "ruin2",
       .what = "an enemy's bomb kills a rat",
       .earns = blows_up_rat(true),
       .misses = {blows_up_rat(false)}},
      counts("ruin3", "350 platforms crumble", 350, meets(obj_destructibleplatform::kind, -16, 46)),
      avoids("dungeon1", "the player never touches the sauce", meets(obj_boilingsauce::kind, -16, 20)),
      {.name = "dungeon2",
       .what = "a super jump of 2 seconds in pizza time",
       .earns = panic + rises_for(two_seconds),
       .misses = {panic + rises_for(two_seconds - 1), rises_for(two_seconds)}},
      avoids("dungeon3", "no pizza cutter hurts the player",
             meets(obj_pizzacutter2::kind, 0, 0), hurt_by(obj_forknight::kind)),
  });
}

}  // namespace deeds
