#pragma once
// What waits for the player: icicles, arrows, mines, and a plane that hits nobody.

#include "frame/solids.h"
#include "player/core/player.h"

// Drops an icicle every five seconds of pizza time.
struct obj_icicle_spawner : Instance {
  KIND(obj_icicle_spawner, Instance)
  obj_icicle_spawner();
  void step() override;

 private:
  int delay = 100;  // frames of pizza time until the next icicle
};
struct obj_icicle : Instance {
  KIND(obj_icicle, Instance)
  TOUCHES(obj_player)
  obj_icicle();
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// Shoots an arrow at a player who comes in front of it.
struct obj_pizzaarrowtrap : Instance {
  KIND(obj_pizzaarrowtrap, Instance)
  obj_pizzaarrowtrap();
  void step() override;

 private:
  int cooldown = 0;  // frames until it can shoot again
  bool sees_player() const;
};
// Hurts each player on its way: `step` looks along the whole step, so the arrow needs no TOUCHES.
struct obj_pizzaarrow : Thing {
  KIND(obj_pizzaarrow, Thing)
  obj_pizzaarrow();
  void step() override;
};

// A block that calls a plane down when a player knocks at it from below.
struct obj_crashplaneblock : obj_solid {
  KIND(obj_crashplaneblock, obj_solid)
  obj_crashplaneblock();
  void step() override;
};
struct obj_crashingplane : Instance {
  KIND(obj_crashingplane, Instance)
  obj_crashingplane();
  void step() override;
};

// Explodes half a second after a player has touched it, once a run.
struct obj_mine : Instance {
  KIND(obj_mine, Instance)
  TOUCHED_BY(obj_player)  // so a mine that rests costs no time
  enum Alarms { explodes };
  obj_mine();
  void room_start() override;
  void touch(obj_player&);
  void alarm(int) override { destroy(*this); }
  void destroyed() override;
};
