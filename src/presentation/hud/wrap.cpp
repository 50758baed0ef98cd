#include "presentation/hud/wrap.h"

#include "engine/utf8.h"
#include "presentation/hud/icon_text.h"

// Takes the next piece that must not be split: a letter, of one or more bytes, or a code such as "[J]" or "{s}".
static std::string_view take_piece(std::string_view& text) {
  const std::string_view before = text;
  const bool is_code = text.size() >= icon_code_length && (text[0] == '[' || text[0] == '{');
  if (is_code) text.remove_prefix(icon_code_length);
  else utf8::next_letter(text);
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

// A text that is being broken into lines. New pieces are added to its last line.
struct BrokenText {
  std::string lines;
  std::size_t line_begin = 0;  // of the last line

  std::string_view last_line() const { return std::string_view(lines).substr(line_begin); }
  double last_width() const { return scr_text_arr_size(scr_compile_icon_text(last_line())).x; }
  // `rest` is the text that will follow.
  void break_at_last_gap(std::string_view rest) {
    const std::size_t blank = last_gap(last_line(), rest);
    if (blank == std::string_view::npos) return;
    lines[line_begin + blank] = '\n';
    line_begin += blank + 1;
  }
  void break_before(std::size_t letter) {
    lines.insert(letter, "\n");
    line_begin = letter + 1;
  }
};

std::string scr_separate_text(std::string_view text, const draw::Font* font, double width) {
  draw::pen.font = font;
  const double widest = width - draw::text_width("a");  // a letter's width always stays free
  BrokenText broken;
  while (!text.empty()) {
    const std::size_t piece_begin = broken.lines.size();
    broken.lines += take_piece(text);
    if (broken.lines.back() == '\n') broken.line_begin = broken.lines.size();
    if (broken.last_width() <= widest) continue;

    broken.break_at_last_gap(text);
    const bool is_long_word = piece_begin > broken.line_begin && broken.last_width() > widest;
    if (is_long_word) broken.break_before(piece_begin);
  }
  return broken.lines;
}
