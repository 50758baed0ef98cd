#pragma once
// Files: the game's own data, which is only read, and the player's, which is never lost.
//
//   files::Job job = files::write(files::save_folder() / "saves/saveData1.ini", text);
//   if (job.done()) ...                      in a later frame
//
//   Ini ini(text);
//   ini.set("Game", "percent", 12);
//   text = ini.text();

#include <cstdint>
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace files {
using Path = std::filesystem::path;

// The path of one of the game's own files, whatever the working directory: `data("lang/english.txt")`
Path data(std::string_view name);

// The folder for the player's files. Tests set an empty one.
Path save_folder();
void set_save_folder(Path folder);
Path use_empty_save_folder();  // for replays and pictures; emptied at each call, deleted at the end

std::vector<Path> list(const Path& folder, std::string_view ending);  // plain files, sorted by name

enum class Found { whole, missing, unreadable };  // an empty file is whole, with an empty text
struct Text {
  Found found = Found::missing;
  std::string text;
  std::string fault;  // why it is unreadable
};
Text read(const Path& file);

// Work that is done on another thread. Its result is there in some later frame.
class Job {
 public:
  struct State;
  Job() = default;
  explicit Job(std::shared_ptr<State> state) : state_(std::move(state)) {}
  explicit operator bool() const { return state_ != nullptr; }
  bool done() const;
  const Text& result() const;  // the text that was read; `found` is unreadable if the work failed

 private:
  std::shared_ptr<State> state_;
};

// Writes a new file beside the old one, then renames it over the old one: even a power cut leaves one of
// them whole. A link stays a link, and a write-protected file is left alone.
Job write(Path file, std::string text);
Job read_later(Path file);
// These keep a damaged file from being lost. The text of the result is the name under which it is kept.
Job keep_aside(Path file);  // renames the file
Job keep_copy(Path file);   // leaves the file in place and makes a copy, unless there is an equal one
Job remove_later(Path file);
void finish();  // waits until all jobs are done

// A lock that only one running program can hold. It ends with this object, or with the program, even if
// that crashes. On a disk without locks every program gets it.
class Lock {
 public:
  static std::unique_ptr<Lock> take(const Path& file);  // nullptr if another program holds it
  ~Lock();
  Lock(const Lock&) = delete;

 private:
  explicit Lock(int handle) : handle_(handle) {}
  int handle_;
};

}  // namespace files

// An ini document: sections in square brackets, `key="value"` lines. Numbers and texts read back
// equal, whatever characters they hold. Lines that it does not understand are kept. A zero byte ends it.
class Ini {
 public:
  Ini() = default;
  explicit Ini(std::string_view text);

  bool has(std::string_view section, std::string_view key) const;
  double number(std::string_view section, std::string_view key, double otherwise = 0) const;
  int whole(std::string_view section, std::string_view key, int otherwise = 0) const;  // without its fraction
  std::string text(std::string_view section, std::string_view key, std::string_view otherwise = "") const;
  bool flag(std::string_view section, std::string_view key, bool otherwise = false) const {
    return number(section, key, otherwise) != 0;
  }

  void set(std::string_view section, std::string_view key, double value);
  void set(std::string_view section, std::string_view key, int value) { set(section, key, double(value)); }
  void set(std::string_view section, std::string_view key, bool value) { set(section, key, double(value)); }
  void set(std::string_view section, std::string_view key, std::string_view value);
  void set(std::string_view section, std::string_view key, const char* value) {
    set(section, key, std::string_view(value));
  }
  void set(const Ini& newer);  // every value of `newer`
  void erase(std::string_view section, std::string_view key);
  void erase(std::string_view section);

  std::string text() const;
  bool empty() const;  // no section holds a key
  const std::string& fault() const { return fault_; }  // "line 12: ..." for the first line not understood; or empty

 private:
  struct Line {
    std::string key;    // empty for a comment or a line that is not understood
    std::string value;  // without a key: the whole line
  };
  struct Section {
    std::string name;
    std::vector<Line> lines;
  };
  void read_line(std::string_view line, int number);

  std::vector<Section> sections_;  // lines before any section stand in one without a name
  std::string fault_;
};

// The log goes to the terminal: each fault once, lines for debugging only after `show_debug_log`. A listener
// (a test, a tool) gets every fault each time, and every line for debugging unless it wants faults only.
void log_line(std::string_view fault);
void debug_line(std::string_view line);
void show_debug_log(bool shown);
void set_log_listener(void (*listener)(std::string_view line), bool faults_only = false);
