// Enemies that know how to fight: a row for each kind. breed.h explains the fields.

#include "enemies/roster/breeds.h"
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/fighters/soldier.h"
#include "enemies/roster/fighters/tank.h"
#include "enemies/roster/fighters/thugs.h"
#include "enemies/roster/shots.h"
#include "level/objects/blows/bombs.h"
#include "sprites.h"
#include "states.h"

// The red thug's rage compares its picture with this number through `breed->throws.frame`, so a
// change moves the throw, the knife of the rage and the cue together. The knife animation must
// reach this picture, or the rage ends without a knife.
static constexpr int thug_throws_on = 9;  // frame of the thugs' throws and stabs

// Adds to a row what the three thugs have in common: they look alike but for their colours.
static constexpr Breed thug(Breed breed) {
  // These assignments win over the row, so an `hp` written in a thug's row is lost. Fields not
  // named here pass through, such as `sight`, `paletteselect` and the green thug's `throws`.
  breed.looks = LOOKS(shrimp);
  breed.hp = 5;
  // A chasing thug still moves: `close_in` takes its speed from `feet.speed`.
  breed.movespeed = 0;
  breed.spr_palette = spr_shrimp_palette;
  breed.has_elite_colours = true;
  return breed;
}

// The same for the red and the blue one, which also throw knives
static constexpr Breed thug_with_knife(Breed breed) {
  // Replaces the whole struct, so a field left out here takes its default, not a value from the
  // row.
  breed.throws = {.frame = thug_throws_on, .look = spr_shrimp_throwshared, .reload = 60,
                  .what = &obj_robotknife::kind, .ahead = 8, .hsp = 5};
  // Far wider than the red thug's own sight, 400 against 80, so an elite can throw at a player who
  // is too far off to punch.
  breed.rage = {.look = spr_shrimp_knife, .sight = {.width = 400, .height = 60, .plumb = true}, .again = 100,
                .rest = 100, .from = {states::walk, states::charge}, .flares = false};
  // `dash` strikes out the hitbox in this state; a thrown knife is an instance of its own.
  breed.blow.lasts = {states::punch};
  breed.cues[0] = {spr_shrimp_knife, thug_throws_on};
  breed.sets_own_speed = true;
  return thug(breed);
}

// Designated initialisers must keep the order in which `Breed` declares its fields. Some values
// are tied to code elsewhere: the robot's cues share the constants 8 and 11 with `tackle` and
// `slap`, and the tank's `reel` compares its `hp` with the row's to see whether it has been hurt.
// For the robot, the ninja and the soldier, `lasts` names the states in which they make their
// hitboxes; `mach1` is absent because the robot strikes only once it runs.
const Breeds fighter_breeds = {
    {.kind = &obj_robot::kind,
     .looks = {.idlespr = spr_robot_idle, .walkspr = spr_robot_walk, .stunfallspr = spr_robot_stun,
               .spr_dead = spr_robot_dead},
     .hp = 2,
     .elitehit = 2,
     .movespeed = 0,
     .faces = -1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 2, .look = spr_robot_attack, .reload = 150, .what = &obj_robotknife::kind, .ahead = 4,
                .hsp = 5},
     .blow = {.ahead = 20, .lasts = {states::mach2, states::slap, states::tackle}},
     .cues = {{spr_robot_tackle, obj_robot::tackle_hurts_from}, {spr_robot_slap, obj_robot::slap_hurts_from}},
     .turns_after = 200,
     .never_scared = true,
     .dropped_by_ghost = true},
    thug_with_knife({.kind = &obj_thug_red::kind,
                     .sight = {.width = 80, .height = 60, .without_edge = true, .plumb = true}}),
    thug_with_knife({.kind = &obj_thug_blue::kind,
                     .paletteselect = 1,
                     .sight = {.width = 400, .height = 32, .without_edge = true, .plumb = true}}),
    thug({.kind = &obj_thug_green::kind,
          .paletteselect = 2,
          .sight = {.width = 80, .height = 60, .without_edge = true, .plumb = true},
          .throws = {.frame = thug_throws_on, .look = spr_shrimp_throwshared, .reload = 60,
                     .what = &obj_junkenemy::kind, .ahead = 8, .hsp = 7, .vsp = -8},
          .cues = {{spr_shrimp_throw, thug_throws_on}}}),
    {.kind = &obj_ninja::kind,
     .looks = LOOKS_ON_FOOT(ninja, idle, idle),
     .state = states::idle,
     .hp = 2,
     .faces = -1,
     .spr_palette = spr_ninja_palette,
     .sight = {.width = 200, .above = 150, .below = 20, .without_edge = true},
     .blow = {.lasts = {states::charge, states::punch}},
     .cues = {{spr_ninja_kickattack, obj_ninja::strikes_until}, {spr_ninja_punchattack, obj_ninja::strikes_until}},
     .sets_own_speed = true,
     .walks_off_ledges = true},
    {.kind = &obj_soldier::kind,
     .looks = LOOKS(soldier),
     .state = states::idle,
     .faces = -1,
     .sight = {.width = 400, .height = 32, .without_edge = true, .needs_clear_way = true, .plumb = true},
     .rage = {.look = spr_soldier_knife, .sight = {.width = 200, .height = 60, .plumb = true}, .again = 100,
              .rest = 100},
     .blow = {.ahead = 24, .lasts = {states::rage}},
     .never_scared = true},
    {.kind = &obj_tank::kind,
     .weaknesses = {.killprotection = true},
     .looks = {.idlespr = spr_tank_walk, .walkspr = spr_tank_walk, .stunfallspr = spr_tank_stun,
               .spr_dead = spr_tank_dead},
     .hp = 2,
     .movespeed = 3,
     .sight = {.width = 400, .height = 60},
     .throws = {.frame = 6, .look = spr_tank_shoot, .reload = 100, .what = &obj_canongoblinbomb::kind, .ahead = 6,
                .above = 6, .also_at_rest = false, .turns = false},
     .rage = {.look = spr_tank_chargestart, .sight = {.width = 400, .height = 60, .plumb = true}, .in_heat = true},
     .turnspr = spr_tank_turn,
     .never_scared = true,
     .shrugs_off_stomps = true,
     .bomb_proof = true,
     .blast_proof = true,
     .armoured = true},
};
