// Enemies who are not what they seem, a row a kind.

#include "enemies/roster/breeds.h"
#include "enemies/roster/tricksters/treasureguy.h"
#include "sprites.h"
#include "states.h"

const Breeds trickster_breeds = {
    {.kind = &obj_treasureguy::kind,
     .looks = {.idlespr = spr_treasureguy_idle, .walkspr = spr_treasureguy_idle,
               .stunfallspr = spr_treasureguy_stun, .scaredspr = spr_treasureguy_scared,
               .spr_dead = spr_treasureguy_dead},
     .faces = -1,
     .never_scared = true,
     .blast_proof = true},
};
