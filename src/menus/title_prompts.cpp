// The plates of the title that tell which keys do what.
#include "engine/draw.h"
#include "frame/languages.h"
#include "global.h"
#include "input/devices.h"
#include "input/touch.h"
#include "menus/title.h"
#include "presentation/hud/icon_text.h"
#include "sprites.h"

// A plate that shows keys and what they do. Keys with long names stretch it.
struct KeyPlate {
  Sprite plate;
  IconText keys;
  double width_for_keys;  // in pixels, before the plate is stretched
  int frame = 0;
  double alpha_of_keys = 1;  // as a part of the plate's alpha

  double stretch() const { return std::max(scr_text_arr_size(keys).x - width_for_keys, 0.0); }
  double width() const { return plate->width + stretch(); }
  void draw(double x, double y, double alpha) const {
    constexpr double seam = 18;  // the column of pixels that is stretched: all plates are plain there
    constexpr Point keys_at{14, 15};
    const double wider = stretch(), height = plate->height;
    draw::sprite_part(plate, frame, 0, 0, seam, height, x, y, {.alpha = alpha});
    draw::sprite_part(plate, frame, seam, 0, 1, height, x + seam, y, {.scale_x = wider, .alpha = alpha});
    draw::sprite_part(plate, frame, seam, 0, plate->width - seam, height, x + seam + wider, y, {.alpha = alpha});
    scr_draw_text_arr(x + keys_at.x, y + keys_at.y, keys, white, alpha * alpha_of_keys);
  }
};

static void draw_quit_plate(double alpha) {
  KeyPlate{.plate = spr_quitgame, .keys = scr_compile_icon_text("[q]"), .width_for_keys = 36}.draw(0, 0, alpha);
}

static void draw_delete_plate(double alpha, bool slot_has_game) {
  const KeyPlate plate{.plate = spr_deletefile, .keys = scr_compile_icon_text("[x]"), .width_for_keys = 44,
                       .alpha_of_keys = slot_has_game ? 1 : 0.5};  // pale keys: there is nothing to delete
  constexpr double above_bottom = 112;
  plate.draw(draw::width() - plate.width(), draw::height() - above_bottom, alpha);
}

// The frame of the plate that shows how to choose, on the device in use
static int controls_plate() {
  enum { of_keyboard, of_pad, of_touch };
  const auto* touch = first<obj_touch>();
  if (touch && touch->fingers_play) return of_touch;
  return plays_with_pad() ? of_pad : of_keyboard;
}

// Draws how to choose a slot in the upper right corner, or below the logo or the touch controls if they reach there.
static void draw_controls(double alpha) {
  const KeyPlate plate{.plate = spr_controlstamberly, .keys = scr_compile_icon_text("[l][r]\n[c]\n[p]"),
                       .width_for_keys = 68, .frame = controls_plate()};
  const double left = draw::width() - plate.width(), end_of_logo = draw::width() / 2.0 + 195;
  const auto* touch = first<obj_touch>();
  const bool corner_is_taken = left < end_of_logo || (touch && touch->visible);
  constexpr double below_logo = 88;
  const double top = corner_is_taken ? below_logo : 0;
  plate.draw(left, top, alpha);

  constexpr double words_x = 90, first_word_y = 24, row_height = 32;  // on the plate, before it is stretched
  draw::pen = {.alpha = alpha, .font = lang_get_font("smallfont")};
  double y = top + first_word_y;
  for (const char* key : {"menu_choose", "menu_play", "menu_options"}) {
    draw::text(left + words_x + plate.stretch(), y, lang_get_value(key));
    y += row_height;
  }
}

void obj_mainmenu::draw_prompts() const {
  draw::pen = {.font = lang_get_font("creditsfont")};
  draw_quit_plate(extrauialpha);
  draw_delete_plate(extrauialpha, global.game_started[currentselect]);
  draw_controls(extrauialpha);
}
