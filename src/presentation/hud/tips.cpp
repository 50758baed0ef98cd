#include "presentation/hud/tips.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"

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

void obj_transfotip::alarm(int which) {
  if (which == leaves) fadeout = true;
  if (which != appears) return;
  visible = true;
  draw::pen.font = lang_get_font("creditsfont");
  text_arr = scr_compile_icon_text(text);
  text_size = scr_text_arr_size(text_arr);
}

void obj_transfotip::step() {
  fade = fadeout ? Approach(fade, 0, 0.01) : Approach(fade, 1, 0.05);
  if (sunk_to(fade, 0)) destroy(*this);
}

void shade_caption(double middle, double top, double width, double height, double alpha) {
  draw::pen = {.colour = black, .alpha = 0.65 * alpha};
  draw::rectangle(std::floor(middle - width / 2) - 12, top - 6, width + 24, height + 12);
  draw::pen = {};
}

void obj_transfotip::draw_screen() {
  if (!global.option_hud) return;
  const double raised = global.panic && !exists<obj_ghostcollectibles>() ? 60 : 0;
  const double top = std::floor(draw::height() - 50 - raised - text_size.y);
  if (banded) {
    draw::pen.colour = black;
    draw::pen.alpha = 0.85 * fade;
    draw::rectangle(0, top - 4, draw::width(), text_size.y + 8);
    draw::pen.colour = white;
    draw::pen.alpha = 1;
  } else {
    shade_caption(draw::width() / 2.0, top, text_size.x, text_size.y, fade);
  }
  draw::pen.font = lang_get_font("creditsfont");
  scr_draw_text_arr(std::floor(draw::width() / 2.0 - text_size.x / 2), top, text_arr, color, fade);
}
