#include "frame/own_files.h"

#include <cmath>
#include <map>

#include "frame/texts.h"

// ---- One text ----------------------------------------------------------------------------------

void UnwrittenText::start_writing(const files::Path& path) {
  job_ = files::write(path, text_);
  waiting_ = false;
}

void UnwrittenText::retry_later() {
  refused_ = waiting_ = true;
  constexpr int a_second = 60;  // frames
  retry_in_ = a_second;
}

void UnwrittenText::take_result() {
  if (!job_.done()) return;
  const files::Text result = job_.result();
  const bool is_written = result.found == files::Found::whole;
  job_ = {};
  refused_ = false;
  trace("Save status: ", is_written, ", error: ", result.fault);  // the status is 1 or 0
  if (is_written) return;
  complain(result.fault);
  retry_later();
}

void UnwrittenText::next_frame() {
  take_result();
  if (retry_in_ > 0) --retry_in_;
}

// ---- The small files ---------------------------------------------------------------------------

// The small files that are not on the disk yet, by name. The save store does not hold them, because a setting that
// restarts the game ends the store.
static std::map<std::string, UnwrittenText> small_files;

static files::Path small_path(const std::string& name) { return files::save_folder() / name; }

std::optional<Ini> read_own_ini(const std::string& name) {
  files::finish();  // the last write may still be under way
  if (auto file = small_files.find(name); file != small_files.end()) {
    file->second.take_result();
    if (!file->second.on_disk()) return Ini(file->second.text());
    small_files.erase(file);
  }
  const files::Text text = files::read(small_path(name));
  if (text.found == files::Found::unreadable) complain(name, ": ", text.fault);
  return text.found == files::Found::whole ? std::optional(Ini(text.text)) : std::nullopt;
}

void write_own_ini(const std::string& name, const Ini& ini) {
  UnwrittenText& file = small_files[name];
  file.replace(ini.text());
  file.start_writing(small_path(name));
}

double number_within(double min, double max, const Ini& ini, const IniPlace& place, double otherwise) {
  const auto& [file, section, key] = place;
  if (!ini.has(section, key)) return otherwise;
  const double no_number = std::nan("");  // lies within no limits
  const double value = ini.number(section, key, no_number);
  if (value >= min && value <= max) return value;
  complain(file, ": ", section, ", ", key, ": no such value: ", ini.text(section, key).substr(0, 40));
  return otherwise;
}

void write_small_files() {
  for (auto& [name, file] : small_files) {
    file.next_frame();
    if (file.is_due()) file.start_writing(small_path(name));
  }
  std::erase_if(small_files, [](const auto& entry) { return entry.second.on_disk(); });
}

void write_small_files_now() {
  for (auto& [name, file] : small_files) file.start_writing(small_path(name));
}

std::vector<UnwrittenText*> unwritten_small_files() {
  std::vector<UnwrittenText*> found;
  for (auto& [name, file] : small_files) found.push_back(&file);
  return found;
}
