#pragma once
// Water that the player falls into, is swept along by, or is washed in.

#include "engine/fields.h"
#include "frame/thing.h"
#include "level/objects/strip.h"

struct obj_player;

// The surface of running or still water. Enemies drown in it.
struct Stream : Strip {
  KIND(Stream, Strip)
  void step() override;
  virtual void receive(obj_player&) {}  // called every frame for a player on the surface
};

// Something in this water bites: the player jumps out again.
struct obj_water : Stream {
  KIND(obj_water, Stream)
  obj_water();
  void receive(obj_player& player) override;
};

// A fish that snaps at a player who falls into water.
struct obj_piranneapplewater : Thing {
  KIND(obj_piranneapplewater, Thing)
  void create() override;
  void step() override;

 private:
  bool bites = false;  // its jaws are shut
};

// Sweeps the player along, in the direction of scale_x.
struct obj_current : Stream {
  KIND(obj_current, Stream)
  FIELDS(escape)
  bool escape = false;  // runs the other way in pizza time
  obj_current();
  void room_start() override;
  void receive(obj_player& player) override;
};

// A shower, which washes off cheese, box and skateboard.
struct obj_cleaningwater : Strip {
  KIND(obj_cleaningwater, Strip)
  static void add_touches(Kind& kind);  // in water.cpp, which knows what a player is
  obj_cleaningwater();
  void touch(obj_player& player);
};
