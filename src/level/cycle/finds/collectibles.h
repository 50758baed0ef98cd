#pragma once
// Points that lie about, and those who pay them out bit by bit. A place is the middle of the thing.

#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/run.h"

// What is picked up for points. One whose picture stands still is frozen in ice, and cannot be taken.
struct Collectible : Pickup {
  KIND(Collectible, Pickup)
  int value = 10;
  void room_start() override;
  void take();
  bool in_ice() const { return frame_speed == 0; }

 protected:
  void touched_by(obj_player&) override { take(); }
  virtual bool is_there() const { return true; }
  virtual void cheer();
};

struct obj_collect : Collectible {
  KIND(obj_collect, Collectible)
  void create() override;
};
struct obj_bigcollect : Collectible {
  KIND(obj_bigcollect, Collectible)
  obj_bigcollect();
  void cheer() override;
};

// The golf ball takes these too.
struct obj_collectgolf : obj_collect {
  KIND(obj_collectgolf, obj_collect)
};
struct obj_bigcollectgolf : obj_bigcollect {
  KIND(obj_bigcollectgolf, obj_bigcollect)
};

// A shadow until the escape begins, and back with every lap.
struct obj_escapecollect : Collectible {
  KIND(obj_escapecollect, Collectible)
  obj_escapecollect();
  bool is_there() const override;
  void cheer() override;
  void draw() override;
};

// Flies out of something, with the speeds that its maker gives it.
struct obj_pizzaslice : Thing {
  KIND(obj_pizzaslice, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// A topping lost, as it falls.
struct obj_pizzaloss : Thing {
  KIND(obj_pizzaloss, Thing)
  void create() override;
  void step() override;
};

// Opens the level's locked door.
struct obj_key : Pickup {
  KIND(obj_key, Pickup)
  obj_key();
  void room_start() override;
  void touched_by(obj_player& player) override;
};

// Pays `count` cards of `val` points.
struct obj_flushcount : Instance, PartOfLevel {
  KIND(obj_flushcount, Instance)
  int count = 0, val = 0;
  Sprite spr;
  void create() override;
  void alarm(int which) override;
};

struct obj_pizzashield : Instance {
  KIND(obj_pizzashield, Instance)
  Ref<obj_player> playerid;
  obj_pizzashield();
  void end_step() override;
};

void scr_changetoppings();  // blocks that pay take the look of who plays
