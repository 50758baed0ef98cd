/*
 * Defines the companions' kinds and gives one follower its pictures and voice.
 */
#include "level/cycle/companions.h"

#include "sprites.h"

DEFINE_KIND(obj_pizzakinparent)
DEFINE_KIND(obj_pizzakinshroom)
DEFINE_KIND(obj_pizzakincheese)
DEFINE_KIND(obj_pizzakintomato)
DEFINE_KIND(obj_pizzakinsausage)
DEFINE_KIND(obj_pizzakinpineapple)
DEFINE_KIND(obj_ratfairy)
DEFINE_KIND(obj_keyfollow)
DEFINE_KIND(obj_exitfollower)
DEFINE_KIND(obj_exitfollowercollect)
DEFINE_KIND(obj_vigilantefollower)
DEFINE_KIND(obj_divovu)

obj_vigilantefollower::obj_vigilantefollower() {
  // These fields are inherited, so no initialiser list can set them.
  sprite = idlespr = spr_playerV_idle;
  walkspr = spr_playerV_bootsmove;
  frame_speed = 0.35;
  // `voice` only views its text, so that must outlive it, as a literal does.
  voice = "event:/sfx/voice/vigiintro";
}
