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

// ---- What the rider's run and his leaps have in common (riding.cpp) -------------------------------

constexpr double trot = 8;  // pixels a frame: his top speed without a dash

// Ends the dash if the rider is too slow, meets a wall or lets go of the key. A wall stops him, and if he was in a full
// dash, it throws him back: his state is `bump` then.
void dash_on(obj_player& rider, bool holds_key);
void gain_riding_pace(obj_player& rider);
bool is_driven(const obj_player& rider);  // by a dash pad, whatever keys are pressed
void wear_off_pad(obj_player& rider);
bool asks_to_jump(const obj_player& rider);
void rider_jumps(obj_player& rider);
