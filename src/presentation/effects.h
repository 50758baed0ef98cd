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

struct obj_highjumpcloud2 : Instance {
  KIND(obj_highjumpcloud2, Instance)
};
struct obj_parryeffect : Instance {
  KIND(obj_parryeffect, Instance)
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
