// Enemies who walk about, or stand in the way, a row a kind.

#include "enemies/roster/breeds.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/pizzaboy.h"
#include "enemies/roster/walkers/slime.h"
#include "sprites.h"
#include "states.h"

const Breeds walker_breeds = {
    {.kind = &obj_cheeseslime::kind,
     .looks = {.idlespr = spr_slimeidle, .walkspr = spr_slimemove, .stunfallspr = spr_cheeseslime_stun,
               .scaredspr = spr_cheeseslime_scared, .spr_dead = spr_cheeseslime_dead},
     .faces = -1,
     .spr_palette = spr_cheeseslime_palette,
     .rage = {.look = spr_cheeseslime_rage, .sight = {.width = 200, .height = 60, .ahead = true}, .again = 100},
     .blow = {.ahead = 15, .lasts = {states::rage}},
     .cues = {{spr_cheeseslime_rage, 11}},
     .dropped_by_ghost = true},
    {.kind = &obj_forknight::kind,
     .looks = LOOKS(forknight),
     .rage = {.look = spr_forknight_ragestart,
              .sight = {.width = 400, .height = 60, .ahead = true},
              .rest = 100,
              .length = 50},
     .blow = {.lasts = {states::walk, states::rage}},
     .turnspr = spr_forknight_turn,
     .dropped_by_ghost = true},
    {.kind = &obj_pizzaboy::kind,
     .looks = {.idlespr = spr_pizzaboy, .walkspr = spr_pizzaboy, .stunfallspr = spr_pizzaboy_stun,
               .scaredspr = spr_pizzaboy, .spr_dead = spr_pizzaboy},
     .movespeed = 0,
     .faces = -1,
     .never_scared = true},
};
