/*
 * Lets an older slap break glass or put a pot into the first player's hands, and ends the slap
 * with either.
 */
#include "attic/player/older_slap.h"

#include "player/core/player.h"
#include "presentation/effects/effects.h"

DEFINE_KIND(obj_slaphitbox)

void obj_slaphitbox::touch(obj_glassblock& glass) {
  destroy(glass);
  destroy(*this);
}

// The first player takes the pot into his hands.
void obj_slaphitbox::touch(obj_cheeserobot& pot) {
  auto* player = first<obj_player1>();
  // A pot that is already held leaves the slap in place.
  if (!player || pot.state == states::grabbed) return;
  make<obj_punchdust>(player->x + 40 * player->xscale, player->y);
  pot.state = states::grabbed;
  pot.grabbedby = 1;
  player->state = states::grab;
  player->show(player->spr_haulingstart);
  remove(*this);
}
