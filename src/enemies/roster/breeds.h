#pragma once
// All enemies, a row a kind. Each family's rows stand in the table.cpp of its folder. Other folders add theirs by an
// `AddedRows<Breed>`.

#include <initializer_list>

#include "enemies/framework/breed.h"

using Breeds = std::initializer_list<Breed>;
extern const Breeds walker_breeds, thrower_breeds, charger_breeds, fighter_breeds, flyer_breeds, trickster_breeds,
    set_piece_breeds, watcher_breeds, boss_breeds;

// Most kinds have all five looks under their own name. They are found when the game is linked: whoever adds a kind has
// no other name to write down, and one that is missing is named there.
#define LOOKS(kind)                                                                                       \
  [] {                                                                                                    \
    extern const SpriteInfo row_of_spr_##kind##_idle, row_of_spr_##kind##_walk, row_of_spr_##kind##_stun, \
        row_of_spr_##kind##_scared, row_of_spr_##kind##_dead;                                             \
    return Looks{.idlespr = Sprite(row_of_spr_##kind##_idle),                                             \
                 .walkspr = Sprite(row_of_spr_##kind##_walk),                                             \
                 .stunfallspr = Sprite(row_of_spr_##kind##_stun),                                         \
                 .scaredspr = Sprite(row_of_spr_##kind##_scared),                                         \
                 .spr_dead = Sprite(row_of_spr_##kind##_dead)};                                           \
  }()
#define ONE_LOOK(look) {.idlespr = look, .walkspr = look, .stunfallspr = look, .scaredspr = look, .spr_dead = look}

// An attack whose look ends before the picture on which it strikes would be harmless, and nobody would know
// why. Throws a std::logic_error that names it.
void check_attack_looks();
