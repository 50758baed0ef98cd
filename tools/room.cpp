// The program behind tools/room.

#include <cstdio>
#include <iostream>

#include "devtools/key_script.h"
#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "level/cycle/run/random_runs.h"
#include "rooms/terrain.h"
#include "startup.h"
#include "tools/checker/check.h"
#include "tools/checker/watch.h"
#include "tools/rooms/film.h"
#include "tools/rooms/layout.h"
#include "tools/rooms/report.h"
#include "tools/rooms/secrets.h"

namespace {

std::string read(const files::Path& file) {
  const files::Text text = files::read(file);
  if (text.found != files::Found::whole) throw RoomError(file.string() + ": cannot be read " + text.fault);
  return text.text;
}

std::string file_of(const std::string& room) {
  const std::string file = room_file(room_named(room));
  if (!file.empty()) return file;
  throw RoomError(room_has_file(room_named(room))
                      ? room + " has no map: it is laid out from its line in rooms/legacy, which is to be changed there"
                      : "there is no room \"" + room + "\"");
}

int list() {
  for (Room room : all_rooms()) {
    const auto data = load_room(room);
    std::printf("%-28s %5d x %-5d %4zu things\n", room.name().c_str(), data->width, data->height, data->placed.size());
  }
  return 0;
}

// Shows a room that has no map, each thing with its number.
int show_hall(const RoomData& room) {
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

int show(const std::string& room) {
  const Room named = room_named(room);
  if (room_has_file(named) && room_file(named).empty()) return show_hall(*load_room(named));
  std::fputs(layout_of(read(file_of(room)), file_of(room)).c_str(), stdout);
  return 0;
}

int put(const std::string& room) {
  const std::string layout(std::istreambuf_iterator<char>(std::cin), {});
  const files::Path file =
      room.find('/') != room.npos ? files::data("rooms") / (room + ".tmx") : files::Path(file_of(room));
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

void print(const LevelFigures& level) {
  std::printf("%s: shortest way in %d px, back %d; %d kills, %d with one lap; %d points\n", level.level.c_str(),
              level.way_in, level.way_back, level.kills, level.kills + level.lap_kills, level.points);
  std::printf("  longest hungry stretch: in %d px, back %d, on a lap %d, in a secret %d\n", level.hungry_in,
              level.hungry_back, level.hungry_lap, level.hungry_secret);
}

// A name is a room, or a level with all its rooms.
std::vector<Room> rooms_named(const std::vector<std::string>& names) {
  std::vector<Room> rooms;
  for (const std::string& name : names) {
    const Level* level = level_named(name);
    if (!level) rooms.push_back(room_named(name));
    for (Room room : rooms_with_files())
      if (level && level_of(room) == level) rooms.push_back(room);
  }
  return rooms;
}

// `played`: those of the rooms in which a player may stand around
void check_each(const std::vector<Room>& rooms, const std::vector<Room>& played, Faults& faults) {
  for (Room room : rooms) std::ranges::copy(check_room(room), std::back_inserter(faults));
  audio::set_folder(files::data("sounds"));
  for (Room room : played) std::ranges::copy(watch_room(room), std::back_inserter(faults));
  draw::add_pictures(files::data("pictures"));
  std::ranges::copy(read_signs(played), std::back_inserter(faults));
}

// Without names: every room and, once each is sound by itself, the tower and its levels.
int check(const std::vector<std::string>& names) {
  files::use_empty_save_folder();
  const bool all = names.empty();
  const std::vector<Room> played = all ? rooms_of_play() : rooms_named(names);
  Faults faults;
  for (const std::string& name : names)
    if (const Level* level = level_named(name)) print(check_level(*level, faults));
  check_each(all ? all_rooms() : played, played, faults);
  if (all && faults.empty())
    for (const LevelFigures& level : check_tower(faults)) print(level);
  for (const std::string& fault : faults) std::puts(fault.c_str());
  std::printf("%zu rooms, %zu faults\n", played.size(), faults.size());
  return faults.empty() ? 0 : 1;
}

// LEVEL [RUN [ROOM[:2] [PICTURE]]], or LEVEL RUN PICTURE. What was not given is empty.
struct Request {
  std::string level, run, visit, picture;
};
Request request_of(const std::vector<std::string>& words) {
  auto word = [&](std::size_t i) { return i < words.size() ? words[i] : ""; };
  if (word(2).ends_with(".png")) return {.level = word(0), .run = word(1), .picture = word(2)};
  return {word(0), word(1), word(2), word(3)};
}

// One run, or all of the level
std::vector<PlayedRun> runs_for(const Request& wanted) {
  return wanted.run.empty() ? runs_of(wanted.level) : std::vector{run_named(wanted.level, wanted.run)};
}

// The number of lines up to and with the visit to a room that "ruin_3" or, for the second one, "ruin_3:2" names.
std::size_t lines_up_to(const std::string& visit, const PlayedRun& run) {
  const std::size_t colon = visit.find(':');
  const std::string room = visit.substr(0, colon);
  const int wanted = colon == std::string::npos ? 1 : whole_number(visit.substr(colon + 1));
  int visits = 0;
  for (std::size_t line = 0; line < run.lines.size(); ++line) {
    if (run.lines[line].room != room) continue;
    ++visits;
    if (visits == wanted) return line + 1;
  }
  throw RoomError("this run does not come to " + visit);
}

// Plays whole runs. True if all work.
bool play_all(const std::vector<PlayedRun>& runs) {
  bool all_work = true;
  for (const PlayedRun& run : runs) {
    files::use_empty_save_folder();  // clothes that one run has earned must be new to the next
    const bool works = print_figures(run, run.lines.size());
    all_work = all_work && works;
  }
  print_enemies(runs[0].level);
  return all_work;
}

int play(const Request& wanted) {
  files::use_empty_save_folder();
  const bool is_film = wanted.visit.empty() && !wanted.picture.empty();
  if (is_film) {
    save_film(run_named(wanted.level, wanted.run), wanted.picture);
    return 0;
  }
  const std::vector<PlayedRun> runs = runs_for(wanted);
  if (runs.empty()) throw RoomError("rooms/" + wanted.level + " has no runs");
  if (wanted.visit.empty()) return play_all(runs) ? 0 : 1;
  const std::size_t lines = lines_up_to(wanted.visit, runs[0]);
  const bool works =
      wanted.picture.empty() ? print_figures(runs[0], lines) : show_line(runs[0], lines, wanted.picture);
  return works ? 0 : 1;
}

int seen(const Request& wanted) {
  files::use_empty_save_folder();
  for (const PlayedRun& run : runs_for(wanted)) print_sight(run, wanted.picture);
  return 0;
}

int heard(const Request& wanted) {
  files::use_empty_save_folder();
  audio::set_folder(files::data("sounds"));
  for (const PlayedRun& run : runs_for(wanted)) print_sound(run);
  return 0;
}

// Plays all secret rooms, or those with these names, in the first and the third round.
int secrets(const std::vector<std::string>& names) {
  files::use_empty_save_folder();
  int faults = 0;
  for (Room room : secret_rooms())
    for (int round : {0, 2}) {
      if (!names.empty() && !std::ranges::count(names, room.name())) continue;
      const Leg leg = play_secret(room, round);
      std::printf("%-20s round %d  %5.1f s %5d points  %s\n", room.name().c_str(), round + 1, leg.frames / 60.0,
                  leg.points, leg.fault.c_str());
      faults += !leg.fault.empty();
    }
  return faults > 0;
}

}  // namespace

int main(int count, char** words) try {
  set_up_game();
  const std::vector<std::string> rest(words + std::min(count, 2), words + count);
  const std::string_view what = count > 1 ? words[1] : "";
  if (what == "list") return list();
  if (what == "show" && rest.size() == 1) return show(rest[0]);
  if (what == "put" && rest.size() == 1) return put(rest[0]);
  if (what == "check") return check(rest);
  if (what == "play" && !rest.empty()) return play(request_of(rest));
  if (what == "seen" && !rest.empty()) return seen(request_of(rest));
  if (what == "heard" && !rest.empty()) return heard(request_of(rest));
  if (what == "secrets") return secrets(rest);
  if (what == "classes") return classes();
  std::puts("room list | show ROOM | put ROOM <text | check [ROOM ...] | play LEVEL [RUN [ROOM [out.png]]]\n"
            "     play LEVEL RUN film.png | seen LEVEL [RUN [out.png]] | heard LEVEL [RUN] | secrets [ROOM ...]");
  return 2;
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
