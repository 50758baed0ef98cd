#pragma once
// Toxic clouds, to be used against bees. A button lets one out of each spray with its `trigger`, and fans steer it.

#include "enemies/roster/flyers/bee.h"
#include "player/core/player.h"

// Flies straight on until it meets a wall or a bee. It hurts the player on its way.
struct obj_toxiccloud : Thing {
  KIND(obj_toxiccloud, Thing)
  TOUCHES(obj_player, obj_bee)
  obj_toxiccloud();
  void set_off(double speed, int way);  // to the right (1) or to the left (-1)
  void be_steered(const Instance& fan);
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void touch(obj_bee& bee);

 private:
  double spd = 6;          // pixels a frame
  bool disappear = false;  // it has hit a bee, slows down and shrinks
  AnyRef fanID;            // the last fan that has steered it
};

// A nozzle, which lets out one cloud at a time.
struct obj_toxicspray : Instance {
  KIND(obj_toxicspray, Instance)
  FIELDS(trigger, spd)
  int trigger = 0;
  double spd = 8;               // of its clouds, pixels a frame
  Ref<obj_toxiccloud> cloudID;  // the cloud that is out

  obj_toxicspray();
  std::string complaint() const override;
  void let_out_cloud();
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
  void touch(obj_toxiccloud& cloud) { cloud.be_steered(*this); }
};
