#pragma once
// Ice, and the heater that melts it.

#include "level/objects/blocks/blocks.h"

// Ice on which a player in the knight's armour slides.
struct IceBlock : Breakable {
  KIND(IceBlock, Breakable)
  void clear_away() override;
};

// Ice of any size. Only the heater melts it, and a burning pudding that runs into it. The toppings inside it are pale
// and stand still.
struct obj_iceblock : IceBlock {
  KIND(obj_iceblock, IceBlock)
  obj_iceblock();
  void room_start() override;
  void shatter() override;
  void clear_away() override;
  void draw() override;
};
// Ice that only forms with fire break, each in its own file in transformations/.
struct obj_iceblock_breakable : IceBlock {
  KIND(obj_iceblock_breakable, IceBlock)
  FIELDS(bird)
  bool bird = false;  // holds a bird, which flies off when the ice breaks
  obj_iceblock_breakable();
  void shatter() override;
  void draw() override;
};
// The bird, which flies off to the upper right.
struct obj_burd : Instance {
  KIND(obj_burd, Instance)
  obj_burd();
  void step() override;
  void draw() override;
};

// Ice that melts in a hot level. It shows how many steps of heat that still takes.
struct obj_iceblock_temp : Breakable {
  KIND(obj_iceblock_temp, Breakable)
  obj_iceblock_temp();
  void step() override;
  void shatter() override;
  void draw() override;
};

// A slope of ice. Only the heater melts it.
struct obj_iceblockslope : obj_slope {
  KIND(obj_iceblockslope, obj_slope)
  obj_iceblockslope();
  void room_start() override;
  void destroyed() override;
};

// The heater. Once touched, it melts each obj_iceblock and ice slope of the room, and stays lit for the run.
struct obj_instanttemp : Instance {
  KIND(obj_instanttemp, Instance)
  TOUCHED_BY(obj_player)
  enum Alarms { next_puff };
  obj_instanttemp();
  void room_start() override;
  void touch(obj_player&);
  void alarm(int which) override;
  void clean_up() override { destroy_sounds({snd}); }

 private:
  SoundEvent snd;
  void start_heating();
};
