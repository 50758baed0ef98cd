#pragma once
// What hurts the player or catches him.

#include "frame/solids.h"
#include "player/core/player.h"

// ---- Icicles, arrows and a plane ---------------------------------------------------------------

// Drops an icicle every five seconds of pizza time.
struct obj_icicle_spawner : Instance {
  KIND(obj_icicle_spawner, Instance)
  int delay = 100;  // frames until the next icicle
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
  static constexpr int enough = 8;  // the trap releases the player when `press` gets there
  int press = 0;                    // grows by two with each hop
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

// ---- Power outlets and pizza cutters -----------------------------------------------------------

// A power outlet that moves to and fro. Its shock takes the knight's armour, the box or the cheese off a player.
// Without these it hurts him, even where `scr_hurtplayer` would spare him.
struct obj_movingoutlet : Instance {
  KIND(obj_movingoutlet, Instance)
  FIELDS(side)
  TOUCHES(obj_player)
  bool side = true;  // moves sideways; false: up and down
  double spd = 2;    // pixels a frame, below 0 to the left or up
  obj_movingoutlet();
  void create() override { alarms[0] = turning_time; }
  void alarm(int which) override;
  void step() override { (side ? x : y) += spd; }
  void touch(obj_player& player);

 private:
  static constexpr int turning_time = 70;  // frames after which it turns back
  bool take_form_off(obj_player& player) const;  // false: he has none of these
  void shock(obj_player& player) const;
};

// A pizza cutter: a hub that turns, or a carrier that goes up and down, and its blade. Only the blade hurts.
struct obj_pizzacutter1 : Instance {
  KIND(obj_pizzacutter1, Instance)
  FIELDS(spinspeed)
  double spinspeed = 4;  // degrees a frame
  obj_pizzacutter1();
  void step() override;
};
struct obj_pizzacutterthwomp1 : Thing {
  KIND(obj_pizzacutterthwomp1, Thing)
  obj_pizzacutterthwomp1();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  double ceiling_ = 0;  // the height at which its rod comes out of the ceiling
};
struct obj_pizzacutter2 : Instance {
  KIND(obj_pizzacutter2, Instance)
  TOUCHES(obj_player)
  obj_pizzacutter2();
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// ---- Blocks that come back ---------------------------------------------------------------------

// Makes its `content`, with its own picture and size, after `spawn_buffer` frames and once its place is free.
struct obj_destroyable_respawner : Instance {
  KIND(obj_destroyable_respawner, Instance)
  FIELDS(content, spawn_buffer)
  Kind* content = nullptr;
  int spawn_buffer = 0;  // frames
  obj_destroyable_respawner() { visible = false; }
  std::string complaint() const override { return content ? "" : "has no content"; }
  void step() override;

 private:
  bool place_is_free() const;
};
