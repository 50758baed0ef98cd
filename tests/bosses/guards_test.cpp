// What the fights against all guards of the floors have in common

#include "tests/bosses/guards.h"

#include "bosses/copy/chase.h"
#include "bosses/fight/boss_key.h"
#include "level/cycle/hub/money.h"
#include "tests/bosses/long_fight.h"
#include "tests/bosses/seeds.h"

namespace {

// What to take out of an arena. With the defaults no kind is named and the layer is "none", which
// gives the complete arena for comparison.
struct Missing {
  const Kind* kind = nullptr;
  std::string_view layer = "none";
};
// What the game complains about when a fight begins in the guard's arena, and this is missing there
std::vector<std::string> complaints_without(const Missing& missing, const Guard& guard) {
  // A copy under a name of its own, so that the guard's real arena stays whole for the other
  // cases. It has to be added before the game can begin in it.
  RoomData half = *load_room(arena(guard));
  half.room = room_named("half_an_arena");
  std::erase_if(half.placed, [&](const Placed& thing) { return thing.kind == missing.kind; });
  std::erase_if(half.layers, [&](const Layer& layer) { return layer.name == missing.layer; });
  add_room(half);
  begin_game(half.room);
  return room_complaints();
}

TEST(Guards, AnUnfinishedArenaIsReported) {
  auto expect_complaint = [](const char* what, const Missing& missing, const Guard& guard) {
    // Exactly one complaint is allowed, so a missing thing must not set off others. The assertion
    // leaves only this lambda: `complaints[0]` is not read after a failure, and the loop goes on
    // with the next case.
    const auto complaints = complaints_without(missing, guard);
    ASSERT_EQ(complaints.size(), 1) << what;
    EXPECT_PRED_FORMAT2(testing::IsSubstring, what, complaints[0]);
  };
  for (const Guard& guard : guards) {
    SCOPED_TRACE(guard.name);
    // The complete copy must raise no complaint, or those below would prove nothing about the
    // missing part.
    EXPECT_TRUE(complaints_without({}, guard).empty());
    expect_complaint("no place for its key", {.kind = &obj_bosskeyspawn::kind}, guard);
    expect_complaint("misses the layer Backgrounds_1", {.layer = "Backgrounds_1"}, guard);
  }
  expect_complaint("no wall that breaks", {.kind = &obj_fakepepsolid::kind}, guard_with(against::copycat));
}

// Runs once for each pair of a guard and a player, "P" or "N".
struct Unhurt : testing::TestWithParam<std::tuple<Guard, const char*>> {};
TEST_P(Unhurt, HasRankPAndAMedal) {
  const auto& [guard, who] = GetParam();
  const std::string fight = concat("b_", guard.name);
  const int seed = seed_or(guard.seed);
  GuardFight s(guard, seed);
  play_as(who, s);
  // Rank and medal are only worth checking after a victory without a hit. Whether the bot manages
  // that depends on the seed, so the message is given the seed that was used.
  ASSERT_TRUE(s.fight_to_the_end() && !global.bossplayerhurt) << out_of_luck(seed);
  EXPECT_EQ(saved().text("Ranks", fight, ""), "p");
  EXPECT_TRUE(saved().flag("achievements", guard.name));
  // The hats are saved in two entries. Only their sum is compared, so it does not matter how the
  // fight divides them.
  const int all_hats = saved().whole("Hats", fight) + saved().whole("Extrahats", fight);
  EXPECT_EQ(all_hats, guard.hats);
}
INSTANTIATE_TEST_SUITE_P(Guards, Unhurt, testing::Combine(testing::ValuesIn(guards), testing::Values("P", "N")),
                         [](const auto& row) {
                           // Joins guard and player into the test's name. GoogleTest needs these
                           // names to be unique and free of spaces and punctuation.
                           return concat(std::get<0>(row.param).name, std::get<1>(row.param));
                         });

TEST(Guards, ABeatenPlayerFightsAgainWithoutTheCards) {
  for (const Guard& guard : guards) {
    SCOPED_TRACE(guard.name);
    GuardFight s(guard);
    s.begin();
    s.play("left*120");  // down from any platform
    expect_second_try_after_loss(s);
  }
}

TEST(Guards, AHitThatCountsCausesNoHitStop) {
  for (const Guard& guard : guards) {
    GuardFight s(guard);
    s.begin();
    s.play("none?normal");
    // The result is dropped on purpose: frames held before the blow must not count towards it.
    take_held_frames();
    --s.find<Boss>().elitehit;  // as a blow that counts does
    s.run(2);
    EXPECT_EQ(take_held_frames(), 0) << guard.name;
  }
}

TEST(Guards, ASecondVictoryNeedsNoKeyAndKeepsTheBetterRank) {
  for (const Guard& guard : guards) {
    SCOPED_TRACE(guard.name);
    GuardFight s(guard);
    global.boss_invincible = true;
    // Saves the traces of an earlier victory before the fight: the floor's key, the best rank and
    // 20 extra hats.
    saved().set(section_of_floor(guard.floor), "bosskey", 1);
    saved().set("Ranks", global.leveltosave, "p");
    saved().set("Extrahats", global.leveltosave, 20);
    // Must be a real victory. After a lost fight the saved values could be unchanged simply
    // because nothing was written.
    ASSERT_TRUE(s.fight_to_the_end());
    EXPECT_EQ(saved().text("Ranks", global.leveltosave, ""), "p");
    EXPECT_EQ(saved().whole("Extrahats", global.leveltosave), 20);
  }
}

TEST(Guards, NothingPilesUpInTenMinutes) {
  for (const Guard& guard : guards)
    for (const int phase : {1, 2}) {
      SCOPED_TRACE(concat(guard.name, ", phase ", phase));
      constexpr int seed = 2;
      GuardFight s(guard, seed);
      global.boss_invincible = true;
      Fighter bot(s, guard.manners);
      // The phase has been reached and at least one hit has landed in `wastedhits`, so the count
      // starts in the middle of a fight and not at its entrance.
      auto is_well_on = [phase] { return first<Boss>()->phase >= phase && first<Boss>()->wastedhits > 0; };
      // Checks before each frame, and fails if the bot's fight ends or ten minutes pass before
      // that point.
      for (int frames = 0; !is_well_on(); ++frames)
        ASSERT_TRUE(frames < ten_minutes && bot.play_frame());
      expect_nothing_gathers(s);
    }
}

// What is compared after each frame of two fights
std::string sight_of(Stage& s) {
  // Everything goes into one string, so a failure shows both whole states side by side. Boss's
  // picture and frame are included, to catch an animation that drifts while the places still
  // agree.
  const auto& boss = s.find<Boss>();
  return concat("boss ", boss.x, " ", boss.y, " ", boss.sprite->name, " ", boss.frame, ", player ", s.player().x, " ",
                s.player().y, ", pips ", s.find<obj_bosscontroller>().player_hp, ", view ", view.x, " ", view.width);
}

// Both runs are set up by this same code and differ only in `pauses`, so any difference between
// the results comes from the pausing.
std::vector<std::string> sights_of_fight(const Guard& guard, Pauses pauses) {
  GuardFight s(guard);
  global.option_screenshake = false;  // the shaking follows the clock, which runs on during a pause
  s.begin_without_losing_pips();
  constexpr std::size_t long_enough = 2500;
  return watch_fight(s, pauses, long_enough, sight_of);
}

TEST(Guards, APauseChangesNothing) {
  for (const Guard& guard : guards) {
    SCOPED_TRACE(guard.name);
    const auto plain = sights_of_fight(guard, without_pauses), stopped = sights_of_fight(guard, with_pauses);
    // Stops at the first frame that differs, because later ones would mostly repeat the same
    // deviation. This ends the whole test, so the guards after it are not compared.
    for (std::size_t i = 0; i < plain.size(); ++i) ASSERT_EQ(plain[i], stopped[i]) << "in frame " << i;
  }
}

}  // namespace
