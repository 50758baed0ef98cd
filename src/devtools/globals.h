#pragma once
// What the debug console's commands of these names set. Play reads only `hidetiles`.
struct DevGlobals {
  bool throwarc = true;
  bool hidetiles = false;                 // the rooms' tiles are not drawn
  int gateswitch = 0, gateswitchmax = 0;  // the command "gateswitchmax" copies the second into the first
};
