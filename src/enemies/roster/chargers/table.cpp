// Enemies that charge at the player: a row for each kind. breed.h explains the fields.

#include "enemies/roster/breeds.h"
#include "enemies/roster/chargers/badrat.h"
#include "enemies/roster/chargers/chicken.h"
#include "enemies/roster/chargers/farmers.h"
#include "enemies/roster/chargers/farmers_shots.h"
#include "enemies/roster/chargers/fencer.h"
#include "enemies/roster/chargers/golfdemon.h"
#include "enemies/roster/chargers/minijohn.h"
#include "enemies/roster/chargers/noisey.h"
#include "enemies/roster/chargers/pudding.h"
#include "enemies/roster/chargers/snowman.h"
#include "enemies/roster/chargers/squire.h"
#include "sprites.h"
#include "states.h"

// Two farmers throw things straight up or down from their posts, so they need not turn to the player.
static constexpr Throw from_post(Throw how) {
  // `how` is a copy of what the row wrote, and the five fields set here replace whatever the row
  // gave for them. To let one farmer differ in one of these, change it after the call or pass it
  // in as a parameter; a value written in the row's braces would be lost.
  how.frame = 13;
  // Shared by the chestnut and the chilli, so a new number here changes the pace of both.
  how.reload = 100;
  // Fits `attacks`, which returns `idle` and does not ask for ground under the farmer's feet
  // either.
  how.also_in_air = true;
  // Sets both fields to false. Without a turn the farmer keeps the direction it had, until `watch`
  // makes it face the player for the hop. The burrs do not depend on it: they start at the
  // farmer's own `x`, with speeds of 0, -2 and 2 across.
  how.also_at_rest = how.turns = false;
  // The fields that differ, such as `look`, `what` and the chilli's `above` and `vsp`, come out as
  // they went in.
  return how;
}

// A row must agree with its class. `blow.lasts` names the states in which the class holds out or
// strikes with its `obj_forkhitbox`, such as `punch` for the squire; the chilli, the demon and the
// pudding hurt or burn by touch and have no `blow`. `movespeed` is not always the speed of the
// charge: the snowman charges at its 6, but the pudding has 2 here and runs at 6 in `charge`. The
// farmers' `sight` does not decide when they run, since `watch` uses `disx` from their `Nature`.
// The chilli's `vsp` of -16 also stands in its missile's `create`, so change both together.
const Breeds charger_breeds = {
    {.kind = &obj_fencer::kind,
     .looks = LOOKS_ON_FOOT(fencer, idle, idle),
     .hp = 3,
     .movespeed = 0,
     .rage = {.look = spr_fencer_rage, .sight = {.width = 400, .height = 60}, .again = 100,
              .from = {states::walk, states::charge}},
     .blow = {.lasts = {states::charge, states::rage}, .rests = {states::walk}},
     .cues = {{spr_fencer_rage, obj_fencer::lunges_after}},
     .dropped_by_ghost = true},
    {.kind = &obj_minijohn::kind,
     .looks = {.idlespr = spr_minijohn_idle, .walkspr = spr_minijohn_walk, .stunfallspr = spr_minijohn_idle,
               .scaredspr = spr_minijohn_idle, .spr_dead = spr_minijohn_dead},
     .state = states::chase,
     .hp = 4,
     .movespeed = 7,
     .chases = 4,
     .faces = -1,
     .rage = {.look = spr_minijohn_rage1, .sight = {.width = 400, .height = 60, .plumb = true}, .again = 100,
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
     .sight = {.width = 200, .height = 200, .without_edge = true, .plumb = true},
     .never_scared = true,
     .dreads_balls = true},
    {.kind = &obj_farmerbaddie::kind, .looks = LOOKS(farmerbaddie), .blow = {.ahead = 16, .lasts = {states::charge}}},
    {.kind = &obj_farmerbaddie2::kind,
     .looks = LOOKS(farmerbaddie2),
     .sight = {.width = 251, .below = 300, .without_edge = true, .plumb = true},
     .throws = from_post({.look = spr_farmerbaddie2_throw, .what = &obj_farmerbaddie2_projectile::kind}),
     .blow = {.ahead = 16, .lasts = {states::charge}}},
    {.kind = &obj_farmerbaddie3::kind,
     .looks = LOOKS(farmerbaddie3),
     .sight = {.width = 251, .above = 300, .without_edge = true, .plumb = true},
     .throws = from_post({.look = spr_farmerbaddie3_throw, .what = &obj_farmerbaddie3_projectile::kind, .above = 64,
                          .vsp = -16})},
    {.kind = &obj_peasanto::kind,
     .looks = {.idlespr = spr_peasanto_idle, .walkspr = spr_peasanto_walk, .stunfallspr = spr_peasanto_stun,
               .spr_dead = spr_peasanto_dead},
     .hp = 3,
     .movespeed = 2,
     .faces = -1,
     .sight = {.width = 200, .height = 50, .without_edge = true},
     .never_scared = true},
    {.kind = &obj_snowman::kind,
     .looks = {.idlespr = spr_newpizzice_walk, .walkspr = spr_newpizzice_walk, .stunfallspr = spr_newpizzice_stun,
               .spr_dead = spr_newpizzice_stun},
     .state = states::charge,
     .hp = 2,
     .movespeed = 6,
     .blow = {.above = 22, .lasts = {states::charge}},
     .turnspr = spr_newpizzice_turn,
     .never_scared = true},
    {.kind = &obj_weeniesquire::kind,
     .looks = {.idlespr = spr_weeniesquire_idle, .walkspr = spr_weeniesquire_walk, .stunfallspr = spr_weeniesquire_stun,
               .spr_dead = spr_weeniesquire_dead},
     .movespeed = 0,
     .faces = -1,
     .sight = {.width = 300, .height = 60, .plumb = true},
     .blow = {.lasts = {states::punch}},
     .never_scared = true},
    {.kind = &obj_badrat::kind,
     .looks = {.idlespr = spr_badrat_walk, .walkspr = spr_badrat_walk, .stunfallspr = spr_badrat_stunfall,
               .scaredspr = spr_badrat_scared, .spr_dead = spr_badrat_dead},
     .faces = -1,
     .sight = {.width = 200, .height = 50, .without_edge = true, .plumb = true},
     .blow = {.ahead = 16, .lasts = {states::throw_}, .spares = {states::tumble}}},
    {.kind = &obj_banditochicken::kind,
     .looks = LOOKS(banditochicken),
     .hp = 2,
     .movespeed = 0,
     .sight = {.width = 400, .height = 160, .plumb = true},
     .never_scared = true,
     .blast_proof = true,
     .dropped_by_ghost = true},
    {.kind = &obj_noisey::kind,
     .looks = LOOKS_ON_FOOT(noisey, walk, walk),
     .blow = {.lasts = {states::walk}},
     .keeps_speed_in_air = true,
     .stays_in_room = true,
     .no_contact_box = true},  // its class makes one as soon as it has landed
};
