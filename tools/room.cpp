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

std::string read(const files::Path& file) {
  const files::Text text = files::read(file);
  if (text.found != files::Found::whole) throw RoomError(file.string() + ": cannot be read " + text.fault);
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

int list() {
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

int show(const std::string& name) {
  const Room room = room_named(name);
  if (is_laid_out_by_the_game(room)) return show_without_map(*load_room(room));
  std::fputs(layout_of(read(map_of(name)), map_of(name)).c_str(), stdout);
  return 0;
}

int put(const std::string& room) {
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

// Lists the kinds that the Tiled editor offers, with their fields.
int classes() {
  const struct {
    const char *family, *colour;
  } colours[] = {  // the first that fits counts; every kind is an Instance
                 {"obj_baddie", "#e05040"},   {"obj_solid", "#806a90"}, {"obj_slope", "#806a90"},
                 {"obj_platform", "#d6a048"}, {"Passage", "#50b060"},   {"DoorMarker", "#f0d040"},
                 {"obj_player", "#f09048"},   {"Instance", "#60a0d0"}};
  std::puts("<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<objecttypes>");
  for (const Kind* kind : all_kinds()) {
    if (!kind->build || !std::string_view(kind->name).starts_with("obj")) continue;
    const auto* look = std::find_if(std::begin(colours), std::end(colours),
                                    [&](auto& one) { return kind->is(*kind_named(one.family)); });
    std::printf(" <objecttype name=\"%s\" color=\"%s\">\n", kind->name, look->colour);
    for (const Kind* parent = kind; parent; parent = parent->parent)
      for (const FieldText& field : split_field({parent->fields, {}}))
        std::printf("  <property name=\"%s\" type=\"string\"/>\n", field.text.c_str());
    std::puts(" </objecttype>");
  }
  std::puts("</objecttypes>");
  return 0;
}

}  // namespace

int main(int count, char** words) try {
  set_up_game();
  const std::vector<std::string> rest(words + std::min(count, 2), words + count);
  const std::string_view what = count > 1 ? words[1] : "";
  if (what == "list") return list();
  if (what == "show" && rest.size() == 1) return show(rest[0]);
  if (what == "put" && rest.size() == 1) return put(rest[0]);
  if (what == "check") return check_command(rest);
  if (what == "play" && !rest.empty()) return play_command(rest);
  if (what == "seen" && !rest.empty()) return seen_command(rest);
  if (what == "heard" && !rest.empty()) return heard_command(rest);
  if (what == "secrets") return secrets_command(rest);
  if (what == "classes") return classes();
  std::puts("room list | show ROOM | put ROOM <text | check [ROOM ...] | play LEVEL [RUN [ROOM [out.png]]]\n"
            "     play LEVEL RUN film.png | seen LEVEL [RUN [out.png]] | heard LEVEL [RUN] | secrets [ROOM ...]");
  return 2;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
