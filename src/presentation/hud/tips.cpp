/*
 * Shows one tip at a time at the foot of the screen and notes in the save which keyed tips have
 * been shown. A new tip destroys the older one, fades in, stays until its alarm or `fadeout`,
 * fades out and destroys itself. The text is broken into lines when it is first drawn, and the
 * result is kept until the keys or the window call for another.
 */
#include "presentation/hud/tips.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/wrap.h"

DEFINE_KIND(obj_transfotip)

obj_transfotip* create_transformation_tip(std::string text, std::string_view key) {
  Ini& save = savesystem().ini_str;
  // Comes before the older tip is destroyed, so that a tip already seen leaves the one on screen
  // alone.
  if (!key.empty() && save.flag("Tip", key)) return nullptr;
  // Search the members directly: the options open in a pause, and queries skip a tip that it has frozen.
  for (Instance* older : std::vector(obj_transfotip::kind.members)) destroy(*older);
  auto& tip = make<obj_transfotip>();
  tip.text = std::move(text);
  if (!key.empty()) save.set("Tip", key, 1);
  return &tip;
}

void TipText::fit() {
  const bool keys_have_changed = growth_since_measured(text_arr) != 0;  // their icons have another width
  const bool is_cut_off = text_size.x > draw::width();                  // the window has become narrower
  // A `text` changed after the first drawing goes unnoticed here, as only these three conditions
  // are checked.
  if (!text_arr.empty() && !keys_have_changed && !is_cut_off) return;
  const draw::With with({.font = lang_get_font("creditsfont")});
  constexpr double beside_the_tip = 16;  // pixels
  // A window 960 pixels wide gives lines of at most 928.
  text_arr = scr_compile_icon_text(scr_separate_text(text, draw::pen.font, draw::width() - 2 * beside_the_tip));
  text_size = scr_text_arr_size(text_arr);
}

void TipText::draw_tip(double alpha) {
  fit();
  const draw::With with({.font = lang_get_font("creditsfont")});
  constexpr double below_the_tip = 50, escape_bar = 60;  // pixels
  const bool shows_escape_bar = global.panic && !exists<SecretRoom>();
  // In a screen 540 pixels high the text ends at 490, or at 430 above the escape's bar. Further
  // lines make it grow upwards.
  const double foot = draw::height() - below_the_tip - (shows_escape_bar ? escape_bar : 0);
  scr_draw_text_arr(std::floor((draw::width() - text_size.x) / 2), std::floor(foot - text_size.y), text_arr, color,
                    alpha);
}

void obj_transfotip::create() {
  persistent = true;
  depth = -499;
  visible = false;
  alarms[appears] = 1;
  alarms[leaves] = 220;
}

void obj_transfotip::alarm(int which) {
  if (which == appears) visible = true;
  if (which == leaves) fadeout = true;
}

void obj_transfotip::step() {
  // Fading in takes 20 frames, fading out from full opacity 100. The fade has to move before the
  // test below, because a new tip starts at 0 and would end at once.
  fade = fadeout ? Approach(fade, 0, 0.01) : Approach(fade, 1, 0.05);
  if (sunk_to(fade, 0)) destroy(*this);
}

void obj_transfotip::draw_screen() {
  if (hud_on()) draw_tip(fade);
}
