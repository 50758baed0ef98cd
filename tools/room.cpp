// The program behind tools/room.

#include <cstdint>
#include <cstdio>
#include <iostream>

#include "engine/files.h"
#include "engine/room_data.h"
#include "rooms/terrain.h"
#include "startup.h"
#include "tools/checker/command.h"
#include "tools/rooms/commands.h"
#include "tools/rooms/layout.h"

namespace {

using Words = std::vector<std::string>;

// Gives back a text only if the whole file was read. Any other outcome throws, so `put` never
// merges a layout into half a map.
std::string read(const files::Path& file) {
  const files::Text text = files::read(file);
  if (text.found != files::Found::whole) throw RoomError(file.string() + " cannot be read: " + text.fault);
  return text.text;
}

// The rooms of rooms/legacy have no maps: the game lays each out from a line.
bool is_laid_out_by_the_game(Room room) { return room_has_file(room) && room_file(room).empty(); }

// Gives a path only for a room that has a map of its own. An unknown name and a room from
// rooms/legacy each end in a RoomError, which `main` prints.
std::string path_of_map(const std::string& name) {
  const Room room = room_named(name);
  if (!room_has_file(room)) throw RoomError("there is no room \"" + name + "\"");
  if (is_laid_out_by_the_game(room))
    throw RoomError(name + " has no map: it is laid out from its line in rooms/legacy, which is to be changed there");
  return room_file(room);
}

int list(const Words&) {
  for (Room room : all_rooms()) {
    const auto data = load_room(room);
    std::printf("%-28s %5d x %-5d %4zu things\n", room.name().c_str(), data->width, data->height, data->placed.size());
  }
  return 0;
}

// Shows a room without a map, each thing with its number.
void show_without_map(const RoomData& room) {
  for (const std::string& row : terrain_text(room.terrain)) std::puts(row.c_str());
  for (const Placed& thing : room.placed) {
    // The rows printed above already show the terrain, so only things numbered from
    // `first_added_object` on are listed.
    if (thing.object >= first_added_object) continue;  // a piece of terrain
    std::printf("\n%d %s @%g,%g", thing.object, thing.kind_name.c_str(), thing.x, thing.y);
    for (const PlacedField& field : thing.fields) std::printf(" %s=%s", field.name.c_str(), field.text.text.c_str());
  }
  std::puts("");
}

int show(const Words& words) {
  const Room room = room_named(words[0]);
  if (is_laid_out_by_the_game(room)) {
    show_without_map(*load_room(room));
  } else {
    // An unknown name gets here too, since it does not count as laid out by the game.
    // `path_of_map` then throws the message for it.
    const std::string map = path_of_map(words[0]);
    std::fputs(layout_of({.path = map, .text = read(map)}).c_str(), stdout);
  }
  return 0;
}

// Merges the layout from standard input into the room's map. The file is written only after
// `with_layout` has returned, so a layout that makes it throw leaves the old map as it was.
int put(const Words& words) {
  const std::string& room = words[0];
  const std::string layout(std::istreambuf_iterator<char>(std::cin), {});
  // "tower/attic" becomes rooms/tower/attic.tmx in the data folder, whether or not it exists yet.
  // Plain "attic" must be a room that already has a map.
  const bool names_its_level = room.find('/') != room.npos;  // as a new room has to
  const files::Path map = names_its_level ? files::data("rooms") / (room + ".tmx") : files::Path(path_of_map(room));
  const MapFile old{.path = map.string(), .text = std::filesystem::exists(map) ? read(map) : ""};
  const std::string text = with_layout(old, layout);
  std::filesystem::create_directories(map.parent_path());
  const files::Job job = files::write(map, text);
  // Has to come before the job's result is looked at, so that a failed write ends in an error and
  // not in 0.
  files::finish();
  if (job.result().found != files::Found::whole) throw RoomError(job.result().fault);
  return 0;
}

constexpr std::size_t any_number = SIZE_MAX;
// `main` runs the first row that fits both name and number of words, and prints the same rows as
// help.
constexpr struct {
  const char *name, *words;  // what stands behind the name
  std::size_t fewest, most;  // of these words
  int (*run)(const Words& words);
} commands[] = {
    {"list", "", 0, any_number, list},
    {"show", "ROOM", 1, 1, show},
    {"put", "ROOM <text", 1, 1, put},
    {"check", "[ROOM ...]", 0, any_number, check_command},
    {"play", "LEVEL [RUN [ROOM [out.png]]], or LEVEL RUN film.png", 1, any_number, play_command},
    {"seen", "LEVEL [RUN [out.png]]", 1, any_number, seen_command},
    {"heard", "LEVEL [RUN]", 1, any_number, heard_command},
    {"secrets", "[ROOM ...]", 0, any_number, secrets_command},
    {"classes", "", 0, any_number, classes_command},
};

}  // namespace

int main(int count, char** words) try {
  set_up_game();
  const std::string_view name = count > 1 ? words[1] : "";
  // The smaller of the two keeps the start within the array: without a command, `count` is 1 and
  // `rest` is empty.
  const Words rest(words + std::min(count, 2), words + count);
  for (const auto& command : commands)
    if (command.name == name && rest.size() >= command.fewest && rest.size() <= command.most) return command.run(rest);
  // Reached without a command, with an unknown one or with a wrong number of words, as in "show"
  // without a room.
  for (const auto& command : commands) std::printf("room %s %s\n", command.name, command.words);
  return 2;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 3;  // 1 means that a room or a run has faults
}
