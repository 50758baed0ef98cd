/*
 * Clears the tiles of a secret wall from the layers chosen for it, and hides the enemies under big
 * blocks at room start.
 */
#include "level/objects/blocks/secret_blocks.h"

#include "enemies/framework/baddie.h"
#include "level/objects/blocks/cutoffs.h"
#include "sprites.h"

DEFINE_KIND(SecretBlock)
DEFINE_KIND(obj_secretblock)
DEFINE_KIND(obj_secretbigblock)
DEFINE_KIND(obj_secretdestroyable)

obj_secretblock::obj_secretblock() { sprite = spr_secretblock; }
obj_secretbigblock::obj_secretbigblock() { sprite = spr_secretbigblock; }
obj_secretdestroyable::obj_secretdestroyable() { look_like(spr_secretdestroyable); }

void SecretBlock::clear_away() { open_wall(*this, targettiles); }

void obj_secretbigblock::room_start() {
  SecretBlock::room_start();
  // The inherited room start can end this block. It must then hide nobody, or enemies would be
  // hidden in a wall that is gone.
  if (!alive()) return;
  for (auto& enemy : all_touching<obj_baddie>()) enemy.hide_in_block();
}

void crumble_secrets_into(Sprite debris) {
  for (auto& block : all<obj_secretbigblock>()) block.particlespr = debris;
}

// Stays off the list of broken blocks, so that it stands again at the next visit.
void obj_secretdestroyable::destroyed() {
  shatter();
  clear_away();
}
