#pragma once
// The darkness over the last blow of a phase. A black band with the player's portrait lies across it.

void begin_blackout();  // with its sound
bool portrait_shows();
void hide_portrait();  // and its band. The room stays dark
void end_blackout();
