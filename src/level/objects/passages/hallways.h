#pragma once
// Ways out that the player runs or falls into.

#include <string>

#include "level/objects/passages/passage.h"

// A hallway holds the player where he has touched it, until the room changes. In the next room he moves on as before.
struct Hallway : Passage {
  KIND(Hallway, Passage)
  FIELDS(oneway)
  bool oneway = false;  // for the room checker: no hallway leads back
  Hallway() { visible = false; }

 protected:
  bool lets_in() const;  // false: the player runs past it, and stays in this room
  void hold(obj_player& player);
  void lead_out(const obj_player& player, const Arrival& arrives);  // unless the room changes already

 private:
  bool savedposition = false;     // a player has touched it
  double savedx = 0, savedy = 0;  // where he was then
};

// At the side of a room. scale_x tells on which side of the marker the player comes out.
struct obj_hallway : Hallway {
  KIND(obj_hallway, Hallway)
  TOUCHES(obj_player)
  obj_hallway();
  void touch(obj_player& player);
};
// A shaft at the top or bottom of a room. scale_y > 0 leads down.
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

 private:
  const obj_loophallway* other_end() const;
};

// A pit in the floor.
struct obj_pitfall : Passage {
  KIND(obj_pitfall, Passage)
  TOUCHES(obj_player)
  obj_pitfall();
  void touch(obj_player& player);
};
