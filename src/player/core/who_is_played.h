#pragma once
// The chef, or the prankster in his place, takes turns with the rider.

// Whether the first player is the prankster. Also answers while a pause or a loading screen has frozen him.
bool prankster_is_played();

// Makes the chef or the prankster the one who is played, and the other the second player. Both get plain clothes.
void cast_chefs(bool chef_leads);

void scr_switchvavevar();  // the first player becomes the rider
void scr_switchvavazuz();  // the first player is on foot again
