#pragma once
// The customers of the pizza delivery (level/objects/toys/delivery.h), and the scene at their doors.

#include "player/core/player.h"

// A customer's house. Its row in customers.cpp says who lives there. It drops to the floor below its place.
struct obj_gnomecustomer : Instance {
  KIND(obj_gnomecustomer, Instance)
  TOUCHED_BY(obj_player)
  Kind* content = nullptr;
  int gnome_id = 0;  // index on the checklist

  void create() override;
  void touch(obj_player& player);
  void draw() override;
};
#define GNOME_HOUSES(H) H(obj_gnomehouse1) H(obj_gnomehouse2) H(obj_gnomehouse3) H(obj_gnomehouse4) H(obj_gnomehouse5)
#define H(name) struct name : obj_gnomecustomer { KIND(name, obj_gnomecustomer) };
GNOME_HOUSES(H)
#undef H

// The customer at his door during the scene
struct obj_customeractor : Thing {
  KIND(obj_customeractor, Thing)
  bool happy = false;
  Sprite spr_idle, spr_happy;
  obj_customeractor();
  void step() override;
};
