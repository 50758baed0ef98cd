#pragma once
// The end of a run without a rank.

// Called when the player is caught or a clock has run out. Goes to the sign "time is up", unless the run has its rank.
void lose_the_escape();
void remove_pursuers_and_clocks();  // everything that could still end the run
void give_up_run();                 // ends the run, and goes back to the hub. Only the attempt is saved
void show_players_beaten();         // all of them, in the pose for a lost run
