#pragma once
// Files: the game's own data, which is only read, and the player's, which is never lost.
//
//   files::Job job = files::write(files::save_folder() / "saves/saveData1.ini", text);
//   if (job.done()) ...                      in a later frame
//   Ini ini(text); ini.set("Game", "percent", 12); text = ini.text();

#include <cstdint>
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace files {
using Path = std::filesystem::path;

// Where the game's data lies, whatever the working directory. `data("lang/english.txt")`
Path data(std::string_view name);

// The system's place for this player's files. Tests set an empty one.
Path save_folder();
void set_save_folder(Path folder);
Path use_empty_save_folder();  // emptied anew at each call, and gone when the program ends: for a replay, for a picture

std::vector<Path> list(const Path& folder, std::string_view ending);  // plain files, sorted by name

enum class Found { whole, missing, unreadable };  // an empty file is whole, with an empty text
struct Text {
  Found found = Found::missing;
  std::string text;
  std::string fault;  // of an unreadable one, in words
};
Text read(const Path& file);

// Work off the main thread. Its result is there from some later frame on.
class Job {
 public:
  struct State;
  Job() = default;
  explicit Job(std::shared_ptr<State> state) : state_(std::move(state)) {}
  explicit operator bool() const { return state_ != nullptr; }
  bool done() const;
  const Text& result() const;  // of a read; of a write: whole or unreadable

 private:
  std::shared_ptr<State> state_;
};

// Written beside the old file, flushed, renamed over it, and the folder flushed: at any moment there
// is a whole old or a whole new file. What is a link stays one; what is write-protected is left alone.
Job write(Path file, std::string text);
Job read_later(Path file);
// Of a damaged file, so that it is not lost. The result's text is its new name.
Job keep_aside(Path file);  // renames it
Job keep_copy(Path file);   // leaves it where it is, until a repaired one has replaced it. Again: the same copy
Job remove_later(Path file);
void finish();  // waits for everything asked for so far

// Keeps other running programs from what the file stands for, until it is let go or this program ends in
// whatever way. Where the disk knows no locks, everybody gets it.
class Lock {
 public:
  static std::unique_ptr<Lock> take(const Path& file);  // nothing: somebody else holds it
  ~Lock();
  Lock(const Lock&) = delete;

 private:
  explicit Lock(int handle) : handle_(handle) {}
  int handle_;
};

}  // namespace files

// An ini document: sections in square brackets, `key="value"` lines. Numbers and texts read back
// equal, whatever characters they hold. What it does not understand it keeps. A zero byte ends it.
// A value that is passed around, quick to read from.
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
  void set(const Ini& newer);  // all that it holds
  void erase(std::string_view section, std::string_view key);
  void erase(std::string_view section);

  std::string text() const;
  bool empty() const;  // no section holds a key
  const std::string& fault() const { return fault_; }  // "line 12: ..." of the first line only kept; or nothing

 private:
  struct Line {
    std::string key;    // empty for a line that is only kept
    std::string value;  // or the whole line
  };
  struct Section {
    std::string name;
    std::vector<Line> lines;
  };
  std::vector<Section> sections_;  // lines before any section stand in one without a name
  std::string fault_;
};

// A fault reaches the terminal, the same one once. The debug log does only after `show_debug_log`. Whoever
// listens (a test, a tool) hears every line of both, or every fault.
void log_line(std::string_view fault);
void debug_line(std::string_view line);
void show_debug_log(bool shown);
void set_log_listener(void (*listener)(std::string_view line), bool faults_only = false);
