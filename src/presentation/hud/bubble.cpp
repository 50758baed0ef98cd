#include "presentation/hud/bubble.h"

#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/wrap.h"

constexpr double text_borderpad = 32;   // from the screen's edges to the bubble
constexpr double text_contentpad = 16;  // from the bubble's edges to the text

static double width_on_screen() { return draw::width() - 2 * text_borderpad; }

void Bubble::say(std::string words) {
  replace(std::move(words));
  text_y = -height();  // just above the screen
}

void Bubble::replace(std::string words) {
  words_ = std::move(words);
  lay_out();
}

// Breaks the words into lines, and makes the panel as high as they are.
void Bubble::lay_out() {
  width_ = width_on_screen();
  text = scr_separate_text(words_, lang_get_font("tutorialfont"), width_ - 2 * text_contentpad);
  text_arr_ = scr_compile_icon_text(text);
  text_yscale_ = std::max(1.0, (draw::text_height(text) + 2 * text_contentpad) / bubble_spr->height);
}

void Bubble::step(bool wanted, bool forced_away) {
  // The width may have changed while a pause froze the speaker.
  const bool new_width = screensizer().justupdated || width_ != width_on_screen();
  const bool new_keys = growth_since_measured(text_arr_) != 0;
  if (new_width) say(words_);  // drops in again
  else if (new_keys) lay_out();
  wave_timer_ += 20;
  tex_x_ -= 0.5;
  switch (text_state) {
    case hidden:  // or on its way out
      text_y = Approach(text_y, -height(), forced_away ? 10 : 5);
      if (wanted && !forced_away) {
        text_state = dropping;
        text_vsp_ = 0;
      }
      break;
    case dropping:
      text_y += text_vsp_;
      if (text_vsp_ < 20) text_vsp_ += 0.5;
      if (text_y > text_borderpad) text_state = shown;
      break;
    case shown:
      text_y = Approach(text_y, text_borderpad, 2);
      if (!wanted || forced_away) text_state = hidden;
      break;
  }
}

void Bubble::draw() {
  const bool is_off_screen = text_state == hidden && text_y <= -height();
  if (!global.option_hud || is_off_screen) return;
  constexpr double sway_lasts = 2, bob_lasts = 4;  // seconds, from one side to the other and back
  const double sway = std::round(Wave(-5, 5, sway_lasts, 0, wave_timer_));
  const double left = text_borderpad + sway, top = std::round(text_y + Wave(-1, 1, bob_lasts, 0, wave_timer_));
  const double text_xscale = width_ / bubble_spr->width;

  const double left_rope = 2 * text_borderpad, right_rope = width_;  // each 64 pixels from its edge of the screen
  if (ropes)
    for (double rope : {left_rope, right_rope}) draw::sprite(spr_tutorialbubble_rope, 0, rope + sway, top);
  cutout_.draw(left, top, {bubble_spr, 0, text_xscale, text_yscale_},
               [&] { fill_with(background_spr, 0, {tex_x_, tex_x_}, width_, height()); });
  draw::sprite(bubble_spr, 1, left, top, {.scale_x = text_xscale, .scale_y = text_yscale_});
  draw::pen.font = lang_get_font("tutorialfont");
  scr_draw_text_arr(left + text_contentpad, top + text_contentpad, text_arr_, text_color, 1, icon_text_element::wave);
}
