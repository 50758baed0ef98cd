#pragma once

#include "frame/thing.h"
#include "states.h"

// The parent of the bosses who fight in rounds. Their health is a number of points.
struct par_boss : Thing {
  KIND(par_boss, Thing)
  int state = states::arenaintro;
  double hp = 0;
  double movespeed = 0;
  int hitLag = 0, stunned = 0;
  double hitX = 0, hitY = 0, hithsp = 0, hitvsp = 0;  // where a blow holds it, and how it goes on

  virtual void boss_hurt_noplayer(double damage, const Thing& source);
};

// A small fight of its own. As long as it lasts no gate lets anybody through.
// STAND-IN: the fight
struct obj_noisesatellite : Thing {
  KIND(obj_noisesatellite, Thing)
};

// Of the gunslinger who fights in rounds
struct obj_revolvershot : Instance {
  KIND(obj_revolvershot, Instance)
};
