#include <gtest/gtest.h>

#include "frame/savesystem.h"

TEST(Percentage, CountsWhatIsDone) {
  const std::string levels[] = {"entrance", "medieval", "ruin",    "dungeon",  "badland", "graveyard", "farm",
                                "saloon",   "plage",    "forest",  "minigolf", "space",   "sewer",     "industrial",
                                "street",   "freezer",  "chateau", "war",      "kidsparty", "exit"};
  Ini game;
  EXPECT_EQ(get_percentage(game), 0);
  game.set("Tutorial", "finished", 1);
  EXPECT_EQ(get_percentage(game), 0) << "the tutorial should not count as a level";
  for (const std::string& level : levels) {
    game.set("Highscore", level, 10000);
    game.set("Ranks", level, "c");
  }
  EXPECT_EQ(get_percentage(game), 13) << "two of the points for each level, 40 of 292";

  for (const std::string& level : levels) {
    game.set("Treasure", level, 1);
    game.set("Secret", level, 3);
    game.set("Ranks", level, "p");
    for (const char* number : {"1", "2", "3", "4", "5"}) game.set("Toppin", level + number, 1);
    for (const char* number : {"1", "2", "3"}) game.set("achievements", level + number, 1);
  }
  for (const char* floor : {"w1radav", "w2radav", "w3radav", "w4radav", "w5radav"}) game.set(floor, "bosskey", 1);
  for (const char* boss : {"b_dizirozad", "b_vigilante", "b_noise", "b_fakepep"}) game.set("Ranks", boss, "p");
  EXPECT_EQ(get_percentage(game), 100);
  for (const char* boss : {"dizirozad", "vigilante", "noise", "fakepep", "zerodizaz"})
    game.set("achievements", boss, 1);
  EXPECT_EQ(get_percentage(game), 101);
  for (const char* none : {"exit1", "exit2", "exit3", "exit4", "exit5"}) game.erase("Toppin", none);
  game.erase("Treasure", "exit");
  game.erase("Secret", "exit");
  EXPECT_EQ(get_percentage(game), 101) << "the tower's exit has neither treasure nor secrets to find";
  game.set("Secret", "war", 2);
  EXPECT_EQ(get_percentage(game), 100) << "one missing secret should cost one percent";

  EXPECT_EQ(count_finished_challenges(game), 0);
  for (const std::string lap : {"lap3lapranks", "lap4lapranks"})
    for (const char* number : {"1", "2", "3", "4", "5"}) game.set("achievements", lap + number, 1);
  game.set("achievements", "lapmasterach", 1);
  EXPECT_EQ(count_finished_challenges(game), 2);
}
