// Every kind of thing in the game, a line each, grouped by folder. A kind that stands here can be
// placed in a room and found by name.
#include "kinds.h"

#include "engine/world.h"
#include "devtools/console.h"
#include "devtools/roomcheck.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/timer.h"
#include "level/cycle/endlevelfade.h"
#include "level/objects/door_markers.h"
#include "level/objects/fade.h"
#include "level/objects/solids.h"
#include "menus/pause.h"
#include "player/core/player.h"
#include "presentation/titlecard.h"

#define K(name) &name::kind,

void set_game_kinds() {
  set_kinds({
      // devtools
      K(obj_debugcontroller)
      K(obj_roomcheck)

      // frame
      K(obj_globaltimer)
      K(obj_langerror)
      K(obj_savesystem)

      // level/cycle
      K(obj_endlevelfade)

      // level/objects
      K(obj_solid)
      K(obj_slope)
      K(obj_platform)
      K(obj_movingplatform)
      K(obj_doorA)
      K(obj_doorB)
      K(obj_doorC)
      K(obj_doorD)
      K(obj_doorE)
      K(obj_doorF)
      K(obj_doorG)
      K(obj_doorLE)

      // menus
      K(obj_pause)
      K(obj_fadeout)

      // player
      K(obj_player)
      K(obj_player1)
      K(obj_player2)

      // presentation
      K(obj_titlecard)
  });
}
