#include "attic/menus/title.h"

#include "attic/menus/demo_tasks.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "level/objects/passages/fade.h"
#include "menus/options/keyconfig.h"
#include "menus/options/options.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_tamberlydisclaimer)
DEFINE_KIND(obj_mainmenuselect)
DEFINE_KIND(SlotPicture)
DEFINE_KIND(obj_file1)
DEFINE_KIND(obj_file2)
DEFINE_KIND(obj_file3)
DEFINE_KIND(obj_santasleight)
DEFINE_KIND(obj_erasegame)
DEFINE_KIND(obj_manual)
DEFINE_KIND(obj_retry)
DEFINE_KIND(obj_exit)

void fade_players_to(Room room, const std::string& door) {
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room;
    player.targetDoor = door;
  }
  instance_create_unique<obj_fadeout>(0, 0);
}

// ---- The notice --------------------------------------------------------------------------------

void obj_tamberlydisclaimer::step() {
  if (!fadeout) {
    fade = std::max(fade - 0.015, 0.0);
    if (fade > 0) return;
    fadeout = true;
    alarms[0] = 240;
  }
  if (!changeroom) return;
  fade = std::min(fade + 0.015, 1.0);
  if (fade == 1 && !exists<obj_fadeout>()) fade_players_to(room_named("rm_levelselect"), "A");
}

void obj_tamberlydisclaimer::draw_screen() {
  draw::pen = {.colour = black, .alpha = fade};
  draw::rectangle(0, 0, draw::width(), draw::height());
}

// ---- The menu ----------------------------------------------------------------------------------

// Presses of the player's own keys. The arrows, enter and escape always work, too.
struct Presses {
  bool left = false, right = false, yes = false, no = false;
  Presses() {
    if (exists<obj_keyconfig>()) return;
    const auto* player = first<obj_player1>();
    left = (player && player->key_left2) || input::pressed(key::left);
    right = (player && player->key_right2) || input::pressed(key::right);
    yes = (player && player->key_jump) || input::pressed(key::enter);
    no = (player && player->key_slap2) || input::pressed(key::escape);
  }
};

void obj_mainmenuselect::begin_step() {
  if (current_room() != "Realtitlescreen") return;
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
}

void obj_mainmenuselect::step() {
  if (auto* backdrop = layer_named("Backgrounds_2")) backdrop->frame = optionselected;
  const bool options_were_closed = optionselected == options && !alarms[options].running() && !exists<obj_option>();
  if (options_were_closed) selected = false;
  if (selected) return;
  const Presses keys;
  if (keys.right) optionselected = std::min<int>(optionselected + 1, erase);
  else if (keys.left) optionselected = std::max<int>(optionselected - 1, start);
  if (!keys.yes) return;
  selected = true;
  alarms[optionselected] = optionselected == start ? 50 : 5;  // each choice has the alarm of its number
  if (optionselected == start)
    for (auto& slot : all<obj_file1>()) slot.sprite = spr_file1confirm;
}

void obj_mainmenuselect::alarm(int which) {
  if (which == start) fade_players_to(room_named("characterselect"), "A");
  if (which == options) make<obj_option>();
  if (which == erase) make<obj_erasegame>();
}

static void release_menu() {
  for (auto& menu : all<obj_mainmenuselect>()) menu.selected = false;
}

bool SlotPicture::is_chosen(int choice) const {
  const auto* menu = first<obj_mainmenuselect>();
  return menu && menu->optionselected == choice;
}

void SlotPicture::draw() {
  const auto* player = first<obj_player1>();
  draw::sprite(sprite, frame, x, y, {.effect = draw::palette(spr_player_palette, player ? player->paletteselect : 1)});
}

void obj_file1::step() {
  if (santaed || sprite == spr_file1confirm) return;
  sprite = spr_file1;
  visible = is_chosen(obj_mainmenuselect::start);
}
void obj_file2::step() { sprite = is_chosen(obj_mainmenuselect::options) ? spr_file2 : spr_file2empty; }
void obj_file3::step() { sprite = is_chosen(obj_mainmenuselect::erase) ? spr_file3 : spr_file3empty; }

void obj_santasleight::create() {
  sprite = spr_santasleight;
  mask = spr_santasleightpep;
  frame_speed = 0.35;
}

void obj_santasleight::step() {
  if (auto* slot = touching<obj_file1>()) {
    sprite = spr_santasleightpep;
    slot->visible = false;
    slot->santaed = true;
  }
  if (go) {
    hsp = 10;
    vsp -= 0.05;
  }
  x += hsp;
  y += vsp;
}

// ---- Erasing -----------------------------------------------------------------------------------

void obj_erasegame::step() {
  const Presses keys;
  if (keys.left) optionselected = no;
  if (keys.right) optionselected = yes;
  if (!keys.yes && !keys.no) return;
  if (keys.yes && optionselected == yes) erase();
  release_menu();
  remove(*this);
}

void obj_erasegame::erase() {
  Ini& options = savesystem().ini_str_options;
  for (const char* section : {"KOVA2019", "Input", "InputConfig", "ControlsKeys", "ControlsKeys2", "ControllerButton"})
    options.erase(section);
  forget_demo_tasks(options);
  scr_initinput(options);
  gamesave_async_save_options();
}

void obj_erasegame::draw_screen() {
  draw::clear(black);
  const double middle = draw::width() / 2;
  draw::pen = {.font = global.bigfont.get(), .align_x = draw::Align::centre};
  draw::text(middle, 200, "ARE YOU SURE?");
  draw::pen.alpha = optionselected == no ? 1 : 0.5;
  draw::text(middle - 80, 300, "NO");
  draw::pen.alpha = optionselected == yes ? 1 : 0.5;
  draw::text(middle + 80, 300, "YES");
}

// ---- The manual, and two buttons ---------------------------------------------------------------

void obj_manual::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (player->key_right2) i = std::min(i + 1, spr_manual->frames - 1);
  else if (player->key_left2) i = std::max(i - 1, 0);
  if (!player->key_slap2 && !player->key_start && !input::pressed(key::f5)) return;
  release_menu();
  remove(*this);
}

void obj_manual::draw_screen() { draw::sprite(spr_manual, i, 0, 0); }

static void show_button(Instance& button, bool selected) {
  button.frame_speed = selected ? 0.35 : 0;
  if (!selected) button.frame = 2;
}
void obj_retry::create() { sprite = spr_retry; }
void obj_retry::step() { show_button(*this, selected); }
void obj_exit::create() { sprite = spr_exit; }
void obj_exit::step() { show_button(*this, selected); }
