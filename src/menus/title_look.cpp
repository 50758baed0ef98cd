// How the title looks: the room and the chef, the dark, the progress of the chosen slot, and the two questions.
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/menu_look.h"
#include "menus/options/options.h"
#include "menus/title.h"
#include "menus/title_props.h"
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
