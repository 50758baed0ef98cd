#include "tools/rooms/run_files.h"

#include <fstream>
#include <iterator>
#include <sstream>

#include "engine/files.h"
#include "frame/utilities.h"

namespace {

// A line as the file has it
struct WrittenLine {
  RunLine played;
  std::string road;  // the piece of road that is played in its place; else empty
};
using WrittenLines = std::vector<WrittenLine>;
using Roads = std::map<std::string, WrittenLines>;  // the pieces of road of a level, by their names

struct WrittenRun {
  PlayedRun run;  // without lines
  WrittenLines lines;
};

class RunReader {
 public:
  RunReader(const files::Path& file, Roads& roads) : file_(file), roads_(roads) {
    written_.run.level = file.parent_path().filename().string();
    written_.run.name = file.stem().string();
  }

  WrittenRun read() {
    std::ifstream in(file_);
    for (std::string text; std::getline(in, text);) {
      ++number_;
      if (text.empty()) lines_ = &written_.lines;  // a piece of road ends there
      else read_line(text.substr(0, text.find(';')));
    }
    if (written_.run.ends.empty()) throw std::runtime_error(file_.string() + ":1: it does not say what it ends with");
    return written_;
  }

 private:
  using Words = std::vector<std::string>;

  void read_line(const std::string& text) {
    std::istringstream in(text);
    const Words words(std::istream_iterator<std::string>(in), {});
    if (words.empty()) return;
    PlayedRun& run = written_.run;
    if (text[0] == ' ' && !lines_->empty()) add_keys(text);
    else if (words[0] == "ends") run.ends.assign(words.begin() + 1, words.end());
    else if (words[0] == "given") run.given.assign(words.begin() + 1, words.end());
    else if (words[0].ends_with(':')) begin_road(words[0].substr(0, words[0].size() - 1));
    else if (words.size() == 1) refuse("a line is a room and its keys");
    else if (words[0] == "chained" && words.size() > 2) run.chained[words[1]] = keys_from(words, 2);
    else add_line(words);
  }

  static std::string keys_from(const Words& words, std::size_t first) {
    std::string keys;
    for (std::size_t i = first; i < words.size(); ++i) keys += " " + words[i];
    return keys;
  }

  // A piece of road is also played where it is written, as if "as" and its name stood there.
  void begin_road(const std::string& name) {
    const auto [entry, is_new] = roads_.try_emplace(name);
    if (!is_new) refuse("another piece of road has this name");
    written_.lines.push_back({.played = {.place = place()}, .road = name});
    lines_ = &entry->second;
  }

  // A room and its keys, or "as" and "chain" with what they repeat.
  void add_line(const Words& words) {
    const bool is_road = words[0] == "as";
    const bool repeats = words[0] == "chain" || (is_road && words.size() > 2);
    const int times = repeats ? whole_number(words.back()) : 1;
    const WrittenLine line{.played = {.place = place(), .room = words[0], .keys = keys_from(words, 1)},
                           .road = is_road ? words[1] : ""};
    lines_->insert(lines_->end(), times, line);
  }

  // The last line goes on.
  void add_keys(const std::string& keys) {
    WrittenLine& last = lines_->back();
    if (!last.road.empty()) refuse("a piece of road takes no keys");
    last.played.keys += keys;
  }

  [[noreturn]] void refuse(const std::string& why) const { throw std::runtime_error(place() + ": " + why); }
  std::string place() const { return concat(written_.run.level, "/", file_.filename().string(), ":", number_); }

  files::Path file_;
  Roads& roads_;
  WrittenRun written_;
  int number_ = 0;                         // of the line
  WrittenLines* lines_ = &written_.lines;  // to which the next line belongs: the run's own, or a piece of road
};

}  // namespace

// Adds the lines that are played, with each piece of road in its places.
static void lay_out(const WrittenLines& written, const Roads& roads, std::vector<RunLine>& lines, int depth = 0) {
  for (const auto& [played, road] : written) {
    if (road.empty()) lines.push_back(played);
    else if (!roads.contains(road)) throw std::runtime_error(played.place + ": there is no road " + road);
    else if (depth > std::ssize(roads)) throw std::runtime_error(played.place + ": this road goes round in a circle");
    else lay_out(roads.at(road), roads, lines, depth + 1);
  }
}

// The files of the level's runs in the order of their names. None if the level has no folder.
static std::vector<files::Path> run_files_of(const std::string& level) {
  std::vector<files::Path> found;
  std::error_code no_folder;
  for (const auto& entry : std::filesystem::directory_iterator(files::data("rooms") / level, no_folder))
    if (entry.path().extension() == ".run") found.push_back(entry.path());
  std::ranges::sort(found);
  return found;
}

std::vector<PlayedRun> runs_of(const std::string& level) {
  Roads roads;
  std::vector<WrittenRun> written;
  for (const files::Path& file : run_files_of(level)) written.push_back(RunReader(file, roads).read());
  std::vector<PlayedRun> runs;  // once all roads are known: a run may use those of another one
  for (const WrittenRun& one : written) lay_out(one.lines, roads, runs.emplace_back(one.run).lines);
  return runs;
}

PlayedRun run_named(const std::string& level, const std::string& name) {
  for (const PlayedRun& run : runs_of(level))
    if (run.name == name) return run;
  throw std::runtime_error(concat("there is no rooms/", level, "/", name, ".run"));
}

SavedValue saved_value(const std::string& text) {
  const std::size_t equals = text.find('=');
  const std::string name = text.substr(0, equals);
  const std::size_t dot = name.find('.');
  if (dot == name.npos) throw std::runtime_error("\"" + text + "\" is no value of the save");
  SavedValue value{.section = name.substr(0, dot), .key = name.substr(dot + 1)};
  if (equals != text.npos) value.number = whole_number(text.substr(equals + 1));
  return value;
}
