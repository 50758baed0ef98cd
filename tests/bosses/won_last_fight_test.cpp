// How the last fight on the tower's roof is won: on the way up, unhurt, and a second time

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/seller.h"
#include "level/cycle/run/losing.h"
#include "startup.h"
#include "tests/bosses/roof.h"
#include "tests/bosses/seeds.h"
#include "tests/frame/slot.h"

namespace {

// ---- The way up ---------------------------------------------------------------------------------

void own_all_toppins_and_treasures() {
  Ini& saved = savesystem().ini_str;
  for (const char* level : tower_levels)
    for (int i = 1; i <= 5; ++i) saved.set("Toppin", concat(level, i), 1);
  saved.set("Treasure", "entrance", 1);
}

// Begins beside the seller, and opens the last door.
void buy_entry(Stage& s) {
  restart_room();
  s.run(1);
  const auto& seller = s.find<obj_radav_forsale>();
  s.player().x = seller.x + 50;
  s.player().y = seller.y + 50;
  s.play("none*120 up none*100");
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
  EXPECT_FALSE(global.exitrank) << "the ending waits below";
}

// Plays either character from the seller to the hall behind the roof. He still has the last key after a restart of the
// game.
TEST(LastFightWhole, IsWonOnTheWayUp) {
  for (const char* who : {"P", "N"}) {
    SCOPED_TRACE(who);
    Stage s(room_named("tower_5"));
    open_slot(s);
    own_all_toppins_and_treasures();
    s.player().character = who;
    s.player().scr_characterspr();
    buy_entry(s);
    const int before = get_percentage(savesystem().ini_str);
    climb_to_roof(s);
    global.boss_invincible = true;
    RoofFighter(s).fight_until([] { return current_room() == "boss_zerodizazhub"; });
    ASSERT_EQ(current_room().name(), "boss_zerodizazhub");
    go_down_to_escape(s);
    lose_the_escape();
    s.play("none@tower_outside none?normal");

    wait_for_disk(s);
    start_game_in(room_named("tower_5"));
    open_slot(s);
    EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
    EXPECT_GT(get_percentage(savesystem().ini_str), before);
    files::finish();
    std::filesystem::remove_all(files::save_folder());
  }
}

// ---- Unhurt, and again --------------------------------------------------------------------------

void earn_all_medals_but_the_last() {
  auto earn = [](const std::string& medal) { savesystem().ini_str.set("achievements", medal, 1); };
  for (const char* guard : {"dizirozad", "vigilante", "noise", "fakepep"}) earn(guard);
  for (int floor = 1; floor <= 5; ++floor) earn(concat("sranks", floor));
  for (const char* level : tower_levels)
    for (int deed = 1; deed <= 3; ++deed) earn(concat(level, deed));
}

// The last medal of a save also unlocks two suits: "dark" for those of all bosses, "velmarre" for all medals.
struct UnhurtOnTheRoof : testing::TestWithParam<std::pair<const char*, int>> {};  // the character and his seed
TEST_P(UnhurtOnTheRoof, HasItsMedal) {
  const auto& [who, own_seed] = GetParam();
  const int seed = seed_or(own_seed);
  Roof s(seed);
  s.player().character = who;
  s.player().scr_characterspr();
  earn_all_medals_but_the_last();
  s.bot.fight_until([] { return global.bossplayerhurt; });
  ASSERT_TRUE(current_room() == "boss_zerodizazhub") << out_of_luck(seed);
  s.run(60);
  EXPECT_TRUE(savesystem().ini_str.flag("achievements", "zerodizaz"));
  for (const char* suit : {"dark", "velmarre"})
    EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", suit)) << suit;
}
constexpr int lucky_seed = 155;  // the bot wins unhurt with it. `tools/seed` finds others: see seeds.h
INSTANTIATE_TEST_SUITE_P(LastFightWhole, UnhurtOnTheRoof,
                         testing::Values(std::pair("P", lucky_seed), std::pair("N", lucky_seed)));

// Returns false where the pause is barred.
bool pause_for_a_moment(Stage& s) {
  s.release().play("start none*10");
  const bool has_paused = global.pause;
  if (has_paused) s.play("start");
  return has_paused;
}

// Pauses once a second, and wins twice on the same save.
TEST(LastFightWhole, IsWonWithPausesAndASecondTime) {
  Roof s(2);
  global.boss_invincible = true;
  for (int victories = 0; victories < 2; ++victories) {
    constexpr int quarter_of_an_hour = 60 * 900;  // frames
    int pauses = 0;
    for (int frames = 1; frames <= quarter_of_an_hour; ++frames) {
      const bool is_time = frames % 60 == 0 && current_room() == "boss_zerodizaz";
      if (is_time && pause_for_a_moment(s)) ++pauses;
      if (!s.bot.play_frame()) break;
    }
    EXPECT_GT(pauses, 150);
    ASSERT_EQ(current_room().name(), "boss_zerodizazhub");
    s.run(10);
    EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
    s.player().targetDoor = "A";
    go_to_room(room_named("boss_zerodizaz"));
    s.run(5);
  }
}

}  // namespace
