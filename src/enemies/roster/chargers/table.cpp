// Enemies who come at the player, a row a kind.

#include "enemies/roster/breeds.h"
#include "enemies/roster/chargers/chargers.h"
#include "sprites.h"
#include "states.h"

const Breeds charger_breeds = {
    {.kind = &obj_fencer::kind,
     .looks = {.idlespr = spr_fencer_idle, .walkspr = spr_fencer_idle, .stunfallspr = spr_fencer_stun,
               .scaredspr = spr_fencer_scared, .spr_dead = spr_fencer_dead},
     .hp = 3,
     .movespeed = 0,
     .rage = {.look = spr_fencer_rage,
              .sight = {.width = 400, .height = 60},
              .again = 100,
              .from = {states::walk, states::charge}},
     .blow = {.lasts = {states::charge, states::rage}, .rests = {states::walk}},
     .cues = {{spr_fencer_rage, 7}},
     .dropped_by_ghost = true},
    {.kind = &obj_minijohn::kind,
     .looks = {.idlespr = spr_minijohn_idle, .walkspr = spr_minijohn_walk, .stunfallspr = spr_minijohn_stun,
               .scaredspr = spr_minijohn_stun, .spr_dead = spr_minijohn_dead},
     .hp = 4,
     .movespeed = 7,
     .chases = 4,
     .faces = -1,
     .rage = {.look = spr_minijohn_rage1,
              .sight = {.width = 400, .height = 60},
              .again = 100,
              .from = {states::chase}},
     .blow = {.lasts = {states::rage, states::punch}},
     .never_scared = true},
    {.kind = &obj_golfdemon::kind,
     .looks = {.idlespr = spr_golfdemon_idle, .walkspr = spr_golfdemon_idle, .stunfallspr = spr_golfdemon_stun,
               .scaredspr = spr_golfdemon_fall, .spr_dead = spr_golfdemon_fall},
     .hp = 4,
     .movespeed = 0,
     .chases = 6,
     .faces = -1,
     .never_scared = true},
};
