#include "frame/own_files.h"

#include <cmath>
#include <map>

#include "frame/save_text.h"
#include "frame/texts.h"

// ---- One file ----------------------------------------------------------------------------------

void OwnFile::has_been_read(std::string text) {
  text_ = known_ = tried_ = std::move(text);
  waiting_ = false;
}

// Adds to a text of the disk what has changed in this window. If that text is gone or damaged, all that this window
// knows is added.
static files::Revision with_changes(const std::string& there, const std::string& before, const std::string& after) {
  const bool has_end_mark = after.ends_with('\0');
  const bool is_usable = has_end_mark ? is_whole_save(there) : !there.empty();
  Ini settings(is_usable ? there : readable_part(there));
  settings.add_changes(Ini(is_usable ? before : ""), Ini(after));
  const std::string text = settings.text();
  const bool is_new_damage = !is_usable && there != before && !there.empty();
  return {.text = has_end_mark ? with_end_mark(text) : text, .keeps_copy = is_new_damage};
}

void OwnFile::start_writing(const files::Path& path, Content content) {
  // The last write may still be under way. It ends before this one begins, and `tried` is the text that it writes.
  const auto revise = [content, text = text_, known = known_, tried = tried_, last = job_](const files::Text& there) {
    const bool tried_is_written = last.done() && last.result().found == files::Found::whole;
    if (content == settings) return with_changes(there.text, tried_is_written ? tried : known, text);
    const bool is_foreign = there.text != known && there.text != tried && !there.text.empty();
    return files::Revision{.text = text, .keeps_copy = is_foreign};
  };
  job_ = files::rewrite(path, revise);
  tried_ = text_;
  waiting_ = false;
}

void OwnFile::retry_later(std::string fault) {
  fault_ = std::move(fault);
  waiting_ = true;
  constexpr int a_second = 60;  // frames
  retry_in_ = a_second;
}

files::Path OwnFile::take_result() {
  if (!job_.done()) return {};
  const files::Text result = job_.result();
  const bool is_written = result.found == files::Found::whole;
  job_ = {};
  fault_.clear();
  trace("Save status: ", is_written, ", error: ", result.fault);  // the status is 1 or 0
  if (is_written) {
    known_ = tried_;
    return result.text;
  }
  complain(result.fault);
  retry_later(result.fault);
  return {};
}

files::Path OwnFile::next_frame() {
  files::Path copy = take_result();
  if (retry_in_ > 0) --retry_in_;
  return copy;
}

// ---- The small files ---------------------------------------------------------------------------

// By name. The save store does not hold them, because a setting that restarts the game ends the store.
static std::map<std::string, OwnFile> small_files;

static files::Path small_path(const std::string& name) { return files::save_folder() / name; }

std::optional<Ini> read_own_ini(const std::string& name) {
  OwnFile& file = small_files[name];
  files::finish();  // the last write may still be under way
  file.take_result();
  if (!file.on_disk()) return Ini(file.text());
  const files::Text there = files::read(small_path(name));
  if (there.found == files::Found::unreadable) complain(name, ": ", there.fault);
  file.has_been_read(there.text);
  return there.found == files::Found::whole ? std::optional(Ini(there.text)) : std::nullopt;
}

void write_own_ini(const std::string& name, const Ini& ini) {
  OwnFile& file = small_files[name];
  file.replace(ini.text());
  file.start_writing(small_path(name), OwnFile::settings);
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
    if (file.is_due()) file.start_writing(small_path(name), OwnFile::settings);
  }
}

void write_small_files_now() {
  for (auto& [name, file] : small_files)
    if (!file.on_disk()) file.start_writing(small_path(name), OwnFile::settings);
}

std::vector<OwnFile*> unwritten_small_files() {
  std::vector<OwnFile*> found;
  for (auto& [name, file] : small_files)
    if (!file.on_disk()) found.push_back(&file);
  return found;
}
