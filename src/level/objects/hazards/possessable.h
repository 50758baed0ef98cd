#pragma once
// Heavy things of the graveyard. Despite their name, nobody possesses them.

#include "enemies/framework/baddie.h"
#include "frame/thing.h"

// Kills the enemies that it touches while `strikes()` is true.
struct obj_possessable : Thing {
  KIND(obj_possessable, Thing)
  TOUCHED_BY(obj_baddiecollisionbox)
  obj_possessable();
  void step() override { scr_collide(); }
  void touch(obj_baddiecollisionbox& box);

 protected:
  virtual bool strikes() const { return false; }
  void make_another() const;  // makes a thing of this kind where this one started
};

// Crushes the enemies that it falls on.
struct obj_bigtombstone : obj_possessable {
  KIND(obj_bigtombstone, obj_possessable)
  obj_bigtombstone();
  void step() override;

 protected:
  bool strikes() const override { return vsp > 0; }
};

// Marks the track of a mine cart.
struct obj_minecart_rail : Instance {
  KIND(obj_minecart_rail, Instance)
  obj_minecart_rail();
};

// Rolls through blocks. When it leaves its rail, a new one appears where it started.
struct obj_minecart : obj_possessable {
  KIND(obj_minecart, obj_possessable)
  obj_minecart();
  std::string complaint() const override;  // a cart needs a rail below it
  void step() override;

 protected:
  bool strikes() const override { return hsp != 0; }

 private:
  bool was_on_rail = false;
};

// A thing that strikes as soon as it moves. When it is destroyed, a new one appears where it started.
struct obj_randomobject : obj_possessable {
  KIND(obj_randomobject, obj_possessable)
  obj_randomobject();
  void destroyed() override { make_another(); }

 protected:
  bool strikes() const override { return hsp != 0 || vsp != 0; }
};
