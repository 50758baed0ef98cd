#include "frame/progress.h"

#include <algorithm>
#include <vector>

#include "frame/utilities.h"

static int points_of_rank(const std::string& rank) {
  if (rank == "p" || rank == "s") return 4;
  if (rank == "a") return 3;
  if (rank == "b") return 2;
  return rank == "c" ? 1 : 0;
}

int get_percentage(const Ini& game) {
  auto rank = [&](const std::string& key) { return game.text("Ranks", key, "d"); };
  auto unlocked = [&](const std::string& name) { return game.flag("achievements", name); };
  double base = 0;
  int extra = 0;

  std::vector<std::string> levels(std::begin(tower_levels), std::end(tower_levels));
  levels.push_back("exit");
  for (const std::string& level : levels) {
    base += (game.number("Highscore", level) > 0) + game.flag("Treasure", level);
    for (const char* toppin : {"1", "2", "3", "4", "5"}) base += game.flag("Toppin", level + toppin);
    base += points_of_rank(rank(level)) + game.number("Secret", level);
    extra += (rank(level) == "p") + (unlocked(level + "1") && unlocked(level + "2") && unlocked(level + "3"));
  }
  for (const char* floor : {"w1radav", "w2radav", "w3radav", "w4radav", "w5radav"})
    base += game.flag(floor, "bosskey");
  for (const char* boss : {"b_dizirozad", "b_vigilante", "b_noise", "b_fakepep"}) {
    base += points_of_rank(rank(boss));
    extra += rank(boss) == "p";
  }
  for (const char* boss : {"dizirozad", "vigilante", "noise", "fakepep", "zerodizaz"}) extra += unlocked(boss);

  // 5 boss keys, 20 scores, 19 x 5 toppins, 19 treasures, 20 x 4 and 4 x 4 rank points, 19 x 3 secrets
  constexpr int base_most = 292;
  // 20 + 4 ranks P, 19 levels with all achievements, 5 bosses
  constexpr int extra_most = 48;
  const int percent = static_cast<int>(std::clamp(base / base_most * 100, 0.0, 100.0));
  const int last_percent = extra >= extra_most;
  trace("Base count: ", base, " out of ", base_most);
  trace("Extra count: ", extra, " out of ", extra_most);
  trace("Percentage: ", percent, " and ", last_percent);
  return percent + last_percent;
}

int count_finished_challenges(const Ini& game) {
  int laps = 0;
  for (const std::string lap : {"lap3lapranks", "lap4lapranks"})
    for (const char* number : {"1", "2", "3", "4", "5"}) laps += game.flag("achievements", lap + number);
  return (laps == 10) + game.whole("achievements", "lapmasterach");
}
