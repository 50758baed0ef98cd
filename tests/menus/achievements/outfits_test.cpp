// The achievements that earn clothes. proofs.h explains how each is proved.
#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/forknight.h"
#include "frame/utilities.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/hazards/messes.h"
#include "tests/menus/achievements/proofs.h"

namespace proofs {

// The minutes are set rather than waited for, so a time limit can be tried from both sides: 59
// earns the outfit of one hour and 60 misses it, and 134 and 135 do the same for the treasures.
static Act played(int minutes) { return with_global(&Global::file_minutes, minutes); }

// The names 1 to `last` of each level: "entrance1", "entrance2", ..., "medieval1", ...
static std::vector<std::string> numbered(const std::vector<std::string>& levels, int last) {
  std::vector<std::string> names;
  // Goes level by level, so two levels and a `last` of 3 give six names, with the three of the
  // first level in front. A `last` below 1 gives none.
  for (const std::string& level : levels)
    for (int number = 1; number <= last; ++number) names.push_back(concat(level, number));
  return names;
}

// Here an act fills the save first and ends with a notice, that a level was ranked or a boss
// beaten. The notice has to come last, because the save must be complete when the rule looks at
// it.
TEST(OutfitsNeedTheWholeDeed, WhereTheSaveDecides) {
  // The copy turns the names into strings, which `numbered` and `saved` take as lists. Their order
  // matters below, where the first eight have to be the levels of floors 1 and 2.
  const std::vector<std::string> levels(std::begin(tower_levels), std::end(tower_levels));
  const Act ranked = told(level_ranked);
  // The four levels of floor 1 have a score here. The second miss of pal_kova leaves out both
  // these scores and the minutes, so a rank alone must not earn it.
  const Act first_floor = saved("Highscore", {"entrance", "medieval", "ruin", "dungeon"}, 9);

  // Each toppin is worth 10 dollars, so the first two floors bring 400. "reduction" is what a boss's door has cost.
  const std::vector<std::string> first_two_floors(levels.begin(), levels.begin() + 8);
  // 8 levels with 5 toppins each are 40 toppins, and 40 times 10 dollars are 400.
  const Act earned_400 = saved("Toppin", numbered(first_two_floors, 5), 1);
  // The two costs lie on either side of the goal: 400 - 100 leaves exactly 300 and earns the
  // outfit, 400 - 110 leaves 290 and misses it.
  const Act paid_100 = saved("w1radav", {"reduction"}, 100), paid_110 = saved("w2radav", {"reduction"}, 110);

  const Act four_bosses = saved("achievements", {"dizirozad", "vigilante", "noise", "fakepep"}, 1);
  // The fifth boss is not in the save. He comes as a notice with the name of his room, and the
  // rule has to add him to the four that are saved.
  const Act last_boss = told(boss_beaten, {room_named("boss_zerodizazhub")});
  // A later act overwrites what an earlier one saved. The miss of pal_velmarre relies on this: it
  // sets war3 back to 0 after all medals were given, so a single medal is missing.
  const Act all_medals = four_bosses + saved("achievements", numbered(levels, 3), 1) +
                         saved("achievements", {"sranks1", "sranks2", "sranks3", "sranks4", "sranks5"}, 1);
  // For the ranks, too, the entry of "war" is saved after the whole list and replaces one rank.
  // One S among the P ranks spoils pal_tv, and one A among the S ranks spoils pal_golden, while
  // one P does not.
  prove({
      {.name = "pal_kova", .what = "floor 1 within an hour",
       .earns = first_floor + played(59) + ranked, .misses = {first_floor + played(60) + ranked, ranked}},
      {.name = "pal_money", .what = "300 dollars saved",
       .earns = earned_400 + paid_100 + ranked, .misses = {earned_400 + paid_110 + ranked}},
      {.name = "pal_blood", .what = "1000 enemies killed",
       .earns = saved("Game", {"enemies"}, 1000) + ranked, .misses = {saved("Game", {"enemies"}, 999) + ranked}},
      {.name = "pal_tv", .what = "rank P in all levels",
       .earns = saved("Ranks", levels, "p") + ranked,
       .misses = {saved("Ranks", levels, "p") + saved("Ranks", {"war"}, "s") + ranked}},
      {.name = "pal_golden", .what = "rank S or better in all levels",
       .earns = saved("Ranks", levels, "s") + saved("Ranks", {"war"}, "p") + ranked,
       .misses = {saved("Ranks", levels, "s") + saved("Ranks", {"war"}, "a") + ranked}},
      {.name = "pal_dark", .what = "all bosses beaten unhurt", .earns = four_bosses + last_boss, .misses = {last_boss}},
      {.name = "pal_velmarre", .what = "all medals of levels, ranks S and bosses",
       .earns = all_medals + last_boss, .misses = {all_medals + saved("achievements", {"war3"}, 0) + last_boss}},
  });
}

// These outfits are earned by what happens in play, so most acts press keys or bring the player
// together with something, and no rank has to follow.
TEST(OutfitsNeedTheWholeDeed, WherePlayDecides) {
  const Act taunt = keys("taunt none*21");
  // A negative `down` puts the rat above, 18 up and 40 to the right. `recovers` ends the act so
  // that it can be repeated 30 times from the same state.
  const Act rat = rolls_as_ball + meets(obj_rattumble::kind, {.right = 40, .down = -18}, "none*12") + recovers;
  // Both hurt the player, but by different enemies. That makes `ouch` the near miss for pal_itchy,
  // which asks for the grandpa.
  const Act ouch = hurt_by(obj_forknight::kind), punched = meets(obj_grandpa::kind, {.right = 10}, "none*30");
  // 10 seconds are 600 frames, so 610 frames of crouching are just enough and 590 just too few.
  // The rows with a level are tried a second time by `prove` in another level, where the same act
  // must not earn them.
  prove({
      {.name = "pal_unfunny", .what = "a combo of 75", .earns = combo_of(75), .misses = {combo_of(74)}},
      {.name = "pal_unfunny", .what = "a combo of 75 that lasts to the end of the level",
       .earns = with_global(&Global::combo, 75) + level_ends},
      {.name = "pal_funny", .what = "a combo of 70 to 74",
       .earns = combo_of(70), .misses = {combo_of(69), combo_of(75)}},
      {.name = "pal_shitty", .what = "10 seconds of crouching in dirt",
       .earns = meets(obj_poodebris::kind, {.down = 30}, "down*610"),
       .misses = {meets(obj_poodebris::kind, {.down = 30}, "down*590")}},
      {.name = "pal_garish", .what = "50 taunts, in any number of runs",
       .earns = 49 * taunt + tries_again + recovers + taunt, .misses = {49 * taunt}},
      {.name = "pal_stripes", .what = "30 rats broken by tumbling",
       .earns = 30 * rat, .misses = {29 * rat + destroyed(obj_ratblock::kind)}},
      {.name = "pal_badbones", .what = "the player is hurt 50 times", .earns = 50 * ouch, .misses = {49 * ouch}},
      {.name = "pal_itchy", .what = "the grandpa hurts the player", .level = "street",
       .earns = punched, .misses = {ouch}},
      {.name = "pal_war", .what = "the last level at the first try", .level = "war",
       .earns = with_global(&Global::levelattempts, 1) + level_ends,
       .misses = {with_global(&Global::levelattempts, 2) + level_ends}},
  });
}

TEST(OutfitsNeedTheWholeDeed, WhereANoticeDecides) {
  const Act ending = told(first_ending), shows_all_treasures = told(all_treasures_shown);
  // The number found travels inside the notice. `pumpkins(5)` is therefore one notice that says 5,
  // not five notices.
  const auto pumpkins = [](int found) { return told(pumpkin_touched, {found}); };
  // The same notice is told for either ending, so pal_pp has to count: told once it misses, told
  // twice it earns.
  prove({
      {.name = "pal_pizza", .what = "the first ending", .earns = ending},
      {.name = "pal_pp", .what = "a second ending", .earns = 2 * ending, .misses = {ending}},
      {.name = "pal_dara", .what = "all treasures within 135 minutes",
       .earns = played(134) + shows_all_treasures, .misses = {played(135) + shows_all_treasures}},
      {.name = "pal_candy", .what = "5 pumpkins", .earns = pumpkins(5), .misses = {pumpkins(4)}},
      {.name = "pal_flesh", .what = "30 pumpkins", .earns = pumpkins(30), .misses = {pumpkins(29)}},
  });
}

}  // namespace proofs
