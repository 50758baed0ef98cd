/*
 * Slows a weapon down once it stands, shows the hand above it and breaks it into debris. `step`
 * advances `grabindex`, and `draw` uses it as the picture of the hand.
 */
#include "transformations/weapons/lying_weapon.h"

#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(LyingWeapon)

void LyingWeapon::step() {
  scr_collide();
  if (stands()) hsp = Approach(hsp, 0, 0.5);
  grabindex = cycle(grabindex + 0.35, 0, spr_grabicon->frames);
}

void LyingWeapon::destroyed() {
  sound_event_one_shot_3d("event:/sfx/misc/breakblock", x, y);
  // One piece for each picture of the sprite, so the number follows the sprite.
  for (int piece = 0; piece < spr_shotgun_debris->frames; ++piece)
    create_debris(x, y, spr_shotgun_debris).frame = piece;
  make<obj_parryeffect>(x, y).sprite = spr_morthookgrabeffect;
}

void LyingWeapon::draw() {
  draw_self();
  constexpr double hand_above = 50;
  if (grounded && !touching<obj_solid>()) draw::sprite(spr_grabicon, grabindex, x + hand_x, y - hand_above);
}
