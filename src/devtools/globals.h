#pragma once
// The switches of the debug console. Play reads only `hidetiles`. The others have a command, but no effect.
struct DevGlobals {
  bool hidetiles = false;  // the rooms' tiles are not drawn
  bool throwarc = true;
  int gateswitch = 0, gateswitchmax = 0;  // the command `gateswitchmax` copies the second into the first
};
