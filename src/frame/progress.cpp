/*
 * Turns a save into a measure of completion by adding up what its sections record. Two tallies are
 * kept apart: a base count of scores, ranks, finds and keys, and an extra count of what perfection
 * demands. get_percentage sets each against a maximum that is worked out from the same lists of
 * levels and bosses. Whoever adds something to a tally must add it to its maximum too, or the
 * percentage shifts. Nothing is stored here, so a result is as new as the Ini that is passed in.
 */
#include "frame/progress.h"

#include <algorithm>
#include <vector>

#include "frame/utilities.h"

// The floor must be 1 to 5, as the offset is not checked. Floor 5 starts at 16 of 19 levels, and
// the minimum cuts its share to the 3 that remain.
std::span<const char* const> levels_of_floor(int floor) {
  constexpr std::size_t levels_a_floor = 4;  // the last floor has fewer
  const std::span<const char* const> from_there = std::span(tower_levels).subspan(levels_a_floor * (floor - 1));
  return from_there.first(std::min(levels_a_floor, from_there.size()));
}

static constexpr int points_of_best_rank = 4;
// "s" is worth as much as "p" here. The two differ in extra_count, which accepts "p" alone.
static int points_of_rank(const std::string& rank) {
  if (rank == "p" || rank == "s") return points_of_best_rank;
  if (rank == "a") return 3;
  if (rank == "b") return 2;
  return rank == "c" ? 1 : 0;
}

// A level without a rank reads as "d", which is worth no points.
static std::string rank_of(const Ini& game, const std::string& key) { return game.text("Ranks", key, "d"); }
static bool has_achievement(const Ini& game, const std::string& name) { return game.flag("achievements", name); }
static bool has_achievements_of(const Ini& game, const std::string& level) {
  return has_achievement(game, level + "1") && has_achievement(game, level + "2") && has_achievement(game, level + "3");
}

static std::vector<std::string> all_levels_with_exit() {
  std::vector<std::string> levels(std::begin(tower_levels), std::end(tower_levels));
  levels.push_back("exit");
  return levels;
}
static constexpr const char* ranked_bosses[] = {"b_dizirozad", "b_vigilante", "b_noise", "b_fakepep"};  // not the last
static constexpr const char* boss_key_sections[] = {"w1radav", "w2radav", "w3radav", "w4radav", "w5radav"};
static constexpr const char* toppins[] = {"1", "2", "3", "4", "5"};

// The exit has a score and a rank, but nothing to find.
static constexpr int level_count = std::size(tower_levels), ranked_level_count = level_count + 1;

// What the hundred percent consist of: scores and ranks, finds in the levels, boss keys, and ranks of bosses
static constexpr int secrets = 3, treasures = 1;  // in each level
// 20 * 5 for scores and ranks, 19 * 9 for finds, 5 keys and 4 * 4 for bosses make 292.
static constexpr int base_most = ranked_level_count * (1 + points_of_best_rank) +
                                 level_count * (std::size(toppins) + treasures + secrets) +
                                 std::size(boss_key_sections) + std::size(ranked_bosses) * points_of_best_rank;
static double base_count(const Ini& game) {
  double count = 0;
  for (const std::string& level : all_levels_with_exit()) {
    count += game.number("Highscore", level) > 0;
    count += points_of_rank(rank_of(game, level));
    for (const char* toppin : toppins) count += game.flag("Toppin", level + toppin);
    count += game.flag("Treasure", level);
    // The other finds are flags worth 0 or 1, but this is a number that is added as it stands.
    count += game.number("Secret", level);
  }
  for (const char* section : boss_key_sections) count += game.flag(section, "bosskey");
  for (const char* boss : ranked_bosses) count += points_of_rank(rank_of(game, boss));
  return count;
}

// What the last percent demands: the rank P everywhere, and all achievements of levels and bosses
static constexpr int extra_most = ranked_level_count + std::size(ranked_bosses) + level_count + std::size(tower_bosses);
static int extra_count(const Ini& game) {
  int count = 0;
  for (const std::string& level : all_levels_with_exit()) {
    count += rank_of(game, level) == "p";
    count += has_achievements_of(game, level);
  }
  for (const char* boss : ranked_bosses) count += rank_of(game, boss) == "p";
  // Achievements of bosses go by the bare name, while their ranks have "b_" before it.
  for (const char* boss : tower_bosses) count += has_achievement(game, boss);
  return count;
}

int get_percentage(const Ini& game) {
  const double base = base_count(game);
  const int extra = extra_count(game);
  // Cuts off the fraction, so 291 of 292 is still 99. The clamp holds the result within 100 even
  // if the save has larger numbers of secrets than the maximum allows for.
  const int percent = static_cast<int>(std::clamp(base / base_most * 100, 0.0, 100.0));
  const int last_percent = extra >= extra_most ? 1 : 0;
  trace("Base count: ", base, " out of ", base_most);
  trace("Extra count: ", extra, " out of ", extra_most);
  trace("Percentage: ", percent, " and ", last_percent);
  return percent + last_percent;
}

static bool has_ranks_of_long_laps(const Ini& game) {
  // The keys run from "lap3lapranks1" to "lap4lapranks5", and one that is not set decides the
  // answer.
  for (const std::string lap : {"lap3lapranks", "lap4lapranks"})
    for (const char* floor : {"1", "2", "3", "4", "5"})
      if (!has_achievement(game, lap + floor)) return false;
  return true;
}

int count_finished_challenges(const Ini& game) {
  return has_ranks_of_long_laps(game) + game.whole("achievements", "lapmasterach");  // the mastery of laps is 0 or 1
}
