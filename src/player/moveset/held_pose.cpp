// Poses that hold the player until they end.

#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void lie_on_back(obj_player& player) {
  player.frame = player.frames() - 1;
  --player.buffer;
  if (player.buffer <= 0) player.show(player.spr_facehurtup);
}

// What has put the player into the pose has stored the state that follows in `tauntstoredstate`. After the last fight
// there are two poses: he lies on his back for a while, and gets up.
void obj_player::scr_player_animation() {
  hsp = vsp = 0;
  const bool screen_is_white = exists<obj_zadivadaz_whitefade>();
  if (screen_is_white) frame = std::min<double>(frame, frames() - 1);  // the pose waits at its last picture
  if (screen_is_white || !at_last_frame()) return;
  if (sprite == spr_slipbanan2) return lie_on_back(*this);
  if (sprite == spr_facehurtup) {
    show(spr_facehurt);
    landAnim = false;
    facehurt = true;
  }
  state = tauntstoredstate;
}

// The player comes out of a portal, and falls.
void obj_player::scr_player_portal() {
  if (!ended(spr_pizzaportalentrancestart)) return;
  make<obj_pizzaportalfade>(x, y);
  state = states::freefall;
}
