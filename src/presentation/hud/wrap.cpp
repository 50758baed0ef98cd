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

// Finds the last blank at which the line may break. A blank between two buttons, as in "[U] [T]", does not count.
// `next` is the text after the line.
static std::size_t last_gap(std::string_view line, std::string_view next) {
  const auto is_between_buttons = [&](std::size_t blank) {
    const std::string_view after = blank + 1 < line.size() ? line.substr(blank + 1) : next;
    return blank > 0 && line[blank - 1] == ']' && after.starts_with('[');
  };
  std::size_t blank = line.rfind(' ');
  while (blank != line.npos && is_between_buttons(blank)) blank = line.rfind(' ', blank - 1);
  return blank;
}

std::string scr_separate_text(std::string_view text, const draw::Font* font, double width) {
  draw::pen.font = font;
  const double widest = width - draw::text_width("a");  // a letter's width always stays free
  std::string lines;
  std::size_t last_begin = 0;  // where the last line begins
  const auto last_line = [&] { return std::string_view(lines).substr(last_begin); };
  const auto is_too_wide = [&] { return scr_text_arr_size(scr_compile_icon_text(last_line())).x > widest; };
  const auto break_at_last_gap = [&] {
    const std::size_t blank = last_gap(last_line(), text);
    if (blank == std::string_view::npos) return;
    lines[last_begin + blank] = '\n';
    last_begin += blank + 1;
  };
  const auto break_before = [&](std::size_t piece) {
    lines.insert(piece, "\n");
    last_begin = piece + 1;
  };

  while (!text.empty()) {
    const std::size_t piece = lines.size();  // where the new piece begins
    lines += take_piece(text);
    if (lines.back() == '\n') last_begin = lines.size();
    if (!is_too_wide()) continue;

    break_at_last_gap();
    const bool is_long_word = piece > last_begin && is_too_wide();
    if (is_long_word) break_before(piece);
  }
  return lines;
}
