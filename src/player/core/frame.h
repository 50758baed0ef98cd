#pragma once
// What a player does in each frame. step.cpp runs these parts, in this order; nobody else calls them.

struct obj_player;

// step.cpp: the state's script, and what it must know
void buffer_presses(obj_player& player);
void allow_jump(obj_player& player);
void feel_contacts(obj_player& player);
void forget_sign_of_speed(obj_player& player);
void play_state(obj_player& player);

// step.cpp: what follows from the state
void tell_of_moves(obj_player& player);
void leave_old_state(obj_player& player);
void feel_ground(obj_player& player);
void leave_blur(obj_player& player);  // step_effects.cpp
void crouch_in_pizza_box(obj_player& player);
void stand_by_in_menus(obj_player& player);

// step_effects.cpp: what the player shows beside his pose
void sparkle(obj_player& player);
void win_supertaunt(obj_player& player);  // step.cpp
void raise_shield(obj_player& player);
void appear_at_door(obj_player& player);
void flash_while_charged(obj_player& player);
void drain_pogo_charge(obj_player& player);  // step.cpp
void show_mood(obj_player& player);

// The clocks
void run_combo(obj_player& player);  // combo.cpp
void run_heat(obj_player& player);
void count_down_timers(obj_player& player);  // step.cpp

// What other objects read, and the move
void derive_flags(obj_player& player);
void refresh_looks(obj_player& player);           // step_effects.cpp
void leave_speed_trail(obj_player& player);       // step_effects.cpp
void check_fall_out_of_room(obj_player& player);  // pit.cpp
void choose_mask(obj_player& player);
void show_arrow(obj_player& player);        // step_effects.cpp
void show_speed_lines(obj_player& player);  // step_effects.cpp
void move_through_room(obj_player& player);
void feel_spikes(obj_player& player);  // contacts.cpp
