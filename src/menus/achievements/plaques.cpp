// The captions in the tower, and the plaques on its walls.
#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/cycle/hub/money.h"
#include "menus/achievements/achievements.h"
#include "menus/achievements/captioned.h"
#include "menus/achievements/displays.h"
#include "player/core/player.h"
#include "presentation/hud/captions.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(Captioned)
DEFINE_KIND(obj_achievementviewer)

// ---- Captions ----------------------------------------------------------------------------------

Captioned::Captioned() {
  depth = 100;
  frame_speed = 0;
}

void Captioned::fade_caption(bool shows) { textalpha = Approach(textalpha, shows, 0.1); }

void Captioned::draw_screen() {
  if (sunk_to(textalpha, 0)) return;
  const std::string words = texttitle + "\n" + textdesc;
  const double middle = draw::width() / 2.0, foot = draw::height() - 16;
  draw::pen = {.alpha = textalpha, .font = lang_get_font("creditsfont"), .align_x = draw::Align::centre,
               .align_y = draw::Align::bottom};
  const double width = draw::text_width(words), height = draw::text_height(words);
  shade_caption(middle, foot - height, width, height, textalpha);
  draw::text(middle, foot, words);
}

// ---- Plaques -----------------------------------------------------------------------------------

obj_achievementviewer::obj_achievementviewer() { sprite = spr_achievement_entrance; }

// The plaque for rank P in a floor's levels ("pranks1") hangs there only once it is earned.
void obj_achievementviewer::create() {
  const bool is_for_rank_p = achievement.starts_with("pranks");
  if (is_for_rank_p && !savesystem().ini_str.flag("achievements", achievement)) remove(*this);
}

// True while the plaque's title would give away a boss whom the player has not beaten yet. A beaten boss leaves his
// key, also to a player who was hurt and gets no medal. After the last boss comes the level "exit".
static bool keeps_its_boss_secret(const achievement_record& record) {
  if (record.sprite != spr_achievement_bosses || record.unlocked) return false;
  const Ini& game = savesystem().ini_str;
  const bool has_escaped_tower = game.number("Highscore", "exit") > 0;
  const bool has_key_of_boss = game.flag(section_of_floor(record.index + 1), "bosskey");
  return record.name == "zerodizaz" ? !has_escaped_tower : !has_key_of_boss;
}

// Shows a dark medal without a name, for an achievement that does not exist.
void obj_achievementviewer::show_unknown() {
  const bool in_the_room_checker = !exists<obj_achievementtracker>();  // which plays without a tracker
  if (!in_the_room_checker) complain("Not found secret: ", achievement);
  sprite = spr_achievement_srank;
  frame = frames() - 1;
  texttitle = lang_get_value("achievement_hiddentitle");
}

void obj_achievementviewer::show_medal() {
  const achievement_record* record = achievement_get_struct(achievement);
  if (!record || !record->sprite) return show_unknown();
  sprite = in_his_looks(record->sprite);
  frame = medal_frame(*record);
  const bool hidden = keeps_its_boss_secret(*record);
  texttitle = hidden ? lang_get_value("achievement_hiddentitle") : title_of_achievement(achievement);
  textdesc = words_of_achievement(achievement);
}

// Of two plaques that are equally near, the newer one counts as nearer.
bool obj_achievementviewer::is_nearest_to(const obj_player& player) const {
  for (const auto& other : player.all_touching<obj_achievementviewer>()) {
    const double to_this = distance(*this, player), to_other = distance(other, player);
    const bool wins_tie = to_other == to_this && other.birth() > birth();
    if (to_other < to_this || wins_tie) return false;
  }
  return true;
}

void obj_achievementviewer::step() {
  const auto* player = touching<obj_player1>();
  collision = player && is_nearest_to(*player);
  fade_caption(collision);
}
