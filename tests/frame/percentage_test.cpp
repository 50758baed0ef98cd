/*
 * Builds saves in memory, without store or disk, and checks the percentage and the number of
 * challenges that are worked out from them. Most tests start from a finished game and add or take
 * away single entries, so that a changed result can be traced to them.
 */
#include <gtest/gtest.h>

#include "frame/savesystem.h"

namespace {

const std::string levels[] = {"entrance", "medieval", "ruin",    "dungeon",  "badland",   "graveyard", "farm",
                              "saloon",   "plage",    "forest",  "minigolf", "space",     "sewer",     "industrial",
                              "street",   "freezer",  "chateau", "war",      "kidsparty", "exit"};

// Sets "name1", "name2" and so on, up to `last`.
void set_numbered(Ini& game, const char* section, const std::string& name, int last) {
  for (int number = 1; number <= last; ++number) game.set(section, name + std::to_string(number), 1);
}

// A save in which everything counts but the achievements of the bosses
Ini nearly_finished_game() {
  Ini game;
  for (const std::string& level : levels) {
    game.set("Highscore", level, 10000);
    game.set("Treasure", level, 1);
    // Secrets are one number per level, up to 3, whereas each toppin and each achievement has an
    // entry of its own.
    game.set("Secret", level, 3);
    game.set("Ranks", level, "p");
    set_numbered(game, "Toppin", level, 5);
    set_numbered(game, "achievements", level, 3);
  }
  for (const char* floor : {"w1radav", "w2radav", "w3radav", "w4radav", "w5radav"}) game.set(floor, "bosskey", 1);
  for (const char* boss : {"b_dizirozad", "b_vigilante", "b_noise", "b_fakepep"}) game.set("Ranks", boss, "p");
  return game;
}
Ini finished_game() {
  // The five achievements of the bosses are all that separates 100 from 101.
  Ini game = nearly_finished_game();
  for (const char* boss : {"dizirozad", "vigilante", "noise", "fakepep", "zerodizaz"})
    game.set("achievements", boss, 1);
  return game;
}

TEST(Percentage, BeginsAtNothing) {
  Ini game;
  EXPECT_EQ(get_percentage(game), 0);
  game.set("Tutorial", "finished", 1);
  EXPECT_EQ(get_percentage(game), 0) << "the tutorial should not count as a level";
}

TEST(Percentage, CountsAScoreAndARankInEachLevel) {
  Ini game;
  for (const std::string& level : levels) {
    game.set("Highscore", level, 10000);
    game.set("Ranks", level, "c");
  }
  // 40 of 292 are 13.7 percent, and the fraction is dropped rather than rounded.
  EXPECT_EQ(get_percentage(game), 13) << "a score and the rank C are a point each, which makes 40 of 292";
}

TEST(Percentage, ReachesAHundredAndOneMoreWithAllAchievements) {
  EXPECT_EQ(get_percentage(nearly_finished_game()), 100);
  EXPECT_EQ(get_percentage(finished_game()), 101);
}

TEST(Percentage, AsksForNothingThatTheTowersExitLacks) {
  // The finished game has entries for the exit like those of any other level. Erasing them must
  // change nothing, which shows that they are not counted.
  Ini game = finished_game();
  for (const char* toppin : {"exit1", "exit2", "exit3", "exit4", "exit5"}) game.erase("Toppin", toppin);
  game.erase("Treasure", "exit");
  game.erase("Secret", "exit");
  EXPECT_EQ(get_percentage(game), 101) << "there is neither treasure nor secret to find";
  // One less than the 3 that the finished game has.
  game.set("Secret", "war", 2);
  EXPECT_EQ(get_percentage(game), 100) << "one missing secret should cost one percent";
}

TEST(Percentage, CountsTheTwoLapChallenges) {
  Ini game = finished_game();
  // A game at 101 percent can still have no challenge done, as the entries for the laps are not
  // part of it.
  EXPECT_EQ(count_finished_challenges(game), 0);
  // Sets ten entries, from lap3lapranks1 to lap4lapranks5.
  for (const char* lap : {"lap3lapranks", "lap4lapranks"}) set_numbered(game, "achievements", lap, 5);
  EXPECT_EQ(count_finished_challenges(game), 1) << "all ranks of both laps are one challenge";
  game.set("achievements", "lapmasterach", 1);
  EXPECT_EQ(count_finished_challenges(game), 2);
}

}  // namespace
