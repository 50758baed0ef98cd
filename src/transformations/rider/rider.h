#pragma once
// The steps that the rider's moves share. He sits on his rat (`vedir`), or is alone. His `movespeed` is negative to the
// left, except in a skid, in the fall after a hit, and in the jump off a ramp.

#include "engine/sprite.h"

struct obj_player;

// ---- Run and dash (riding.cpp) -----------------------------------------------------------------

constexpr double trot = 8;  // pixels a frame: his top speed without a dash

// Speeds the rider up in the direction of the keys. He keeps facing the same way.
void steer_rider(obj_player& rider, double top_speed, double gain = 0.5);
void gain_riding_pace(obj_player& rider);  // speeds him up while a key points the way he faces

bool rides_into_wall(const obj_player& rider);
// Ends the dash if the rider is too slow or meets a wall, and on the ground if he lets go of its key. A wall stops him.
// Returns false if it has thrown him back, out of a full dash: he is no longer riding then.
bool dash_on(obj_player& rider);

bool is_driven(const obj_player& rider);  // by a dash pad, whatever keys are pressed
void wear_off_pad(obj_player& rider);

// ---- Jump and fall (leaping.cpp) ---------------------------------------------------------------

bool asks_to_jump(const obj_player& rider);
void start_jump(obj_player& rider);
void start_fall(obj_player& rider);
Sprite falling_pose(const obj_player& rider);
void start_bounce(obj_player& rider);  // the second jump in the air (bouncing.cpp)

// ---- Attacks and taunt (attacks.cpp) -----------------------------------------------------------

void punch_or_kick(obj_player& rider);     // on a press of slap. The kick, with up held, sends his rat rolling
void ratmount_dotaunt(obj_player& rider);  // on a press of taunt
void start_pound(obj_player& rider);       // the ground pound
