// STAND-IN: the player's keys and moves, his arrival at doors, and the camera that follows him
#include "devtools/free_flight.h"
#include "input/read.h"
#include "level/objects/solids.h"
#include "player/core/player.h"

void obj_player1::step() {
  scr_getinput(*this);
  if (state == states::titlescreen) {
    x = y = -100;
    return;
  }
  if (state == states::debugstate) {
    scr_player_debugstate(*this);
    x += hsp;
    y += vsp;
    return;
  }
  frame_speed = 0.35;
  hsp = (key_left + key_right) * (key_attack ? 12 : 6);
  if (hsp != 0) xscale = sign(hsp);
  if (key_jump && grounded) vsp = -11;
  if (key_down && touching<obj_platform>(x, y + 1)) ++y;  // inside a platform nothing holds him
  scr_collide();
}

void obj_player1::end_step() {
  view.x = std::clamp(x - view.width / 2, 0.0, std::max(room_width() - view.width, 0.0));
  view.y = std::clamp(y - view.height / 2, 0.0, std::max(room_height() - view.height, 0.0));
}

void obj_player1::room_start() {
  Kind* marker = kind_named("obj_door" + targetDoor);
  if (Instance* door = marker ? nth(*marker, 0) : nullptr) {
    x = door->x + 16;
    y = door->y - 14;
  }
}
