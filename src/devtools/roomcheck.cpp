#include "devtools/roomcheck.h"

#include "devtools/all_rooms.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/toys/kingghost.h"
#include "player/core/player.h"

DEFINE_KIND(obj_roomcheck)

void obj_roomcheck::create() {
  persistent = global.roomcheck = true;
  room_arr = scr_getallrooms();
  save = savesystem().ini_str;
  alarms[goes_on] = 1;
}

void obj_roomcheck::clean_up() {
  savesystem().ini_str = save;
  global.roomcheck = false;
}

// Keeps the player in the middle of the room, flying as by the command "noclip".
void obj_roomcheck::step() {
  savesystem().ini_str = save;  // the rooms write into it
  for (auto& player : all<obj_player>()) {
    player.state = states::debugstate;
    player.x = room_width() / 2;
    player.y = room_height() / 2;
  }
}

std::optional<Room> obj_roomcheck::take_next_room() {
  while (room_pos + 1 < room_arr.size()) {  // leaves out the last room, the credits
    const Room next = room_arr[room_pos];
    ++room_pos;
    if (room_has_file(next)) return next;
    trace("No file: ", next);
  }
  return {};
}

void obj_roomcheck::alarm(int) {
  const std::optional<Room> next = take_next_room();
  if (!next) return destroy(*this);
  alarms[goes_on] = frames_in_room;
  destroy_all<obj_trapghost>();  // it would follow the player into the next room
  trace("Testing room: ", *next);
  scr_room_goto(*next);
}
