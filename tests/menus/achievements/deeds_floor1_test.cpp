#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/hazards/machines.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/crumbling_platform.h"
#include "tests/menus/achievements/deeds_acts.h"

namespace deeds {

// The proofs are written in the language of deeds_acts.h.

// The player slides as a knight until he bumps into a wall, which dents his armour.
const Act dents_armour = in_state(states::knightpepslopes) + [](Stage& s) { s.player().movespeed = 12; } +
                         keys("none?knightpepbump");
// Sets the clock of the level.
static Act after(int minutes, double seconds) {
  return with_global(&Global::level_minutes, minutes) + with_global(&Global::level_seconds, seconds);
}

TEST(Deeds, OfTheFirstFloor) {
  const Act slime_ahead = meets(obj_cheeseslime::kind, {.right = 70}, "none*40");
  const auto rises_for = [](int frames) -> Act {
    return [=](Stage& s) {
      for (int i = 0; i < frames; ++i) {
        s.player().state = states::Sjump;
        s.player().y = 60;  // below the ceiling, which would end the jump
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
  const Act clean_suit = draws_sword + blessed, dented_suit = draws_sword + dents_armour + blessed;
  const Act suit_without_sword = in_state(states::knightpep) + blessed;
  const auto one_more_than = [&](int combo) {
    return with_global(&Global::combo, combo) + with_global(&Global::combotime, 60) + rolls_as_ball + slime_ahead;
  };
  constexpr int two_seconds = 120;  // frames
  const Distance below_his_feet{.right = -16, .down = 46}, at_his_feet{.right = -16, .down = 20};
  prove({
      counts("entrance1", "16 dead pillars break", 16,
             destroyed(obj_deadjohnparent::kind), {.not_counted = destroyed(obj_smallforestblock::kind)}),
      {.name = "entrance2",
       .what = "the level takes 2 minutes at most",
       .earns = after(2, 0.9) + level_ends,  // only whole seconds count
       .misses = {after(2, 1) + level_ends, after(3, 0) + level_ends}},
      {.name = "entrance3",
       .what = "a combo of 99",
       .earns = combo_of(99),
       .misses = {combo_of(98)}},
      {.name = "entrance3",
       .what = "a combo that becomes 99 by a blow",
       .earns = one_more_than(98),
       .misses = {one_more_than(97)}},
      {.name = "medieval1",
       .what = "5 priests take the armour of a knight who never slid into a wall",
       .earns = dented_suit + 5 * clean_suit,
       .misses = {dented_suit + 4 * clean_suit, 5 * suit_without_sword}},
      counts("medieval2", "10 fork knights are parried", 10,
             parries(obj_forknight::kind), {.not_counted = destroyed(obj_forknight::kind)}),
      {.name = "medieval3",
       .what = "a tumbling player kills an enemy",
       .earns = rolls_as_ball + slime_ahead,
       .misses = {destroyed(obj_cheeseslime::kind)}},
      avoids("ruin1", "no explosion hurts the player",
             meets(obj_canonexplosion::kind, {}), {.allowed = hurt_by(obj_forknight::kind)}),
      {.name = "ruin2",
       .what = "an enemy's bomb kills a rat",
       .earns = blows_up_rat(true),
       .misses = {blows_up_rat(false)}},
      counts("ruin3", "350 platforms crumble", 350, meets(obj_destructibleplatform::kind, below_his_feet)),
      avoids("dungeon1", "the player never touches the sauce", meets(obj_boilingsauce::kind, at_his_feet)),
      {.name = "dungeon2",
       .what = "a super jump of 2 seconds in pizza time",
       .earns = panic + rises_for(two_seconds),
       .misses = {panic + rises_for(two_seconds - 1), rises_for(two_seconds)}},
      avoids("dungeon3", "no pizza cutter hurts the player",
             meets(obj_pizzacutter2::kind, {}), {.allowed = hurt_by(obj_forknight::kind)}),
  });
}

}  // namespace deeds
