#pragma once
// The player's files on their way to the disk, and the small ones beside the saves, such as "mods.ini".
//
//   Ini mods = read_own_ini("mods.ini").value_or(Ini());
//   write_own_ini("mods.ini", mods);

#include <optional>
#include <string>
#include <vector>

#include "engine/files.h"

// The newest text of a file, until it is on the disk. It waits, is written, and is taken or refused by the disk. A
// refused text is tried again every second.
struct UnwrittenText {
  std::string text;
  bool waiting = true;   // newer than what is being written
  bool refused = false;  // the disk did not take it
  int retry_in = 0;      // frames until it is tried again
  files::Job job;        // the write that is under way

  void start_writing(const files::Path& path);
  void retry_later();
  void take_result();  // of a write that has ended; logs a failure
  void next_frame();   // takes the result, or counts down to the next try

  bool on_disk() const { return !waiting && !job; }
  bool is_due() const { return waiting && !job && retry_in == 0; }
};

std::optional<Ini> read_own_ini(const std::string& name);  // the newest text; nullopt if there is no such file
void write_own_ini(const std::string& name, const Ini& ini);

// Where a number stands: {"mods.ini", "CONFIG", "screenmode"}
struct IniPlace {
  std::string_view file, section, key;
};
// A number from a file that the player may have edited. A number outside the limits counts as missing, and is logged
// with its place.
double number_within(double min, double max, const Ini& ini, const IniPlace& place, double otherwise);

// For the save store, which looks after the small files, too:
void write_small_files();  // once a frame
void write_small_files_now();  // all at once, whatever they wait for
std::vector<UnwrittenText*> unwritten_small_files();
