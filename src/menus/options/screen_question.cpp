#include "menus/options/screen_question.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/menu_look.h"
#include "menus/options/options.h"

DEFINE_KIND(obj_screenconfirm)

// The question notes the option that was changed: its old value, its field, and its place in the options text.
void screen_option_apply_fullscreen(int mode) {
  obj_screenconfirm& question = make<obj_screenconfirm>();
  question.savedoption = global.option_fullscreen;
  global.option_fullscreen = mode;
  question.section = "Option";
  question.key = "fullscreen";
  question.varname = &Options::option_fullscreen;
  if (auto* menu = first<obj_option>()) question.depth = menu->depth - 1;
  screen_apply_fullscreen(mode);
}

static constexpr int second = 60;  // frames

void obj_screenconfirm::create() { alarms[second_passes] = second; }

void obj_screenconfirm::alarm(int) {
  alarms[second_passes] = second;
  --timer;
  const bool seconds_are_left = timer > 0;
  if (seconds_are_left) return;
  no();
  destroy(*this);
}

void obj_screenconfirm::no() {
  global.*varname = savedoption;
  screen_apply_fullscreen(global.option_fullscreen);
  screen_apply_size();
}

void obj_screenconfirm::yes() { savesystem().ini_str_options.set(section, key, global.*varname); }

void obj_screenconfirm::draw_screen() {
  const double x = draw::width() / 2.0, y = draw::height() / 2.0;
  take_centred_bigfont();
  draw::text(x, y - 70, lang_get_value("option_confirm"));
  draw::text(x, y - 30, embed_value_string(lang_get_value("option_revert"), {timer}));
  draw_yes_and_no(select == agree);
}
