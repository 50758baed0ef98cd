#pragma once
// The rules of the laps. Lap 1 is the first escape, and each lap portal begins one more. The long laps, from the third
// on, have chasers and clocks of their own.

struct obj_lapportal;

int present_lap();           // one more than `global.laps`, which counts the portals that the player has taken
bool another_lap_is_open();  // whether the player may take one more lap portal in this level
void announce_next_lap();    // shows a tip if the next lap is a long one
void begin_lap(const obj_lapportal& portal);  // the next one, as the player leaves by this portal
void replace_lap_chasers();  // removes those of the last lap, and makes those of the present one

int clock_of_lap(int lap);     // seconds on the lap's own timer; 0: it has none
int seconds_for_a_new_room();  // what each new room adds to the present lap's timer; 0: nothing
