// Reads the files of the played runs. tools/rooms/runs.h shows what they look like.

#include <fstream>
#include <iterator>
#include <map>
#include <set>
#include <sstream>

#include "devtools/key_script.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "tools/rooms/runs.h"

using Roads = std::map<std::string, std::vector<RunLine>>;  // the pieces of road of a level, by their names

class RunReader {
 public:
  RunReader(const files::Path& file, Roads& roads)
      : file_(file), roads_(roads), run_{file.parent_path().filename().string(), file.stem().string()} {}

  PlayedRun read() {
    std::ifstream in(file_);
    for (std::string text; std::getline(in, text);) {
      ++number_;
      if (text.empty()) road_ = nullptr;
      read_line(text.substr(0, text.find(';')));
    }
    if (run_.ends.empty()) throw std::runtime_error(file_.string() + ":1: it does not say what it ends with");
    return std::move(run_);
  }

 private:
  using Words = std::vector<std::string>;

  void read_line(const std::string& text) {
    std::istringstream in(text);
    const Words words(std::istream_iterator<std::string>(in), {});
    if (words.empty()) return;
    if (text[0] == ' ' && !run_.lines.empty()) return add_keys(text);
    if (words[0] == "ends") return run_.ends.assign(words.begin() + 1, words.end());
    if (words[0] == "given") return run_.given.assign(words.begin() + 1, words.end());
    if (words[0].ends_with(':')) return begin_road(words[0].substr(0, words[0].size() - 1));
    if (words.size() == 1) throw std::runtime_error(place() + ": a line is a room and its keys");
    if (words[0] == "chained" && words.size() > 2)
      run_.chained[words[1]] = text.substr(text.find(words[1]) + words[1].size());
    else
      add_line(words, text.substr(words[0].size()));
  }

  void begin_road(const std::string& name) {
    const auto [entry, is_new] = roads_.try_emplace(name);
    if (!is_new) throw std::runtime_error(place() + ": another piece of road has this name");
    road_ = &entry->second;
  }

  // A room and its keys, or "as" and "chain" with what they repeat. In place of keys, "as" has the name of a road,
  // which `lay_out` replaces by its lines.
  void add_line(const Words& words, const std::string& keys) {
    const bool is_road = words[0] == "as";
    const bool repeats = words[0] == "chain" || (is_road && words.size() > 2);
    const int times = repeats ? whole_number(words.back()) : 1;
    const RunLine line{place(), words[0], is_road ? words[1] : keys};
    run_.lines.insert(run_.lines.end(), times, line);
    if (road_) road_->insert(road_->end(), times, line);
  }

  // The last line goes on.
  void add_keys(const std::string& keys) {
    run_.lines.back().keys += keys;
    if (road_ && !road_->empty()) road_->back() = run_.lines.back();
  }

  std::string place() const { return concat(run_.level, "/", file_.filename().string(), ":", number_); }

  files::Path file_;
  Roads& roads_;
  PlayedRun run_;
  int number_ = 0;                       // of the line
  std::vector<RunLine>* road_ = nullptr;  // the piece of road that the lines belong to
};

// Puts the lines of the named pieces of road in the places of "as".
static void lay_out(const std::vector<RunLine>& lines, const Roads& roads, std::vector<RunLine>& all, int depth = 0) {
  for (const RunLine& line : lines) {
    if (line.room != "as") {
      all.push_back(line);
      continue;
    }
    if (!roads.contains(line.keys)) throw std::runtime_error(line.place + ": there is no road " + line.keys);
    if (depth > std::ssize(roads)) throw std::runtime_error(line.place + ": this road goes round in a circle");
    lay_out(roads.at(line.keys), roads, all, depth + 1);
  }
}

std::vector<PlayedRun> runs_of(const std::string& level) {
  std::vector<PlayedRun> runs;
  Roads roads;
  std::error_code no_folder;
  const std::filesystem::directory_iterator folder(files::data("rooms") / level, no_folder);
  for (const files::Path& file : std::set<files::Path>(folder, {}))  // in the order of their names
    if (file.extension() == ".run") runs.push_back(RunReader(file, roads).read());
  for (PlayedRun& run : runs) {
    const std::vector<RunLine> written = std::move(run.lines);
    run.lines.clear();
    lay_out(written, roads, run.lines);
  }
  return runs;
}

PlayedRun run_named(const std::string& level, const std::string& name) {
  for (PlayedRun& run : runs_of(level))
    if (run.name == name) return std::move(run);
  throw std::runtime_error(concat("there is no rooms/", level, "/", name, ".run"));
}
