#pragma once
// Who gets a pizza (level/objects/toys/delivery.h), and what is played at his door.

#include "player/core/player.h"

// Its row in customers.cpp says who lives there. It settles on the floor below its place.
struct obj_gnomecustomer : Instance {
  KIND(obj_gnomecustomer, Instance)
  TOUCHED_BY(obj_player)
  Kind* content = nullptr;
  int gnome_id = 0;  // on the checklist

  void create() override;
  void touch(obj_player& player);
  void draw() override;
};
#define GNOME_HOUSES(H) H(obj_gnomehouse1) H(obj_gnomehouse2) H(obj_gnomehouse3) H(obj_gnomehouse4) H(obj_gnomehouse5)
#define H(name) struct name : obj_gnomecustomer { KIND(name, obj_gnomecustomer) };
GNOME_HOUSES(H)
#undef H

// At the door, as long as his scene lasts
struct obj_customeractor : Thing {
  KIND(obj_customeractor, Thing)
  bool happy = false;
  Sprite spr_idle, spr_happy;
  obj_customeractor();
  void step() override;
};
