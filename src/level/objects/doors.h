#pragma once
// Ways out of a room. Their letter is that of the marker that they touch (door_markers.h).

#include <string>
#include <vector>

#include "engine/room.h"

struct obj_player;

struct Passage : Instance {
  KIND(Passage, Instance)
  FIELDS(targetRoom, targetDoor, group_arr, offload_arr)
  Room targetRoom;
  std::string targetDoor = "A";
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release
};

struct obj_door : Passage {
  KIND(obj_door, Passage)
  FIELDS(locked)
  bool locked = false;
};
// One runs out at the side and on into the next room.
struct obj_hallway : Passage {
  KIND(obj_hallway, Passage)
};
// Up or down and out; place and speed go along.
struct obj_verticalhallway : Passage {
  KIND(obj_verticalhallway, Passage)
};
struct obj_boxofpizza : Passage {
  KIND(obj_boxofpizza, Passage)
};

// Shows the arrow above a player who may press up here.
struct obj_uparrowhitbox : Instance {
  KIND(obj_uparrowhitbox, Instance)
  AnyRef ID;  // the thing that it lies over, and whose shape it has
  void create() override { visible = false; }
  void step() override;
};
obj_uparrowhitbox& scr_create_uparrowhitbox(const Instance& thing);
struct obj_uparrow : Instance {
  KIND(obj_uparrow, Instance)
  Ref<obj_player> playerid;
};
