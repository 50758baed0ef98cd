#include "story/tutorialbook.h"

#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/seller.h"
#include "level/objects/passages/doors.h"
#include "player/core/player.h"

DEFINE_KIND(obj_tutorialbook)
DEFINE_KIND(obj_computer)

// ---- The granny --------------------------------------------------------------------------------

obj_tutorialbook::obj_tutorialbook() {
  sprite = mask = spr_tutorialgranny_sleep;
  frame_speed = 0.35;
  depth = 10;
}

// In pizza time there are grannies only in the tutorial.
static bool is_out_of_place() { return global.panic && room_facts().letters != "towertutorial"; }

// Takes the words from the language file. A granny who has nothing to say is removed.
void obj_tutorialbook::choose_words() {
  if (is_out_of_place()) return remove(*this);
  language = global.lang;
  if (!showgranny) return;
  const std::string words = text.empty() ? "" : lang_get_value_newline(text);
  if (words.empty()) return remove(*this);
  bubble.say(words);
}

void obj_tutorialbook::step() {
  const bool alarmed = global.panic && !donepanic;
  if (alarmed) {
    donepanic = true;
    text = "getout";
  }
  if (alarmed || language != global.lang) choose_words();
  if (!alive()) return;

  const bool is_visited = touching<obj_player>();
  if (showgranny) look_after_player(is_visited);
  const auto* player = first<obj_player1>();
  const bool only_falls_past = player && player->state == states::backtohub && !speaks();
  const bool is_hushed = exists<obj_mrsticknotification>() || is_cut_off();
  bubble.step(is_visited && !only_falls_past, is_hushed);
}

// Wakes for a player, and speaks once for each of his visits: the cooldown ends only when he has left.
void obj_tutorialbook::look_after_player(bool is_there) {
  if (voicecooldown > 1) --voicecooldown;
  else if (!is_there) voicecooldown = 0;
  sprite = is_there ? spr_tutorialgranny_talk : spr_tutorialgranny_sleep;
  if (!is_there || voicecooldown > 0) return;
  sound_event_one_shot_3d("event:/sfx/voice/pizzagranny", x, y);
  voicecooldown = 100;
}

void obj_tutorialbook::draw() {
  if (showgranny) draw_self();
}

void scr_random_granny() {
  std::vector<obj_tutorialbook*> grannies;
  for (auto& book : all<obj_tutorialbook>())
    if (book.showgranny) grannies.push_back(&book);
  if (grannies.empty()) return;
  const obj_tutorialbook* stays = chance.one_of(grannies);
  for (obj_tutorialbook* granny : grannies)
    if (granny != stays) destroy(*granny);
}

// ---- The computer ------------------------------------------------------------------------------

constexpr int levels = std::size(tower_levels), toppins_a_level = 5, secrets_a_level = 3, achievements_a_level = 3;
constexpr const char* other_achievements[] = {
    "sranks1", "pranks1", "sranks2",   "pranks2",   "sranks3", "pranks3", "sranks4",  "pranks4",
    "sranks5", "pranks5", "dizirozad", "vigilante", "noise",   "fakepep", "zerodizaz"};
constexpr const char* clothes_to_win[] = {
    "unfunny", "money", "kova",  "blood",   "tv",       "dark",  "shitty", "golden", "garish", "dizade",
    "funny",   "itchy", "pizza", "stripes", "velmarre", "bones", "pp",     "war",    "dara"};

obj_computer::obj_computer() {
  sprite = spr_computer;
  frame_speed = 0.1;
  depth = 10;
}

void obj_computer::create() {
  read_save();
  auto& book = make<obj_tutorialbook>(x, y);
  book.showgranny = book.bubble.ropes = false;
  book.mask = spr_computer;
  book.bubble.bubble_spr = spr_computer_bubble;
  book.bubble.background_spr = spr_computer_bubblebg;
  book.bubble.text_color = {171, 255, 0};
  grannyID = book;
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
  for (const char* key : other_achievements) achievements += game.flag("achievements", key);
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
  constexpr int all_achievements = levels * achievements_a_level + std::size(other_achievements);
  // The numbers of each page, in the order of its text: what the save has, and how many there are
  const std::vector<ValueText> pages[] = {
      {toppins, levels * toppins_a_level, secrets, levels * secrets_a_level, treasure, levels},
      {achievements, all_achievements, palettes, std::size(clothes_to_win), damage},
  };
  const std::string words = lang_get_value_newline(concat("computer_text", page + 1));
  if (grannyID) grannyID->bubble.replace(embed_value_string(words, pages[page]));
}
