// The enemies of earlier editions, a row for each kind.

#include "attic/enemies/balls.h"
#include "attic/enemies/foes.h"
#include "attic/enemies/squire.h"
#include "attic/enemies/tank.h"
#include "enemies/roster/breeds.h"
#include "frame/added_rows.h"
#include "sprites.h"
#include "states.h"

// Gives each older enemy its row of data: looks, hit points, speed, weaknesses and flags. A field
// that a row leaves out keeps the default that Breed gives it, and the named fields have to stand
// in the order in which Breed declares them. Some entries work together with the enemies' own
// code. The squire and the tank pass their `sight` to sees() before they attack. The squire has
// `no_contact_box`, and his create() makes an older box instead. The tank's cue names
// `hatch_opens_on`, the same picture at which its release() lets an enemy out, so both change
// together.
static const AddedRows<Breed> older_breeds = {
    {.kind = &obj_weenieOLD::kind,
     .looks = {.idlespr = spr_slimeidle, .walkspr = spr_slimemove, .stunfallspr = spr_cheeseslime_stun,
               .scaredspr = spr_cheeseslime_scared, .spr_dead = spr_cheeseslime_dead},
     .spr_palette = spr_cheeseslime_palette,
     .paletteselect = 1,
     .important = true},
    {.kind = &obj_clownmatoOLD::kind,
     .looks = {.idlespr = spr_clownmato_hop, .walkspr = spr_clownmato_hop, .stunfallspr = spr_clownmato_stun,
               .scaredspr = spr_clownmato_hop, .spr_dead = spr_clownmato_dead},
     .movespeed = 4},
    {.kind = &obj_sausagemanOLD::kind,
     .looks = {.idlespr = spr_sausageman_walk, .walkspr = spr_sausageman_walk, .stunfallspr = spr_sausageman_stun,
               .scaredspr = spr_sausageman_scared, .spr_dead = spr_sausageman_dead},
     .state = states::idle,
     .hp = 5,
     .spr_palette = spr_sausageman_palette,
     .never_scared = true,
     .no_contact_box = true},
    {.kind = &obj_weeniesquireOLD::kind,
     .weaknesses = {.groundpound = false, .shakestun = false, .parryable = false},
     .looks = {.idlespr = spr_weeniesquire_idle, .walkspr = spr_weeniesquire_idle, .stunfallspr = spr_weeniesquire_stun,
               .spr_dead = spr_weeniesquire_dead},
     .movespeed = 0,
     .faces = -1,
     .sight = {.width = 400, .height = 20, .plumb = true},
     .never_scared = true,
     .keeps_frame_speed = true,
     .no_contact_box = true},
    {.kind = &obj_tankOLD::kind,
     .weaknesses = {.stompable = false, .killbyenemy = false, .groundpound = false, .instantkillable = false,
                    .parryable = false},
     .looks = {.idlespr = spr_tank_walk, .walkspr = spr_tank_walk, .stunfallspr = spr_tank_stun,
               .spr_dead = spr_tank_dead},
     .state = states::idle,
     .hp = 8,
     .sight = {.width = 400, .height = 20, .plumb = true},
     .cues = {{spr_tank_spawnenemy, obj_tankOLD::hatch_opens_on}},
     .never_scared = true,
     .no_contact_box = true},
    {.kind = &obj_trashOLD::kind,
     .looks = ONE_LOOK(spr_invtrash_idle),
     .hp = 3,
     .movespeed = 0,
     .never_scared = true,
     .heavy = true},
    {.kind = &obj_pizzaballOLDOLD::kind,
     .weaknesses = {.destroyable = false},
     .looks = {.idlespr = spr_pizzaball_idle1, .walkspr = spr_pizzaball_walk, .stunfallspr = spr_pizzaball_stun,
               .spr_dead = spr_pizzaball_roll},
     .never_scared = true},
};
