#include "engine/audio/sounds.h"

#include <algorithm>
#include <cctype>
#include <functional>
#include <map>

namespace audio {

static std::filesystem::path folder;
static std::map<std::string, int, std::less<>> numbers;  // of the sounds, by their names

std::filesystem::path path(const File& file) { return folder / (file.name + ".ogg"); }

void complain(File& file, const char* fault) {
  if (file.complained) return;
  file.complained = true;
  complaints.push_back(file.name + ": " + fault);
}

// Takes the lock only to look and to note. `load_sounds` does not hold it besides, so the game never waits for the file
// that is read there. All other callers hold it throughout.
void read_header(File& file) {
  {
    Locked locked(voices_lock);
    if (file.has_header || !file.exists) return;
  }
  SoundReader reader(path(file));
  Locked locked(voices_lock);
  file.has_header = true;
  file.shape = reader.shape();
  file.notes = reader.notes();
  if (!file.shape.frames) complain(file, "the sound file is damaged");
}

File& file_to_play(Sound sound) {
  File& file = files[sound.number()];
  read_header(file);
  if (!file.exists && sound && !folder.empty()) complain(file, "there is no such sound file");
  return file;
}

Sound sound_named(std::string_view name) {
  Locked locked(voices_lock);
  const auto found = numbers.find(name);
  if (found != numbers.end()) return Sound(found->second);
  const int number = static_cast<int>(files.size());
  files.push_back({.name = std::string(name)});
  numbers.emplace(name, number);
  return Sound(number);
}

const std::string& name(Sound sound) {
  Locked locked(voices_lock);
  return files[sound.number()].name;
}

bool has_file(Sound sound) {
  Locked locked(voices_lock);
  return files[sound.number()].exists;
}

double length(Sound sound) {
  Locked locked(voices_lock);
  File& file = files[sound.number()];
  read_header(file);
  return file.shape.frames ? double(file.shape.frames) / file.shape.rate : 0;
}

// Whether a note of a file is that of a key, such as "title=". Some encoders write the key in capitals.
static bool has_key(std::string_view note, std::string_view key) {
  const auto capital = [](unsigned char letter) { return std::toupper(letter); };
  return std::ranges::equal(note.substr(0, key.size()), key, {}, capital, capital) &&
         note.substr(key.size()).starts_with('=');
}

std::string note(Sound sound, std::string_view key) {
  Locked locked(voices_lock);
  File& file = files[sound.number()];
  read_header(file);
  for (const std::string& line : file.notes)
    if (has_key(line, key)) return line.substr(key.size() + 1);
  return {};
}

void set_folder(const std::filesystem::path& new_folder) {
  close();
  folder = new_folder;
  for (File& file : files) file = {.name = file.name};  // all else was read from the old folder
  std::error_code missing;
  for (const auto& entry : std::filesystem::directory_iterator(folder, missing)) {
    if (entry.path().extension() != ".ogg") continue;
    const Sound sound = sound_named(entry.path().stem().string());
    files[sound.number()].exists = true;
  }
}

}  // namespace audio
