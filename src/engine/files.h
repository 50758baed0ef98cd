#pragma once
// Files: the game's own data, which is only read, and the player's, which is never lost.
//
//   files::Job job = files::write(files::save_folder() / "saves/saveData1.ini", text);
//   if (job.done()) ...                      in a later frame

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ini.h"  // what most of the player's files hold
#include "engine/log.h"  // where faults of files are reported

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
Job remove_later(Path file);
// These keep a file from being lost. The text of the result is the name under which it is kept.
Job keep_aside(Path file);  // renames the file
Job keep_copy(Path file);   // leaves the file in place and makes a copy, unless there is an equal one

// What is to be written over a file that somebody else may have changed
struct Revision {
  std::string text;
  bool keeps_copy = false;  // of what stands there now
};
using Revise = std::function<Revision(const Text& there)>;
// Reads the file, asks `revise` on the other thread what to write in its place, and writes that. No other running game
// can write there in between. The text of the result is the name of the copy, if one was kept.
Job rewrite(Path file, Revise revise);

void finish();  // waits until all jobs are done

// A lock on a file, which only one running program can hold. It ends with this object, or with the program, even if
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
