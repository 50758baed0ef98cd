/*
 * A page that shows and changes the keys of two players, one player at a time. A step either moves
 * the selection or, once a row is confirmed, waits for the new key. The first player's keys are
 * edited in a copy, the second's directly in `global`, and leaving by the back row writes both
 * sets to the options and saves them.
 */
#include "attic/menus/keyconfig.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/icons.h"
#include "input/read.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_keyconfigOLD)

// The rows, in the order of `second_keys`.
static constexpr struct {
  const char* label;
  int usual_key;  // of the first player
} key_rows[] = {{"control_up", key::up},        {"control_down", key::down}, {"control_right", key::right},
                {"control_left", key::left},    {"control_jump", 'Z'},       {"control_slap", 'X'},
                {"control_attack", key::shift}, {"control_shoot", 'A'},      {"control_taunt", 'C'},
                {"control_pause", key::escape}};
// This compares only the counts. Rows are matched by index, so a swapped pair would still compile
// and put a label beside another action's key.
static_assert(std::size(key_rows) + 1 == std::size(second_keys), "only the last key, the chainsaw's, has no row");

void obj_keyconfigOLD::create() {
  const Ini& options = savesystem().ini_str_options;
  for (int row = 0; row < rows; ++row) {
    const IniPlace place{"saveData.ini", "ControlsKeys", second_keys[row].name};
    first_keys[row] = static_cast<int>(number_within(1, 255, options, place, key_rows[row].usual_key));
  }
}

// Returns a reference, so that take_pressed_key() can write through it. The row must be 0 or more:
// `back` is -1 and has no key.
int& obj_keyconfigOLD::key_in(int row) { return shows_second ? global.*second_keys[row].key : first_keys[row]; }

void obj_keyconfigOLD::step() {
  // While a key is awaited, nothing else is read, so an arrow or Enter can be chosen without also
  // moving the selection or confirming.
  if (selecting) return take_pressed_key();
  scr_getinput(*this);
  move_selection();
  if (!key_jump && !input::pressed(key::enter)) return;
  if (key_select == back) save_and_close();
  else selecting = true;
}

void obj_keyconfigOLD::take_pressed_key() {
  if (!input::any_pressed()) return;
  key_in(key_select) = input::last_key();
  selecting = false;
}

// Up and down select a row, left and right a player.
void obj_keyconfigOLD::move_selection() {
  const int way = (key_down2 || input::pressed(key::down)) - (key_up2 || input::pressed(key::up));
  // Tested before the clamp, so the sound also plays at the first and last row, where the
  // selection stays put.
  if (way != 0) sound_event_one_shot("event:/sfx/ui/step");
  key_select = std::clamp(key_select + way, back, rows - 1);
  if (key_right2 || input::pressed(key::right)) shows_second = true;
  if (key_left2 || input::pressed(key::left)) shows_second = false;
}

void obj_keyconfigOLD::save_and_close() {
  sound_event_one_shot("event:/sfx/ui/select");
  Ini& options = savesystem().ini_str_options;
  // Saves both players' keys, whichever set is shown.
  for (int row = 0; row < rows; ++row) {
    options.set("ControlsKeys", second_keys[row].name, first_keys[row]);
    options.set("ControlsKeys2", second_keys[row].name, global.*second_keys[row].key);
  }
  // Both sets must be in the options before this call and the save, as each works from them.
  scr_initinput2(options);
  gamesave_async_save_options();
  destroy(*this);
}

void obj_keyconfigOLD::draw_row(int row) {
  // Row 0 stands at 50 and row 9 at 500. The back entry shares the height of row 0, but stands 140
  // pixels to the left of the labels.
  const double middle = draw::width() / 2.0, y = 50 + 50 * row;
  const double labels = middle - 60, keys = middle + 100;  // columns
  draw::pen.alpha = key_select == row ? 1 : 0.5;
  const bool has_picture = row == 0 && !shows_second;  // "up" of the first player
  if (has_picture) draw::sprite(spr_controlicons, 0, labels, y, {.alpha = draw::pen.alpha});
  else draw::text(labels, y, lang_get_value(key_rows[row].label));
  constexpr int not_chosen_yet = -1;
  const bool waits_for_key = selecting && row == key_select;
  draw::text(keys, y, scr_keyname(waits_for_key ? not_chosen_yet : key_in(row)));
}

void obj_keyconfigOLD::draw_screen() {
  const double left = draw::width() / 2.0 - 200;
  draw::clear(black);
  draw::pen.font = lang_get_font("bigfont");
  if (shows_second) draw::text(left, 25, lang_get_value("keys_player2"));
  draw::pen.alpha = key_select == back ? 1 : 0.5;
  draw::text(left, 50, lang_get_value("option_back"));
  for (int row = 0; row < rows; ++row) draw_row(row);
}
