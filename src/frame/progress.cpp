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

static std::string rank_of(const Ini& game, const std::string& key) { return game.text("Ranks", key, "d"); }
static bool has_achievement(const Ini& game, const std::string& name) { return game.flag("achievements", name); }

static std::vector<std::string> all_levels_with_exit() {
  std::vector<std::string> levels(std::begin(tower_levels), std::end(tower_levels));
  levels.push_back("exit");
  return levels;
}
static constexpr const char* ranked_bosses[] = {"b_dizirozad", "b_vigilante", "b_noise", "b_fakepep"};

// What the hundred percent consist of: 5 boss keys, 20 scores, 19 x 5 toppins, 19 treasures, 20 x 4 and 4 x 4 rank
// points, 19 x 3 secrets
static constexpr int base_most = 292;
static double base_count(const Ini& game) {
  double count = 0;
  for (const std::string& level : all_levels_with_exit()) {
    count += game.number("Highscore", level) > 0;
    count += game.flag("Treasure", level);
    for (const char* toppin : {"1", "2", "3", "4", "5"}) count += game.flag("Toppin", level + toppin);
    count += points_of_rank(rank_of(game, level));
    count += game.number("Secret", level);
  }
  for (const char* floor : {"w1radav", "w2radav", "w3radav", "w4radav", "w5radav"})
    count += game.flag(floor, "bosskey");
  for (const char* boss : ranked_bosses) count += points_of_rank(rank_of(game, boss));
  return count;
}

// What the last percent demands: 20 + 4 ranks P, 19 levels with all achievements, 5 bosses
static constexpr int extra_most = 48;
static int extra_count(const Ini& game) {
  int count = 0;
  for (const std::string& level : all_levels_with_exit()) {
    count += rank_of(game, level) == "p";
    count += has_achievement(game, level + "1") && has_achievement(game, level + "2") &&
             has_achievement(game, level + "3");
  }
  for (const char* boss : ranked_bosses) count += rank_of(game, boss) == "p";
  for (const char* boss : {"dizirozad", "vigilante", "noise", "fakepep", "zerodizaz"})
    count += has_achievement(game, boss);
  return count;
}

int get_percentage(const Ini& game) {
  const double base = base_count(game);
  const int extra = extra_count(game);
  const int percent = static_cast<int>(std::clamp(base / base_most * 100, 0.0, 100.0));
  const int last_percent = extra >= extra_most ? 1 : 0;
  trace("Base count: ", base, " out of ", base_most);
  trace("Extra count: ", extra, " out of ", extra_most);
  trace("Percentage: ", percent, " and ", last_percent);
  return percent + last_percent;
}

int count_finished_challenges(const Ini& game) {
  int laps = 0;
  for (const std::string lap : {"lap3lapranks", "lap4lapranks"})
    for (const char* number : {"1", "2", "3", "4", "5"}) laps += has_achievement(game, lap + number);
  const bool has_all_laps = laps == 10;
  return (has_all_laps ? 1 : 0) + game.whole("achievements", "lapmasterach");
}
