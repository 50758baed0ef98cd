#pragma once

#include "engine/room.h"
#include "frame/thing.h"

struct obj_player;

// Sets the player on fire.
struct obj_boilingsauce : Instance {
  KIND(obj_boilingsauce, Instance)
};

// Strips of 32 pixels, as wide as they are stretched. No sand flies up in them, nor on firm places of a
// beach.
struct Stream : Instance {
  KIND(Stream, Instance)
  void step() override;
  void draw() override;

 protected:
  virtual void take(obj_player&) {}  // he has come down onto it
};
// Burns like hot soup: he jumps out again.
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
struct obj_nosand : Instance {
  KIND(obj_nosand, Instance)
};

// Holds who touches it, as long as it is active.
struct obj_spiderweb : Instance {
  KIND(obj_spiderweb, Instance)
  bool active = true;
  void let_go();  // he has torn himself loose
};

// A dirty floor
struct obj_poodebris : Instance {
  KIND(obj_poodebris, Instance)
};

// Snaps at who falls into water.
struct obj_piranneapplewater : Thing {
  KIND(obj_piranneapplewater, Thing)
  bool shot = false;
  void create() override;
  void step() override;
};
