#include "menus/question.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "input/read.h"
#include "menus/menu.h"

DEFINE_KIND(obj_question)

obj_question::obj_question() : mouse_x_(input::now().mouse_x) {}

void ask(std::string text, std::function<void()> agreed, std::function<void()> declined) {
  if (exists<obj_question>()) return;
  auto& question = make<obj_question>();
  question.depth = -800;
  question.text = std::move(text);
  question.agreed = std::move(agreed);
  question.declined = std::move(declined);
}

// With the mouse, which the level editor leaves in one's hand. True: it was clicked.
bool obj_question::point_at_answer() {
  const input::Snapshot& now = input::now();
  const double across = now.mouse_x - draw::width() / 2.0, down = now.mouse_y - draw::height() / 2.0 - 30;
  if (std::abs(down) > 24 || std::abs(std::abs(across) - 100) > 60) return false;
  const bool moved = std::exchange(mouse_x_, now.mouse_x) != now.mouse_x, clicked = now.mouse_went_down & 1;
  if (moved || clicked) select = across > 0;
  return clicked;
}

void obj_question::step() {
  scr_menu_getinput(*this);
  if (key_left2) select = 0;
  if (key_right2) select = 1;
  const bool clicked = point_at_answer();
  if (!key_back && !key_jump && !clicked) return;
  !key_back && select == 0 ? yes() : no();
  destroy(*this);
}

void obj_question::draw_screen() {
  const double middle = draw::height() / 2.0;
  take_centred_bigfont();
  const std::string lines = words();
  const double height = draw::text_height(lines) + 100, width = std::max(draw::text_width(lines) + 60, 340.0);
  draw_slate(draw::width() / 2.0, middle + 60 - height / 2, width, height, 1);
  take_centred_bigfont();
  draw::text(draw::width() / 2.0, middle - 15 - draw::text_height(lines) / 2, lines);
  draw_yes_and_no(select);
}
