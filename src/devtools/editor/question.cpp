#include "devtools/editor/question.h"

#include <algorithm>
#include <optional>

#include "devtools/editor/input.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "menus/menu_look.h"
#include "menus/question.h"

struct EditorQuestion : obj_question {
  KIND(EditorQuestion, obj_question)
  std::string text;
  std::function<void()> agreed, declined;

  EditorQuestion() : mouse_x(input::now().mouse_x), mouse_y(input::now().mouse_y) { depth = -800; }
  void step() override;
  void draw_screen() override;
  void yes() override { agreed(); }
  void no() override { if (declined) declined(); }

 private:
  float mouse_x, mouse_y;  // in the last frame
};
DEFINE_KIND(EditorQuestion)

void ask_in_editor(std::string text, std::function<void()> agreed, std::function<void()> declined) {
  if (exists<obj_question>()) return;
  auto& question = make<EditorQuestion>();
  question.text = std::move(text);
  question.agreed = std::move(agreed);
  question.declined = std::move(declined);
}

// The answer at this place of the screen, if there is one
static std::optional<int> answer_at(Point at) {
  constexpr double half_width = 60, half_height = 24;  // pixels around the middle of an answer
  const double across = at.x - draw::width() / 2.0;
  const double down = at.y - draw::height() / 2.0 - answers::below_middle;
  if (std::abs(down) > half_height || std::abs(std::abs(across) - answers::beside_middle) > half_width) return {};
  return across > 0 ? obj_question::decline : obj_question::agree;
}

// The mouse chooses an answer only when it moves or clicks. Otherwise the keys do.
void EditorQuestion::step() {
  const input::Snapshot& now = input::now();
  const std::optional<int> pointed_at = answer_at({now.mouse_x, now.mouse_y});
  const bool moved = now.mouse_x != mouse_x || now.mouse_y != mouse_y;
  const bool clicked = now.mouse_went_down & input::left_button;
  mouse_x = now.mouse_x;
  mouse_y = now.mouse_y;
  if (pointed_at && (moved || clicked)) select = *pointed_at;
  if (pointed_at && clicked) answer();
  else obj_question::step();
}

// Draws a slate in a wooden frame, so that the text can be read on a pale picture.
static void draw_slate(double left, double top, double width, double height) {
  constexpr Colour outline{36, 26, 56}, wood{200, 132, 74}, inner_edge{138, 82, 48}, slate{34, 44, 50};
  const std::pair<double, Colour> layers[] = {{14, outline}, {12, wood}, {2, inner_edge}, {0, slate}};
  for (const auto& [rim, colour] : layers) {
    const draw::With with({.colour = colour});
    draw::rectangle(left - rim, top - rim, width + 2 * rim, height + 2 * rim);
  }
}

void EditorQuestion::draw_screen() {
  // The text ends above the middle of the screen, and the answers stand below it.
  constexpr double text_above_middle = 15, slate_below_middle = 60, above_text = 25, beside_text = 30;
  constexpr double width_of_answers = 340;
  const double centre = draw::width() / 2.0, middle = draw::height() / 2.0;
  take_centred_bigfont();
  const double text_height = draw::text_height(text), text_bottom = middle - text_above_middle;
  const double top = text_bottom - text_height - above_text, bottom = middle + slate_below_middle;
  const double width = std::max(draw::text_width(text) + 2 * beside_text, width_of_answers);
  draw_slate(centre - width / 2, top, width, bottom - top);
  draw::text(centre, text_bottom - text_height / 2, text);
  draw_yes_and_no(select == agree);
}
