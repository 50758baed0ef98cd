#pragma once
// The customers of the pizza delivery (level/objects/toys/delivery.h), and the scene at their doors.

#include "player/core/player.h"

// A customer's house. Its row in customers.cpp says who lives there. It drops to the floor below its place.
struct obj_gnomecustomer : Instance {
  KIND(obj_gnomecustomer, Instance)
  TOUCHED_BY(obj_player)
  Kind* content = nullptr;  // the toppin that the customer gives in return for his pizza
  int gnome_id = 0;         // index on the checklist

  void create() override;
  void touch(obj_player& player);
  void draw() override;

 private:
  void start_scene(obj_player& player);
};
struct obj_gnomehouse1 : obj_gnomecustomer { KIND(obj_gnomehouse1, obj_gnomecustomer) };
struct obj_gnomehouse2 : obj_gnomecustomer { KIND(obj_gnomehouse2, obj_gnomecustomer) };
struct obj_gnomehouse3 : obj_gnomecustomer { KIND(obj_gnomehouse3, obj_gnomecustomer) };
struct obj_gnomehouse4 : obj_gnomecustomer { KIND(obj_gnomehouse4, obj_gnomecustomer) };
struct obj_gnomehouse5 : obj_gnomecustomer { KIND(obj_gnomehouse5, obj_gnomecustomer) };

// The customer at his door during the scene
struct obj_customeractor : Thing {
  KIND(obj_customeractor, Thing)
  bool happy = false;
  Sprite spr_idle, spr_happy;
  obj_customeractor();
  void step() override;
};
