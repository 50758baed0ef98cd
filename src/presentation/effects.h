#pragma once
// Puffs, stars and lines. Each ends by itself; whoever makes one may give it sprite, speed and scale.

#include "frame/thing.h"

struct obj_player;

// Flies, falls, and is gone outside the room.
struct obj_parentparticle : Thing {
  KIND(obj_parentparticle, Thing)
};
struct obj_slapstar : obj_parentparticle {
  KIND(obj_slapstar, obj_parentparticle)
};
struct obj_vomit : obj_parentparticle {
  KIND(obj_vomit, obj_parentparticle)
};
struct obj_baddiegibs : Thing {
  KIND(obj_baddiegibs, Thing)
};

// Stays with a player.
struct PlayerEffect : Instance {
  KIND(PlayerEffect, Instance)
  Ref<obj_player> playerid;
};
struct obj_speedlines : PlayerEffect {
  KIND(obj_speedlines, PlayerEffect)
};
struct obj_angrycloud : PlayerEffect {
  KIND(obj_angrycloud, PlayerEffect)
};
struct obj_superchargeeffect : PlayerEffect {
  KIND(obj_superchargeeffect, PlayerEffect)
};

struct obj_chargeeffect : PlayerEffect {
  KIND(obj_chargeeffect, PlayerEffect)
};
struct obj_superslameffect : PlayerEffect {
  KIND(obj_superslameffect, PlayerEffect)
};
struct obj_grindeffect : PlayerEffect {
  KIND(obj_grindeffect, PlayerEffect)
};
struct obj_taunteffect : PlayerEffect {
  KIND(obj_taunteffect, PlayerEffect)
};
struct obj_crazyruneffect : PlayerEffect {
  KIND(obj_crazyruneffect, PlayerEffect)
};
struct obj_crazyrunothereffect : PlayerEffect {
  KIND(obj_crazyrunothereffect, PlayerEffect)
};

// Plays its picture once where it was made, and goes. obj_jumpdust shows spr_jumpdust.
struct OneShot : Instance {
  KIND(OneShot, Instance)
  void create() override;
  void animation_end() override { destroy(*this); }
};
#define ONE_SHOTS(E)                                                                                            \
  E(obj_jumpdust) E(obj_superdashcloud) E(obj_dashcloud) E(obj_dashcloud2) E(obj_slidecloud) E(obj_landcloud)    \
  E(obj_highjumpcloud1) E(obj_highjumpcloud2) E(obj_cloudeffect) E(obj_genericpoofeffect) E(obj_parryeffect)     \
  E(obj_balloonpop) E(obj_explosioneffect) E(obj_bangeffect) E(obj_bumpeffect) E(obj_spikehurteffect)            \
  E(obj_stompeffect) E(obj_machalleffect) E(obj_punchdust)
#define E(name) struct name : OneShot { KIND(name, OneShot) };
ONE_SHOTS(E)
#undef E

struct obj_notes : Instance {
  KIND(obj_notes, Instance)
};

// Sand and snow under the player's feet
struct obj_sandparticle : Instance {
  KIND(obj_sandparticle, Instance)
};
struct obj_snowparticle : Instance {
  KIND(obj_snowparticle, Instance)
};

struct obj_heatafterimage : Instance {
  KIND(obj_heatafterimage, Instance)
};
