#pragma once
// Water: to fall into, to be swept along by, and to be washed in.

#include "frame/thing.h"
#include "level/objects/piece.h"

struct obj_player;

// Acts on who comes down onto it. Enemies drown.
struct Stream : Strip {
  KIND(Stream, Strip)
  void step() override;

 protected:
  virtual void take(obj_player&) {}
};
// Something in it bites: he jumps out again.
struct obj_water : Stream {
  KIND(obj_water, Stream)
  obj_water();
  void take(obj_player& player) override;
};
// Sweeps him along, the way scale_x says.
struct obj_current : Stream {
  KIND(obj_current, Stream)
  FIELDS(escape)
  bool escape = false;  // runs the other way in pizza time
  obj_current();
  void room_start() override;
  void take(obj_player& player) override;
};

// Snaps at who falls into water.
struct obj_piranneapplewater : Thing {
  KIND(obj_piranneapplewater, Thing)
  bool shot = false;
  void create() override;
  void step() override;
};

// Falls from above, and washes off cheese, box and skateboard.
struct obj_cleaningwater : Strip {
  KIND(obj_cleaningwater, Strip)
  static void add_touches(Kind& kind);
  obj_cleaningwater();
  void touch(obj_player& player);
};
