#pragma once
// Freed toppins are money, and money buys the way to a floor's boss.

#include "engine/room.h"

// The counter in the corner of the hub. It comes by itself.
struct obj_pigtotal : Instance {
  KIND(obj_pigtotal, Instance)
  obj_pigtotal() { persistent = true; }
};

// Where a boss door will stand, and placed like one: the floor lies 96 below its upper left corner.
struct obj_radav_forsale : Instance {
  KIND(obj_radav_forsale, Instance)
  FIELDS(save, maxscore, group_arr, gate_sprite, bgsprite, targetRoom)
  std::string save = "w1radav";  // the section of its floor
  int maxscore = 120;            // the price
  std::vector<std::string> group_arr;
  Sprite gate_sprite, bgsprite;
  Room targetRoom;

  obj_radav_forsale();
};

// The seller.
struct obj_radav : Instance {
  KIND(obj_radav, Instance)
};

// Slides in to say that there is something to buy.
struct obj_mrsticknotification : Instance {
  KIND(obj_mrsticknotification, Instance)
};
