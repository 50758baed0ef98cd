#pragma once
// Dark rooms, where figures and things far from every light turn black.

#include "engine/draw.h"

struct obj_lightsource : Instance {
  KIND(obj_lightsource, Instance)
  FIELDS(distance)
  double distance = 200;  // how far it reaches; 0: it gives no light
  void create() override;
  virtual bool shines() const { return distance != 0; }
};

// A light that moves with another object, and ends with it.
struct obj_lightsource_attach : obj_lightsource {
  KIND(obj_lightsource_attach, obj_lightsource)
  AnyRef objectID;
  void end_step() override;
  bool shines() const override { return objectID && Parent::shines(); }
};

bool is_dark();
// The colour, darkened by the distance to the lights. In rooms that are not dark it stays as it is.
Colour get_dark(Colour colour, const Instance& lit);  // from box to box
Colour get_dark(Colour colour, Point lit);            // from the middle of the light
