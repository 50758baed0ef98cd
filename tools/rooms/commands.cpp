#include "tools/rooms/commands.h"

#include <cstdio>

#include "engine/audio.h"
#include "engine/files.h"
#include "frame/texts.h"
#include "level/cycle/run/random_runs.h"
#include "tools/rooms/film.h"
#include "tools/rooms/report.h"
#include "tools/rooms/secrets.h"

namespace {

struct Request {
  std::string level, run, visit, file;  // what was not asked for is empty
};
// LEVEL [RUN [ROOM[:2] [FILE]]], or LEVEL RUN FILE.png
Request request_of(const std::vector<std::string>& words) {
  auto word = [&](std::size_t i) { return i < words.size() ? words[i] : ""; };
  if (word(2).ends_with(".png")) return {.level = word(0), .run = word(1), .file = word(2)};
  return {.level = word(0), .run = word(1), .visit = word(2), .file = word(3)};
}

// One run, or all of the level
std::vector<PlayedRun> runs_for(const Request& wanted) {
  if (!wanted.run.empty()) return {run_named(wanted.level, wanted.run)};
  const std::vector<PlayedRun> runs = runs_of(wanted.level);
  if (runs.empty()) throw RoomError("rooms/" + wanted.level + " has no runs");
  return runs;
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
    files::use_empty_save_folder();  // anew for each: clothes that one has earned must be new to the next
    all_work &= print_figures(run, run.lines.size());
  }
  print_enemies(runs[0].level);
  return all_work;
}

// Plays a run up to a visit. True if it works so far.
bool play_up_to(const std::string& visit, const PlayedRun& run, const std::string& file) {
  const std::size_t lines = lines_up_to(visit, run);
  return file.empty() ? print_figures(run, lines) : show_line(run, lines, file);
}

// Plays a secret room and prints how it went. True if it works.
bool play_and_print(Room secret, int round) {
  const Leg leg = play_secret(secret, round);
  std::printf("%-20s round %d  %5.1f s %5d points  %s\n", secret.name().c_str(), round, seconds_of(leg.frames),
              leg.points, leg.fault.c_str());
  return leg.fault.empty();
}

}  // namespace

int play_command(const std::vector<std::string>& words) {
  files::use_empty_save_folder();
  const Request wanted = request_of(words);
  const std::vector<PlayedRun> runs = runs_for(wanted);
  const bool is_film = wanted.visit.empty() && !wanted.file.empty();
  if (is_film) return save_film(runs[0], wanted.file) ? 0 : 1;
  const bool works = wanted.visit.empty() ? play_all(runs) : play_up_to(wanted.visit, runs[0], wanted.file);
  return works ? 0 : 1;
}

int seen_command(const std::vector<std::string>& words) {
  files::use_empty_save_folder();
  const Request wanted = request_of(words);
  for (const PlayedRun& run : runs_for(wanted)) print_sight(run, wanted.file);
  return 0;
}

int heard_command(const std::vector<std::string>& words) {
  files::use_empty_save_folder();
  audio::set_folder(files::data("sounds"));
  for (const PlayedRun& run : runs_for(request_of(words))) print_sound(run);
  return 0;
}

int secrets_command(const std::vector<std::string>& names) {
  files::use_empty_save_folder();
  const std::vector<Room> rooms = secret_rooms();
  for (const std::string& name : names)
    if (!std::ranges::count(rooms, name, &Room::name)) throw RoomError("there is no secret room \"" + name + "\"");
  bool all_work = true;
  for (Room room : rooms) {
    const bool is_asked_for = names.empty() || std::ranges::count(names, room.name());
    if (!is_asked_for) continue;
    for (int round : {1, 3}) all_work &= play_and_print(room, round);  // from the third on, metal and rats are gone
  }
  return all_work ? 0 : 1;
}
