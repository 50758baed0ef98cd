#include "engine/replay.h"

#include <bit>
#include <cerrno>
#include <cstring>
#include <fstream>
#include <map>
#include <optional>
#include <random>
#include <sstream>
#include <stdexcept>

#include "engine/chance.h"
#include "engine/clock.h"
#include "engine/world.h"

namespace replay {
namespace fs = std::filesystem;

// The file: lines of text, and between them the player's files as they are.
//
//   recorded run, 400 bytes a frame
//   seed 3735928559
//   date 2026 12 30
//   file 21 saves/saveData1.ini          its size and name; its text follows
//   input
//   0 world 1311768467294899695          once a second: the hash of all places
//   17 4=32 36=32                        a frame whose input changes: byte 4 becomes 32, and so does byte 36
static constexpr std::string_view first_words = "recorded run, ";
std::string first_line() {
  return std::string(first_words) + std::to_string(sizeof(input::Snapshot)) + " bytes a frame";
}
constexpr std::int64_t second = 60;  // frames

namespace {
struct Recording {
  files::Path file;
  std::ofstream out;
};
struct Change {
  std::int64_t frame;
  input::Snapshot input;
};
struct Playback {
  std::uint64_t seed = 0;
  Date date;
  bool has_input = false;  // the file goes on to the frames
  std::vector<Change> changes;
  std::size_t next_change = 0;
  std::map<std::int64_t, std::uint64_t> world_hashes;  // by the frame
  std::int64_t ends_at = 0;
};

struct Run {
  std::int64_t frame = 0;
  input::Snapshot last;  // the input of the frame before
  std::optional<Recording> recording;
  std::string fault;  // why the recording is incomplete; empty if it is not
  std::optional<Playback> playback;
} run;
}  // namespace

static std::uint64_t hash_of_world() {
  std::uint64_t hash = 0;
  auto mix = [&](std::uint64_t bits) { hash = (std::rotl(hash, 5) ^ bits) * 0x9E3779B97F4A7C15u; };
  for (Instance& one : all(Instance::kind)) {
    mix(static_cast<std::uint64_t>(one.own_kind().number));
    for (double value : {double(one.x), double(one.y), one.frame}) mix(std::bit_cast<std::uint64_t>(value));
  }
  return hash;
}

static void begin(std::uint64_t seed, Date date) {
  chance.seed(seed);
  frame_clock.reset();
  frame_clock.set_today(date);
}

// ---- Writing -----------------------------------------------------------------------------------

// Notes and logs the first time that the file cannot be written.
static void report_fault() {
  if (run.recording->out || !run.fault.empty()) return;
  run.fault = run.recording->file.string() + " cannot be written: " + std::strerror(errno);
  log_fault(run.fault);
}
const std::string& fault() { return run.fault; }

static bool begins_with(std::istream& in, std::string_view expected) {
  std::string text(expected.size(), '\0');  // not by line: a foreign file may be one endless line
  return in.read(text.data(), std::ssize(text)) && text == expected;
}

// Somebody may have named a save by mistake. Devices and empty files have nothing to lose.
static bool would_be_lost(const files::Path& file) {
  std::error_code error;
  const bool has_text = fs::is_regular_file(file, error) && fs::file_size(file, error) > 0;
  std::ifstream in(file, std::ios::binary);
  return has_text && !begins_with(in, first_words);
}

static void write_saved_files(std::ostream& out) {
  constexpr int deepest = 3;  // "levels/Default/rooms/Room 0.json". Links may lead in a circle
  std::error_code error;
  fs::recursive_directory_iterator entry(files::save_folder(), fs::directory_options::follow_directory_symlink, error);
  for (; !error && entry != fs::end(entry); entry.increment(error)) {
    if (entry.depth() == deepest) entry.disable_recursion_pending();
    const files::Path ending = entry->path().extension();
    const bool belongs_to_game = ending == ".ini" || ending == ".json";
    if (!belongs_to_game || !entry->is_regular_file(error)) continue;
    const std::string text = files::read(entry->path()).text;
    out << "file " << text.size() << ' ' << entry->path().lexically_relative(files::save_folder()).string() << '\n'
        << text << '\n';
  }
}

void record(const files::Path& file) {
  run = {};
  if (would_be_lost(file)) throw std::runtime_error(file.string() + " is no recorded run: it is left as it is");
  run.recording = {file, std::ofstream(file, std::ios::binary)};
  report_fault();
  const std::uint32_t seed = std::random_device{}();
  const Date date = frame_clock.today();
  std::ofstream& out = run.recording->out;
  out << first_line() << "\nseed " << seed << "\ndate " << date.year << ' ' << date.month << ' ' << date.day << '\n';
  write_saved_files(out);
  out << "input" << std::endl;
  report_fault();
  if (!run.fault.empty()) throw std::runtime_error(run.fault);
  begin(seed, date);
}

static void write_frame(std::ostream& out, const input::Snapshot& input) {
  const auto* was = reinterpret_cast<const unsigned char*>(&run.last);
  const auto* is = reinterpret_cast<const unsigned char*>(&input);
  std::ostringstream line;
  for (std::size_t i = 0; i < sizeof input; ++i)
    if (is[i] != was[i]) line << ' ' << i << '=' << int(is[i]);
  if (line.tellp() > 0) out << run.frame << line.str() << std::endl;  // flushed: the game may crash next
  if (run.frame % second == 0) out << run.frame << " world " << hash_of_world() << std::endl;
  report_fault();
}

// ---- Reading -----------------------------------------------------------------------------------

static void read_saved_file(std::istream& line, std::istream& in, const files::Path& folder) {
  constexpr std::size_t largest = 1 << 24;  // bytes
  std::size_t size = 0;
  std::string name;
  line >> size;
  std::getline(line >> std::ws, name);
  const files::Path inside = files::Path(name).lexically_normal();
  if (!line || size > largest || inside.is_absolute() || *inside.begin() == "..")
    throw std::runtime_error("a bad file name \"" + name + "\"");
  std::string text(size, '\0');
  if (!in.read(text.data(), static_cast<std::streamsize>(size)).ignore())
    throw std::runtime_error("ends amid the file \"" + name + "\"");
  fs::create_directories((folder / inside).parent_path());
  std::ofstream(folder / inside, std::ios::binary) << text;
}

// A damaged file may hold any bytes, but a text has to end with a zero, and a bool has to be 0 or 1.
static void repair(bool& flag) { flag = *reinterpret_cast<const unsigned char*>(&flag) != 0; }
static void repair(input::Snapshot& input) {
  input.typed.back() = '\0';
  repair(input.focused);
  for (input::PadState& pad : input.pads) repair(pad.connected);
  for (input::Touch& finger : input.touches)
    for (bool* flag : {&finger.down, &finger.went_down, &finger.went_up}) repair(*flag);
}

// Sets one byte of the input: "BYTE=VALUE".
static void set_byte(input::Snapshot& input, const std::string& word) {
  std::size_t place = 0;
  int value = 0;
  char equals = 0;
  std::istringstream(word) >> place >> equals >> value;
  if (equals != '=' || place >= sizeof input) throw std::runtime_error("a bad change \"" + word + "\"");
  reinterpret_cast<unsigned char*>(&input)[place] = static_cast<unsigned char>(value);
}

// Reads what follows the number of a frame: the changes of its input, or the hash of all places.
static void read_frame(const std::string& number, std::istream& line, Playback& playback) {
  std::int64_t frame = 0;
  if (!(std::istringstream(number) >> frame)) throw std::runtime_error("\"" + number + "\" is no frame");
  if (line.eof()) throw std::runtime_error("nothing follows the frame \"" + number + "\"");
  playback.ends_at = frame;
  input::Snapshot input = playback.changes.empty() ? input::Snapshot() : playback.changes.back().input;
  for (std::string word; line >> word;) {
    if (word == "world") {
      line >> playback.world_hashes[frame];
      return;
    }
    set_byte(input, word);
  }
  repair(input);
  playback.changes.push_back({frame, input});
}

// Reads all lines after the first, and writes the player's files into `folder`.
static Playback read_run(std::istream& in, const files::Path& folder) {
  Playback playback;
  for (std::string text; std::getline(in, text);) {
    std::istringstream line(text);
    std::string word;
    line >> word;
    if (word == "seed") line >> playback.seed;
    else if (word == "date") line >> playback.date.year >> playback.date.month >> playback.date.day;
    else if (word == "file") read_saved_file(line, in, folder);
    else if (word == "input") playback.has_input = true;
    else read_frame(word, line, playback);
  }
  return playback;
}

void play(const files::Path& file) {
  stop();  // closes a recording, which may be this file
  std::ifstream in(file, std::ios::binary);
  if (!in) throw std::runtime_error(file.string() + ": " + std::strerror(errno));
  if (!begins_with(in, first_line() + '\n')) throw std::runtime_error(file.string() + " is no run of this version of the game");
  Playback playback = read_run(in, files::use_empty_save_folder());
  if (!playback.has_input) throw std::runtime_error(file.string() + " ends before its first frame");
  begin(playback.seed, playback.date);
  run.playback = std::move(playback);
}

// ---- Frame by frame ----------------------------------------------------------------------------

static void compare_worlds(Playback& playback) {
  auto written = playback.world_hashes.find(run.frame);
  if (written == playback.world_hashes.end() || written->second == hash_of_world()) return;
  log_fault("the run differs from the recorded one since frame " +
            std::to_string(std::max<std::int64_t>(run.frame - second, 0)) + " or a little later");
  playback.world_hashes.clear();  // one report is enough
}

static input::Snapshot read_input(Playback& playback) {
  compare_worlds(playback);
  const bool has_more = playback.next_change < playback.changes.size();
  if (!has_more || playback.changes[playback.next_change].frame != run.frame) return run.last;
  ++playback.next_change;
  return playback.changes[playback.next_change - 1].input;
}

input::Snapshot next(const input::Snapshot& person) {
  if (!run.recording && !run.playback) return person;
  files::finish();  // otherwise the speed of the disk decides in which frame a file arrives
  if (run.recording) write_frame(run.recording->out, person);
  run.last = run.playback ? read_input(*run.playback) : person;
  ++run.frame;
  return run.last;
}

void stop() { run = {}; }
bool over() { return run.playback && run.frame > run.playback->ends_at; }

}  // namespace replay
