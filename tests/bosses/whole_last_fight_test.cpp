// The last fight on the tower's roof, played by a bot

#include "bosses/final/backdrop.h"
#include "bosses/copy/fakepep.h"
#include "bosses/final/clock.h"
#include "bosses/final/keeper.h"
#include "bosses/final/pockets.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "bosses/final/thunderdark.h"
#include "bosses/floor/controller.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/seller.h"
#include "level/cycle/run/losing.h"
#include "sprites.h"
#include "startup.h"
#include "tests/bosses/long_fight.h"
#include "tests/bosses/roof.h"
#include "tests/bosses/seeds.h"
#include "tests/bosses/slot.h"

namespace {

struct Roof : Stage {
  RoofFighter bot{*this};
  explicit Roof(int seed = 1) : Stage(room_named("boss_zerodizaz")) {
    chance.seed(seed);
    chance_of_looks.seed(seed);
  }
};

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

// Up the outside of the tower, by three ladders
void climb_to_roof(Stage& s) {
  s.play("none@tower_zerodizazhall none?normal right@tower_outside");
  s.play("none?normal right>690 right+jump*20");
  s.play("right>1066 none*12 up?ladder up?normal");
  s.play("right>1418 none*12 up?ladder up?normal");
  s.play("left<725 none*14 up?ladder up?normal");
  s.play("right>1376 none*20 up none@boss_zerodizaz");
}

// Down through the hall into the last escape
void go_down_to_escape(Stage& s) {
  s.play("none?normal right>820 none*5 up@tower_zerodizazhall none?normal");
  constexpr double door_d = 52.5 * cell;
  EXPECT_NEAR(s.player().x, door_d, 40);
  s.play("left<1610 none*5 up@tower_finalhallwaytitlecard none@tower_finalhallway none?normal right*60");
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

// ---- Pauses and medals --------------------------------------------------------------------------

// The rounds of the fight in their order, each with its boss
struct Round {
  const char* name;
  const Kind* boss;
};
const Round rounds[] = {{"the clock", &obj_zerodizazboss::kind},  {"the revolver", &obj_zerodizazboss_p2::kind},
                        {"the painter", &obj_dizirozad::kind},    {"the gunslinger", &obj_vigilanteboss::kind},
                        {"the prankster", &obj_noiseboss::kind},  {"the copy", &obj_fakepepboss::kind},
                        {"the last one", &obj_zerodizazboss_p3::kind}};
bool fights_now(const Round& round) {
  const auto* boss = first<Boss>();
  // The keeper waits until the player has the revolver.
  const bool unarmed = boss && boss->is<obj_zerodizazboss_p2>() && !global.pistol;
  return boss && boss->own_kind().is(*round.boss) && boss->state == states::walk && !unarmed;
}

// Skips all rounds before that of this boss.
void begin_round_of(const Kind& boss) {
  if (&boss == &obj_zerodizazboss::kind) return;
  Boss& clock = *first<Boss>();
  if (&boss == &obj_zerodizazboss_p2::kind) begin_revolver_round(clock);
  else begin_rush();
  remove(clock);
  while (!first<Boss>()->own_kind().is(boss)) {
    Boss& guard = *first<Boss>();
    guard.zoom(1);
    go_on_with_rush(guard);
    remove(guard);
  }
}

// What is compared after each frame of two fights
std::string moment_of(Stage& s) {
  const auto& boss = s.find<Boss>();
  const bool trembles = boss.sprite == spr_zerodizaz_attackland;  // by a chance that the menu draws from too
  const std::string place = trembles ? "" : concat(boss.x, " ", boss.y);
  return concat(place, " ", boss.sprite->name, " ", boss.frame, " ", s.player().x, " ", count<obj_baddie>(), " ",
                s.find<obj_bosscontroller>().player_hp, " ", view.width);
}

// Compares fifteen seconds of a round with and without a pause every second.
TEST(LastFightWhole, APauseChangesNothing) {
  for (const Kind* boss : {&obj_zerodizazboss::kind, &obj_zerodizazboss_p2::kind, &obj_dizirozad::kind,
                           &obj_zerodizazboss_p3::kind}) {
    auto seen = [&](bool pauses) {
      Roof s;
      while (first<obj_zerodizazboss>()->state != states::walk) s.run(1);
      begin_round_of(*boss);
      while (first<Boss>()->state != states::walk) s.run(1);
      std::vector<std::string> all_seen;
      constexpr std::size_t fifteen_seconds = 15 * 60;  // frames
      for (int frames = 0; all_seen.size() < fifteen_seconds; ++frames) {
        if (pauses) run_with_pauses(s, frames);
        else s.run(1);
        if (global.pause || !exists<Boss>()) continue;
        std::string now = moment_of(s);
        if (all_seen.empty() || all_seen.back() != now) all_seen.push_back(std::move(now));
      }
      return all_seen;
    };
    const auto plain = seen(false), stopped = seen(true);
    SCOPED_TRACE(boss->name);
    for (std::size_t i = 0; i < plain.size(); ++i) ASSERT_EQ(plain[i], stopped[i]) << "in frame " << i;
  }
}

// The last medal of a save also unlocks two suits: "dark" for those of all bosses, "velmarre" for all medals.
struct UnhurtOnTheRoof : testing::TestWithParam<std::pair<const char*, int>> {};  // the character and his seed
TEST_P(UnhurtOnTheRoof, HasItsMedal) {
  const auto& [who, own_seed] = GetParam();
  const int seed = seed_or(own_seed);
  Roof s(seed);
  s.player().character = who;
  s.player().scr_characterspr();
  for (const char* medal : {"dizirozad", "vigilante", "noise", "fakepep"})
    savesystem().ini_str.set("achievements", medal, 1);
  for (int floor = 1; floor <= 5; ++floor) savesystem().ini_str.set("achievements", concat("sranks", floor), 1);
  for (const char* level : tower_levels)
    for (int deed = 1; deed <= 3; ++deed) savesystem().ini_str.set("achievements", concat(level, deed), 1);
  s.bot.fight_until([] { return global.bossplayerhurt; });
  ASSERT_TRUE(current_room() == "boss_zerodizazhub") << find_another_seed(seed);
  s.run(60);
  EXPECT_TRUE(savesystem().ini_str.flag("achievements", "zerodizaz"));
  for (const char* suit : {"dark", "velmarre"})
    EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", suit)) << suit;
}
INSTANTIATE_TEST_SUITE_P(LastFightWhole, UnhurtOnTheRoof, testing::Values(std::pair("P", 155), std::pair("N", 155)));

// ---- Losing, leaving and fighting again ---------------------------------------------------------

// Takes a picture. Drawing ends with it, because it would slow down the next fight.
draw::Pixels picture_of(Stage& s) {
  const draw::Pixels picture = s.picture();
  draw::close_offscreen();
  return picture;
}

int rows_that_differ(const draw::Pixels& one, const draw::Pixels& other) {
  int differ = 0;
  for (std::size_t i = 0; i < one.rows.size(); ++i)
    if (one.rows[i] != other.rows[i]) ++differ;
  return differ;
}

// A player who loses in any round starts again at the clock, and the fight looks the same as the first time.
TEST(LastFightWhole, ABeatenPlayerStartsAgainAtTheClock) {
  std::optional<draw::Pixels> first_try;
  for (const Round& round : rounds) {
    SCOPED_TRACE(round.name);
    Roof s;
    global.boss_invincible = true;
    s.bot.fight_until([&] { return fights_now(round); });
    ASSERT_TRUE(fights_now(round));
    global.boss_invincible = false;
    s.release();
    constexpr int ten_minutes = 60 * 600;  // frames
    for (int frames = 0; frames < ten_minutes && current_room() == "boss_zerodizaz"; ++frames) s.run(1);
    EXPECT_EQ(current_room(), "tower_outside");
    s.play("none?normal right*30");
    EXPECT_GT(s.player().x, 560) << "the player should be free to walk";

    s.player().targetDoor = "A";
    go_to_room(room_named("boss_zerodizaz"));
    chance_of_looks.seed(1);
    s.run(20);
    const draw::Pixels picture = picture_of(s);
    if (!first_try) first_try = picture;
    EXPECT_EQ(rows_that_differ(picture, *first_try), 0);
  }
}

void expect_nothing_left() {
  EXPECT_EQ(view.width, 960);
  EXPECT_FALSE(global.pistol);
  for (const Kind* left : {&obj_zerodizaz_thunderdark::kind, &obj_zadivadaz_blackfade::kind,
                           &obj_viginoiseyspawner::kind, &obj_vavevargrabbable::kind,
                           &obj_zerodizazboss_p2background::kind})
    EXPECT_EQ(count(*left), 0) << left->name;
}

TEST(LastFightWhole, ARestartInAnyRoundLeavesNothingBehind) {
  for (const Round& round : rounds) {
    SCOPED_TRACE(round.name);
    Roof s;
    global.boss_invincible = true;
    s.bot.fight_until([&] { return fights_now(round); });
    s.release();
    restart_fight(s);
    EXPECT_EQ(current_room().name(), "boss_zerodizaz");
    expect_nothing_left();
    EXPECT_TRUE(exists<obj_zerodizazboss>());
    EXPECT_EQ(s.find<obj_bosscontroller>().player_hp, 6) << "all pips should be back";
  }
}

// Before the player has the revolver, he leaves while the blows of a round fall.
TEST(LastFightWhole, AnExitInAnyRoundLeavesNothingBehind) {
  for (const Round& round : rounds) {
    SCOPED_TRACE(round.name);
    Roof s;
    global.boss_invincible = true;
    s.bot.fight_until([&] { return fights_now(round); });
    if (!global.pistol) s.bot.fight_until([&] { return s.player().state == states::supergrab; });
    s.release();
    exit_fight(s);
    EXPECT_EQ(current_room().name(), "tower_outside");
    expect_nothing_left();
  }
}

// Pauses once a second, and wins twice on the same save.
TEST(LastFightWhole, IsWonWithPausesAndASecondTime) {
  Roof s(2);
  global.boss_invincible = true;
  for (int victories = 0; victories < 2; ++victories) {
    int frames = 0, pauses = 0;
    s.bot.fight_until([&] {
      ++frames;
      const bool pauses_now = frames % 60 == 0 && current_room() == "boss_zerodizaz";
      if (!pauses_now) return false;
      s.release().play("start none*10");
      pauses += global.pause;
      if (global.pause) s.play("start");
      return false;
    });
    EXPECT_GT(pauses, 150);
    ASSERT_EQ(current_room().name(), "boss_zerodizazhub");
    s.run(10);
    EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
    s.player().targetDoor = "A";
    go_to_room(room_named("boss_zerodizaz"));
    s.run(5);
  }
}

// Leaves out the clock, whose creatures stay until somebody throws them.
TEST(LastFightWhole, NothingPilesUpInTenMinutes) {
  for (const Round& round : rounds) {
    if (round.boss == &obj_zerodizazboss::kind) continue;
    SCOPED_TRACE(round.name);
    Roof s;
    global.boss_invincible = true;
    s.bot.fight_until([&] { return fights_now(round); });
    expect_nothing_gathers(s);
  }
}

}  // namespace
