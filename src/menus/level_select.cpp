#include "menus/level_select.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/input.h"
#include "global.h"
#include "input/read.h"
#include "level/objects/passages/fade.h"
#include "menus/options/keyconfig.h"
#include "menus/pause.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_menuselections)
DEFINE_KIND(obj_cursor)

struct LevelStart {
  const char* room = nullptr;
  Point place{};
};

static constexpr struct {
  const char* label;
  LevelStart start, treasure_room{};
} levels[] = {
    {.label = "1.DESERT", .start = {"desert_1", {208, 434}}},
    {.label = "2.MANSION", .start = {"floor2_room0", {208, 434}}, .treasure_room = {"floor2_roomtreasure", {250, 250}}},
    {.label = "3.FACTORY", .start = {"floor3_room0", {976, 434}}},
    {.label = "4.SEWER", .start = {"floor4_room0", {304, 402}}},
    {.label = "5.FREEZER", .start = {"floor5_room1", {244, 187}}},
    {.label = "6.GOLF", .start = {"golf_room1", {176, 402}}},
};

void obj_menuselections::create() { sprite = spr_menuselections; }

void obj_menuselections::room_start() { hide_players(); }

void obj_menuselections::step() {
  visible = !exists<obj_keyconfig>();
  if (!visible) return;
  scr_getinput(*this);
  if (levelselect) choose_level();
  else choose_entry();
}

void obj_menuselections::choose_entry() {
  if (key_up) optionselect = levels_entry;
  if (key_down) optionselect = keys_entry;
  constexpr double levels_y = -24, keys_y = 18;  // pixels from the picture's place to its entries
  for (auto& cursor : all<obj_cursor>()) cursor.y = y + (optionselect == levels_entry ? levels_y : keys_y);
  if (optionselect == levels_entry && key_jump) levelselect = true;
  // The jump key of an older key screen: Z, unless the options file has another. The one that the player has chosen
  // since does not count here.
  if (optionselect == keys_entry && input::pressed(global.key_jump)) make<obj_keyconfig>();
}

static void start_level(const LevelStart& start) {
  const Room room = room_named(start.room);
  if (!room_has_file(room)) return;
  for (auto& player : all<obj_player>()) {
    player.player_x = start.place.x;
    player.player_y = start.place.y;
    player.character = "P";
    player.state = states::normal;
  }
  fade_to(room, "A");
}

// The jump key starts a level, and the slap key its treasure room. In a level without one, the slap key only makes the
// screen fade.
void obj_menuselections::choose_level() {
  chosen_level = std::clamp(chosen_level + key_down2 - key_up2, 0, static_cast<int>(std::size(levels)) - 1);
  if (exists<obj_fadeout>()) return;
  const auto& level = levels[chosen_level];
  if (key_slap2 && level.treasure_room.room) start_level(level.treasure_room);
  else if (key_slap2) fade_to(current_room(), "A");
  else if (key_jump) start_level(level.start);
}

void obj_menuselections::draw() {
  if (!levelselect) return draw_self();
  draw::pen = {.font = global.bigfont.get(), .align_x = draw::Align::centre};
  draw::text(x, y, levels[chosen_level].label);
  draw::text(x, y + 40, "PRESS UP AND DOWN TO\n SELECT THE LEVEL");
}

obj_cursor::obj_cursor() {
  sprite = spr_cursor;
  frame_speed = 0.35;
}
void obj_cursor::step() { visible = !exists<obj_keyconfig>(); }
