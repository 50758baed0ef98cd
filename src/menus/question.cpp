#include "menus/question.h"

#include "engine/draw.h"
#include "input/read.h"
#include "menus/menu.h"

DEFINE_KIND(obj_question)

void ask(std::string text, std::function<void()> agreed) {
  auto& question = make<obj_question>();
  question.depth = -800;
  question.text = std::move(text);
  question.agreed = std::move(agreed);
}

void obj_question::step() {
  scr_menu_getinput(*this);
  if (key_left2) select = 0;
  if (key_right2) select = 1;
  if (!key_back && !key_jump) return;
  key_jump && select == 0 ? yes() : no();
  destroy(*this);
}

void obj_question::draw_screen() {
  const double middle = draw::height() / 2.0;
  take_centred_bigfont();
  const std::string lines = words();
  const double height = draw::text_height(lines) + 130, width = std::max(draw::text_width(lines) + 60, 340.0);
  draw::pen.colour = black, draw::pen.alpha = 0.8;
  draw::rectangle((draw::width() - width) / 2, middle - height + 60, width, height);
  take_centred_bigfont();
  draw::text(draw::width() / 2.0, middle - 20 - draw::text_height(lines) / 2, lines);
  draw_yes_and_no(select);
}
