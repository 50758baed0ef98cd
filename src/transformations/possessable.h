#pragma once
// Heavy things of the graveyard. What they do to enemies stands in contact_things.cpp.

#include "frame/thing.h"

struct obj_possessable : Thing {
  KIND(obj_possessable, Thing)
  obj_possessable();
  void step() override { scr_collide(); }

 protected:
  void come_anew() const;  // another of its kind stands where it began
};

// Crushes whom it falls on.
struct obj_bigtombstone : obj_possessable {
  KIND(obj_bigtombstone, obj_possessable)
  obj_bigtombstone();
  void step() override;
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

 private:
  bool was_on_rail_ = false;
};

struct obj_randomobject : obj_possessable {
  KIND(obj_randomobject, obj_possessable)
  obj_randomobject();
  void destroyed() override { come_anew(); }
};
