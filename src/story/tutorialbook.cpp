#include "story/tutorialbook.h"

#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/notice.h"
#include "player/core/player.h"

DEFINE_KIND(obj_tutorialbook)

obj_tutorialbook::obj_tutorialbook() {
  sprite = mask = spr_tutorialgranny_sleep;
  frame_speed = 0.35;
  depth = 10;
}

// Takes the words from the language file. A granny who has nothing to say is removed.
void obj_tutorialbook::choose_words() {
  if (global.panic && !room_facts().tutorial) return remove(*this);  // in pizza time, all other grannies flee
  language = global.lang;
  if (!showgranny) return;
  const std::string words = text.empty() ? "" : lang_get_value_newline(text);
  if (words.empty()) return remove(*this);
  bubble.say(words);
}

// Tells the player to get out as soon as it is pizza time, and follows the language.
void obj_tutorialbook::keep_words_up_to_date() {
  const bool alarmed = global.panic && !donepanic;
  if (alarmed) {
    donepanic = true;
    text = "getout";
  }
  if (alarmed || language != global.lang) choose_words();
}

void obj_tutorialbook::step() {
  keep_words_up_to_date();
  if (!alive()) return;
  const bool is_visited = touching<obj_player>();
  if (showgranny) greet(is_visited);
  const auto* player = first<obj_player1>();
  const bool only_falls_past = player && player->state == states::backtohub && !speaks();
  const bool is_hushed = exists<obj_mrsticknotification>() || is_cut_off();
  bubble.step(is_visited && !only_falls_past, is_hushed);
}

// Wakes for a player, and speaks once for each of his visits: the cooldown ends only when he has left.
void obj_tutorialbook::greet(bool has_visitor) {
  if (voicecooldown > 1) --voicecooldown;
  else if (!has_visitor) voicecooldown = 0;
  sprite = has_visitor ? spr_tutorialgranny_talk : spr_tutorialgranny_sleep;
  if (!has_visitor || voicecooldown > 0) return;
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
