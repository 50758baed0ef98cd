#pragma once
// The rider, on his rat (`vedir`) or alone. His `movespeed` is negative to the left, except in a skid, in the fall
// after a hit, and in the jump off a ramp.

struct obj_player;

// These act only if their key is pressed (attacks.cpp).
void ratmount_attack(obj_player& rider);  // a punch, or with up a kick
void ratmount_dotaunt(obj_player& rider);

void ratmount_pound(obj_player& rider);
void ratmount_steer(obj_player& rider, double top_speed, double gain = 0.5);  // does not turn him round
