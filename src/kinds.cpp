// Every kind of thing in the game, a line each, grouped by folder. A kind that stands here can be
// placed in a room and found by name.
#include "kinds.h"

#include "engine/world.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "level/objects/solids.h"
#include "player/core/player.h"

#define K(name) &name::kind,

void set_game_kinds() {
  set_kinds({
      // frame
      K(obj_langerror)
      K(obj_savesystem)

      // level/objects
      K(obj_solid)
      K(obj_slope)
      K(obj_platform)
      K(obj_movingplatform)

      // player
      K(obj_player)
      K(obj_player1)
      K(obj_player2)
  });
}
