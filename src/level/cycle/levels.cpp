/*
 * Keeps the records of all levels in one list, sorted by key, and finds them by key or by the
 * folder of a room's file.
 */
#include "level/cycle/levels.h"

#include <algorithm>
#include <filesystem>

// Levels add their records before `main` begins, in any order.
static std::vector<Level>& known_levels() {
  // Built at the first call, so it exists for whichever level adds its record first.
  static std::vector<Level> levels;
  return levels;
}

bool add_level(Level level) {
  auto key = [](const Level& one) { return std::string_view(one.key); };
  // Inserts at the sorted place, so the list never needs sorting afterwards.
  known_levels().insert(std::ranges::lower_bound(known_levels(), key(level), {}, key), std::move(level));
  return true;
}

const std::vector<Level>& all_levels() { return known_levels(); }

const Level* level_named(std::string_view key) {
  const auto found = std::ranges::find(all_levels(), key, &Level::key);
  return found == all_levels().end() ? nullptr : &*found;
}

const Level* level_of(Room room) {
  const std::filesystem::path folder = std::filesystem::path(room_file(room)).parent_path();
  return level_named(folder.filename().string());  // a level's folder bears its key
}
