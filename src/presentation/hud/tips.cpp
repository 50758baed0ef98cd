#include "presentation/hud/tips.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "presentation/hud/wrap.h"
#include "transformations/form.h"

DEFINE_KIND(obj_transfotip)

obj_transfotip* create_transformation_tip(std::string text, std::string_view key) {
  Ini& game = savesystem().ini_str;
  if (!key.empty() && game.flag("Tip", key)) return nullptr;
  destroy_all<obj_transfotip>();
  auto& tip = make<obj_transfotip>();
  tip.text = std::move(text);
  if (!key.empty()) game.set("Tip", key, 1);
  return &tip;
}

void obj_transfotip::create() {
  persistent = true;
  depth = -499;
  visible = false;
  alarms[appears] = 1;
  alarms[leaves] = 220;
}

// In as few lines as there must be, of about equal length
static std::string broken_evenly(std::string_view text, double width) {
  auto lines_of = [](std::string_view lines) { return std::ranges::count(lines, '\n'); };
  std::string lines = scr_separate_text(text, draw::pen.font, width);
  for (std::string narrower = lines; width > 0 && lines_of(narrower) == lines_of(lines); width -= 20) {
    lines = narrower;
    narrower = scr_separate_text(text, draw::pen.font, width);
  }
  return lines;
}

void obj_transfotip::alarm(int which) {
  if (which == leaves) fadeout = true;
  if (which != appears) return;
  visible = true;
  lay_out();
}

void obj_transfotip::lay_out() {
  const draw::With with({.font = lang_get_font("creditsfont")});
  text_arr = scr_compile_icon_text(broken_evenly(text, 400));
  text_size = scr_text_arr_size(text_arr);
}

bool obj_transfotip::is_outdated() {
  const auto* player = first<obj_player1>();
  const bool wears_it = player && wears(*player, traits::a_form);
  worn_ |= wears_it;
  return goes_with_form && worn_ && !wears_it;
}

void obj_transfotip::step() {
  if (growth(text_arr) != 0) lay_out();
  const bool waits = exists<Headline>() || somebody_speaks();
  if (waits && alarms[leaves].running()) alarms[leaves] = alarms[leaves].left() + 1;
  const bool outdated = is_outdated();
  fadeout |= outdated;
  if (waits || outdated) fade = Approach(fade, 0, 0.1);
  else fade = fadeout ? Approach(fade, 0, 0.01) : Approach(fade, 1, 0.05);
  if (fadeout && sunk_to(fade, 0)) destroy(*this);
}

void shade_caption(double middle, double top, double width, double height, double alpha) {
  const draw::With with({.colour = black, .alpha = 0.75 * alpha});
  draw::rectangle(std::floor(middle - width / 2) - 12, top - 6, width + 24, height + 12);
}

void draw_film_prompt(const IconText& text) {
  const draw::With with({.font = global.creditsfont.get()});
  const Point size = scr_text_arr_size(text);
  const double left = std::floor((draw::width() - size.x) / 2), top = draw::height() - 42;
  shade_caption(left + size.x / 2, top, size.x, size.y, 1);
  scr_draw_text_arr(left, top, text);
}

void obj_transfotip::draw_screen() {
  if (!global.option_hud && !global.options_open) return;  // those of the options are no text over the picture
  const double raised = global.panic && !exists<obj_ghostcollectibles>() ? 60 : 0;
  const double middle = draw::width() / 2.0, top = std::floor(draw::height() - 50 - raised - text_size.y);
  shade_caption(middle, top, text_size.x, text_size.y, fade);
  draw::pen.font = lang_get_font("creditsfont");
  scr_draw_text_arr(std::floor(middle - text_size.x / 2), top, text_arr, color, fade);
}
