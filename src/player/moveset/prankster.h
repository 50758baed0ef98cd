#pragma once
// What the prankster does where the chef has another move. The states that both of them know call these.

struct obj_player;

void cling_or_jump_again(obj_player& player);  // on a press of jump in the air: clings to a wall, or jumps once more
void slide_down_wall(obj_player& player);      // in place of a run up the wall
void use_pogo(obj_player& player);             // with dash held: hops on the stick, or begins to spend its charge
void spend_charge(obj_player& player);         // each frame, until the jetpack is lit or a super jump begins
void spin_off(obj_player& player);             // a high jump off a wall, the jetpack or a super jump
bool spins_with_bomb(const obj_player& player);  // after `spin_off`
void fly(obj_player& player);                  // a frame on the jetpack, which is his mach 3
