#pragma once
// Heavy things of the graveyard.

#include "enemies/framework/baddie.h"
#include "frame/thing.h"

// They roll over enemies.
struct obj_possessable : Thing {
  KIND(obj_possessable, Thing)
  TOUCHED_BY(obj_baddiecollisionbox)
  obj_possessable();
  void step() override { scr_collide(); }
  void touch(obj_baddiecollisionbox& box);

 protected:
  virtual bool strikes() const { return false; }
  void come_anew() const;  // another of its kind stands where it began
};

// Crushes whom it falls on.
struct obj_bigtombstone : obj_possessable {
  KIND(obj_bigtombstone, obj_possessable)
  obj_bigtombstone();
  void step() override;

 protected:
  bool strikes() const override { return vsp > 0; }
};

// Marks where a mine cart may come to rest.
struct obj_minecart_rail : Instance {
  KIND(obj_minecart_rail, Instance)
  obj_minecart_rail();
};

// Rolls through blocks. Where it leaves its rail, another is sent for.
struct obj_minecart : obj_possessable {
  KIND(obj_minecart, obj_possessable)
  obj_minecart();
  std::string complaint() const override;
  void step() override;

 protected:
  bool strikes() const override { return hsp != 0; }

 private:
  bool was_on_rail_ = false;
};

struct obj_randomobject : obj_possessable {
  KIND(obj_randomobject, obj_possessable)
  obj_randomobject();
  void destroyed() override { come_anew(); }

 protected:
  bool strikes() const override { return hsp != 0 || vsp != 0; }
};
