#include "tools/checker/command.h"

#include <cstdio>

#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "tools/checker/check.h"
#include "tools/checker/watch.h"

namespace {

// On a hungry stretch, the player meets nothing that keeps his combo going.
void print(const LevelFigures& figures) {
  std::printf("%s: shortest way in %d px, back %d;", figures.level.c_str(), figures.way_in, figures.way_back);
  std::printf(" %d kills, %d with one lap; %d points\n", figures.kills, figures.kills + figures.lap_kills,
              figures.points);
  std::printf("  longest hungry stretch: in %d px, back %d, on a lap %d, in a secret %d\n", figures.hungry_in,
              figures.hungry_back, figures.hungry_lap, figures.hungry_secret);
}

// A name is a room, or a level with all its rooms.
std::vector<Room> rooms_named(const std::vector<std::string>& names) {
  std::vector<Room> rooms;
  for (const std::string& name : names) {
    const Level* level = level_named(name);
    const auto belongs_to_it = [&](Room room) { return level_of(room) == level; };
    if (level) std::ranges::copy_if(rooms_with_files(), std::back_inserter(rooms), belongs_to_it);
    else rooms.push_back(room_named(name));
  }
  return rooms;
}

// Looks for traps in all these rooms, and in the `played` ones also for what would look or sound wrong.
void check_each(const std::vector<Room>& rooms, const std::vector<Room>& played, Faults& faults) {
  for (Room room : rooms) std::ranges::copy(check_room(room), std::back_inserter(faults));
  audio::set_folder(files::data("sounds"));  // to find sounds that never end
  for (Room room : played) std::ranges::copy(watch_room(room), std::back_inserter(faults));
  draw::add_pictures(files::data("pictures"));  // to find signs that are covered
  std::ranges::copy(find_covered_signs(played), std::back_inserter(faults));
}

// All rooms and, once each is sound by itself, the tower and its levels. Returns how many a player comes to.
std::size_t check_all(Faults& faults) {
  const std::vector<Room> played = rooms_of_play();
  check_each(all_rooms(), played, faults);
  if (faults.empty())
    for (const LevelFigures& figures : check_tower(faults)) print(figures);
  return played.size();
}

std::size_t check_these(const std::vector<std::string>& names, Faults& faults) {
  for (const std::string& name : names)
    if (const Level* level = level_named(name)) print(check_level(*level, faults));
  const std::vector<Room> rooms = rooms_named(names);
  check_each(rooms, rooms, faults);
  return rooms.size();
}

}  // namespace

int check_command(const std::vector<std::string>& names) {
  files::use_empty_save_folder();
  Faults faults;
  std::size_t rooms = 0;
  try {
    rooms = names.empty() ? check_all(faults) : check_these(names, faults);
  } catch (const std::exception& error) {  // A room is missing or unreadable. `check_room` may have said so already.
    if (!std::ranges::count(faults, error.what())) faults.push_back(error.what());
  }
  for (const std::string& fault : faults) std::puts(fault.c_str());
  std::printf("%zu rooms, %zu faults\n", rooms, faults.size());
  return faults.empty() ? 0 : 1;
}
