#pragma once
// Dark rooms, where people and things far from every light turn black, and watched rooms, which lie under a veil.

#include "engine/draw.h"

struct obj_lightsource : Instance {
  KIND(obj_lightsource, Instance)
  FIELDS(distance)
  double distance = 200;  // how far it reaches; 0: it gives no light
  void create() override;
};
struct obj_lightsource_attach : obj_lightsource {  // goes with somebody, and ends with him
  KIND(obj_lightsource_attach, obj_lightsource)
  AnyRef objectID;
  void step() override;
  void end_step() override;
};

// Lies over everything in a watched room but what the watchers see.
struct obj_veil : Instance {
  KIND(obj_veil, Instance)
  draw::Picture surf2, patrolcone_tex;  // the veil, with holes for the cones; the light in one cone
  void create() override;
  void draw() override;
};

bool is_dark();
// The colour as it is in the light that falls there; in rooms that are not dark, the colour itself.
Colour get_dark(Colour colour, const Instance& lit);
Colour get_dark(Colour colour, Point lit);
