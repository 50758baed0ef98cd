#include "enemies/roster/walkers/slime.h"
#include "menus/achievements/achievement_things.h"
#include "tests/menus/achievements/deeds_acts.h"

namespace deeds {

TEST(Deeds, OfRanksBossesAndTheHoliday) {
  const Act ranked = told(level_ranked), fifth = told(boss_beaten, {room_named("boss_zerodizazhub")});
  const Act pumpkin = told(pumpkin_touched, {1}), trip = in_room("trickytreat_2b");
  const Act door = told(pumpkin_door_entered, {room_named("trickytreat_1")});
  const Act two_of_three = saved("Ranks", {"chateau", "war"}, "p");
  prove({
      {.name = "sranks5",
       .what = "rank S or better in all levels of floor 5",
       .earns = two_of_three + saved("Ranks", {"kidsparty"}, "s") + ranked,
       .misses = {two_of_three + saved("Ranks", {"kidsparty"}, "a") + ranked,
                  two_of_three + saved("Ranks", {"kidsparty"}, "sp") + ranked}},
      {.name = "pranks3",
       .what = "rank P in all levels of floor 3",
       .earns = saved("Ranks", {"plage", "forest", "space", "minigolf"}, "p") + ranked,
       .misses = {saved("Ranks", {"plage", "forest", "space"}, "p") + saved("Ranks", {"minigolf"}, "s") + ranked}},
      {.name = "zerodizaz",
       .what = "the last boss is beaten unhurt",
       .earns = fifth,
       .misses = {with(&Global::bossplayerhurt, true) + fifth, told(boss_beaten, {room_named("boss_noise")})}},
      {.name = "halloween1",
       .what = "30 pumpkins",
       .earns = told(pumpkin_touched, {30}),
       .misses = {told(pumpkin_touched, {29})}},
      {.name = "halloween2",
       .what = "10 pumpkins in one trip",
       .earns = trip + 10 * pumpkin + door,
       .misses = {pumpkin + trip + 9 * pumpkin + door, trip + 9 * pumpkin + told(pumpkin_run_began) + pumpkin + door,
                  trip + 9 * pumpkin + door + pumpkin + door}},
  });
}

TEST(Deeds, ASleepingEnemyDoesNotCountAsGone) {
  Stage s(hall);
  auto& heard = make<Listener>().notify_queue;
  auto& slime = make<obj_cheeseslime>(100, 100);
  make<obj_achievement_enemiesdead>(64, 64).scale_y = 4;
  put_to_sleep(slime);
  s.run(5);
  EXPECT_TRUE(heard.empty());
  remove(slime);
  s.run(5);
  ASSERT_EQ(heard.size(), 1u);
  EXPECT_EQ(heard[0].type, watched_enemy_gone);
  EXPECT_TRUE(heard[0].tells(0, obj_cheeseslime::kind));
}

}  // namespace deeds
