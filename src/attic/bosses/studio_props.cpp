/*
 * Runs the props of a painter's studio, two of which depend on a living obj_dizirozad. The spawner
 * watches his health and drops bombs on a timer, and the charge effect follows him while he shows
 * his charging sprite. The bomb, the block, the shockwave and the statue act without him.
 */
#include "attic/bosses/studio_props.h"

#include "bosses/floor/dizirozad.h"
#include "level/objects/blows/blasts.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_pepperbombspawner)
DEFINE_KIND(obj_dizirozadbomb)
DEFINE_KIND(obj_dizirozaddestroyable)
DEFINE_KIND(obj_dizirozadcharge)
DEFINE_KIND(obj_crushershockwave)
DEFINE_KIND(obj_pepper_marblestatue)

// ---- Bombs -------------------------------------------------------------------------------------

static constexpr int frames_between_bombs = 500;

void obj_pepperbombspawner::step() {
  const auto* painter = first<obj_dizirozad>();
  if (!painter) return destroy(*this);
  constexpr double weak = 6;
  const bool have_begun = alarms[next_bomb].running();
  // Only a stopped timer is started, since setting it in every frame would keep it from running
  // out. Afterwards alarm renews it, even if his health rises above 6 again.
  if (!have_begun && painter->hp <= weak) alarms[next_bomb] = frames_between_bombs;
}

void obj_pepperbombspawner::alarm(int) {
  make<obj_dizirozadbomb>(x, y);
  alarms[next_bomb] = frames_between_bombs;
}

void obj_dizirozadbomb::create() {
  sprite = spr_rolling_bomb;
  frame_speed = 0.35;
  const auto* player = first<obj_player>();
  if (player && player->x < x) scale_x = -1;
  make<obj_bangeffect>(x, y);
  alarms[falls] = 50;
}

void obj_dizirozadbomb::step() {
  if (hangs) return;
  // The bomb gets its speed only on the ground, so it drops straight down first and then rolls the
  // way it faced when made.
  if (grounded) hsp = 5 * facing();
  scr_collide();
}

void obj_dizirozadbomb::touch(obj_player&) {
  if (hangs) return;
  make<obj_bombexplosion>(x, y);
  destroy(*this);
}

// ---- A block, and effects ----------------------------------------------------------------------

obj_dizirozaddestroyable::obj_dizirozaddestroyable() { look_like(spr_breakable_block); }

void obj_dizirozaddestroyable::shatter() {
  for (int i = 0; i < 4; ++i) create_debris(x + 16, y, spr_destroyable_debris);
}

void obj_dizirozadcharge::create() {
  sprite = spr_charge_fx;
  frame_speed = 0.35;
}

void obj_dizirozadcharge::step() {
  const auto* painter = first<obj_dizirozad>();
  // The effect ends with the sprite, not with a state of the painter.
  if (!painter || painter->sprite != spr_dizirozad_charge) return remove(*this);
  x = painter->x + 35 * painter->facing();
  y = painter->y + 20;
  scale_x = painter->facing();
}

void obj_crushershockwave::create() {
  sprite = spr_floor_blast;
  frame_speed = 0.5;
}

void obj_crushershockwave::step() {
  x += movespeed * facing();
  // Checked after the move: a wall at the new place ends it, and so does a missing floor one pixel
  // below.
  if (scr_solid(x, y) || !scr_solid(x, y + 1)) remove(*this);
}

obj_pepper_marblestatue::obj_pepper_marblestatue() {
  sprite = spr_statue_prop;
  frame_speed = 0;
}
