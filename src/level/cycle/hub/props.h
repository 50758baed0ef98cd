#pragma once
// Small things that stand about in the tower and in levels, each with a rule or two.

#include "frame/solids.h"
#include "level/cycle/finds/pickup.h"

// The rider and his rat, who play cards on the fourth floor. The picture is 192 x 128, with its middle at their place.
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
struct obj_clockhatch : obj_solid {
  KIND(obj_clockhatch, obj_solid)
  obj_clockhatch();
  void room_start() override;
  void draw() override;
};

// A wall in a level that a taunt paints.
struct obj_graffiti : Pickup {
  KIND(obj_graffiti, Pickup)
  obj_graffiti();
  void room_start() override;
  void touched_by(obj_player& player) override;
};

// A stop of the taxi in a level where pizzas are delivered. It restores the player's health.
struct obj_checkpoint : Pickup {
  KIND(obj_checkpoint, Pickup)
  obj_checkpoint();
  void touched_by(obj_player& player) override;
};

// A burning piece of the shuttle; its maker gives it frame and speeds.
struct obj_shuttleparts : Thing {
  KIND(obj_shuttleparts, Thing)
  obj_shuttleparts();
  void step() override;
};
