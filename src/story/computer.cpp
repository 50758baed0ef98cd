#include "story/computer.h"

#include "frame/languages.h"
#include "frame/progress.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/passages/uparrow.h"
#include "player/core/player.h"

DEFINE_KIND(obj_computer)

// What the computer counts
constexpr int levels = std::size(tower_levels), toppins_a_level = 5, secrets_a_level = 3, achievements_a_level = 3;
constexpr int floors = std::size(tower_bosses), achievements_a_floor = 3;  // for ranks S and P, and for its boss
constexpr const char* clothes_to_win[] = {  // all but those of the holiday and of long laps
    "unfunny", "money", "kova",  "blood",   "tv",       "dark",  "shitty", "golden", "garish", "dizade",
    "funny",   "itchy", "pizza", "stripes", "velmarre", "bones", "pp",     "war",    "dara"};

obj_computer::obj_computer() {
  sprite = spr_computer;
  frame_speed = 0.1;
  depth = 10;
}

// Makes the bubble that shows the pages to a player at the computer. It belongs to an invisible granny.
static obj_tutorialbook& make_screen(const obj_computer& computer) {
  auto& book = make<obj_tutorialbook>(computer.x, computer.y);
  book.showgranny = book.bubble.ropes = false;
  book.mask = spr_computer;
  book.bubble.bubble_spr = spr_computer_bubble;
  book.bubble.background_spr = spr_computer_bubblebg;
  book.bubble.text_color = {171, 255, 0};
  return book;
}

void obj_computer::create() {
  read_save();
  grannyID = make_screen(*this);
  scr_create_uparrowhitbox(*this);
  update_text();
}

void obj_computer::read_save() {
  const Ini& game = savesystem().ini_str;
  for (const char* level : tower_levels) {
    secrets += std::clamp(game.whole("Secret", level), 0, secrets_a_level);
    treasure += game.flag("Treasure", level);
    for (int i = 1; i <= toppins_a_level; ++i) toppins += game.flag("Toppin", concat(level, i));
    for (int i = 1; i <= achievements_a_level; ++i) achievements += game.flag("achievements", concat(level, i));
  }
  for (int floor = 1; floor <= floors; ++floor)
    for (const std::string& name : {concat("sranks", floor), concat("pranks", floor), concat(tower_bosses[floor - 1])})
      achievements += game.flag("achievements", name);
  for (const char* key : clothes_to_win) palettes += savesystem().ini_str_options.flag("Palettes", key);
  damage = game.whole("Game", "damage");
}

void obj_computer::room_start() {
  if (global.panic) remove(*this);
}

void obj_computer::step() {
  const auto* player = touching<obj_player1>();
  if (!player || !player->key_up2) return;
  page = 1 - page;
  sound_event_one_shot_3d("event:/sfx/misc/computerswitch", x, y);
  update_text();
}

void obj_computer::update_text() {
  constexpr int all_achievements = levels * achievements_a_level + floors * achievements_a_floor;
  // The numbers of each page, in the order of its text: what the save has, and how many there are
  const std::vector<ValueText> pages[] = {
      {toppins, levels * toppins_a_level, secrets, levels * secrets_a_level, treasure, levels},
      {achievements, all_achievements, palettes, std::size(clothes_to_win), damage},
  };
  const std::string words = lang_get_value_newline(concat("computer_text", page + 1));
  const std::string shown = embed_value_string(words, pages[page]);
  trace(shown);
  if (grannyID) grannyID->bubble.replace(shown);
}
