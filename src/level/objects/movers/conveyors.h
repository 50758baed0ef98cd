#pragma once
// Conveyor belts and their switches. What drops things onto belts is in conveyor_spawners.h.

#include "frame/solids.h"
#include "player/core/player.h"

// A belt. It adds `dir * movespeed` to the speed of whatever stands on it. All belts of a level share one power,
// `global.railspeed`, which switches lower.
struct obj_railparent : obj_solid {
  KIND(obj_railparent, obj_solid)
  FIELDS(maxmovespeed)
  enum Alarms { takes_on_power };
  double maxmovespeed = 3;  // pixels a frame at full power
  double movespeed = 3;     // at the present power
  double dir = 1;           // 1 runs to the right, -1 to the left

  obj_railparent();
  void create() override;
  void room_start() override;
  void heed_power() { alarms[takes_on_power] = 1; }  // to be called when the power has changed
  void alarm(int which) override;
  void draw() override;

 protected:
  Sprite spr_left, spr_right;  // pictures of its ends; unset where a solid hides them
};
// obj_railh runs to the left, obj_railh2 to the right.
struct obj_railh : obj_railparent {
  KIND(obj_railh, obj_railparent)
  obj_railh();
};
struct obj_railh2 : obj_railparent {
  KIND(obj_railh2, obj_railparent)
  obj_railh2();
};
// A belt that runs up a wall. It is only for the eye, and carries nothing.
struct obj_railv : Instance {
  KIND(obj_railv, Instance)
  obj_railv();
  void draw() override;
};

void scr_rail_phy(Thing& rider);  // lets the belt below the rider carry it, in its next `scr_collide`

// ---- Power -------------------------------------------------------------------------------------

// A switch that slows all belts of the level by a step, for the rest of the run.
struct obj_railswitchslow : Instance {
  KIND(obj_railswitchslow, Instance)
  TOUCHED_BY(obj_player)
  obj_railswitchslow();
  void room_start() override;
  void touch(obj_player&);

 private:
  bool active = false;  // it has been used
  virtual double power_after(double power) const { return std::max(power - 1, 0.0); }
};
// A switch that stops all belts of the level.
struct obj_railswitchnone : obj_railswitchslow {
  KIND(obj_railswitchnone, obj_railswitchslow)
  obj_railswitchnone();

 private:
  double power_after(double) const override { return 0; }
};
