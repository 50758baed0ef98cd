#pragma once

// Whether anything of the HUD is to be seen: the player and the debug console may switch it off.
bool hud_on();
// Whether it belongs into this room: not into menus, and into the tower only during pizza time.
bool hud_in_room();

// A letter that the score or the pumpkins have reached, or lost again.
void sound_of_rank(int rank, int before);
