// How the title looks: the room and the chef, the dark, the prompts and the two questions.
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/touch.h"
#include "menus/menu_look.h"
#include "menus/options/options.h"
#include "menus/title.h"
#include "menus/title_props.h"
#include "presentation/hud/icon_text.h"
#include "presentation/palette.h"
#include "sprites.h"

void obj_mainmenu::draw() {
  const double floor = 405;
  // The wall and the floor go on beyond the room. Three parts of their picture are wall, one part is floor.
  const Sprite wall_and_floor = sprite1122;
  draw::sprite_stretched(wall_and_floor, 0, view.x, floor - 3 * view.height, view.width, 4 * view.height);
  draw::sprite(spr_mainmenu_bg, is_halloween() ? 1 : 0, 0, 0);
  for (auto& tv : all<obj_menutv2>()) tv.draw_self();
  const int slot = currentselect;
  draw::Effect worn = clothes(spr_player_palette, 1);
  if (slot >= 0) worn = clothes(spr_player_palette, global.game_palette[slot], global.game_palettetexture[slot]);
  draw::sprite(sprite, frame, x, y, {.effect = worn});
}

// Covers the room with a picture of darkness, and the rest of the screen with the colour of that picture's corner.
static void draw_darkness() {
  const double left = pixel(-view.x), top = pixel(-view.y);
  const double right = left + spr_menudark->width, bottom = top + spr_menudark->height;
  const auto fill = [](double x, double y, double width, double height) {
    if (width > 0 && height > 0) draw::sprite_part(spr_menudark, 0, 1, 1, 1, 1, x, y, {width, height});
  };
  draw::sprite(spr_menudark, 0, left, top);
  fill(0, 0, draw::width(), top);
  fill(0, bottom, draw::width(), draw::height() - bottom);
  fill(0, top, left, bottom - top);
  fill(right, top, draw::width() - right, bottom - top);
}

void obj_mainmenu::draw_screen() {
  if (state == in_the_dark || dark) draw_darkness();
  if (currentselect < 0) return;
  draw_prompts();
  draw_status();
  draw_open_question();
}

// A plate that shows keys and what they do. Keys with long names stretch it.
struct KeyPlate {
  Sprite plate;
  IconText keys;
  double width_for_keys;  // in pixels, before the plate is stretched

  double stretch() const { return std::max(scr_text_arr_size(keys).x - width_for_keys, 0.0); }
  void draw(int frame, double x, double y, double alpha, double alpha_of_keys) const {
    constexpr double seam = 18;  // the column of pixels that is stretched: all plates are plain there
    const double wider = stretch(), height = plate->height;
    draw::sprite_part(plate, frame, 0, 0, seam, height, x, y, {.alpha = alpha});
    draw::sprite_part(plate, frame, seam, 0, 1, height, x + seam, y, {.scale_x = wider, .alpha = alpha});
    draw::sprite_part(plate, frame, seam, 0, plate->width - seam, height, x + seam + wider, y, {.alpha = alpha});
    scr_draw_text_arr(x + 14, y + 15, keys, white, alpha_of_keys);
  }
};

// The frame of the plate that shows how to choose, on the device in use
static int controls_plate() {
  enum { of_keyboard, of_pad, of_touch };
  const auto* touch = first<obj_touch>();
  if (touch && touch->fingers_play) return of_touch;
  return player_device() >= 0 ? of_pad : of_keyboard;
}

// Writes beside the keys on the plate what they do. `x` is where the first word begins, `top` the plate's upper edge.
static void write_controls(double x, double top) {
  constexpr double first_row_y = 24, row_height = 32;
  double y = top + first_row_y;
  for (const char* key : {"menu_choose", "menu_play", "menu_options"}) {
    draw::text(x, y, lang_get_value(key));
    y += row_height;
  }
}

void obj_mainmenu::draw_prompts() const {
  draw::pen = {.font = lang_get_font("creditsfont")};
  const KeyPlate quits{.plate = spr_quitgame, .keys = scr_compile_icon_text("[q]"), .width_for_keys = 36};
  const KeyPlate deletes{.plate = spr_deletefile, .keys = scr_compile_icon_text("[x]"), .width_for_keys = 44};
  const KeyPlate controls{
      .plate = spr_controlstamberly, .keys = scr_compile_icon_text("[l][r]\n[c]\n[p]"), .width_for_keys = 68};
  quits.draw(0, 0, 0, extrauialpha, extrauialpha);
  const double shown = global.game_started[currentselect] ? 1 : 0.5;  // pale keys: there is nothing to delete
  deletes.draw(0, draw::width() - spr_deletefile->width - deletes.stretch(), draw::height() - 112, extrauialpha,
               extrauialpha * shown);

  const double left = draw::width() - spr_controlstamberly->width - controls.stretch();
  const auto* touch = first<obj_touch>();
  const double end_of_logo = draw::width() / 2.0 + 195;
  const double top = left < end_of_logo || (touch && touch->visible) ? 88 : 0;  // below the logo or the touch controls
  controls.draw(controls_plate(), left, top, extrauialpha, extrauialpha);
  draw::pen = {.alpha = extrauialpha, .font = lang_get_font("smallfont")};
  constexpr double words_x = 90;  // on the plate
  write_controls(left + words_x + controls.stretch(), top);
}

void obj_mainmenu::draw_status() const {
  const draw::Look look{.alpha = extrauialpha};
  // The middle of the tower's picture, which stands in the room but never leaves the screen
  const double x = std::max(pixel(96 - view.x), 88), y = pixel(176 - view.y);
  draw::sprite(spr_towerstatusmenu, 0, x - 8, y, look);
  draw::sprite(spr_percentstatemenu, perstatus_icon, x, y - 22, look);
  draw::pen = {.alpha = extrauialpha, .font = global.combofont.get(), .align_x = draw::Align::centre};
  draw::text(x, y + 10, concat(std::floor(percvisual)));
  if (global.game_dara[currentselect]) draw::sprite(spr_menu_approvedjohn, 0, x - 62, y - 22, look);
  if (global.game_zurazi[currentselect]) draw::sprite(spr_menu_approvedzurazi, 0, x + 62, y - 22, look);
  if (const int stamp = judgement_frame(global.game_judgement[currentselect]); stamp >= 0)
    draw::sprite(spr_menu_finaljudgement, stamp, x, y + 112, look);
}

void obj_mainmenu::draw_open_question() const {
  take_centred_bigfont();  // also measures the text
  if (state == asks_to_quit) {
    constexpr double beside_text = 210;
    draw_question(lang_get_value("menu_exit"), spr_menu_byebye, beside_text, exitselect);
  } else if (state == asks_to_delete) {
    const std::string text = embed_value_string(lang_get_value("menu_delete"), {currentselect + 1});
    const double beside_text = draw::text_width(text) / 2 + 70;
    draw_question(text, spr_menu_filedelete, beside_text, deleteselect);
  }
}

// Asks in the middle of the screen. The picture stands on both sides of the text.
void obj_mainmenu::draw_question(const std::string& text, Sprite beside, double from_middle, int select) const {
  const double x = draw::width() / 2.0, y = draw::height() / 2.0 - 30;
  draw::pen = {.colour = black, .alpha = 0.5};
  draw::rectangle(0, 0, draw::width(), draw::height());
  draw::rectangle(0, y - 70, draw::width(), 220);  // darker behind the words, so that they can be read
  take_centred_bigfont();
  draw::text(x, y, text);
  for (double side : {-1, 1}) draw::sprite(beside, index, x + side * from_middle, y, {.scale_x = -side});
  draw_yes_and_no(select == yes);
}
