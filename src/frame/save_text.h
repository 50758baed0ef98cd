#pragma once
// The text of a save file: how it ends, and what can be saved of a damaged one.

#include <optional>
#include <string>

#include "engine/files.h"

// Adds the zero byte with which every save file ends: it shows that the file is whole.
std::string with_end_mark(const std::string& text);
bool is_whole_save(std::string_view text);          // it ends well, and holds nothing that no save holds
std::string readable_part(std::string_view text);  // of a damaged file. Question marks stand for what is no text

struct SaveText {
  enum Condition {
    whole,
    repaired,  // the file was damaged. It has been copied, and is to be replaced by `ini`
    unusable,  // the game must not play with it, nor write over the file
  };
  Ini ini;
  Condition condition = whole;
  std::optional<std::string> message;  // tells the player what is wrong, if anything is
};
// Only a missing file means a new game. An unreadable file stays as it is: its disk may be back tomorrow. Of a damaged
// file, as much as can be read is used.
SaveText read_save_text(const files::Path& path, const files::Text& file);

// Tells the player of a file and, if it is kept under another name, of that name.
std::string message_about(const files::Path& path, std::string_view key, const files::Path& kept_as = {});
