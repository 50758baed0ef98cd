#pragma once

// Whether the HUD is switched on. The options and the debug console can switch it off.
bool hud_on();
// Whether this room shows the HUD: menus never do, the tower only during pizza time.
bool hud_in_room();

// Plays the sound for a rank that the score or the pumpkins have reached, or lost again. Ranks count from 0,
// which is a D.
void play_rank_change(int rank, int rank_before);
