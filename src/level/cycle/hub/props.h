#pragma once
// Small things that stand about in the tower, each with a rule or two.

#include "frame/solids.h"

// The rider and his rat, who play cards on the fourth floor. Placed by the middle of their picture, which is 192 x 128.
struct obj_gusbrickpoker : Instance {
  KIND(obj_gusbrickpoker, Instance)
  obj_gusbrickpoker();
  void room_start() override;
  void step() override;
};

// Rubble on the floor, where a door of the hub was.
struct obj_rubble : Instance {
  KIND(obj_rubble, Instance)
  obj_rubble();
  void create() override;
};

// A face on the wall. With `turn` it looks after the player once he has passed.
struct obj_finalhallwayface : Instance {
  KIND(obj_finalhallwayface, Instance)
  FIELDS(turn)
  bool turn = false;
  obj_finalhallwayface();
  void step() override;
};

// A hatch that shuts off the way out of the tower until the last key is found.
struct obj_clockhatch : obj_solid, CanStayShut {
  KIND(obj_clockhatch, obj_solid)
  obj_clockhatch();
  void room_start() override;
  void draw() override;
};
