#include "presentation/hud/bubble.h"

#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/wrap.h"

constexpr double text_borderpad = 32;   // from the screen's edges to the bubble
constexpr double text_contentpad = 16;  // from the bubble's edges to the text

static double width_on_screen() { return draw::width() - 2 * text_borderpad; }

void Bubble::say(std::string new_words) {
  replace(std::move(new_words));
  text_y = -height();  // just above the screen
}

void Bubble::replace(std::string new_words) {
  words = std::move(new_words);
  lay_out();
}

// Breaks the words into lines, and makes the panel as high as they are.
void Bubble::lay_out() {
  const draw::With with({.font = lang_get_font("tutorialfont")});  // in which all of this is measured
  width = width_on_screen();
  text = scr_separate_text(words, draw::pen.font, width - 2 * text_contentpad);
  text_arr = scr_compile_icon_text(text);
  text_yscale = std::max(1.0, (draw::text_height(text) + 2 * text_contentpad) / bubble_spr->height);
}

// Lays the words out anew for a screen of another width, or for keys with longer or shorter names.
void Bubble::keep_fitting() {
  // The width may have changed while a pause froze the speaker.
  const bool has_new_width = screensizer().justupdated || width != width_on_screen();
  if (has_new_width) say(words);  // drops in again
  else if (growth_since_measured(text_arr) != 0) lay_out();
}

void Bubble::step(bool wanted, bool forced_away) {
  keep_fitting();
  wave_timer += 20;
  tex_x -= 0.5;
  const bool may_show = wanted && !forced_away;
  const double leaving_speed = forced_away ? 10 : 5;
  switch (text_state) {
    case hidden:  // or on its way out
      text_y = Approach(text_y, -height(), leaving_speed);
      if (!may_show) break;
      text_state = dropping;
      text_vsp = 0;
      break;
    case dropping:
      text_y += text_vsp;
      if (text_vsp < 20) text_vsp += 0.5;
      if (text_y > text_borderpad) text_state = shown;
      break;
    case shown:
      text_y = Approach(text_y, text_borderpad, 2);
      if (!may_show) text_state = hidden;
      break;
  }
}

void Bubble::draw() {
  const bool is_off_screen = text_state == hidden && text_y <= -height();
  if (!global.option_hud || is_off_screen) return;
  constexpr double sway_lasts = 2, bob_lasts = 4;  // seconds, from one side to the other and back
  const double sway = std::round(Wave(-5, 5, sway_lasts, 0, wave_timer));
  const double left = text_borderpad + sway, top = std::round(text_y + Wave(-1, 1, bob_lasts, 0, wave_timer));
  const double text_xscale = width / bubble_spr->width;

  const double left_rope = 2 * text_borderpad, right_rope = width;  // each 64 pixels from its edge of the screen
  if (ropes)
    for (double rope : {left_rope, right_rope}) draw::sprite(spr_tutorialbubble_rope, 0, rope + sway, top);
  window.draw(left, top, {bubble_spr, 0, text_xscale, text_yscale},
              [&] { fill_with(background_spr, 0, {tex_x, tex_x}, width, height()); });
  draw::sprite(bubble_spr, 1, left, top, {.scale_x = text_xscale, .scale_y = text_yscale});
  draw::pen.font = lang_get_font("tutorialfont");
  scr_draw_text_arr(left + text_contentpad, top + text_contentpad, text_arr, text_color, 1, icon_text_element::wave);
}
