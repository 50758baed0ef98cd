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
  std::string targetDoor = "A";  // the letter of a passage that touches no marker
  std::vector<std::string> group_arr, offload_arr;  // texture groups to load and to release

  Passage() { frame_speed = 0.35; }
  std::string complaint() const override;
  void room_start() override;
  virtual std::string letter() const;

 protected:
  bool leads_on() const;    // false: its target room is missing or broken, and nobody is let in
  bool leads_away() const;  // the same, and the target is another room than this one
  void destine(obj_player& player, const Arrival& arrives = {}) const;
  void fade_out(const obj_player& player) const;
};

// ---- Doors (doors.cpp) -------------------------------------------------------------------------

// The player enters a door by holding up in front of it.
struct Door : Passage {
  KIND(Door, Passage)

 protected:
  bool asks_for_entry(const obj_player& player) const;  // holds up, and nothing bars the door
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
  bool came_out_ = false;  // the player has just come out of it, and still holds up
  void choose_look();
};

// Opens once 20 pumpkins are found.
struct obj_pumpkindoor : obj_door {
  KIND(obj_pumpkindoor, obj_door)
  obj_pumpkindoor();
  void room_start() override;
};

// Bars the door behind it until a blast breaks it.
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
  AnyRef ID;  // the thing that it covers, in the same shape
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

// Passages that the player runs into. He is held where he touched one until the room changes, and then moves on as
// before.
struct Hallway : Passage {
  KIND(Hallway, Passage)
  FIELDS(oneway)
  bool oneway = false;  // for the room checker: no hallway leads back

 protected:
  bool hold(obj_player& player);  // false: the hallway does not take the player
 private:
  bool savedposition = false;
  double savedx = 0, savedy = 0;
};

// At the side of a room. scale_x tells on which side of the marker the player comes out.
struct obj_hallway : Hallway {
  KIND(obj_hallway, Hallway)
  TOUCHES(obj_player)
  obj_hallway();
  void touch(obj_player& player);
};
// At the top or bottom of a room. scale_y > 0 leads down.
struct obj_verticalhallway : Hallway {
  KIND(obj_verticalhallway, Hallway)
  TOUCHES(obj_player)
  obj_verticalhallway();
  void touch(obj_player& player);
};

// Moves the player from the piece with `start` to the other piece, in the same room.
struct obj_loophallway : Instance {
  KIND(obj_loophallway, Instance)
  FIELDS(start)
  TOUCHES(obj_player)
  bool start = true;
  obj_loophallway();
  std::string complaint() const override;
  void touch(obj_player& player);
};

// A box in the floor (scale_y > 0) or in the ceiling. The player crawls down into it, or jumps up.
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
