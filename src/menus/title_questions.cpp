// The two questions of the title: whether to delete the chosen slot, and whether to quit the game.
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/texts.h"
#include "menus/menu_look.h"
#include "menus/title.h"
#include "menus/title_props.h"
#include "presentation/camera.h"
#include "sprites.h"

int obj_mainmenu::chosen_answer(int before) const { return std::clamp<int>(before + key_left2 + key_right2, yes, no); }

void obj_mainmenu::open_delete_question() {
  set_preview(currentselect + 1, savesystem().text_of_slot(currentselect + 1));  // another window may have played on
  state = asks_to_delete;
  deletebuffer = 0;
  deleteselect = no;
  sound_event_one_shot_3d("event:/sfx/voice/pig", middle_x, middle_y);
}

void obj_mainmenu::ask_to_delete() {
  constexpr int frames_to_hold = 120;
  deleteselect = chosen_answer(deleteselect);
  deletebuffer = key_jump2 && deleteselect == yes ? deletebuffer + 1 : 0;
  const bool agrees = deletebuffer == frames_to_hold, declines = key_jump && deleteselect == no;
  if (agrees) delete_slot();
  if (agrees || declines) state = chooses;
  bombsnd.sound_while(state == asks_to_delete && deletebuffer > 0);
}

void obj_mainmenu::delete_slot() {
  if (!savesystem().delete_slot(currentselect + 1)) return;
  set_preview(currentselect + 1, Ini());
  for (auto& tv : all<obj_menutv>())
    if (tv.trigger == currentselect && tv.state == obj_menutv::on) tv.sprite = tv.transspr;
  sound_event_one_shot_3d("event:/sfx/misc/explosion", middle_x, middle_y);
  sound_event_one_shot_3d("event:/sfx/duva/mortdead", middle_x, middle_y);
  shake(4, 5);
}

void obj_mainmenu::open_quit_question() {
  state = asks_to_quit;
  exitselect = no;
}

void obj_mainmenu::ask_to_quit() {
  exitselect = chosen_answer(exitselect);
  if (key_jump && exitselect == yes) end_game();
  else if (key_jump) state = chooses;
}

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
