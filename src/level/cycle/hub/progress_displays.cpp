/*
 * Two displays read the player's progress from the save, and both leave during the escape. The
 * treasure stand looks once, when the room starts. The board composes its text at room start and
 * again when the player steps up to it, then lets its bubble show or hide the text depending on
 * whether he stands there.
 */
#include "level/cycle/hub/progress_displays.h"

#include "frame/languages.h"
#include "frame/progress.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/record.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_startgate_treasure)
DEFINE_KIND(obj_grannypizzasign)

// ---- The stand for a treasure ------------------------------------------------------------------

obj_startgate_treasure::obj_startgate_treasure() {
  sprite = spr_startgate_treasure;
  depth = 102;
}

void obj_startgate_treasure::room_start() {
  if (global.panic) return remove(*this);
  found = read_record(level).treasure;
}

void obj_startgate_treasure::draw() {
  draw_self();
  if (found) draw::sprite(spr_treasure1, treasureindex, x - 18, y - 34 + Wave(-5, 5, 2, 0));
}

// ---- The floor board ---------------------------------------------------------------------------

obj_grannypizzasign::obj_grannypizzasign() {
  sprite = spr_grannypizzasign;
  depth = 102;
}

void obj_grannypizzasign::room_start() {
  if (global.panic) return remove(*this);
  write_board();
}

void obj_grannypizzasign::step() {
  const bool is_read = touching<obj_player1>();
  const bool player_arrives = is_read && !was_read;
  was_read = is_read;
  // Only a hidden bubble is rewritten, so the words do not change while they can be read.
  if (player_arrives && bubble.text_state == Bubble::hidden) write_board();  // the player may have paid since
  bubble.step(is_read, is_cut_off());
}

static const char* words_of_board(bool paid, int missing) {
  // Asked first, because paying lowers the spare money, and a paid floor could otherwise read as
  // one with money missing.
  if (paid) return "board_paid";
  return missing > 0 ? "board_missing" : "board_enough";
}

void obj_grannypizzasign::write_board() {
  const int floor = std::max(room_facts().floor, 1);  // outside the floors, the board tells of the first one
  const auto levels = levels_of_floor(floor);
  int freed = 0;
  for (const char* level : levels) freed += count_of(read_record(level).toppins);
  // Spare money comes from all floors, while `freed` counts this floor alone. With a price of 100
  // and 70 to spare, 30 is missing; zero or less means there is enough.
  const int missing = global.stickreq[floor - 1] - spare_money();
  const bool paid = boss_door_is_bought(section_of_floor(floor));
  const std::string words = lang_get_value_newline(words_of_board(paid, missing));
  bubble.say(embed_value_string(words, {concat(freed), concat(Toppins{}.size() * levels.size()), concat(missing)}));
}
