#pragma once
// Into a level and out of it.

#include "level/objects/doors.h"
#include "presentation/gate_window.h"

// The way into a level, in the tower. Its origin is the middle of its top; the floor lies 144 below.
// Above it hangs the best that was ever done in there.
struct obj_startgate : Passage, GateWindow {
  KIND(obj_startgate, Passage)
  FIELDS(level, bgsprite, titlecard_sprite, titlecard_index, title_sprite, title_index, title_music)
  std::string level = "none";  // its key in the save
  Sprite titlecard_sprite, title_sprite;
  int titlecard_index = 0, title_index = 0;
  std::string title_music = "event:/music/w1/entrancetitle";  // empty: none

  obj_startgate();
};

// The gate of a fight. Stands like a door: the floor lies 96 below its upper left corner.
struct obj_bossdoor : obj_door, GateWindow {
  KIND(obj_bossdoor, obj_door)
  FIELDS(save, bgsprite)
  std::string save = "w1radav";  // the section of its floor
  int state = states::normal;    // jump: it falls to where it was made

  obj_bossdoor();
};

// In escape the way out of a level; arrivals stand before it. The floor lies 96 below its origin.
struct obj_exitgate : Instance {
  KIND(obj_exitgate, Instance)
  FIELDS(drop, drop_y)
  bool drop = false;  // in pizza time a hand holds it above `drop_y` until the player comes
  double drop_y = 0;

  obj_exitgate();
};
