#pragma once
// Ways out of a room. Their letter is that of the marker that they touch (door_markers.h).

#include <string>
#include <vector>

#include "engine/room.h"

struct obj_player;

struct obj_door : Instance {
  KIND(obj_door, Instance)
  FIELDS(targetRoom, targetDoor, locked, group_arr, offload_arr)
  Room targetRoom;
  std::string targetDoor = "A";
  bool locked = false;
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release
};

// One runs out at the side and on into the next room.
struct obj_hallway : Instance {
  KIND(obj_hallway, Instance)
  FIELDS(targetRoom, targetDoor, group_arr, offload_arr)
  Room targetRoom;
  std::string targetDoor = "A";
  std::vector<std::string> group_arr, offload_arr;
};

// Up or down and out; place and speed go along.
struct obj_verticalhallway : Instance {
  KIND(obj_verticalhallway, Instance)
  FIELDS(targetRoom, targetDoor, group_arr, offload_arr)
  Room targetRoom;
  std::string targetDoor = "A";
  std::vector<std::string> group_arr, offload_arr;
};

struct obj_boxofpizza : Instance {
  KIND(obj_boxofpizza, Instance)
  FIELDS(targetRoom, targetDoor)
  Room targetRoom;
  std::string targetDoor = "A";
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
