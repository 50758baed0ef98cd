/*
 * Puts a new window mode into effect at once and keeps the old one in the question, so that a
 * refusal or the end of the countdown can bring it back.
 */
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

void screen_option_apply_fullscreen(int mode) {
  auto& question = make<obj_screenconfirm>();  // before the change, because it notes the old mode
  if (const auto* menu = first<obj_option>()) question.depth = menu->depth - 1;
  global.option_fullscreen = mode;
  screen_apply_fullscreen(mode);
}

static constexpr int second = 60;  // frames

void obj_screenconfirm::create() {
  savedoption = global.*varname;
  alarms[second_passes] = second;
}

void obj_screenconfirm::alarm(int) {
  // Set anew for the next second. From 5, the fifth run, after 300 frames, brings the timer to 0
  // and counts as a no.
  alarms[second_passes] = second;
  --timer;
  if (timer > 0) return;
  no();
  destroy(*this);
}

void obj_screenconfirm::no() {
  global.*varname = savedoption;
  screen_apply_fullscreen(savedoption);
  screen_apply_size();
}

// The mode is already in force by now, so only its value has to go into the options text.
void obj_screenconfirm::yes() { savesystem().ini_str_options.set(section, key, global.*varname); }

void obj_screenconfirm::draw_screen() {
  constexpr double question_above = 70, countdown_above = 30;  // pixels from the middle of the screen
  const double x = draw::width() / 2.0, y = draw::height() / 2.0;
  take_centred_bigfont();
  draw::text(x, y - question_above, lang_get_value("option_confirm"));
  draw::text(x, y - countdown_above, embed_value_string(lang_get_value("option_revert"), {timer}));
  draw_yes_and_no(select == agree);
}
