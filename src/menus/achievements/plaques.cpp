// What the player can look at in the tower: its captions, and the plaques on its walls.
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/displays.h"
#include "player/core/player.h"
#include "presentation/hud/tips.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(Captioned)
DEFINE_KIND(obj_achievementviewer)

// ---- Captions ----------------------------------------------------------------------------------

Captioned::Captioned() {
  depth = 100;
  frame_speed = 0;
}

void Captioned::draw_screen() {
  if (sunk_to(textalpha, 0)) return;
  const std::string words = texttitle + "\n" + textdesc;
  const double middle = draw::width() / 2.0, foot = draw::height() - 16;
  draw::pen.font = lang_get_font("creditsfont");
  const double width = draw::text_width(words), height = draw::text_height(words);
  shade_caption(middle, foot - height, width, height, textalpha);
  draw::pen = {.alpha = textalpha, .font = lang_get_font("creditsfont"), .align_x = draw::Align::centre,
               .align_y = draw::Align::bottom};
  draw::text(middle, foot, words);
}

// ---- Plaques -----------------------------------------------------------------------------------

obj_achievementviewer::obj_achievementviewer() { sprite = spr_achievement_entrance; }

void obj_achievementviewer::create() {
  if (achievement.starts_with("pranks") && !savesystem().ini_str.flag("achievements", achievement)) remove(*this);
}

// True while the plaque's title would give away a boss whom the player cannot have met yet.
static bool keeps_its_boss_secret(const achievement_record& record) {
  if (record.sprite != spr_achievement_bosses || record.unlocked) return false;
  const Ini& game = savesystem().ini_str;
  if (record.name == "zerodizaz") return game.number("Highscore", "exit") <= 0;
  return !game.flag(concat("w", record.index + 1, "radav"), "bosskey");
}

void obj_achievementviewer::show_medal() {
  const achievement_record* record = achievement_get_struct(achievement);
  if (!record || !record->sprite) {
    const bool in_the_room_checker = !exists<obj_achievementtracker>();  // which plays without a tracker
    if (!in_the_room_checker) complain("Not found secret: ", achievement);
    sprite = spr_achievement_srank;
    frame = frames() - 1;
    texttitle = lang_get_value("achievement_hiddentitle");
    return;
  }
  sprite = in_his_looks(record->sprite);
  frame = medal_frame(*record);
  const bool hidden = keeps_its_boss_secret(*record);
  texttitle = hidden ? lang_get_value("achievement_hiddentitle") : title_of_deed(achievement);
  textdesc = words_of_deed(achievement);
}

// Of two plaques that are equally near, the newer one counts as nearer.
bool obj_achievementviewer::is_nearest_to(const obj_player& player) const {
  for (const auto& other : player.all_touching<obj_achievementviewer>()) {
    const double lead_of_other = distance(*this, player) - distance(other, player);
    if (lead_of_other > 0 || (lead_of_other == 0 && other.birth() > birth())) return false;
  }
  return true;
}

void obj_achievementviewer::step() {
  const auto* player = touching<obj_player1>();
  collision = player && is_nearest_to(*player);
  textalpha = Approach(textalpha, collision, 0.1);
}
