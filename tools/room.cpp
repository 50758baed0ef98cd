// The program behind tools/room.

#include <cstdio>
#include <iostream>

#include "engine/files.h"
#include "rooms/terrain.h"
#include "startup.h"
#include "tools/checker/command.h"
#include "tools/rooms/commands.h"
#include "tools/rooms/layout.h"

namespace {

using Words = std::vector<std::string>;

std::string read(const files::Path& file) {
  const files::Text text = files::read(file);
  if (text.found != files::Found::whole) throw RoomError(file.string() + " cannot be read: " + text.fault);
  return text.text;
}

// The rooms of rooms/legacy have no maps: the game lays each out from a line.
bool is_laid_out_by_the_game(Room room) { return room_has_file(room) && room_file(room).empty(); }

std::string map_of(const std::string& name) {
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
int show_without_map(const RoomData& room) {
  constexpr int most_objects = 1 << 23;  // higher numbers are for pieces of terrain
  for (const std::string& row : terrain_text(room.terrain)) std::puts(row.c_str());
  for (const Placed& thing : room.placed) {
    if (thing.object >= most_objects) continue;
    std::printf("\n%d %s @%g,%g", thing.object, thing.kind_name.c_str(), thing.x, thing.y);
    for (const PlacedField& field : thing.fields) std::printf(" %s=%s", field.name.c_str(), field.text.text.c_str());
  }
  std::puts("");
  return 0;
}

int show(const Words& words) {
  const std::string& name = words[0];
  const Room room = room_named(name);
  if (is_laid_out_by_the_game(room)) return show_without_map(*load_room(room));
  std::fputs(layout_of(read(map_of(name)), map_of(name)).c_str(), stdout);
  return 0;
}

int put(const Words& words) {
  const std::string& room = words[0];
  const std::string layout(std::istreambuf_iterator<char>(std::cin), {});
  const files::Path file =
      room.find('/') != room.npos ? files::data("rooms") / (room + ".tmx") : files::Path(map_of(room));
  const std::string text = with_layout(std::filesystem::exists(file) ? read(file) : "", file.string(), layout);
  std::filesystem::create_directories(file.parent_path());
  const files::Job job = files::write(file, text);
  files::finish();
  if (job.result().found != files::Found::whole) throw RoomError(job.result().fault);
  return 0;
}

constexpr std::size_t any = SIZE_MAX;
constexpr struct {
  std::string_view name;
  int (*run)(const Words& words);  // those behind the name
  std::size_t least_words, most_words;
} commands[] = {
    {.name = "list", .run = list, .least_words = 0, .most_words = any},
    {.name = "show", .run = show, .least_words = 1, .most_words = 1},
    {.name = "put", .run = put, .least_words = 1, .most_words = 1},
    {.name = "check", .run = check_command, .least_words = 0, .most_words = any},
    {.name = "play", .run = play_command, .least_words = 1, .most_words = any},
    {.name = "seen", .run = seen_command, .least_words = 1, .most_words = any},
    {.name = "heard", .run = heard_command, .least_words = 1, .most_words = any},
    {.name = "secrets", .run = secrets_command, .least_words = 0, .most_words = any},
    {.name = "classes", .run = classes_command, .least_words = 0, .most_words = any},
};

}  // namespace

int main(int count, char** words) try {
  set_up_game();
  const std::string_view name = count > 1 ? words[1] : "";
  const Words rest(words + std::min(count, 2), words + count);
  for (const auto& command : commands)
    if (command.name == name && rest.size() >= command.least_words && rest.size() <= command.most_words)
      return command.run(rest);
  std::puts("room list | show ROOM | put ROOM <text | check [ROOM ...] | play LEVEL [RUN [ROOM [out.png]]]\n"
            "     play LEVEL RUN film.png | seen LEVEL [RUN [out.png]] | heard LEVEL [RUN] | secrets [ROOM ...]");
  return 2;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
