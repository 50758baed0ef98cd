#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/forknight.h"
#include "frame/utilities.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/hazards/messes.h"
#include "tests/menus/achievements/deeds_acts.h"

namespace deeds {

// The proofs are written in the language of deeds_acts.h.

static Act played(int minutes) { return with_global(&Global::file_minutes, minutes); }

TEST(Deeds, ThatEarnClothesByWhatTheSaveHolds) {
  const std::vector<std::string> levels(std::begin(tower_levels), std::end(tower_levels));
  // The names 1 to `last` of the first levels: "entrance1", "entrance2", ..., "medieval1", ...
  const auto numbered = [&](std::size_t first_levels, int last) {
    std::vector<std::string> names;
    for (std::size_t level = 0; level < first_levels; ++level)
      for (int number = 1; number <= last; ++number) names.push_back(concat(levels[level], number));
    return names;
  };
  std::vector<std::string> walls = numbered(levels.size(), 3);
  for (int floor = 1; floor <= 5; ++floor) walls.push_back(concat("sranks", floor));

  // Each toppin is worth 10 dollars, so the first two floors bring 400. "reduction" is what a boss's door has cost.
  constexpr int levels_of_two_floors = 8;
  const Act earned_400 = saved("Toppin", numbered(levels_of_two_floors, 5), 1);
  const Act paid_100 = saved("w1radav", {"reduction"}, 100), paid_110 = saved("w2radav", {"reduction"}, 110);

  const Act ranked = told(level_ranked);
  const Act four_bosses = saved("achievements", {"dizirozad", "vigilante", "noise", "fakepep"}, 1);
  const Act last_boss = told(boss_beaten, {room_named("boss_zerodizazhub")});
  const Act first_floor = saved("Highscore", {"entrance", "medieval", "ruin", "dungeon"}, 9);
  prove({
      {.name = "pal_kova",
       .what = "floor 1 within an hour",
       .earns = first_floor + played(59) + ranked,
       .misses = {first_floor + played(60) + ranked, ranked}},
      {.name = "pal_money",
       .what = "300 dollars saved",
       .earns = earned_400 + paid_100 + ranked,
       .misses = {earned_400 + paid_110 + ranked}},
      {.name = "pal_blood",
       .what = "1000 enemies killed",
       .earns = saved("Game", {"enemies"}, 1000) + ranked,
       .misses = {saved("Game", {"enemies"}, 999) + ranked}},
      {.name = "pal_tv",
       .what = "rank P in all levels",
       .earns = saved("Ranks", levels, "p") + ranked,
       .misses = {saved("Ranks", levels, "p") + saved("Ranks", {"war"}, "s") + ranked}},
      {.name = "pal_golden",
       .what = "rank S or better in all levels",
       .earns = saved("Ranks", levels, "s") + saved("Ranks", {"war"}, "p") + ranked,
       .misses = {saved("Ranks", levels, "s") + saved("Ranks", {"war"}, "a") + ranked}},
      {.name = "pal_dark",
       .what = "all bosses beaten unhurt",
       .earns = four_bosses + last_boss,
       .misses = {last_boss}},
      {.name = "pal_velmarre",
       .what = "all medals of levels, ranks S and bosses",
       .earns = four_bosses + saved("achievements", walls, 1) + last_boss,
       .misses = {four_bosses + saved("achievements", walls, 1) + saved("achievements", {"war3"}, 0) + last_boss}},
  });
}

TEST(Deeds, ThatEarnClothesInPlay) {
  const Act taunt = keys("taunt none*21");
  const Act rat = rolls_as_ball + meets(obj_rattumble::kind, {.right = 40, .down = -18}, "none*12") + recovers;
  const Act ouch = hurt_by(obj_forknight::kind), punched = meets(obj_grandpa::kind, {.right = 10}, "none*30");
  prove({
      {.name = "pal_unfunny",
       .what = "a combo of 75",
       .earns = combo_of(75),
       .misses = {combo_of(74)}},
      {.name = "pal_unfunny",
       .what = "a combo of 75 that lasts to the end of the level",
       .earns = with_global(&Global::combo, 75) + level_ends},
      {.name = "pal_funny",
       .what = "a combo of 70 to 74",
       .earns = combo_of(70),
       .misses = {combo_of(69), combo_of(75)}},
      {.name = "pal_shitty",
       .what = "10 seconds of crouching in dirt",
       .earns = meets(obj_poodebris::kind, {.down = 30}, "down*610"),
       .misses = {meets(obj_poodebris::kind, {.down = 30}, "down*590")}},
      {.name = "pal_garish",
       .what = "50 taunts",
       .earns = 49 * taunt + tries_again + recovers + taunt,
       .misses = {49 * taunt}},
      {.name = "pal_stripes",
       .what = "30 rats broken by tumbling",
       .earns = 30 * rat,
       .misses = {29 * rat + destroyed(obj_ratblock::kind)}},
      {.name = "pal_badbones",
       .what = "the player is hurt 50 times",
       .earns = 50 * ouch,
       .misses = {49 * ouch}},
      {.name = "pal_itchy",
       .what = "the grandpa hurts the player",
       .level = "street",
       .earns = punched,
       .misses = {ouch}},
      {.name = "pal_war",
       .what = "the last level at the first try",
       .level = "war",
       .earns = with_global(&Global::levelattempts, 1) + level_ends,
       .misses = {with_global(&Global::levelattempts, 2) + level_ends}},
  });
}

TEST(Deeds, ThatEarnClothesByTheirNotices) {
  const Act ending = told(first_ending);
  prove({
      {.name = "pal_pizza",
       .what = "the first ending",
       .earns = ending},
      {.name = "pal_pp",
       .what = "a second ending",
       .earns = 2 * ending,
       .misses = {ending}},
      {.name = "pal_dara",
       .what = "all treasures within 135 minutes",
       .earns = played(134) + told(all_treasures_shown),
       .misses = {played(135) + told(all_treasures_shown)}},
      {.name = "pal_candy",
       .what = "5 pumpkins",
       .earns = told(pumpkin_touched, {5}),
       .misses = {told(pumpkin_touched, {4})}},
      {.name = "pal_flesh",
       .what = "30 pumpkins",
       .earns = told(pumpkin_touched, {30}),
       .misses = {told(pumpkin_touched, {29})}},
  });
}

}  // namespace deeds
