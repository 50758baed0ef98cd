#pragma once
// What the debug console's commands of these names set. Only `hidetiles` changes anything in play. The console still
// lists the others.
struct DevGlobals {
  bool throwarc = true;                   // read by nothing
  bool hidetiles = false;                 // the rooms' tiles are not drawn
  int gateswitch = 0, gateswitchmax = 0;  // read only by "gateswitchmax", which copies the second into the first
};
