#pragma once
// Two windows of the game that share one folder of saves, for tools/savetrial.

// Starts two windows, which play, change settings, win outfits, delete slots, end and are killed in random order, while
// their files are replaced from outside. Prints what has happened. Returns false if anything that was saved is lost, or
// if a copy is needless. The same seed gives the same orders, but not quite the same timing.
bool try_two_windows(int seed);

bool obey_orders(int);  // is one of these windows, which reads its orders from the standard input
