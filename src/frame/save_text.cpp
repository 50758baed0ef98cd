#include "frame/save_text.h"

#include <utility>

#include "engine/utf8.h"
#include "frame/languages.h"
#include "frame/texts.h"

std::string with_end_mark(const std::string& text) { return text + '\0'; }

// A whole file has one zero byte, at its end. Some text editors add a line break after it.
static bool ends_well(std::string_view text) {
  const std::size_t end = text.find('\0');
  return end != text.npos && (end + 1 == text.size() || text.substr(end + 1) == "\n");
}

// No save holds control characters, which are written as codes, nor broken letters.
static bool is_garbage(char32_t letter) {
  return letter == utf8::damaged || (letter < ' ' && letter != '\n' && letter != '\r' && letter != '\t');
}

std::string readable_part(std::string_view text) {
  std::string readable;
  for (std::string_view rest = text.substr(0, text.find('\0')); !rest.empty();) {
    const std::string_view before = rest;
    const bool garbage = is_garbage(utf8::next_letter(rest));
    readable += garbage ? "?" : before.substr(0, before.size() - rest.size());
  }
  return readable;
}

bool is_whole_save(std::string_view text) {
  return ends_well(text) && text.starts_with(readable_part(text));
}

// True if a text has whole lines, and lacks only the zero byte at its end. A text editor has dropped that, or the file
// was cut off between two lines.
static bool lacks_only_its_end(const std::string& text, const Ini& ini) {
  const bool has_whole_lines = ini.fault().empty() && text.ends_with('\n');
  return !ini.empty() && has_whole_lines && text.find('\0') == text.npos;
}

// Keeps a damaged file under another name. The text of the result is that name. A file with content also stays in its
// place, until the game writes over it what could be read.
static files::Text keep_damaged(const files::Path& path, bool has_content) {
  const files::Job aside = has_content ? files::keep_copy(path) : files::keep_aside(path);
  files::finish();
  return aside.result();
}

std::string message_about(const files::Path& path, std::string_view key, const files::Path& kept_as) {
  return embed_value_string(lang_get_value_newline(key), {path.filename().string(), kept_as.filename().string()});
}

// Keeps a damaged file, and returns what could be read of it.
static SaveText rescued(const files::Path& path, const std::string& text, Ini ini) {
  const bool has_content = !ini.empty(), lacks_end = lacks_only_its_end(text, ini);
  complain(path.string(), lacks_end ? " has no proper end" : " is damaged");
  const files::Text kept = keep_damaged(path, has_content);
  if (kept.found != files::Found::whole) {  // playing on would write over the only copy
    complain(kept.fault);
    return {.ini = std::move(ini),
            .condition = SaveText::unusable,
            .message = message_about(path, "save_not_rescued")};
  }
  complain(path.string(), " is kept as ", kept.text);
  const std::string message = message_about(path, lacks_end ? "save_edited" : "save_damaged", kept.text);
  if (!has_content) return {.ini = {}, .condition = SaveText::unusable, .message = message};
  return {.ini = std::move(ini), .condition = SaveText::repaired, .message = message};
}

SaveText read_save_text(const files::Path& path, const files::Text& file) {
  Ini ini(readable_part(file.text));
  if (file.found == files::Found::missing) return {.ini = std::move(ini)};
  if (file.found == files::Found::unreadable) {
    complain(file.fault);
    return {.ini = std::move(ini),
            .condition = SaveText::unusable,
            .message = message_about(path, "save_unreadable")};
  }
  if (!ini.fault().empty()) complain(path.string(), ", ", ini.fault());
  const bool is_readable = !ini.empty() || ini.fault().empty();  // also without a key: all may have been erased
  const bool is_whole = is_whole_save(file.text) && is_readable;
  return is_whole ? SaveText{.ini = std::move(ini)} : rescued(path, file.text, std::move(ini));
}
