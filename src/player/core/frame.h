#pragma once
// The parts of a player's frame, file by file. `obj_player::step` in step.cpp calls them, and shows their order.

struct obj_player;

// step.cpp
void buffer_presses(obj_player& player);
void allow_jump(obj_player& player);
void feel_contacts(obj_player& player);
void forget_sign_of_speed(obj_player& player);
void play_state(obj_player& player);
void tell_of_moves(obj_player& player);
void leave_old_state(obj_player& player);
void feel_ground(obj_player& player);
void crouch_in_pizza_box(obj_player& player);
void stand_by_in_menus(obj_player& player);
void win_supertaunt(obj_player& player);
void drain_pogo_charge(obj_player& player);
void count_down_timers(obj_player& player);
void derive_flags(obj_player& player);
void choose_mask(obj_player& player);
void move_through_room(obj_player& player);

// step_effects.cpp
void leave_blur(obj_player& player);
void sparkle(obj_player& player);
void raise_shield(obj_player& player);
void appear_at_door(obj_player& player);
void flash_while_charged(obj_player& player);
void show_mood(obj_player& player);
void refresh_looks(obj_player& player);
void leave_speed_trail(obj_player& player);
void show_arrow(obj_player& player);
void show_speed_lines(obj_player& player);

// combo.cpp
void run_combo(obj_player& player);
void run_heat(obj_player& player);

void catch_fallen_player(obj_player& player);  // pit.cpp
void feel_spikes(obj_player& player);          // contacts.cpp

// transformations/, each with its form
void charge_pistol(obj_player& player);  // weapons/revolver.cpp
void show_pistol(obj_player& player);
void jump_by_jetpack(obj_player& player);     // jetpack.cpp
void drop_drapes(const obj_player& player);   // ghost.cpp
void return_to_riding(obj_player& player);    // rider/riding.cpp
