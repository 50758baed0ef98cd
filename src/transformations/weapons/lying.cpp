/*
 * Moves a weapon that lies about, shows the hand above it and breaks it into debris. `step`
 * advances `grabindex`, and `draw` uses it as the picture of the hand.
 */
#include "transformations/weapons/lying.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(LyingWeapon)

void LyingWeapon::step() {
  scr_collide();
  if (grounded && vsp > 0) hsp = Approach(hsp, 0, 0.5);
  grabindex = cycle(grabindex + 0.35, 0, spr_grabicon->frames);
}

void LyingWeapon::destroyed() {
  sound_event_one_shot_3d("event:/sfx/misc/breakblock", x, y);
  for (int i = 0; i < 4; ++i) create_debris(x, y, spr_shotgun_debris).frame = i;
  make<obj_parryeffect>(x, y).sprite = spr_morthookgrabeffect;
}

void LyingWeapon::draw() {
  draw_self();
  // No hand while the weapon falls or overlaps a solid.
  if (grounded && !touching<obj_solid>()) draw::sprite(spr_grabicon, grabindex, x + hint_x, y - 50);
}
