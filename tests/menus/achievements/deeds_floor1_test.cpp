// The achievements of the first floor. proofs.h explains how each is proved.
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/hazards/pizza_cutters.h"
#include "level/objects/hazards/sauce.h"
#include "level/objects/movers/crumbling_platform.h"
#include "tests/menus/achievements/proofs.h"

namespace proofs {

// Shared by the entrance and the castle below. The slime stands 70 pixels to the right, and 40
// frames without keys give the ball time to reach it.
const Act rolls_into_slime = rolls_as_ball + meets(obj_cheeseslime::kind, {.right = 70}, "none*40");

TEST(AchievementsNeedTheWholeDeed, InTheEntrance) {
  // Both halves of the clock matter: 2:00 still earns the achievement, while 2:00.5 and 3:00 miss
  // it. The limit itself is therefore allowed, and a test of the minutes alone would not be
  // enough.
  const auto clock_at = [](int minutes, double seconds) {
    return with_global(&Global::level_minutes, minutes) + with_global(&Global::level_seconds, seconds);
  };
  // The count is set before the roll, so that the blow itself has to raise it. From 98 it becomes
  // 99 and earns; from 97 it reaches only 98.
  const auto adds_to_combo_of = [](int count) {
    return with_global(&Global::combo, count) + with_global(&Global::combotime, 60) + rolls_into_slime;
  };
  prove({
      counts("entrance1", "16 dead pillars break", 16, destroyed(obj_deadjohnparent::kind),
             /*not_counted=*/destroyed(obj_smallforestblock::kind)),
      {.name = "entrance2", .what = "the level takes 2 minutes at most",
       .earns = clock_at(2, 0) + level_ends,
       .misses = {clock_at(2, 0.5) + level_ends, clock_at(3, 0) + level_ends}},
      {.name = "entrance3", .what = "a combo of 99", .earns = combo_of(99), .misses = {combo_of(98)}},
      {.name = "entrance3", .what = "a combo that becomes 99 by a blow",
       .earns = adds_to_combo_of(98), .misses = {adds_to_combo_of(97)}},
  });
}

TEST(AchievementsNeedTheWholeDeed, InTheCastle) {
  // The state comes first and the speed is set on top of it, as the slide must be fast when the
  // keys of the next act begin.
  const Act slides = in_state(states::knightpepslopes) + [](Stage& s) { s.player().movespeed = 12; };
  const Act dents_armour = slides + keys("none?knightpepbump");  // at the hall's wall
  // Both suits end with a priest, and only the dented one meets the wall before. In the proof, one
  // dented and five clean suits make six blessings, of which five count. One dented and four clean
  // ones make five blessings and must still miss.
  const Act clean_suit = draws_sword + blessed, dented_suit = draws_sword + dents_armour + blessed;
  const Act suit_without_sword = in_state(states::knightpep) + blessed;
  prove({
      {.name = "medieval1", .what = "5 priests take the armour of a knight who never slid into a wall",
       .earns = dented_suit + 5 * clean_suit,
       .misses = {dented_suit + 4 * clean_suit, 5 * suit_without_sword}},
      counts("medieval2", "10 fork knights are parried", 10, parries(obj_forknight::kind),
             /*not_counted=*/destroyed(obj_forknight::kind)),
      {.name = "medieval3", .what = "a tumbling player kills an enemy",
       .earns = rolls_into_slime, .misses = {destroyed(obj_cheeseslime::kind)}},
  });
}

// A bomb of an enemy, or else of the player, blows up a rat.
static Act rat_blown_up(bool by_enemy) {
  // The flag of the explosion is the only difference between the two cases, so the proof cannot
  // pass merely because a rat died. The flag is captured by value, since the act runs after this
  // function has returned.
  return [=](Stage& s) {
    make<obj_ratblock>(200, 100);
    make<obj_canonexplosion>(220, 130).baddie = by_enemy;
    s.run(3);
  };
}

TEST(AchievementsNeedTheWholeDeed, InTheRuin) {
  const Distance below_his_feet{.right = -16, .down = 46};
  prove({
      avoids("ruin1", "no explosion hurts the player", meets(obj_canonexplosion::kind, {}),
             /*allowed=*/hurt_by(obj_forknight::kind)),
      {.name = "ruin2", .what = "an enemy's bomb kills a rat",
       .earns = rat_blown_up(/*by_enemy=*/true), .misses = {rat_blown_up(/*by_enemy=*/false)}},
      counts("ruin3", "350 platforms crumble", 350, meets(obj_destructibleplatform::kind, below_his_feet)),
  });
}

static Act rises_in_super_jump(int frames) {
  return [=](Stage& s) {
    constexpr double below_the_ceiling = 60;  // which would end the jump
    // State and height are set again before each frame, because a frame may change both. A call
    // with 120 thus gives exactly 120 frames of super jump, and one with 119 stays a frame short.
    for (int i = 0; i < frames; ++i) {
      s.player().state = states::Sjump;
      s.player().y = below_the_ceiling;
      s.run(1);
    }
    recovers(s);
  };
}

TEST(AchievementsNeedTheWholeDeed, InTheDungeon) {
  // At 60 frames a second. The misses take away one condition at a time: 119 frames in pizza time,
  // then the full 120 without it.
  constexpr int two_seconds = 120;  // frames
  // A negative distance to the right lies to the left: 16 pixels left of the player and 20 below
  // him.
  const Distance at_his_feet{.right = -16, .down = 20};
  prove({
      avoids("dungeon1", "the player never touches the sauce", meets(obj_boilingsauce::kind, at_his_feet)),
      {.name = "dungeon2", .what = "a super jump of 2 seconds in pizza time",
       .earns = panic + rises_in_super_jump(two_seconds),
       .misses = {panic + rises_in_super_jump(two_seconds - 1), rises_in_super_jump(two_seconds)}},
      avoids("dungeon3", "no pizza cutter hurts the player", meets(obj_pizzacutter2::kind, {}),
             /*allowed=*/hurt_by(obj_forknight::kind)),
  });
}

}  // namespace proofs
