// Scenery of earlier editions, which a room may place.

#include "frame/thing.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

// A light that shrinks until it is gone.
struct obj_lightsource_expand : obj_lightsource {
  KIND(obj_lightsource_expand, obj_lightsource)
  double accel = 5;  // pixels a frame by which it shrinks
  void step() override { distance = Approach(distance, 0, accel); }
};
DEFINE_KIND(obj_lightsource_expand)

// A landscape that is painted on a cloth, in front of the sky. It falls out of the picture the first time that the
// player comes by in pizza time.
struct obj_world5dara : Instance {
  KIND(obj_world5dara, Instance)
  void create() override {
    sprite = spr_world5dara;
    depth = 400;
  }
  void room_start() override {
    const bool has_fallen = global.saveroom.holds(id());
    if (!global.panic || has_fallen) return destroy(*this);
    global.saveroom.add(id());
    layer("Backgrounds_still2").visible = false;  // the cloth takes its place
    if (const Layer* sky = layer_named("Backgrounds_still1")) depth = sky->depth - 0.5;
  }
  void step() override {
    speed = Approach(speed, 5, 0.05);
    drop += speed;
    const Layer& sky = layer("Backgrounds_still1");  // moves with the view
    x = sky.x;
    y = sky.y + drop;
    constexpr double far_below = 3000;  // pixels
    if (drop > far_below) destroy(*this);
  }

 private:
  double drop = 0, speed = 0;  // how far it has fallen, and how fast it falls
};
DEFINE_KIND(obj_world5dara)

// A photograph of the staff, for the credits.
struct obj_creditimages : Instance {
  KIND(obj_creditimages, Instance)
  obj_creditimages() {
    sprite = spr_creditimages;
    frame_speed = 0;
  }
};
DEFINE_KIND(obj_creditimages)

// A customer who only stands there.
struct obj_pizzacustomer : Thing {
  KIND(obj_pizzacustomer, Thing)
  obj_pizzacustomer() {
    sprite = spr_pizzacustomer;
    frame_speed = 0.35;
  }
  void step() override {
    if (grounded) hsp = 0;
    scr_collide();
  }
};
DEFINE_KIND(obj_pizzacustomer)
