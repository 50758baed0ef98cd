// Enemies around whom a room is built, a row a kind.

#include "enemies/roster/breeds.h"
#include "level/objects/toys/golf.h"
#include "level/objects/toys/older_balls.h"
#include "sprites.h"

static constexpr Looks ball_looks{.idlespr = spr_pizzaball_idle1, .walkspr = spr_pizzaball_walk,
                                  .stunfallspr = spr_pizzaball_stun, .spr_dead = spr_pizzaball_roll};

const Breeds set_piece_breeds = {
    {.kind = &obj_pizzaball::kind, .looks = ball_looks, .never_scared = true, .keeps_speed_in_air = true,
     .keeps_frame_speed = true, .spike_proof = true, .stays_in_room = true},
    {.kind = &obj_pizzaballOLDOLD::kind, .looks = ball_looks, .never_scared = true},
};
