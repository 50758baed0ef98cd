// How the last fight on the tower's roof is won: on the way up, unhurt, and a second time

#include "level/cycle/run/losing.h"
#include "startup.h"
#include "tests/bosses/guards.h"
#include "tests/bosses/roof.h"
#include "tests/bosses/seeds.h"
#include "tests/frame/slot.h"

namespace {

// ---- The way up ---------------------------------------------------------------------------------

void own_all_toppins_and_treasures() {
  for (const char* level : tower_levels)
    for (int toppin = 1; toppin <= 5; ++toppin) saved().set("Toppin", concat(level, toppin), 1);
  saved().set("Treasure", "entrance", 1);
}

// Begins beside the seller, and opens the last door.
void buy_entry(Stage& s) {
  restart_room();
  s.run(1);
  const auto& seller = s.find<obj_radav_forsale>();
  s.player().x = seller.x + 50;
  s.player().y = seller.y + 50;
  buy_door(s);
}

// Walks to this x, and stands still there.
void walk_to(double x, Stage& s) {
  const char* way = s.player().x < x ? "right>" : "left<";
  s.play(concat(way, x, " none*20"));
}

// Up the outside of the tower, by three ladders
void climb_to_roof(Stage& s) {
  constexpr double before_shaft = 690, ladders[] = {1066, 1418, 725}, door_to_roof = 1376;  // x
  s.play("none@tower_zerodizazhall none?normal right@tower_outside none?normal");
  s.play(concat("right>", before_shaft, " right+jump*20"));  // the shaft leads down, back into the tower
  for (const double ladder : ladders) {
    walk_to(ladder, s);
    s.play("up?ladder up?normal");
  }
  walk_to(door_to_roof, s);
  s.play("up none@boss_zerodizaz");
}

// Down through the hall into the last escape
void go_down_to_escape(Stage& s) {
  constexpr double door_in_ruins = 820, door_d = 52.5 * cell, door_to_escape = 1610;  // x
  s.play("none?normal");
  walk_to(door_in_ruins, s);
  s.play("up@tower_zerodizazhall none?normal");
  EXPECT_NEAR(s.player().x, door_d, 40);
  walk_to(door_to_escape, s);
  s.play("up@tower_finalhallwaytitlecard none@tower_finalhallway none?normal right*60");
  EXPECT_FALSE(global.exitrank) << "this way down should lead to the ending, not to a rank";
}

// Plays either character from the seller over the roof to the last escape. A restart of the game takes nothing away.
TEST(LastFightWhole, IsWonOnTheWayUp) {
  for (const char* who : {"P", "N"}) {
    SCOPED_TRACE(who);
    forget_saves();
    Stage s(room_named("tower_5"));
    open_slot(s);
    own_all_toppins_and_treasures();
    play_as(who, s);
    buy_entry(s);
    const int before = get_percentage(saved());
    climb_to_roof(s);
    global.boss_invincible = true;
    RoofFighter(s).fight_until([] { return current_room() == Roof::ruins; });
    ASSERT_EQ(current_room().name(), Roof::ruins);
    go_down_to_escape(s);
    lose_the_escape();
    s.play("none@tower_outside none?normal");

    wait_for_disk(s);
    start_game_in(room_named("tower_5"));
    open_slot(s);
    EXPECT_TRUE(saved().flag("w5radav", "bosskey"));
    EXPECT_GT(get_percentage(saved()), before);
  }
}

// ---- Unhurt, and again --------------------------------------------------------------------------

void earn_all_medals_but_the_last() {
  auto earn = [](const std::string& medal) { saved().set("achievements", medal, 1); };
  for (const Guard& guard : guards) earn(guard.name);
  for (int floor = 1; floor <= 5; ++floor) earn(concat("sranks", floor));
  for (const char* level : tower_levels)
    for (int deed = 1; deed <= 3; ++deed) earn(concat(level, deed));
}

// The last medal of a save also unlocks two suits: "dark" for those of all bosses, "velmarre" for all medals.
struct UnhurtOnTheRoof : testing::TestWithParam<const char*> {};  // the character
TEST_P(UnhurtOnTheRoof, EarnsTheLastMedalAndTwoSuits) {
  constexpr int lucky_seed = 155;  // the bot wins unhurt with it. `tools/seed` finds others: see seeds.h
  const int seed = seed_or(lucky_seed);
  Roof s(seed);
  play_as(GetParam(), s);
  earn_all_medals_but_the_last();
  s.bot.fight_until([] { return global.bossplayerhurt; });
  ASSERT_TRUE(current_room() == Roof::ruins) << out_of_luck(seed);
  s.run(60);
  EXPECT_TRUE(saved().flag("achievements", "zerodizaz"));
  for (const char* suit : {"dark", "velmarre"})
    EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", suit)) << suit;
}
INSTANTIATE_TEST_SUITE_P(LastFightWhole, UnhurtOnTheRoof, testing::Values("P", "N"));

// Returns false where the pause is barred.
bool pause_for_a_moment(Stage& s) {
  s.release().play("start none*10");
  const bool has_paused = global.pause;
  if (has_paused) s.play("start");
  return has_paused;
}

// Fights to the end, and pauses once a second. Returns the number of pauses.
int fight_with_pauses(Roof& s) {
  int pauses = 0;
  for (int frames = 1; frames <= RoofFighter::longest_fight; ++frames) {
    const bool is_time = frames % 60 == 0 && current_room() == Roof::room;
    if (is_time && pause_for_a_moment(s)) ++pauses;
    if (!s.bot.play_frame()) break;
  }
  return pauses;
}

TEST(LastFightWhole, IsWonTwiceOnTheSameSaveWithPauses) {
  Roof s(2);
  global.boss_invincible = true;
  for (int victory = 1; victory <= 2; ++victory) {
    SCOPED_TRACE(victory);
    EXPECT_GT(fight_with_pauses(s), 150);
    ASSERT_EQ(current_room().name(), Roof::ruins);
    s.run(10);
    EXPECT_TRUE(saved().flag("w5radav", "bosskey"));
    s.enter_again();
    s.run(5);
  }
}

}  // namespace
