// All enemies, a row a kind.

#include "enemies/framework/breed.h"
#include "enemies/roster/slime.h"
#include "sprites.h"

static constexpr Breed breeds[] = {
    {.kind = &obj_cheeseslime::kind,
     .looks = {.idlespr = spr_slimeidle, .walkspr = spr_slimemove, .stunfallspr = spr_cheeseslime_stun,
               .scaredspr = spr_cheeseslime_scared, .ragespr = spr_cheeseslime_rage, .spr_dead = spr_cheeseslime_dead},
     .faces = -1,
     .spr_palette = spr_cheeseslime_palette},
};

const Breed& breed_of(const Kind& kind) {
  static constexpr Breed plain;
  for (const Kind* of = &kind; of; of = of->parent)
    for (const Breed& breed : breeds)
      if (breed.kind == of) return breed;
  return plain;
}
