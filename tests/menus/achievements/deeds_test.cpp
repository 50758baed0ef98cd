// The achievements that belong to no level. proofs.h explains how each is proved.
#include "tests/menus/achievements/proofs.h"

namespace proofs {

TEST(AchievementsNeedTheWholeDeed, ForRanksAndBosses) {
  const Act ranked = told(level_ranked), last_boss_beaten = told(boss_beaten, {room_named("boss_zerodizazhub")});
  const Act two_levels_with_p = saved("Ranks", {"chateau", "war"}, "p");
  // The save holds a rank as its letter: "p" is the highest, then "s", "a", "b", "c" and "d".
  const auto third_with = [](const char* rank) { return saved("Ranks", {"kidsparty"}, rank); };
  prove({
      {.name = "sranks5", .what = "rank S or better in all levels of floor 5",
       .earns = two_levels_with_p + third_with("s") + ranked,
       .misses = {two_levels_with_p + third_with("a") + ranked,
                  two_levels_with_p + third_with("sp") + ranked}},  // a damaged save: there is no such rank
      {.name = "pranks3", .what = "rank P in all levels of floor 3",
       .earns = saved("Ranks", {"plage", "forest", "space", "minigolf"}, "p") + ranked,
       .misses = {saved("Ranks", {"plage", "forest", "space"}, "p") + saved("Ranks", {"minigolf"}, "s") + ranked}},
      {.name = "zerodizaz", .what = "the last boss is beaten unhurt",
       .earns = last_boss_beaten,
       .misses = {with_global(&Global::bossplayerhurt, true) + last_boss_beaten,
                  told(boss_beaten, {room_named("boss_noise")})}},
  });
}

TEST(AchievementsNeedTheWholeDeed, OnTheHoliday) {
  const Act pumpkin = told(pumpkin_touched, {1}), on_the_trip = in_room("trickytreat_2b");
  const Act begins_anew = told(pumpkin_run_began);
  const Act ends_trip = told(pumpkin_door_entered, {room_named("trickytreat_1")});
  prove({
      {.name = "halloween1", .what = "30 pumpkins",
       .earns = told(pumpkin_touched, {30}), .misses = {told(pumpkin_touched, {29})}},
      {.name = "halloween2", .what = "10 pumpkins in one trip",
       .earns = on_the_trip + 10 * pumpkin + ends_trip,
       .misses = {pumpkin + on_the_trip + 9 * pumpkin + ends_trip,  // the first one was not on the way
                  on_the_trip + 9 * pumpkin + begins_anew + pumpkin + ends_trip,
                  on_the_trip + 9 * pumpkin + ends_trip + pumpkin + ends_trip}},
  });
}

}  // namespace proofs
