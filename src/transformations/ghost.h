#pragma once

#include "frame/thing.h"

// The sheet that falls off whoever is a ghost no more.
struct obj_ghostdrapes : Instance {
  KIND(obj_ghostdrapes, Instance)
};

// What a ghost moves from inside
struct obj_possessable : Thing {
  KIND(obj_possessable, Thing)
};
struct obj_minecart : obj_possessable {
  KIND(obj_minecart, obj_possessable)
};
struct obj_bigtombstone : obj_possessable {
  KIND(obj_bigtombstone, obj_possessable)
};
struct obj_randomobject : obj_possessable {
  KIND(obj_randomobject, obj_possessable)
};
