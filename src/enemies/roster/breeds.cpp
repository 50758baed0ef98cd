// All enemies, a row a kind.

#include "enemies/framework/breed.h"
#include "enemies/roster/bombs.h"
#include "enemies/roster/forknight.h"
#include "enemies/roster/goblin.h"
#include "enemies/roster/slime.h"
#include "sprites.h"
#include "states.h"

static constexpr Breed breeds[] = {
    {.kind = &obj_cheeseslime::kind,
     .looks = {.idlespr = spr_slimeidle, .walkspr = spr_slimemove, .stunfallspr = spr_cheeseslime_stun,
               .scaredspr = spr_cheeseslime_scared, .ragespr = spr_cheeseslime_rage, .spr_dead = spr_cheeseslime_dead},
     .faces = -1,
     .spr_palette = spr_cheeseslime_palette,
     .rage = {.sight = {.width = 200, .height = 60, .ahead = true}, .again = 100},
     .blow = {.ahead = 15, .lasts = {states::rage}}},

    {.kind = &obj_forknight::kind,
     .looks = {.idlespr = spr_forknight_idle, .walkspr = spr_forknight_walk, .stunfallspr = spr_forknight_stun,
               .scaredspr = spr_forknight_scared, .turnspr = spr_forknight_turn, .ragespr = spr_forknight_ragestart,
               .spr_dead = spr_forknight_dead},
     .rage = {.sight = {.width = 400, .height = 60, .ahead = true}, .again = 150, .length = 50},
     .blow = {.lasts = {states::walk, states::rage}},
     .stops_to_turn = true},

    {.kind = &obj_pizzagoblin::kind,
     .looks = {.idlespr = spr_pizzagoblin_idle, .walkspr = spr_pizzagoblin_walk, .stunfallspr = spr_pizzagoblin_stun,
               .scaredspr = spr_pizzagoblin_scared, .spr_dead = spr_pizzagoblin_dead},
     .hp = 2,
     .faces = -1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 11, .look = spr_pizzagoblin_throw, .reload = 200, .what = &obj_pizzagoblinbomb::kind},
     .bomb_proof = true,
     .blast_proof = true},
};

const Breed& breed_of(const Kind& kind) {
  static constexpr Breed plain;
  for (const Kind* of = &kind; of; of = of->parent)
    for (const Breed& breed : breeds)
      if (breed.kind == of) return breed;
  return plain;
}
