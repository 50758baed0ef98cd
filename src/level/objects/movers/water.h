#pragma once
// Water that the player falls into, is swept along by, or is washed in.

#include "engine/room.h"
#include "frame/thing.h"
#include "level/objects/strip.h"

struct obj_player;

// A surface that acts on players who come down onto it. Enemies drown.
struct Stream : Strip {
  KIND(Stream, Strip)
  void step() override;

 protected:
  virtual void take(obj_player&) {}
};
// Something in this water bites: the player jumps out again.
struct obj_water : Stream {
  KIND(obj_water, Stream)
  obj_water();
  void take(obj_player& player) override;
};
// Sweeps the player along, in the direction of scale_x.
struct obj_current : Stream {
  KIND(obj_current, Stream)
  FIELDS(escape)
  bool escape = false;  // runs the other way in pizza time
  obj_current();
  void room_start() override;
  void take(obj_player& player) override;
};

// A fish that snaps at a player who falls into water.
struct obj_piranneapplewater : Thing {
  KIND(obj_piranneapplewater, Thing)
  bool bites = false;
  void create() override;
  void step() override;
};

// A shower, which washes off cheese, box and skateboard.
struct obj_cleaningwater : Strip {
  KIND(obj_cleaningwater, Strip)
  static void add_touches(Kind& kind);  // in water.cpp, which knows what a player is
  obj_cleaningwater();
  void touch(obj_player& player);
};
