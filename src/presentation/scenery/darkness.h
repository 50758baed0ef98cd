#pragma once
// Dark rooms: what stands far from every light turns black, and in some the scenery with it. And rooms that are
// watched: a veil lies over all their scenery but what the watchers see.

#include "engine/draw.h"

struct obj_lightsource : Instance {
  KIND(obj_lightsource, Instance)
  FIELDS(distance)
  double distance = 200;  // how far it reaches; 0: it gives no light
  void create() override;
};
struct obj_lightsource_expand : obj_lightsource {  // shrinks away
  KIND(obj_lightsource_expand, obj_lightsource)
  double accel = 5;
  void step() override;
};
struct obj_lightsource_attach : obj_lightsource {  // goes with somebody, and ends with him
  KIND(obj_lightsource_attach, obj_lightsource)
  AnyRef objectID;
  void step() override;
  void end_step() override;
};

// Ground, people and food lie before it: who has to hide must see from whom.
struct obj_veil : Instance {
  KIND(obj_veil, Instance)
  draw::Picture surf2, patrolcone_tex;  // night but for the cones; the light in one of them
  void create() override;
  void draw() override;
  void lie_over(double alpha) const;
};
// Over everything: a little of that night, so that a watcher's light falls on floor and people too, and the black
// around the last room.
struct obj_overlay : Instance {
  KIND(obj_overlay, Instance)
  void create() override;
  void draw() override;
};

// Night over the scenery of a dark room, but where its lights reach, and the match that he holds.
struct obj_night : Instance {
  KIND(obj_night, Instance)
  draw::Picture shade;
  void create() override;
  void draw() override;
};

bool is_dark();
// The colour as it is in the light that falls there; in rooms that are not dark, the colour itself.
Colour get_dark(Colour colour, const Instance& lit);
Colour get_dark(Colour colour, Point lit);
