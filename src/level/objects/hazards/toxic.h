#pragma once
// Toxic clouds, to be used against bees. A button lets one out of each spray with its `trigger`, and fans steer it.

#include "player/core/player.h"

struct obj_bee;

struct obj_toxiccloud : Thing {
  KIND(obj_toxiccloud, Thing)
  double spd = 6;          // pixels a frame
  bool disappear = false;  // it slows down and shrinks
  AnyRef fanID;            // the last fan that has steered it

  obj_toxiccloud();
  static void add_touches(Kind& kind);  // in toxic.cpp, which knows what a bee is
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void touch(obj_bee& bee);
};

// A nozzle, which lets out one cloud at a time.
struct obj_toxicspray : Instance {
  KIND(obj_toxicspray, Instance)
  FIELDS(trigger, spd)
  int trigger = 0;
  double spd = 8;  // of its clouds, pixels a frame
  Ref<obj_toxiccloud> cloudID;

  obj_toxicspray();
  std::string complaint() const override;
  void spray();
};

// A button on the floor. It stays pressed until one of its clouds is gone.
struct obj_toxicbutton : Instance {
  KIND(obj_toxicbutton, Instance)
  FIELDS(trigger)
  TOUCHES(obj_player)
  int trigger = 0;
  bool active = false;  // pressed

  obj_toxicbutton();
  std::string complaint() const override;
  void step() override;
  void touch(obj_player&);
};

// Draws a cloud in, and blows it out in the direction of its `angle`.
struct obj_toxicfan : Instance {
  KIND(obj_toxicfan, Instance)
  TOUCHED_BY(obj_toxiccloud)
  obj_toxicfan();
  void touch(obj_toxiccloud& cloud);
};
