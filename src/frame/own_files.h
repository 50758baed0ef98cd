#pragma once
// The player's files: the saves, the options, and small ones such as "mods.ini". Somebody else may change them while the
// game runs: a second window, a sync between two machines, the player himself.
//
//   Ini mods = read_own_ini("mods.ini").value_or(Ini());
//   write_own_ini("mods.ini", mods);

#include <optional>
#include <string>
#include <vector>

#include "engine/files.h"

// One of these files, for as long as the game runs. A text that the disk refuses is tried again every second.
class OwnFile {
 public:
  enum Content {
    game,      // only one window plays it. What somebody else has put in its place is kept as a copy
    settings,  // of all windows. Each writes only what it has changed
  };

  void has_been_read(std::string text);  // the game goes on from this text, which is that of the disk
  void replace(std::string newer_text) { text_ = std::move(newer_text), waiting_ = true; }
  void start_writing(const files::Path& path, Content content);
  void retry_later(std::string fault);
  void retry_now() { fault_.clear(), retry_in_ = 0; }
  files::Path take_result();  // learns how a write has ended, and logs a failure. Returns the copy, if one was kept
  files::Path next_frame();   // takes the result, or counts down to the next try

  const std::string& text() const { return text_; }         // the newest one
  const std::string& known_text() const { return known_; }  // the last one that was read, or written
  bool is_due() const { return waiting_ && !job_ && retry_in_ == 0; }  // to be written now
  bool is_being_written() const { return static_cast<bool>(job_); }
  bool refused() const { return !fault_.empty(); }     // the disk did not take it the last time
  const std::string& fault() const { return fault_; }  // why
  bool on_disk() const { return !waiting_ && !job_; }

 private:
  std::string text_, known_;
  std::string tried_;     // the text of the last write. Even if that has failed, it may have reached the disk
  bool waiting_ = false;  // the write of `text_` has yet to begin
  std::string fault_;
  int retry_in_ = 0;  // frames until it is tried again
  files::Job job_;    // the write that is under way
};

std::optional<Ini> read_own_ini(const std::string& name);  // the newest text; nullopt if there is no such file
void write_own_ini(const std::string& name, const Ini& ini);

// The place of a number: {"mods.ini", "CONFIG", "screenmode"}
struct IniPlace {
  std::string_view file, section, key;
};
// A number from a file that the player may have edited. A number outside the limits counts as missing, and is logged
// with its place.
double number_within(double min, double max, const Ini& ini, const IniPlace& place, double otherwise);

// For the save store, which looks after the small files, too:
void write_small_files();      // once a frame
void write_small_files_now();  // all at once, whatever they wait for
std::vector<OwnFile*> unwritten_small_files();
