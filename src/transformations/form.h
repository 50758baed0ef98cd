#pragma once
// What all forms of the player have in common. Check `player.beyond_reach()` before you give him one.

#include "frame/added_rows.h"
#include "player/core/player.h"

// Called in every frame of a form: a player who was hurt before does not blink, and is safe until 60 frames after it.
inline void prolong_safety(obj_player& player) {
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = 60;
}

// The state that gives the player his form, also while a hit-stop or a teleporter interrupts it.
inline int form_of(const obj_player& player) {
  return player.state == states::teleport ? player.tauntstoredstate : player.doing();
}
inline bool wears(const obj_player& player, int state) { return form_of(player) == state; }
inline bool wears(const obj_player& player, traits::Trait form) { return traits_of(form_of(player)) & form; }

// ---- The sign of the speed ---------------------------------------------------------------------
// In most states `movespeed` is a pace, and the player goes the way he faces. In some it is negative to the left.

bool speed_is_signed(int state);

// Puts the player into a state, and keeps his speed and direction. If `movespeed` is only a pace there, he turns to
// face the way he goes.
void hand_over(obj_player& player, int state);

// Speeds the player up to 8 the way he faces, by `gain` a frame. The other key brakes him by `gain`, no key by `drift`.
// The function also turns him: to the right at once, to the left only when he has come to a standstill.
void steer_signed(obj_player& player, double gain, double drift);

// ---- Moves that several forms share --------------------------------------------------------------

int downhill(const obj_player& player);  // 1 or -1: where the slope falls to; 0: no slope
void jump_off_ride(obj_player& player);  // the player goes on running

// How fast the pictures of a run follow each other. They get quicker at two speeds: `brisk` and `fast`.
double pace_of_legs(double speed, double brisk, double fast);

// Makes what goes with the player in his form, such as his bubble, in place of the one that he had.
template <class Companion>
void make_companion(const obj_player& player) {
  for (auto& old : all<Companion>())
    if (old.playerid == player) destroy(old);
  make<Companion>(player.x, player.y).playerid = player;
}

// ---- Effects that several forms share ------------------------------------------------------------

bool tick_every(int& frames_left, int frames);           // true once in `frames` calls; `wait_out` takes one more
Point somewhere_below(const obj_player& player);         // a random place at the player's feet
void leave_fiery_copy(obj_player& player);               // behind him, but not in a secret portal
void shed_clouds(const obj_player& player, int clouds);  // below a jump in mid-air
void step_every(obj_player& player, int frames);         // dust and a footfall

// A frame of a sprite on which a form acts. Each file adds the rows of its own, as hot_food.cpp does.
struct FormCue {
  Sprite look;
  int frame;
};
void check_form_looks();  // when the game starts: throws if a sprite is too short for its cue (form_looks.cpp)
