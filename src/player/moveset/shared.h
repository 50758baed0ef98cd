#pragma once
// Steps that several moves on foot have in common. What forms and other objects need, too, is a member of the player.

#include "player/core/player.h"

// ---- Speed -------------------------------------------------------------------------------------

constexpr double mach3_begins = 12;  // pixels a frame
inline int state_of_run(double speed) { return reached(speed, mach3_begins) ? states::mach3 : states::mach2; }

void gain_pace(obj_player& player);                      // speeds up to 8
void lose_pace_above(obj_player& player, double speed);  // a little in each frame
void slow_down_after_turn(obj_player& player);           // to 2, once for each turn; called in every frame
void turn_in_fall(obj_player& player);                   // a turn in a slam or a piledriver costs all speed
void drift_back(obj_player& player, double speed);       // slides backwards, and loses that speed bit by bit
double frame_speed_of_steps(double speed);               // on foot, and for a rider who crawls
void stop_at_ceiling(obj_player& player);                // ends the rise of a jump

// ---- What begins another move ------------------------------------------------------------------

void remember_taunt(obj_player& player);  // keeps a press of taunt for the next move that allows it

void break_into_run(obj_player& player);  // at mach 2

struct GrabOrUppercut {
  Sprite dash;      // pose of the grab dash
  double speed;     // of the grab dash
  double uppercut;  // `vsp` of the uppercut
};
void attack(obj_player& player, const GrabOrUppercut& with);  // on a press of slap: a grab dash, or with up an uppercut

// ---- A fast rise, fall or run ------------------------------------------------------------------

constexpr double fast_fall = 17;  // the `vsp` from which a fall leaves more than dust

bool shows_long_fall(const obj_player& player);  // it ends hard, and no further jump interrupts it

enum Draught { upwards = -1, downwards = 1 };
void leave_draught(obj_player& player, Draught way);
void leave_flames(obj_player& player, int pause);  // `pause` frames after the last ones
void gather_force(obj_player& player);             // in each frame of a fall that strikes the ground

// What a hard blow against the ground or a ceiling does to the view and the enemies in it
void toss_enemies();                   // a landing after a long fall, or in armour
void shake_all_off_their_feet();       // a landing with heavy force, which also stuns them
void hit_ceiling(obj_player& player);  // also ends the rise

// ---- What a run does at a wall -----------------------------------------------------------------

enum class Pace { mach2, mach3 };  // mach 3 also breaks metal

// Whether a wall ends the run. Also true for a ledge that the player can still step up: `step_up` tries that.
bool runs_into_wall(const obj_player& player, int way);
void try_to_climb(obj_player& player, Pace pace);  // begins to run up a wall ahead, unless the run breaks it
