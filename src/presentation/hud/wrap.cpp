#include "presentation/hud/wrap.h"

#include "engine/draw/letters.h"
#include "presentation/hud/icon_text.h"

// Takes the next piece that must not be split: a letter, of one or more bytes, or a code such as "[J]" or "{s}".
static std::string_view take_piece(std::string_view& text) {
  const std::string_view before = text;
  if (text.size() >= 3 && (text[0] == '[' || text[0] == '{')) text.remove_prefix(3);
  else draw::next_letter(text);
  return before.substr(0, before.size() - text.size());
}

// Finds the last blank at which a line may break. A blank between two buttons, as in "[U] [T]", does not count. `next`
// is the text after the line.
static std::size_t last_gap(const std::string& line, std::string_view next) {
  std::size_t blank = line.rfind(' ');
  for (; blank != line.npos && blank > 0 && line[blank - 1] == ']'; blank = line.rfind(' ', blank - 1)) {
    const bool ends = blank + 1 == line.size();
    if ((ends ? next.substr(0, 1) : std::string_view(line).substr(blank + 1, 1)) != "[") break;
  }
  return blank;
}

std::string scr_separate_text(std::string_view text, const draw::Font* font, double width) {
  draw::pen.font = font;
  const double room = width - draw::text_width("a");
  std::string lines;
  std::size_t line = 0;  // where the last line begins
  const auto too_wide = [&] {
    return scr_text_arr_size(scr_compile_icon_text(std::string_view(lines).substr(line))).x > room;
  };
  while (!text.empty()) {
    const std::size_t piece = lines.size();
    lines += take_piece(text);
    if (lines.back() == '\n') line = lines.size();
    if (!too_wide()) continue;
    if (const std::size_t blank = last_gap(lines, text); blank != lines.npos && blank >= line) {
      lines[blank] = '\n';
      line = blank + 1;
    }
    if (piece > line && too_wide()) {
      lines.insert(piece, "\n");
      line = piece + 1;
    }
  }
  return lines;
}
