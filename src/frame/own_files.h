#pragma once
// The player's files on their way to the disk, and the small ones beside the saves, such as "mods.ini".
//
//   Ini mods = read_own_ini("mods.ini").value_or(Ini());
//   write_own_ini("mods.ini", mods);

#include <optional>
#include <string>
#include <vector>

#include "engine/files.h"

// The newest text of a file, until it is on the disk. A text that the disk refuses is offered again every second.
struct UnwrittenText {
  std::string text;
  bool waiting = true;   // newer than what is being written
  bool refused = false;  // the disk did not take it
  int retry_in = 0;      // frames until it is offered again
  files::Job job;        // the write that is under way

  void offer(const files::Path& path);  // begins to write it
  void retry_later();
  void take_result();  // of a write that has ended; logs a failure
  void go_on();        // once a frame: takes the result, or counts down to the next try

  bool on_disk() const { return !waiting && !job; }
  bool is_due() const { return waiting && !job && retry_in == 0; }
};

std::optional<Ini> read_own_ini(const std::string& name);  // the newest text; nullopt if there is no such file
void write_own_ini(const std::string& name, const Ini& ini);

// For the save store, which looks after the small files, too:
void write_small_files();  // once a frame
void offer_small_files();  // all at once, whatever they wait for
std::vector<UnwrittenText*> unwritten_small_files();
