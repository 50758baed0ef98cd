#pragma once
// The rider, on his rat (`vedir`) or alone. His `movespeed` is negative to the left, except in a skid, in the fall
// after a hit, and in the jump off a ramp.

struct obj_player;

// The rider's attack and taunt. Both do nothing unless their key is pressed.
void ratmount_attack(obj_player& rider);  // a punch, or with up a kick
void ratmount_dotaunt(obj_player& rider);

void ratmount_pound(obj_player& rider);  // starts a ground pound
// Speeds the rider up in the direction of the keys. He keeps facing the same way.
void ratmount_steer(obj_player& rider, double top_speed, double gain = 0.5);
