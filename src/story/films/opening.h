#pragma once

#include "frame/thing.h"

// The film that plays as long as the save has not finished the tutorial: the tower on its hill, a flash, and the
// entrance hall. No key skips it.
struct obj_introscooter : Thing {
  KIND(obj_introscooter, Thing)
  enum State {
    rides, flies,               // a ride to the tower, which nothing in the game begins
    dark, tower, flash, leaves  // the film
  } state = dark;
  double fade = 1, whitefade = 0;  // how black and how white the picture is
  int introbuffer = 0;             // frames left of the state

  // Of the ride
  double movespeed = 8;   // of the scooter, in pixels a frame
  double boulder_x = 0;
  int boulder_index = 0;  // frame of its picture

  void create() override;
  void step() override;
  void draw() override;

 private:
  void ride();
  void fly();
  void darken();
  void build_tower();
  void show_tower();
  void turn_white();
  void leave();
  void go_in();
};
