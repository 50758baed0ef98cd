#pragma once
// The player's files on their way to the disk, and the small ones beside the saves, such as "mods.ini".
//
//   Ini mods = read_own_ini("mods.ini").value_or(Ini());
//   write_own_ini("mods.ini", mods);

#include <optional>
#include <string>
#include <vector>

#include "engine/files.h"

// The newest text of a file, until it is on the disk. A text that the disk refuses is tried again every second.
class UnwrittenText {
 public:
  void replace(std::string newer_text) { text_ = std::move(newer_text), waiting_ = true; }
  void start_writing(const files::Path& path);
  void retry_later();
  void retry_now() { refused_ = false, retry_in_ = 0; }
  void take_result();  // learns how a write has ended; logs a failure
  void next_frame();   // takes the result, or counts down to the next try

  const std::string& text() const { return text_; }
  bool is_due() const { return waiting_ && !job_ && retry_in_ == 0; }  // to be written now
  bool is_being_written() const { return static_cast<bool>(job_); }
  bool refused() const { return refused_; }  // the disk did not take it the last time
  bool on_disk() const { return !waiting_ && !job_; }

 private:
  std::string text_;
  bool waiting_ = true;  // the write of `text_` has yet to begin
  bool refused_ = false;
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
std::vector<UnwrittenText*> unwritten_small_files();
