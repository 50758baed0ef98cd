#include "menus/achievements/displays.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "global.h"
#include "input/read.h"
#include "menus/achievements/achievements.h"
#include "menus/menu_look.h"
#include "menus/options/options.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_achievement_pause)

// The frame of a medal in its sheet. For a medal that is still locked, the second half of the sheet has a dark copy.
// The sheets of ranks have a single dark picture, the last one.
int medal_frame(const achievement_record& record) {
  if (record.unlocked) return record.index;
  const bool of_ranks = record.sprite == spr_achievement_srank || record.sprite == spr_achievement_prank;
  return of_ranks ? record.sprite->frames - 1 : record.index + record.sprite->frames / 2;
}

const std::string& title_of_achievement(const std::string& name) {
  return lang_get_value("achievement_" + name + "title");
}
std::string words_of_achievement(const std::string& name) { return lang_get_value_newline("achievement_" + name); }

// ---- The page of the pause ---------------------------------------------------------------------

// The names of a level's achievements. `level` is its key in the save, which begins with "b_" for a boss.
static std::vector<std::string> achievements_of(const std::string& level) {
  if (level.starts_with("b_")) return {level.substr(2)};
  return {level + "1", level + "2", level + "3"};
}

std::vector<const achievement_record*> achievements_of_run() {
  const std::string level = is_last_fight(global.leveltorestart) ? "b_zerodizaz" : global.leveltosave;
  std::vector<const achievement_record*> found;
  for (const std::string& name : achievements_of(level))
    if (const achievement_record* record = achievement_get_struct(name)) found.push_back(record);
  return found;
}

void obj_achievement_pause::create() {
  depth = options_depth;
  achievements = achievements_of_run();
  if (achievements.empty()) remove(*this);
}

void obj_achievement_pause::step() {
  scr_menu_getinput(*this);
  --yoffset;
  choose();
  const bool leaves = key_back || (key_jump && achievement == back);
  if (leaves) alarms[closes] = 1;  // in the next frame: the pause must not react to this press
}

// The label "back" stands above the medals, at the left: up and left lead to it, and down leads to the first medal.
void obj_achievement_pause::choose() {
  const int move = key_left2 + key_right2;  // to the left, the key is -1
  achievement = std::clamp<int>(achievement + move, back, std::ssize(achievements) - 1);
  if (achievement == back && key_down2) achievement = 0;
  if (key_up2 || key_back) achievement = back;
}

void obj_achievement_pause::draw_medals(double middle, double row_y) const {
  const double pitch = (draw::width() - 200) / 6.0;  // from medal to medal: a sixth between margins of 100 pixels
  const double middle_medal = (std::ssize(achievements) - 1) / 2.0;
  for (int i = 0; i < std::ssize(achievements); ++i) {
    const achievement_record& one = *achievements[i];
    const double x = middle + (i - middle_medal) * pitch;
    draw::sprite(in_his_looks(one.sprite), medal_frame(one), pixel(x), row_y, {.alpha = i == achievement ? 1 : 0.5});
  }
}

void obj_achievement_pause::draw_screen() {
  const int tile = spr_achievement_pause_bg->width, slid = yoffset % tile;
  draw::sprite_tiled(spr_achievement_pause_bg, 0, slid, slid, draw::width() + tile, draw::height() + tile);
  const double middle = draw::width() / 2.0, row_y = draw::height() / 3.0;
  draw_medals(middle, row_y);

  draw::pen = {.colour = entry_colour(achievement == back), .font = lang_get_font("bigfont")};
  draw::text(48, 40, lang_get_value("option_back"));
  if (achievement == back) return;
  const std::string& name = achievements[achievement]->name;
  draw::pen = {.font = lang_get_font("creditsfont"), .align_x = draw::Align::centre};
  draw::text(middle, row_y + 75, title_of_achievement(name) + "\n\n" + words_of_achievement(name));
}
