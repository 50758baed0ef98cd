#pragma once
// What is known of each sound's file. Two threads besides the game's own use it: one loads the sounds (loading.cpp),
// and one mixes them (playback.cpp).

#include <deque>
#include <filesystem>
#include <mutex>
#include <stop_token>
#include <string>
#include <vector>

#include "engine/audio.h"
#include "engine/audio/sound_file.h"

namespace audio {

struct File {
  std::string name;         // the sound's: without folder and ending
  bool exists = false;      // in the folder of `set_folder`
  bool has_header = false;  // `shape` and `notes` are read
  bool complained = false;  // one complaint a file is enough
  SoundShape shape;
  std::vector<std::string> notes;
  std::vector<std::int16_t> samples;  // of an effect, once it has been decoded
};

// Guards the files, the complaints and the voices. A function that holds it may call another one that takes it, too.
inline std::recursive_mutex voices_lock;
using Locked = std::lock_guard<std::recursive_mutex>;

inline std::deque<File> files{File{}};       // by the sound's number; number 0 is no sound
inline std::vector<std::string> complaints;  // for the log, which only the main thread writes

std::filesystem::path path(const File& file);
void read_header(File& file);     // finds out its length and notes, once
File& file_to_play(Sound sound);  // reads its header, and complains if it is missing
void complain(File& file, const char* fault);
// Reads the headers of all sound files, then decodes the short ones, as many as there is memory for.
void load_sounds(const std::stop_token& stop);

}  // namespace audio
