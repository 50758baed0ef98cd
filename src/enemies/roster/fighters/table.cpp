// Enemies who have learnt how to fight, a row a kind.

#include "enemies/roster/breeds.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/shots.h"
#include "sprites.h"
#include "states.h"

const Breeds fighter_breeds = {
    {.kind = &obj_robot::kind,
     .looks = {.idlespr = spr_robot_idle, .walkspr = spr_robot_walk, .stunfallspr = spr_robot_stun,
               .spr_dead = spr_robot_dead},
     .hp = 2,
     .faces = -1,
     .sight = {.width = 400, .height = 20},
     .throws = {.frame = 2, .look = spr_robot_attack, .reload = 150, .what = &obj_robotknife::kind, .ahead = 4,
                .hsp = 5},
     .blow = {.ahead = 20, .lasts = {states::mach2, states::slap, states::tackle}},
     .cues = {{spr_robot_tackle, 9}, {spr_robot_slap, 12}},
     .turns_by_itself = true,
     .never_scared = true,
     .dropped_by_ghost = true},
};
