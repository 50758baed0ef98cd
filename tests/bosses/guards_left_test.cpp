// A player who leaves the fight against a guard, at any moment

#include <set>

#include "tests/bosses/guards.h"
#include "tests/bosses/long_fight.h"

namespace {

// A moment in which a player may leave the fight. Not every guard has all of them.
struct Moment {
  const char* name;
  bool (*is)();
  bool stands_still = false;  // the player waits for it without a key
  bool only_copy = false;     // only the copy's fight has it
};
constexpr int zoomed_in = 700;  // pixels: a view that is narrower has come close
const Moment moments[] = {
    {.name = "the cards", .is = [] { return first<obj_bosscontroller>()->state == states::arenaintro; }},
    {.name = "the guard's entrance",
     .is = [] { return exists<Boss>() && first<Boss>()->state == states::arenaintro; }},
    {.name = "a hit", .is = [] { return exists<Boss>() && first<Boss>()->thrown; }},
    {.name = "the zoom",
     .is = [] { return exists<Boss>() && first<Boss>()->state == states::phase1hurt && view.width < zoomed_in; }},
    {.name = "a later phase", .is = [] { return exists<Boss>() && first<Boss>()->phase > 1; }},
    {.name = "the copy's grip",
     .is = [] { return exists<obj_player1>() && first<obj_player1>()->state == states::grabthrow; },
     .stands_still = true,
     .only_copy = true},
    {.name = "the hallway",
     .is = [] { return current_room() == "boss_fakepephallway" && first<obj_player1>()->x > 1500; },
     .only_copy = true},
    {.name = "the larder", .is = [] { return current_room() == "boss_fakepepkey"; }, .only_copy = true},
};

// Later phases come soon if the guard has only two hits left in each.
void shorten_phase() {
  constexpr int hits = 2;
  auto* boss = first<Boss>();
  if (boss && boss->elitehit > hits) leave_hits(*boss, hits);
}

// Fights on until that moment. Returns false if this fight has no such moment.
bool fight_until(const Moment& moment, GuardFight& s) {
  global.boss_invincible = true;
  Fighter bot(s, s.guard.manners);
  constexpr int longest = 60 * 400;  // frames
  for (int frames = 0; frames < longest && !moment.is(); ++frames) {
    if (moment.stands_still) {
      s.run(1);
      if (current_room() != arena(s.guard)) break;
    } else {
      shorten_phase();
      if (!bot.play_frame()) break;
    }
  }
  return moment.is();
}

void expect_new_fight(GuardFight& s) {
  EXPECT_EQ(s.find<obj_bosscontroller>().state, states::normal) << "no cards";
  EXPECT_EQ(s.find<obj_bosscontroller>().player_hp, full_health);
  EXPECT_EQ(s.find<Boss>().phase, 1);
  EXPECT_EQ(s.find<Boss>().wastedhits, 0);
}

TEST(Guards, ARestartAndAnExitLeaveNothingBehind) {
  std::set<std::string> seen;
  for (const Guard& guard : guards)
    for (const Moment& moment : moments)
      for (const bool restarts : {true, false}) {
        if (moment.only_copy && &guard.manners != &copycat) continue;
        SCOPED_TRACE(concat(guard.name, ": ", moment.name, restarts ? ", restart" : ", exit"));
        GuardFight s(guard);
        if (!fight_until(moment, s)) continue;
        seen.insert(moment.name);
        if (restarts) restart_fight(s);
        else exit_fight(s);
        EXPECT_EQ(current_room(), restarts ? arena(guard) : room_named(guard.hall));
        EXPECT_EQ(view.width, usual_view);
        for (const char* darkness : {"obj_bossdark", "obj_blackoutline", "obj_superattackeffect"})
          EXPECT_EQ(count(*kind_named(darkness)), 0) << darkness;
        EXPECT_FALSE(global.pistol);
        if (restarts) expect_new_fight(s);
      }
  for (const Moment& moment : moments) EXPECT_TRUE(seen.contains(moment.name)) << moment.name;
}

}  // namespace
