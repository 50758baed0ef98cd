#pragma once
// What the player collects in levels: points and the key. The place of each thing is its middle.

#include "level/cycle/finds/pickup.h"

// A thing that is picked up for points. One whose picture stands still is frozen in ice, and cannot be taken.
struct Collectible : Pickup {
  KIND(Collectible, Pickup)
  int value = 10;
  void room_start() override;
  void take();
  bool in_ice() const { return frame_speed == 0; }

 protected:
  void touched_by(obj_player&) override { take(); }
  virtual bool is_there() const { return true; }  // false: it cannot be taken yet
  virtual void cheer();                           // feeds the combo, with a sound
};

// A topping, and a large one.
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
struct obj_collectgolf : obj_collect { KIND(obj_collectgolf, obj_collect) };
struct obj_bigcollectgolf : obj_bigcollect { KIND(obj_bigcollectgolf, obj_bigcollect) };

// A collectible of the escape: half transparent before it, and back with every lap.
struct obj_escapecollect : Collectible {
  KIND(obj_escapecollect, Collectible)
  obj_escapecollect();
  bool is_there() const override;
  void cheer() override;
  void draw() override;
};

// A slice that flies out of something, with the speeds that its maker gives it.
struct obj_pizzaslice : Thing {
  KIND(obj_pizzaslice, Thing)
  enum Alarms { can_be_taken };
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// A lost topping, as it falls.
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

void scr_changetoppings();  // gives blocks with points in them the look of the character who is played
