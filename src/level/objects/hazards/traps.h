#pragma once
// What lies in wait for the player: falling and flying things, mines and bear traps.

#include "frame/solids.h"
#include "player/core/player.h"

// ---- Icicles, arrows and a plane ---------------------------------------------------------------

// Drops an icicle every five seconds of pizza time.
struct obj_icicle_spawner : Instance {
  KIND(obj_icicle_spawner, Instance)
  int delay = 100;  // frames of pizza time until the next icicle
  obj_icicle_spawner();
  void step() override;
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
  int cooldown = 0;  // frames until it can shoot again
  obj_pizzaarrowtrap();
  void step() override;

 private:
  bool sees_player() const;
};
struct obj_pizzaarrow : Thing {
  KIND(obj_pizzaarrow, Thing)
  obj_pizzaarrow();
  void step() override;
};

// A block that calls a plane down when a player knocks at it from below. The plane hits nobody.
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

// ---- Mines and bear traps ----------------------------------------------------------------------

// Explodes half a second after a player has touched it, once a run.
struct obj_mine : Instance {
  KIND(obj_mine, Instance)
  TOUCHED_BY(obj_player)
  enum Alarms { explodes };
  obj_mine();
  void room_start() override;
  void touch(obj_player&);
  void alarm(int) override { destroy(*this); }
  void destroyed() override;
};

// Holds the player, in the state `bossintro`, until he has hopped four times. Then it falls out of the room.
struct obj_beartrap : Thing {
  KIND(obj_beartrap, Thing)
  TOUCHES(obj_player)
  static constexpr int enough = 8;  // the value of `press` that opens the trap
  int press = 0;                    // how far the player has opened it: each of his hops counts two
  bool drop = false;                // the trap is open, and falls
  obj_beartrap();
  void touch(obj_player& player);
  void step() override;

 private:
  Ref<obj_player> caught_;
  void snap_shut(obj_player& player);
};

// The jump key above a bear trap that holds the player.
struct obj_press : Instance {
  KIND(obj_press, Instance)
  Ref<obj_beartrap> ID;
  obj_press();
  void step() override;
  void draw() override;
};
