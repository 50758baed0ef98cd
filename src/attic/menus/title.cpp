/*
 * Runs a menu with three entries, draws their pictures, and flies a sleigh through it. Keys from
 * the player and the keyboard are merged first; the menu then moves its selection or, on confirm,
 * locks itself with `selected` and starts the alarm that has the number of the choice. The alarm
 * carries the choice out. The pictures are not told of changes: they look up the menu's
 * `optionselected` in every step. The lock opens when the options are closed, or through
 * `release_menu`.
 */
#include "attic/menus/title.h"

#include "engine/input.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"
#include "menus/options/keyconfig.h"
#include "menus/options/options.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_mainmenuselect)
DEFINE_KIND(EntryPicture)
DEFINE_KIND(obj_file1)
DEFINE_KIND(obj_santasleight)

MenuKeys read_menu_keys() {
  // With `obj_keyconfig` open, no key counts as pressed, so the menu doesn't react to keys meant
  // for it.
  if (exists<obj_keyconfig>()) return {};
  const auto* player = first<obj_player1>();
  const Keys keys = player ? Keys(*player) : Keys();
  return {.left = keys.key_left2 || input::pressed(key::left),
          .right = keys.key_right2 || input::pressed(key::right),
          .confirm = keys.key_jump || input::pressed(key::enter),
          .cancel = keys.key_slap2 || input::pressed(key::escape)};
}

// Sets the state anew at the start of each step, so a change made during the last one doesn't
// last.
void obj_mainmenuselect::begin_step() {
  if (current_room() != "Realtitlescreen") return;
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
}

void obj_mainmenuselect::step() {
  if (auto* backdrop = layer_named("Backgrounds_2")) backdrop->frame = optionselected;  // it has a picture for each
  // After the confirm, `obj_option` does not exist until the alarm has run out. Without the test
  // of the alarm, the menu would unlock during that wait.
  const bool options_were_closed = optionselected == options && !alarms[options].running() && !exists<obj_option>();
  if (options_were_closed) selected = false;
  if (selected) return;
  const MenuKeys keys = read_menu_keys();
  // The selection stops at both ends instead of wrapping, and right wins if both are pressed.
  if (keys.right) optionselected = std::min<int>(optionselected + 1, erase);
  else if (keys.left) optionselected = std::max<int>(optionselected - 1, start);
  if (!keys.confirm) return;
  selected = true;
  // "Start" waits 50 frames, in which its picture shows `spr_file1confirm`. The others wait only
  // 5.
  alarms[optionselected] = optionselected == start ? 50 : 5;  // frames until the choice is carried out
  if (optionselected != start) return;
  for (auto& entry : all<obj_file1>()) entry.sprite = spr_file1confirm;
}

void obj_mainmenuselect::alarm(int choice) {
  if (choice == start) fade_to(room_named("characterselect"), "A");
  if (choice == options) make<obj_option>();
  if (choice == erase) make<obj_erasegame>();
}

// `step` unlocks the menu by itself only for the options, so the other choices depend on this
// call.
void release_menu() {
  for (auto& menu : all<obj_mainmenuselect>()) menu.selected = false;
}

// ---- The pictures of the entries ---------------------------------------------------------------

static bool is_chosen(obj_mainmenuselect::Choice choice) {
  const auto* menu = first<obj_mainmenuselect>();
  return menu && menu->optionselected == choice;
}

void EntryPicture::draw() {
  constexpr int standard_clothes = 1;
  const auto* player = first<obj_player1>();
  const int worn = player ? player->paletteselect : standard_clothes;
  draw::sprite(sprite, frame, x, y, {.effect = draw::palette(spr_player_palette, worn)});
}

// "Start" is hidden while another entry is selected. The other two show an empty picture instead.
void obj_file1::step() {
  // From either condition on, the picture must be left alone: the lines below would put
  // `spr_file1` back, or show a chef who has left with the sleigh.
  if (santaed || sprite == spr_file1confirm) return;
  sprite = spr_file1;
  visible = is_chosen(obj_mainmenuselect::start);
}
struct obj_file2 : EntryPicture {
  KIND(obj_file2, EntryPicture)
  void step() override { sprite = is_chosen(obj_mainmenuselect::options) ? spr_file2 : spr_file2empty; }
};
struct obj_file3 : EntryPicture {
  KIND(obj_file3, EntryPicture)
  void step() override { sprite = is_chosen(obj_mainmenuselect::erase) ? spr_file3 : spr_file3empty; }
};
DEFINE_KIND(obj_file2)
DEFINE_KIND(obj_file3)

// ---- The sleigh --------------------------------------------------------------------------------

void obj_santasleight::create() {
  sprite = spr_santasleight;
  // The collision shape comes from the picture with the chef from the start, so it stays the same
  // when `step` swaps the sprite.
  mask = spr_santasleightpep;
  frame_speed = 0.35;
}

void obj_santasleight::step() {
  if (auto* entry = touching<obj_file1>()) {  // the chef gets in, and is no longer seen in the menu
    sprite = spr_santasleightpep;
    entry->visible = false;
    entry->santaed = true;
  }
  if (go) {  // flies off, and rises ever faster
    // The speed ahead is fixed, while `vsp` gathers: from 0, it is -1 after 20 steps.
    hsp = 10;
    vsp -= 0.05;
  }
  x += hsp;
  y += vsp;
}
