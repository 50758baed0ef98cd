#pragma once
// Parts of a player's frame that stand in other files. `obj_player::step` (step.cpp) calls them.

struct obj_player;

// step_effects.cpp
void leave_blur(obj_player& player);
void sparkle(obj_player& player);
void appear_at_door(obj_player& player);
void flash_while_charged(obj_player& player);
bool feels_sick(const obj_player& player);
void be_sick(const obj_player& player);
void refresh_looks(obj_player& player);
void leave_speed_trail(obj_player& player);
bool may_press_up(const obj_player& player);
bool races(const obj_player& player);

// combo.cpp, pit.cpp, contacts.cpp
void run_combo(obj_player& player);
void run_heat(obj_player& player);
void catch_fallen_player(obj_player& player);
void feel_spikes(obj_player& player);

// transformations/: weapons/revolver.cpp, jetpack.cpp, ghost.cpp, rider/riding.cpp
void charge_pistol(obj_player& player);
void show_pistol(obj_player& player);
void jump_by_jetpack(obj_player& player);
void drop_drapes(const obj_player& player);
void return_to_riding(obj_player& player);
