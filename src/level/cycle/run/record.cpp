/*
 * Turns the results that a run leaves in `global` into entries of the save's text, and reads them
 * back as a LevelRecord. Numbers pass through stored_count or stored_mark, so a damaged entry
 * still gives a value in range. The writers look up the old entry first and then keep the better
 * one or add to it. For a finished run, scr_savescore calls them in turn.
 */
#include "level/cycle/run/record.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"

static Ini& saved() { return savesystem().ini_str; }

int rank_number(std::string_view letter) {
  // Only a single letter is looked up, as `find` would also match a longer piece: "cb" at 1, or an
  // empty text at 0.
  const std::size_t place = letter.size() == 1 ? rank_letters.find(letter) : letter.npos;
  return place == letter.npos ? 0 : static_cast<int>(place);
}

Toppins freed_toppins() {
  // The order fixes the save's keys: shroom is stored under the level's name plus 1, pineapple
  // under it plus 5.
  return {global.shroomfollow, global.cheesefollow, global.tomatofollow, global.sausagefollow, global.pineapplefollow};
}

int count_of(const Toppins& toppins) { return static_cast<int>(std::count(toppins.begin(), toppins.end(), true)); }

static int stored_count(const char* section, std::string_view key, int most = 999'999'999) {
  const double count = saved().number(section, key);
  // Limits the double before the cast, because converting one beyond the range of int is
  // undefined. NaN fails the comparison and gives 0.
  return count > 0 ? static_cast<int>(std::min<double>(count, most)) : 0;
}

// Reads a number from 1 to `last`, each of which stands for something. Any other counts as 0.
static int stored_mark(const char* section, std::string_view key, int last) {
  const double mark = saved().number(section, key);
  return mark >= 1 && mark <= last ? static_cast<int>(mark) : 0;
}

LevelRecord read_record(const std::string& level) {
  LevelRecord record;
  record.score = stored_count("Highscore", level);
  // Without an entry the rank stays at -1, below the 0 of "d", so that even a first "d" gets
  // written.
  if (const std::string letter = saved().text("Ranks", level, "none"); letter != "none")
    record.rank = rank_number(letter);
  record.secrets = stored_count("Secret", level, secrets_in_level);
  record.treasure = stored_mark("Treasure", level, 1);
  for (std::size_t i = 0; i < record.toppins.size(); ++i)
    record.toppins[i] = stored_mark("Toppin", concat(level, i + 1), 1);
  constexpr int marks_of_laps_3_and_4 = 4, marks_of_lap_5 = 2;
  const int lap_5 = stored_mark("LHLap5", level, marks_of_lap_5);
  // A mark for lap 5 outranks the others: 2 there gives badge 4 + 2 = 6, whatever "LHRank" holds.
  record.lap_badge = lap_5 ? marks_of_laps_3_and_4 + lap_5 : stored_mark("LHRank", level, marks_of_laps_3_and_4);
  return record;
}

static void keep_larger(const char* section, std::string_view key, int value) {
  saved().set(section, key, std::max(stored_count(section, key), value));
}

static void add_to(const char* section, std::string_view key, int more) {
  saved().set(section, key, stored_count(section, key) + more);
}

void scr_write_rank(const std::string& level) {
  if (rank_number(global.rank) >= read_record(level).rank) saved().set("Ranks", level, global.rank);
}

void save_attempts(const std::string& level) {
  add_to("Attempts", level, global.levelattempts);
  // Once added, the attempts must not count again at the next call.
  global.levelattempts = 0;
}

void save_hats(const std::string& boss) {
  keep_larger("Hats", boss, global.hats);
  keep_larger("Extrahats", boss, global.extrahats);
}

// Saves what was found, and notes the new toppins for the rank screen, which pays for them.
static void save_finds(const std::string& level) {
  // Has to be read before the writes below, or each freed toppin would look as if it had been
  // saved earlier.
  const LevelRecord before = read_record(level);
  if (global.treasure) saved().set("Treasure", level, 1);
  saved().set("Secret", level, std::max(before.secrets, std::min(global.secretfound, secrets_in_level)));
  const Toppins freed = freed_toppins();
  for (std::size_t i = 0; i < freed.size(); ++i) {
    global.newtoppin[i] = freed[i] && !before.toppins[i];
    if (freed[i]) saved().set("Toppin", concat(level, i + 1), 1);
  }
}

void scr_savescore(const std::string& level) {
  keep_larger("Highscore", level, global.collect + global.collectN);
  scr_write_rank(level);
  if (level != "exit") save_finds(level);  // the way out of the tower has no finds
  save_attempts(level);
  add_to("Game", "enemies", global.enemykilled);
  add_to("Game", "damage", global.player_damage);
}
