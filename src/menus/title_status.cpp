// What the title shows of a slot: how far its game has come, and what it has earned.
#include <algorithm>

#include "engine/draw.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/achievements/outfits.h"
#include "menus/title.h"
#include "sprites.h"

// The progress of a slot, to read and to write. `index` is the slot's place, from 0.
static double& percentage_of(int index) {
  double* const percentages[] = {&global.percentage_1, &global.percentage_2, &global.percentage_3};
  return *percentages[index];
}

// The frame of the judgement's stamp; -1 if there is none of that name
static int judgement_frame(std::string_view judgement) {
  static constexpr std::string_view stamps[] = {"confused",    "quick",  "officer", "yousuck",
                                                "nojudgement", "notbad", "wow",     "holyshit"};
  const auto* found = std::ranges::find(stamps, judgement);
  return found == std::end(stamps) ? -1 : static_cast<int>(found - stamps);
}

void set_preview(int slot, const Ini& game) {
  const int i = slot - 1;
  const Outfit& outfit = outfit_of(game);
  const std::string judgement = game.text("Game", "finalrank");
  percentage_of(i) = std::clamp(game.number("Game", "percent"), 0.0, 101.0);
  global.game_started[i] = game.flag("Tutorial", "finished") || percentage_of(i) > 0;  // the tutorial can be skipped
  global.game_judgement[i] = judgement_frame(judgement) < 0 ? "none" : judgement;
  global.game_dara[i] = game.flag("Game", "dara");
  global.game_zurazi[i] = game.flag("Game", "finalzurazi");
  global.game_palette[i] = outfit.column;
  global.game_palettetexture[i] = outfit.pattern();
}

// The frame of the panel's picture, which changes with each seventh of the way to 100 percent, and once more at 101.
static int icon_of(double percentage) {
  constexpr int at_100_percent = 7, at_101_percent = 8;
  return percentage >= 101 ? at_101_percent : static_cast<int>(percentage * at_100_percent / 100);
}

void obj_mainmenu::follow_the_slot() {
  extrauialpha = Approach(extrauialpha, 1, 0.1);
  const double percentage = percentage_of(currentselect);
  perstatus_icon = icon_of(percentage);
  percvisual = Approach(percvisual, percentage, std::floor(std::abs(percvisual - percentage) / 10) + 1);
}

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
