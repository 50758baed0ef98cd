// A player who leaves the fight against a guard, at any moment

#include <set>

#include "tests/bosses/guards.h"
#include "tests/bosses/long_fight.h"

namespace {

// A moment in which a player may leave the fight. Not every guard has all of them.
struct Moment {
  const char* name;
  bool (*has_come)();
  bool stands_still = false;           // the player waits for it without a key
  const Manners* only_with = nullptr;  // only the fight against this guard has it
};
bool boss_is_in(int state) { return exists<Boss>() && first<Boss>()->state == state; }
constexpr int zoomed_in = 700;       // pixels: a view that is narrower has come close
constexpr int far_from_door = 1500;  // x in the hallway
const Moment moments[] = {
    {.name = "the cards", .has_come = [] { return first<obj_bosscontroller>()->state == states::arenaintro; }},
    {.name = "the guard's entrance", .has_come = [] { return boss_is_in(states::arenaintro); }},
    {.name = "a hit", .has_come = [] { return exists<Boss>() && first<Boss>()->thrown; }},
    {.name = "the zoom", .has_come = [] { return boss_is_in(states::phase1hurt) && view.width < zoomed_in; }},
    {.name = "a later phase", .has_come = [] { return exists<Boss>() && first<Boss>()->phase > 1; }},
    {.name = "the copy's grip",
     .has_come = [] { return exists<obj_player1>() && first<obj_player1>()->state == states::grabthrow; },
     .stands_still = true,
     .only_with = &against::copycat},
    {.name = "the hallway",
     .has_come = [] { return current_room() == "boss_fakepephallway" && first<obj_player1>()->x > far_from_door; },
     .only_with = &against::copycat},
    {.name = "the larder",
     .has_come = [] { return current_room() == "boss_fakepepkey"; },
     .only_with = &against::copycat},
};

// Returns false if this fight ends without such a moment.
bool fight_until(const Moment& moment, GuardFight& s) {
  global.boss_invincible = true;
  Fighter bot(s, s.guard.manners);
  auto play_frame = [&] {
    if (moment.stands_still) {
      s.run(1);
      return current_room() == arena(s.guard);
    }
    constexpr int few = 2;  // so that later phases come soon
    if (auto* boss = first<Boss>(); boss && boss->elitehit > few) boss->leave_hits(few);
    return bot.play_frame();
  };
  constexpr int longest = 60 * 400;  // frames
  for (int frames = 0; frames < longest && !moment.has_come(); ++frames)
    if (!play_frame()) break;
  return moment.has_come();
}

// Leaves each fight at each of its moments, and checks that nothing of it is left in the room that comes then.
void leave_all_fights(void (*leave)(Stage&), void (*expect_arrival)(GuardFight&)) {
  std::set<std::string> seen;
  for (const Guard& guard : guards)
    for (const Moment& moment : moments) {
      if (moment.only_with && moment.only_with != &guard.manners) continue;
      SCOPED_TRACE(concat(guard.name, ": ", moment.name));
      GuardFight s(guard);
      if (!fight_until(moment, s)) continue;
      seen.insert(moment.name);
      leave(s);
      expect_arrival(s);
      EXPECT_EQ(view.width, usual_view);
      for (const char* darkness : {"obj_bossdark", "obj_blackoutline", "obj_superattackeffect"})
        EXPECT_EQ(count(*kind_named(darkness)), 0) << darkness;
      EXPECT_FALSE(global.pistol);
    }
  for (const Moment& moment : moments) EXPECT_TRUE(seen.contains(moment.name)) << moment.name;
}

TEST(Guards, ARestartLeavesNothingOfTheFightBehind) {
  leave_all_fights(restart_fight, [](GuardFight& s) {
    EXPECT_EQ(current_room(), arena(s.guard));
    EXPECT_EQ(s.find<obj_bosscontroller>().state, states::normal) << "no cards";
    EXPECT_EQ(s.find<obj_bosscontroller>().player_hp, full_health);
    EXPECT_EQ(s.find<Boss>().phase, 1);
    EXPECT_EQ(s.find<Boss>().wastedhits, 0);
  });
}

TEST(Guards, AnExitLeavesNothingOfTheFightBehind) {
  leave_all_fights(exit_fight, [](GuardFight& s) { EXPECT_EQ(current_room(), hall(s.guard)); });
}

}  // namespace
