// The text of the older HUD: what it takes over from the usual HUD, and how the text moves and is drawn.

#include <algorithm>
#include <utility>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "presentation/watchers/older_hud.h"

static void replace_all(std::string& text, std::string_view code, const std::string& word) {
  std::size_t at = text.find(code);
  while (at != text.npos) {
    text.replace(at, code.size(), word);
    at = text.find(code, at + word.size());
  }
}

// The text of a tip in capitals, with words in place of its icons.
static std::string shouted(std::string text) {
  static constexpr struct {
    const char *code, *key;  // without a key the code is left out
  } words[] = {{"{s}", nullptr},          {"{u}", nullptr},           {"/", nullptr},
               {"[U]", "control_up"},     {"[D]", "control_down"},    {"[L]", "control_left"},
               {"[R]", "control_right"},  {"[F]", "shout_forwards"},  {"[B]", "shout_backwards"},
               {"[G]", "control_slap"},   {"[M]", "control_attack"},  {"[J]", "control_jump"},
               {"[S]", "control_shoot"},  {"[T]", "control_taunt"},   {"[g]", "shout_groundpound"},
               {"[s]", "shout_superjump"}};
  for (const auto& [code, key] : words) replace_all(text, code, key ? lang_get_value(key) : "");
  return in_capitals(std::move(text));
}

// Shouts the tips of the usual HUD. The one that counts hurts is left out: this HUD has its own text for them.
void obj_oldhud::take_over_tips() {
  for (auto& tip : all<obj_transfotip>()) {
    if (!tip.counts_hurts) tv_shout(shouted(tip.text), for_news);
    destroy(tip);
  }
}

// The text rises into the picture, and sinks out of it again.
void obj_oldhud::move_text(obj_tv& tv) {
  constexpr double in_place = 500, at_the_edge = 600, out_of_sight = 800;
  if (tv.showtext) {
    yi = std::max(std::min(yi, at_the_edge) - 5, in_place);
  } else if (yi < out_of_sight) {
    ++yi;
  } else {
    tv.message.clear();
  }
}

void obj_oldhud::break_lines(const std::string& message) {
  constexpr int margins = 80;
  const draw::With with({.font = lang_get_font("bigfont")});
  lines.clear();
  std::string line;
  for (const std::string& word : string_split(message, ' ')) {
    const std::string longer = line.empty() ? word : line + ' ' + word;
    const bool fits = line.empty() || draw::text_width(longer) <= draw::width() - margins;
    if (!fits) lines += line + '\n';
    line = fits ? longer : word;
  }
  lines += line;
}

void obj_oldhud::draw_text() const {
  constexpr int lower_edge = 32;  // pixels below `yi`
  const int tremble = chance_of_looks.whole(-1, 1);
  const double x = (draw::width() - screen_width) / 2.0 + xi + tremble;
  const double y = draw::height() - screen_height + yi + lower_edge;
  const draw::With with({.font = lang_get_font("bigfont"), .align_x = draw::Align::centre,
                         .align_y = draw::Align::bottom});
  draw::text(x, y, lines);
}
