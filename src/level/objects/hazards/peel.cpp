/*
 * Drops banana peels to the ground and uses each one up on the first player it affects.
 * `Peel::step` handles the fall and the removal of outdated peels for both kinds, and each kind
 * adds its own touch and its own end.
 */
#include "level/objects/hazards/peel.h"

#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(Peel)
DEFINE_KIND(obj_slipnslide)
DEFINE_KIND(obj_evilbanana)

void Peel::step() {
  scr_collide();
  if (grounded) hsp = 0;
  const bool is_outdated = banana >= 2;  // its monkey has dropped another one
  if (is_outdated) return destroy(*this);
  if (outside_room(100)) remove(*this);
}

void obj_slipnslide::create() {
  sprite = spr_slipnslide_peel;
  frame_speed = 0;
}

static void slip(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/slip", player.x, player.y);
  player.state = states::slipbanan;
  player.show(player.spr_slipbanan1);
  player.vsp = -11;
  // Adds 2 up to a limit of 14: 10 becomes 12, and 13 becomes 14.
  player.movespeed = std::min(player.movespeed + 2, 14.0);
  player.hsp = player.movespeed * player.xscale;
}

void obj_slipnslide::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  // Destroyed before the test for rolling, so a player who rolls over it clears it too.
  destroy(*this);
  const bool rolls_over_it = player.in(states::trashroll, states::trashjump, states::cheeseball);
  if (!rolls_over_it) slip(player);
}
void obj_slipnslide::destroyed() {
  create_debris(x, y, sprite);
  sound_event_one_shot_3d("event:/sfx/misc/sniffbump", x, y);
}

void obj_evilbanana::create() {
  sprite = spr_evilbanana_ground;
  frame_speed = 0.35;
}
void obj_evilbanana::step() {
  Peel::step();
  const bool monkey_is_gone = !baddieID;
  if (monkey_is_gone) destroy(*this);
}
void obj_evilbanana::touch(obj_player& player) {
  // In the air it neither hurts nor is used up.
  if (!grounded) return;
  player.scr_hurtplayer(*this);
  destroy(*this);
}
void obj_evilbanana::destroyed() { make<obj_genericpoofeffect>(x, y); }
