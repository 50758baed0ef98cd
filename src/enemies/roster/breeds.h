#pragma once
// The tables of all enemies, with a row for each kind. Those of a family stand in the table.cpp of its folder, those of
// sentries and bosses in folders of their own. The attic adds its rows by an `AddedRows<Breed>`.

#include <initializer_list>

#include "enemies/framework/breed.h"

using Breeds = std::initializer_list<Breed>;
extern const Breeds walker_breeds, thrower_breeds, charger_breeds, fighter_breeds, flyer_breeds, trickster_breeds,
    set_piece_breeds, sentry_breeds, boss_breeds;

// `.looks = LOOKS(soldier)` gives a kind the five pictures spr_soldier_idle, _walk, _stun, _scared and _dead.
// `LOOKS_ON_FOOT(pickle, walk, walk)` names the first two, here because a pickle also stands in spr_pickle_walk. Both
// are macros because they put these names together.
#define LOOKS(kind) LOOKS_ON_FOOT(kind, idle, walk)
#define LOOKS_ON_FOOT(kind, stands, walks)                                                                         \
  {.idlespr = PICTURE_OF(kind, stands), .walkspr = PICTURE_OF(kind, walks), .stunfallspr = PICTURE_OF(kind, stun), \
   .scaredspr = PICTURE_OF(kind, scared), .spr_dead = PICTURE_OF(kind, dead)}
// `PICTURE_OF(soldier, idle)` is spr_soldier_idle. The build declares only pictures whose whole names stand in the code
// (sprites.h), so this macro declares its picture itself. The linker names any that is missing.
#define PICTURE_OF(kind, pose)                          \
  [] {                                                  \
    extern const SpriteInfo row_of_spr_##kind##_##pose; \
    return Sprite(row_of_spr_##kind##_##pose);          \
  }()
// The same picture for all five
#define ONE_LOOK(look) {.idlespr = look, .walkspr = look, .stunfallspr = look, .scaredspr = look, .spr_dead = look}

// Throws a std::logic_error if the animation of an attack ends before the frame on which it strikes, for such an attack
// would never hurt anybody.
void check_that_attacks_strike();
