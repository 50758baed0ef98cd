#pragma once

struct DevGlobals {
  bool throwarc = true;
  bool hidetiles = false;
  int gateswitch = 0, gateswitchmax = 0;
};
