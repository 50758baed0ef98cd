#pragma once
// Ways out of a room. Their letter is that of the marker that they touch (door_markers.h).

#include <string>
#include <vector>

#include "player/core/player.h"

struct obj_uparrowhitbox;

struct Passage : Instance {
  KIND(Passage, Instance)
  FIELDS(targetRoom, targetDoor, group_arr, offload_arr)
  Room targetRoom;
  std::string targetDoor = "A";  // where it touches no marker
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release

  Passage() { frame_speed = 0.35; }
  std::string complaint() const override;
  void room_start() override;
  virtual std::string letter() const;

 protected:
  bool leads_on() const;    // to a room that there is, and whole; else it leaves everybody alone
  bool leads_away() const;  // and out of this one
  void destine(obj_player& player, const Arrival& arrives = {}) const;
  void fade_out(const obj_player& player) const;
};

// ---- Doors (doors.cpp) -------------------------------------------------------------------------

// Entered by holding up before it.
struct Door : Passage {
  KIND(Door, Passage)

 protected:
  bool asks_for_entry(const obj_player& player) const;  // and nothing bars it
  bool stands_before(const obj_player& player) const { return player.y == y + 50; }
  void let_in(const obj_player& player) const;
};

struct obj_door : Door {
  KIND(obj_door, Door)
  FIELDS(locked, dara)
  TOUCHES(obj_player)
  bool locked = false;
  bool dara = false;  // nailed shut in pizza time
  bool visited = false;
  Ref<obj_uparrowhitbox> uparrowID;

  obj_door();
  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_player& player);

 private:
  bool came_out_ = false;  // he has, and still holds the key that brought him
  void choose_look();
};

// Open to who has found 20 pumpkins.
struct obj_pumpkindoor : obj_door {
  KIND(obj_pumpkindoor, obj_door)
  obj_pumpkindoor();
  void room_start() override;
};

// Nobody gets through a door behind it.
struct obj_doorblocked : Instance {
  KIND(obj_doorblocked, Instance)
  obj_doorblocked();
  void room_start() override;
  void step() override;
  void destroyed() override;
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
  void create() override;
  void step() override;
};

// ---- Hallways, boxes and pits (hallways.cpp) ---------------------------------------------------

// The player runs into these: he stays where he touched one until the room is gone, and goes on in the
// next as he was.
struct Hallway : Passage {
  KIND(Hallway, Passage)
  FIELDS(oneway)
  bool oneway = false;  // for the room checker: no hallway leads back

 protected:
  bool hold(obj_player& player);  // false: it leaves him alone
 private:
  bool savedposition = false;
  double savedx = 0, savedy = 0;
};

// At the side of a room. scale_x tells on which side of the marker he comes out.
struct obj_hallway : Hallway {
  KIND(obj_hallway, Hallway)
  TOUCHES(obj_player)
  obj_hallway();
  void touch(obj_player& player);
};
// At the top or bottom. scale_y > 0 leads down.
struct obj_verticalhallway : Hallway {
  KIND(obj_verticalhallway, Hallway)
  TOUCHES(obj_player)
  obj_verticalhallway();
  void touch(obj_player& player);
};

// From one piece (`start`) to the other, in the same room.
struct obj_loophallway : Instance {
  KIND(obj_loophallway, Instance)
  FIELDS(start)
  TOUCHES(obj_player)
  bool start = true;
  obj_loophallway();
  std::string complaint() const override;
  void touch(obj_player& player);
};

// In the floor (scale_y > 0) or in the ceiling. One crawls down into it, or jumps up.
struct obj_boxofpizza : Passage {
  KIND(obj_boxofpizza, Passage)
  obj_boxofpizza();
  void room_start() override;
  void step() override;

 private:
  bool takes_in(const obj_player& player) const;
};

struct obj_pitfall : Passage {
  KIND(obj_pitfall, Passage)
  TOUCHES(obj_player)
  obj_pitfall();
  void touch(obj_player& player);
};
