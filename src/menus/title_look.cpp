// How the title looks: the room and the chef, the dark, the prompts and the two questions.
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/touch.h"
#include "menus/menu.h"
#include "menus/options/options.h"
#include "menus/title.h"
#include "menus/title_props.h"
#include "presentation/palette.h"
#include "sprites.h"

// The prankster is outside, and says where he is let in.
static void draw_guest(std::int64_t now) {
  const double sill_x = 872, sill_y = 308;
  draw::sprite(spr_title_guest, now % 200 < 60 ? static_cast<double>(now) / 8 : 0, sill_x, sill_y);
  const std::string words = concat(lang_get_value("menu_guest"), "\n", lang_get_value("menu_options"), ":\n",
                                   lang_get_value("option_mobile"), ":\n", lang_get_value("option_mods"));
  draw::pen = {.font = lang_get_font("smallfont"), .align_x = draw::Align::centre};
  draw::text(sill_x, sill_y + 35, words);
}

void obj_mainmenu::draw() {
  const double floor = 405;  // the backdrop is three parts wall and one part floor
  draw::sprite_stretched(sprite1122, 0, view.x, floor - 3 * view.height, view.width, 4 * view.height);
  draw::sprite(spr_mainmenu_bg, is_holiday(1), 0, 0);
  draw::sprite(in_his_looks(spr_title_portrait), 0, 280, 160);
  if (!global.characterselect) draw_guest(frame_clock.frame());
  for (auto& tv : all<obj_menutv2>()) tv.draw_self();
  const draw::Effect outfit = currentselect < 0 ? clothes(spr_player_palette, 1)
                                                : clothes(chefs_palette(), global.game_palette[currentselect],
                                                          global.game_palettetexture[currentselect]);
  draw::sprite(in_his_looks(sprite), frame, x, y, {.effect = outfit});
}

// Around the room it is as dark as in the picture's corner.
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
  if (jumpscarecount > 90) {
    draw::pen = {.alpha = Wave(0.3, 1, 2, 0), .font = lang_get_font("smallfont"), .align_x = draw::Align::centre};
    draw::text(draw::width() / 2.0, draw::height() - 28, lang_get_value("menu_press_any"));
  }
  if (currentselect < 0) return;
  draw_prompts();
  draw_status();

  take_centred_bigfont();
  if (state == asks_to_quit) draw_question(lang_get_value("menu_exit"), in_his_looks(spr_menu_byebye), 210, exitselect);
  if (state != asks_to_delete) return;
  const std::string text = embed_value_string(lang_get_value("menu_delete"), {currentselect + 1});
  draw_question(text, in_his_looks(spr_menu_filedelete), draw::text_width(text) / 2 + 70, deleteselect);
  if (deleteselect == 1) return;

  const double x = draw::width() / 2.0 - 100, y = draw::height() / 2.0 + 56;  // under "yes": the fuse burns down
  draw::sprite_part(spr_slider, 0, 0, 0, 200 * (1 - deletebuffer / 120.0), spr_slider->height, x - 100, y,
                    {.tint = {255, 170, 60}});
  draw::pen = {.font = lang_get_font("smallfont"), .align_x = draw::Align::centre};
  draw::text(x, y + 32, lang_get_value("menu_delete_hold"));
}

void obj_mainmenu::draw_prompts() const {
  const draw::Look look{.alpha = extrauialpha};
  const auto prompt = [&](Sprite plate, const IconText& button, double x, double y, double strength) {
    draw::sprite(plate, 0, x, y, look);
    scr_draw_text_arr(x + 14, y + 15, button, white, extrauialpha * strength);
  };
  draw::pen = {.font = lang_get_font("creditsfont")};
  prompt(spr_quitgame, quit_button_, 0, 0, 1);
  prompt(spr_deletefile, delete_button_, draw::width() - spr_deletefile->width, draw::height() - 112,
         global.game_started[currentselect] ? 1 : 0.5);

  const double left = draw::width() - spr_controlstamberly->width;
  const auto* touch = first<obj_touch>();
  const bool crowded = draw::width() < 840 || (touch && touch->visible);  // by the logo, or the touch controls
  const double top = crowded ? 88 : 0;
  const int device = touch && touch->fingers_play ? 2 : player_device() >= 0;
  draw::sprite(spr_controlstamberly, device, left, top, look);
  scr_draw_text_arr(left + 16, top + 16, controls_, white, extrauialpha);
  draw::pen = {.alpha = extrauialpha, .font = lang_get_font("smallfont")};
  for (double y = top - 8; const char* key : {"menu_choose", "menu_play", "menu_options"})
    draw::text(left + 90, y += 32, lang_get_value(key));
}

void obj_mainmenu::draw_status() const {
  const draw::Look look{.alpha = extrauialpha};
  const double x = std::max(pixel(96 - view.x), 56), y = pixel(176 - view.y);
  draw::sprite(spr_towerstatusmenu, 0, x - 8, y, look);
  draw::sprite(spr_percentstatemenu, perstatus_icon, x, y - 22, look);
  draw::pen = {.alpha = extrauialpha, .font = global.combofont.get(), .align_x = draw::Align::centre};
  draw::text(x, y + 10, concat(std::floor(percvisual)));
  if (global.game_dara[currentselect]) draw::sprite(spr_menu_approvedjohn, 0, x - 62, y - 22, look);
  if (global.game_zurazi[currentselect]) draw::sprite(spr_menu_approvedzurazi, 0, x + 62, y - 22, look);
  if (const int stamp = judgement_frame(global.game_judgement[currentselect]); stamp >= 0)
    draw::sprite(spr_menu_finaljudgement, stamp, x, y + 112, look);
}

void obj_mainmenu::draw_question(const std::string& text, Sprite beside, double from_middle, int select) const {
  const double x = draw::width() / 2.0, y = draw::height() / 2.0 - 30;
  draw::pen = {.colour = black, .alpha = 0.5};
  draw::rectangle(0, 0, draw::width(), draw::height());
  draw::rectangle(0, y - 70, draw::width(), 220);  // once more behind the words: the room is a busy one
  take_centred_bigfont();
  draw::text(x, y, text);
  for (double side : {-1, 1}) draw::sprite(beside, index, x + side * from_middle, y, {.scale_x = -side});
  draw_yes_and_no(select);
}
