#pragma once
// The player's style as it heated up the enemies in earlier editions. No code calls these functions.

void scr_heatup();    // makes enemies a step faster, and angry from some style on
void scr_heatdown();  // takes that back
