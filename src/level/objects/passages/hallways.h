#pragma once
// Ways out that one runs, falls, crawls or jumps into.

#include "level/objects/passages/doors.h"

// Passages that the player runs into. He is held where he touched one until the room changes, and then moves on as
// before.
struct Hallway : Passage {
  KIND(Hallway, Passage)
  FIELDS(oneway)
  bool oneway = false;  // for the room checker: no hallway leads back

 protected:
  bool lets_in() const;           // false: the player runs past it, and stays in this room
  void hold(obj_player& player);  // keeps him where he went in, until the room changes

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

 private:
  const obj_loophallway* other_end() const;
};

// A box in the floor (scale_y > 0) or in the ceiling. The player crawls down into it, or jumps up.
struct obj_boxofpizza : Passage {
  KIND(obj_boxofpizza, Passage)
  obj_boxofpizza();
  void room_start() override;
  void step() override;

 protected:
  Box reach() const override;

 private:
  void take_in(obj_player& player);
};

// A pit in the floor.
struct obj_pitfall : Passage {
  KIND(obj_pitfall, Passage)
  TOUCHES(obj_player)
  obj_pitfall();
  void touch(obj_player& player);
};
