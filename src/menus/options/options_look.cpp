// How the options look: a backdrop for each group of pages, the entries with their values, the credits.
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "input/touch.h"
#include "menus/menu_look.h"
#include "menus/options/keyconfig.h"
#include "menus/options/options.h"
#include "presentation/palette.h"
#include "sprites.h"

// The backdrop of a page, as a frame of its sprite. Pages that belong together share one.
static int backdrop_of(int page) {
  switch (page) {
    case pages::audio: return 1;
    case pages::video: case pages::window: return 2;
    case pages::game: return 3;
    case pages::controls: case pages::controller: case pages::keyboard: case pages::deadzones: return 4;
    case pages::extras: case pages::mods: case pages::touch: return 5;
    case pages::credits: return 6;
    default: return 0;
  }
}

void obj_option::fade_backdrops() {
  const int shown = backdrop_of(exists<obj_keyconfig>() ? pages::controls : page());
  for (int i = 0; i < std::ssize(bg_alpha); ++i)
    bg_alpha[i] = i == shown ? Approach(bg_alpha[i], 1, 0.1) : Approach(bg_alpha[i], 0, 0.05);
  --bg_x;
  --bg_y;
}

void obj_option::draw_backdrops() const {
  draw::clear(black);
  const double left = std::fmod(bg_x, spr_option_bg->width), top = std::fmod(bg_y, spr_option_bg->height);
  for (int i = 0; i < std::ssize(bg_alpha); ++i)
    if (bg_alpha[i] > 0)
      draw::sprite_tiled(spr_option_bg, i, left, top, draw::width() - left, draw::height() - top,
                         {.alpha = bg_alpha[i]});
}

void obj_option::draw_screen() {
  draw_backdrops();
  if (covered()) return;
  draw_page();
  if (page() == pages::mods && needs_restart())
    draw::sprite(spr_restart, optionselected == 0, draw::width() / 2.0, draw::height() - 44);
  if (page() == pages::credits) draw_credits();
  if (page() == pages::touch)  // shows the touch controls also without a touch screen
    for (auto& touch : all<obj_touch>())
      if (!touch.visible) touch.draw_screen();
}

static void draw_value(const menu_option& entry, double right, double y, Sprite knob) {
  draw::pen.align_x = draw::Align::right;
  if (entry.type == menu_option::toggle) {
    draw::text(right, y, lang_get_value(entry.value ? "option_on" : "option_off"));
  } else if (entry.type == menu_option::multiple && !entry.values.empty()) {
    const option_choice& choice = entry.values[entry.value];
    draw::text(right, y, choice.localization ? lang_get_value(choice.name) : choice.name);
  } else if (entry.type == menu_option::slide) {
    const double left = right - slider_width, filled = slider_width * entry.value / 100;
    draw::sprite(spr_slider, 0, left, y, {.tint = {64, 64, 64}});
    draw::sprite_part(spr_slider, 0, 0, 0, filled, spr_slider->height, left, y, {.tint = draw::pen.colour});
    draw::sprite(knob, entry.moving, left + filled, y);
  }
}

void obj_option::draw_centred(int entry, double y) const {
  constexpr double gap = 50;  // between label and icon
  const double middle = draw::width() / 2.0;
  const std::string& label = lang_get_value(menus[menu].options[entry].name);
  draw::pen.align_x = draw::Align::centre;
  draw::text(middle, y, label);
  if (page() == pages::top) scr_pauseicon_draw(entry, middle + draw::text_width(label) / 2 + gap, y);
}

static void draw_in_columns(const menu_record& page, const menu_option& entry, double y) {
  draw::pen.align_x = draw::Align::left;
  draw::text(page.xpad, y, lang_get_value(entry.name));
  draw_value(entry, draw::width() - page.xpad, y,
             page.menu_id == pages::audio ? spr_option_knobsound : spr_option_knob);
}

void obj_option::draw_page() const {
  const menu_record& shown = menus[menu];
  draw::pen.font = lang_get_font("bigfont");
  // A quarter of this height lies above the middle of the screen: a long page reaches farther down than up.
  const double height = (draw::text_height("A") + shown.ypad) * std::ssize(shown.options);
  const double first_y = draw::height() / 2.0 - height / 4;
  for (int i = 0; i < std::ssize(shown.options); ++i) {
    const double y = first_y + i * shown.ypad;
    draw::pen.colour = entry_colour(i == optionselected);
    if (shown.anchor == menu_record::centred) draw_centred(i, y);
    else draw_in_columns(shown, shown.options[i], y);
  }
}

// The credits scroll up by themselves until they rest. From there, the player can scroll on to their end, and back.
void obj_option::scroll_credits() {
  constexpr double speed = 4, rest = -200, end = -400;  // pixels
  scrolly -= speed * (key_up - key_down);
  if (scrolly > rest) scrolly -= speed;
  else if (scrolly <= end) scrolly += speed;
}

void obj_option::draw_credits() const {
  constexpr double text_y = 300, picture_y = 750;  // before they scroll
  const double text_right = draw::width() / 1.3;
  draw::pen = {.font = lang_get_font("bigfont"), .align_x = draw::Align::right};
  draw::text(text_right, text_y + scrolly, lang_get_value_newline("option_credits_text"));
  draw::sprite(in_his_looks(spr_credits), 0, draw::width() / 2.0, picture_y + scrolly);
}
