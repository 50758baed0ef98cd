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

// ---- The prompts -------------------------------------------------------------------------------

// A plate that shows keys and what they do. Keys with long names stretch it.
struct KeyPlate {
  Sprite plate;
  IconText keys;
  double width_for_keys;  // in pixels, before the plate is stretched
  int frame = 0;
  double alpha_of_keys = 1;  // of the plate's

  double stretch() const { return std::max(scr_text_arr_size(keys).x - width_for_keys, 0.0); }
  double width() const { return plate->width + stretch(); }
  void draw(double x, double y, double alpha) const {
    constexpr double seam = 18;  // the column of pixels that is stretched: all plates are plain there
    const double wider = stretch(), height = plate->height;
    draw::sprite_part(plate, frame, 0, 0, seam, height, x, y, {.alpha = alpha});
    draw::sprite_part(plate, frame, seam, 0, 1, height, x + seam, y, {.scale_x = wider, .alpha = alpha});
    draw::sprite_part(plate, frame, seam, 0, plate->width - seam, height, x + seam + wider, y, {.alpha = alpha});
    scr_draw_text_arr(x + 14, y + 15, keys, white, alpha * alpha_of_keys);
  }
};

static void draw_quit_plate(double alpha) {
  const KeyPlate plate{.plate = spr_quitgame, .keys = scr_compile_icon_text("[q]"), .width_for_keys = 36};
  plate.draw(0, 0, alpha);
}

static void draw_delete_plate(double alpha, bool slot_has_game) {
  const KeyPlate plate{.plate = spr_deletefile,
                       .keys = scr_compile_icon_text("[x]"),
                       .width_for_keys = 44,
                       .alpha_of_keys = slot_has_game ? 1 : 0.5};  // pale keys: there is nothing to delete
  plate.draw(draw::width() - plate.width(), draw::height() - 112, alpha);
}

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

// Draws how to choose a slot in the upper right corner, or below the logo or the touch controls if they reach there.
static void draw_controls(double alpha) {
  const KeyPlate plate{.plate = spr_controlstamberly,
                       .keys = scr_compile_icon_text("[l][r]\n[c]\n[p]"),
                       .width_for_keys = 68,
                       .frame = controls_plate()};
  const double left = draw::width() - plate.width(), end_of_logo = draw::width() / 2.0 + 195;
  const auto* touch = first<obj_touch>();
  const bool corner_is_taken = left < end_of_logo || (touch && touch->visible);
  const double top = corner_is_taken ? 88 : 0;
  plate.draw(left, top, alpha);

  constexpr double words_x = 90;  // on the plate, before it is stretched
  draw::pen = {.alpha = alpha, .font = lang_get_font("smallfont")};
  write_controls(left + words_x + plate.stretch(), top);
}

void obj_mainmenu::draw_prompts() const {
  draw::pen = {.font = lang_get_font("creditsfont")};
  draw_quit_plate(extrauialpha);
  draw_delete_plate(extrauialpha, global.game_started[currentselect]);
  draw_controls(extrauialpha);
}

// ---- The chosen slot ---------------------------------------------------------------------------

void obj_mainmenu::draw_status() const {
  // The panel is a picture of the tower. It has its place in the room, but never leaves the screen.
  constexpr Point middle_of_panel{96, 176};
  constexpr int half_of_panel = 88;
  const double x = std::max(pixel(middle_of_panel.x - view.x), half_of_panel), y = pixel(middle_of_panel.y - view.y);
  const auto draw_beside = [&](double across, double down, Sprite picture, int picture_frame = 0) {
    draw::sprite(picture, picture_frame, x + across, y + down, {.alpha = extrauialpha});
  };
  draw_beside(-8, 0, spr_towerstatusmenu);
  draw_beside(0, -22, spr_percentstatemenu, perstatus_icon);
  draw::pen = {.alpha = extrauialpha, .font = global.combofont.get(), .align_x = draw::Align::centre};
  draw::text(x, y + 10, concat(std::floor(percvisual)));
  if (global.game_dara[currentselect]) draw_beside(-62, -22, spr_menu_approvedjohn);
  if (global.game_zurazi[currentselect]) draw_beside(62, -22, spr_menu_approvedzurazi);
  const int stamp = judgement_frame(global.game_judgement[currentselect]);
  if (stamp >= 0) draw_beside(0, 112, spr_menu_finaljudgement, stamp);
}

// ---- The questions -----------------------------------------------------------------------------

void obj_mainmenu::draw_open_question() const {
  take_centred_bigfont();  // in which the text is measured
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
