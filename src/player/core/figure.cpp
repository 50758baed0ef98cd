// STAND-IN: the player's keys and moves, his arrival at doors, and the camera that follows him
#include "devtools/console.h"
#include "devtools/free_flight.h"
#include "engine/input.h"
#include "level/objects/solids.h"
#include "player/core/player.h"

static void read_keys(Keys& keys) {
  if (auto* console = first<obj_debugcontroller>(); console && console->active) return;
  keys.key_left = -input::down(key::left);
  keys.key_right = input::down(key::right);
  keys.key_up = input::down(key::up);
  keys.key_down = input::down(key::down);
  keys.key_attack = input::down(key::shift);
  keys.key_jump = input::pressed('Z');
  keys.key_slap2 = input::pressed('X');
}

void obj_player1::step() {
  read_keys(*this);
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
