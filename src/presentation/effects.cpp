/*
 * Defines the kinds of the effects and gives one-shots a picture found by their kind's name.
 */
#include "presentation/effects.h"

DEFINE_KIND(obj_parentparticle)
DEFINE_KIND(obj_slapstar)
DEFINE_KIND(obj_vomit)
DEFINE_KIND(obj_baddiegibs)
DEFINE_KIND(PlayerEffect)
DEFINE_KIND(obj_speedlines)
DEFINE_KIND(obj_angrycloud)
DEFINE_KIND(obj_superchargeeffect)
DEFINE_KIND(obj_chargeeffect)
DEFINE_KIND(obj_superslameffect)
DEFINE_KIND(obj_grindeffect)
DEFINE_KIND(obj_taunteffect)
DEFINE_KIND(obj_crazyruneffect)
DEFINE_KIND(obj_crazyrunothereffect)
DEFINE_KIND(OneShot)
ONE_SHOTS(DEFINE_KIND)
DEFINE_KIND(obj_notes)
DEFINE_KIND(obj_sandparticle)
DEFINE_KIND(obj_snowparticle)
DEFINE_KIND(obj_heatafterimage)

// STAND-IN: speeds, depths and what differs from kind to kind
void OneShot::create() {
  // Cuts the four characters of "obj_", so obj_landcloud yields spr_landcloud; a one-shot's name
  // must therefore begin with that prefix.
  sprite = sprite_named("spr_" + std::string(own_kind().name).substr(4));
  frame_speed = 0.5;
}
