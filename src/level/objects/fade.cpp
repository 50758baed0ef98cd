/*
 * Carries out a change of room in a single step, sets the clocks that the trip asks for, and then
 * ends itself.
 */
#include "level/objects/fade.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"

DEFINE_KIND(obj_fadeout)

void obj_fadeout::step() {
  auto* player = first<obj_player1>();
  // Going to the room he is in already needs `roomreset`.
  if (player && (roomreset || current_room() != player->targetRoom)) scr_room_goto(player->targetRoom);
  if (restarttimer) global.level_minutes = global.level_seconds = 0;
  if (gamestart) {
    global.file_minutes = savesystem().ini_str.number("Game", "minutes");
    global.file_seconds = savesystem().ini_str.number("Game", "seconds");
  }
  destroy(*this);
}
