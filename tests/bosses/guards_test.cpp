// What all guards of the floors have in common, from the seller to the lift

#include "tests/bosses/guards.h"

#include "bosses/copy/chase.h"
#include "bosses/fight/boss_key.h"
#include "level/cycle/hub/elevators.h"
#include "startup.h"
#include "tests/bosses/long_fight.h"
#include "tests/bosses/seeds.h"
#include "tests/bosses/slot.h"

namespace {

// A guard's arena from which something is missing
struct HalfAnArena {
  RoomData room;
  explicit HalfAnArena(const Guard& guard) : room(*load_room(arena(guard))) { room.room = room_named("half_an_arena"); }

  HalfAnArena& without(const Kind& kind) {
    std::erase_if(room.placed, [&](const Placed& thing) { return thing.kind == &kind; });
    return *this;
  }
  HalfAnArena& without_layer(std::string_view name) {
    std::erase_if(room.layers, [&](const Layer& layer) { return layer.name == name; });
    return *this;
  }
  // What the game complains about when the fight begins there
  std::vector<std::string> complaints() const {
    add_room(room);
    begin_game(room.room);
    return room_complaints();
  }
};

TEST(Guards, AnUnfinishedArenaIsReported) {
  auto expect_complaint = [](const HalfAnArena& half, const char* what) {
    const auto complaints = half.complaints();
    ASSERT_EQ(complaints.size(), 1) << what;
    EXPECT_PRED_FORMAT2(testing::IsSubstring, what, complaints[0]);
  };
  for (const Guard& guard : guards) {
    SCOPED_TRACE(guard.name);
    EXPECT_TRUE(HalfAnArena(guard).complaints().empty());
    expect_complaint(HalfAnArena(guard).without(obj_bosskeyspawn::kind), "no place for its key");
    expect_complaint(HalfAnArena(guard).without_layer("Backgrounds_1"), "misses the layer Backgrounds_1");
  }
  expect_complaint(HalfAnArena(guard_with(copycat)).without(obj_fakepepsolid::kind), "no wall that breaks");
}

void play_as(const char* who, Stage& s) {
  s.player().character = who;
  s.player().scr_characterspr();
}

void stand_before(const Guard& guard, Stage& s) {
  restart_room();
  s.run(1);
  const Point shop = before(guard, obj_radav_forsale::kind);
  s.player().x = shop.x;
  s.player().y = shop.y;
}

// Pays the seller with all toppins of five levels, and goes through the guard's door.
void buy_entry(const Guard& guard, Stage& s) {
  for (int level = 0; level < 5; ++level)
    for (int toppin = 1; toppin <= 5; ++toppin) saved().set("Toppin", concat(tower_levels[level], toppin), 1);
  stand_before(guard, s);
  s.play("none*120 up none*100");
  s.play("none?normal up none@" + arena(guard).name());
}

// One hit is enough to cost rank and medal.
void win_after_one_hit(const Guard& guard, Stage& s) {
  Fighter bot(s, guard.manners);
  bot.fight(until_boss_comes);
  s.play("left*120");  // down from any platform
  constexpr int a_minute = 60 * 60;  // frames
  for (int frames = 0; frames < a_minute && !global.bossplayerhurt; ++frames) s.run(1);
  global.boss_invincible = true;  // the player loses no more pips
  bot.fight(ten_minutes);
}

void leave_rank_room(const Guard& guard, Stage& s) {
  ASSERT_EQ(current_room().name(), "rank_room");
  s.play("none*600 jump none*60 jump none?normal");
  EXPECT_EQ(current_room(), guard.hall);
  EXPECT_NEAR(s.player().x, before(guard, obj_radav_forsale::kind).x, 60);
}

void restart_game_in(const Guard& guard, Stage& s) {
  wait_for_disk(s);
  start_game_in(room_named(guard.hall));
  open_slot(s);
}

void expect_victory_in_save(const Guard& guard) {
  const std::string rank = saved().text("Ranks", concat("b_", guard.name), "");
  EXPECT_NE(rank, "");
  EXPECT_NE(rank, "p");
  EXPECT_FALSE(saved().flag("achievements", guard.name));
}

void take_lift_upstairs(const Guard& guard, Stage& s) {
  stand_before(guard, s);
  const double lift = before(guard, obj_doornexthub::kind).x;
  s.play(concat("none*60 ", lift < s.player().x ? "left<" : "right>", lift, " none*20 up none@", guard.upstairs));
}

// Plays either character from the seller to the next floor. After a restart of the game everything is as he left it.
TEST(Guards, AreBeatenOnTheWayUp) {
  for (const Guard& guard : guards)
    for (const char* who : {"P", "N"}) {
      SCOPED_TRACE(concat(guard.name, " against ", who));
      Stage s(room_named(guard.hall));
      open_slot(s);
      play_as(who, s);
      buy_entry(guard, s);
      win_after_one_hit(guard, s);
      ASSERT_NO_FATAL_FAILURE(leave_rank_room(guard, s));
      restart_game_in(guard, s);
      expect_victory_in_save(guard);
      take_lift_upstairs(guard, s);
      files::finish();
      std::filesystem::remove_all(files::save_folder());
    }
}

struct Unhurt : testing::TestWithParam<std::tuple<Guard, const char*>> {};
TEST_P(Unhurt, HasRankPAndAMedal) {
  const auto& [guard, who] = GetParam();
  const std::string fight = concat("b_", guard.name);
  const int seed = seed_or(guard.seed_for(who));
  GuardFight s(guard, seed);
  play_as(who, s);
  ASSERT_TRUE(s.fight_to_the_end() && !global.bossplayerhurt) << out_of_luck(seed);
  EXPECT_EQ(saved().text("Ranks", fight, ""), "p");
  EXPECT_TRUE(saved().flag("achievements", guard.name));
  const int all_hats = saved().whole("Hats", fight) + saved().whole("Extrahats", fight);
  EXPECT_EQ(all_hats, guard.hats);
}
INSTANTIATE_TEST_SUITE_P(Guards, Unhurt, testing::Combine(testing::ValuesIn(guards), testing::Values("P", "N")),
                         [](const auto& row) {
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
    saved().set(guard.gate, "bosskey", 1);
    saved().set("Ranks", global.leveltosave, "p");
    saved().set("Extrahats", global.leveltosave, 20);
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
      auto is_well_on = [phase] { return first<Boss>()->phase >= phase && first<Boss>()->wastedhits > 0; };
      for (int frames = 0; !is_well_on(); ++frames)
        ASSERT_TRUE(frames < ten_minutes && bot.play_frame());
      expect_nothing_gathers(s);
    }
}

// Describes each frame of a fight that differs from the one before. With pauses, the game pauses once a second.
std::vector<std::string> moments_of_fight(const Guard& guard, Pauses pauses) {
  GuardFight s(guard);
  global.option_screenshake = false;  // the shaking follows the clock, which runs on during a pause
  s.begin_without_losing_pips();
  constexpr std::size_t long_enough = 2500;
  std::vector<std::string> moments;
  for (int frames = 0; moments.size() < long_enough; ++frames) {
    if (pauses == with_pauses) run_with_pauses(s, frames);
    else s.run(1);
    if (global.pause || !exists<Boss>()) continue;
    const auto& boss = s.find<Boss>();
    std::string now = concat("boss ", boss.x, " ", boss.y, " ", boss.sprite->name, " ", boss.frame, ", player ",
                             s.player().x, " ", s.player().y, ", pips ", s.find<obj_bosscontroller>().player_hp,
                             ", view ", view.x, " ", view.width);
    if (moments.empty() || moments.back() != now) moments.push_back(std::move(now));
  }
  return moments;
}

TEST(Guards, APauseChangesNothing) {
  for (const Guard& guard : guards) {
    SCOPED_TRACE(guard.name);
    const auto plain = moments_of_fight(guard, without_pauses), stopped = moments_of_fight(guard, with_pauses);
    for (std::size_t i = 0; i < plain.size(); ++i) ASSERT_EQ(plain[i], stopped[i]) << "in frame " << i;
  }
}

}  // namespace
