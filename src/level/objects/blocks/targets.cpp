/*
 * Targets, the blocks tied to them, and trap floors, each of which watches for its cause in its
 * own `step`. A thrown enemy destroys a target. The tied block then finds its target gone and
 * destroys itself, without any message between the two.
 */
#include "level/objects/blocks/targets.h"

#include "enemies/framework/baddie.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/blocks/secret_blocks.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_tutorialtarget)
DEFINE_KIND(obj_tutorialtargetblock)
DEFINE_KIND(obj_tutorialtrap)

obj_tutorialtarget::obj_tutorialtarget() {
  sprite = spr_tutorialtarget;
  depth = 5;
}

// Looks for the enemy in `step`: a `touch` would break the target a frame earlier, and change recorded runs.
void obj_tutorialtarget::step() {
  // A collision box may have no enemy, so `baddieID` is checked before it is used.
  for (const auto& contact : all_touching<obj_baddiecollisionbox>())
    if (contact.baddieID && contact.baddieID->thrown) return destroy(*this);
}

void obj_tutorialtarget::destroyed() {
  make<obj_bangeffect>(x + 32, y + 32);
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
}

obj_tutorialtargetblock::obj_tutorialtargetblock() {
  sprite = mask = spr_tutorialtargetblock;
  visible = true;
}

void obj_tutorialtargetblock::step() {
  // A block whose `ID` finds nothing breaks in its first step.
  if (find(ID)) return;
  make<obj_genericpoofeffect>(x + 32, y + 32);
  destroy(*this);
}

obj_tutorialtrap::obj_tutorialtrap() { sprite = mask = spr_tutorialtrap; }

void obj_tutorialtrap::step() {
  // Looks from one pixel higher, because a player who stands on the trap does not overlap it.
  if (touching<obj_player>(x, y - 1)) destroy_all<obj_tutorialtrap>();
}

void obj_tutorialtrap::destroyed() {
  for (int i = 0; i < 4; ++i) scatter_debris(x + 16, y, spr_debris);
  open_wall(*this, ground_layers);
}
