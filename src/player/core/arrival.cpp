// Where the player stands when a room begins.

#include "level/objects/door_markers.h"
#include "player/core/player.h"

void obj_player::room_start() {
  if (is<obj_player2>()) return;
  for (const auto& marker : all<DoorMarker>()) {
    if (targetDoor != marker.letter()) continue;
    x = marker.x + 16;
    y = marker.y - 14;
    break;
  }
  roomstartx = x;
  roomstarty = y;
}
