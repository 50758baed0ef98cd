#pragma once
// Conveyor belts, their switches, and what drops things onto them or clears them away.

#include "frame/solids.h"
#include "player/core/player.h"

// A belt. It adds `dir * movespeed` to the speed of whatever stands on it.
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
  bool active = false;  // it has been used
  obj_railswitchslow();
  void room_start() override;
  void touch(obj_player&);

 protected:
  virtual double speed_after(double railspeed) const { return std::max(railspeed - 1, 0.0); }
};
// A switch that stops all belts of the level.
struct obj_railswitchnone : obj_railswitchslow {
  KIND(obj_railswitchnone, obj_railswitchslow)
  obj_railswitchnone();

 protected:
  double speed_after(double) const override { return 0; }
};

// ---- What rides on belts -----------------------------------------------------------------------

std::vector<Kind*> conveyor_riders();

// Drops the kinds of its list in turn, the first one last.
struct obj_conveyorspawner : Instance {
  KIND(obj_conveyorspawner, Instance)
  FIELDS(objectlist, delaymax, dir)
  std::vector<Kind*> objectlist = conveyor_riders();
  int delaymax = 50;  // frames between two drops
  int dir = 1;        // the way its dash pads face: 1 is right

  obj_conveyorspawner();
  std::string complaint() const override;
  void step() override;

 private:
  int delay_ = 0;            // frames until the next drop
  std::size_t dropped_ = 0;  // index in the list of the last drop
};
// Clears away whatever of the kinds in its list touches it.
struct obj_conveyordespawner : Instance {
  KIND(obj_conveyordespawner, Instance)
  FIELDS(objectlist)
  std::vector<Kind*> objectlist = conveyor_riders();
  obj_conveyordespawner();
  std::string complaint() const override;
  void step() override;
};

// A spark that flies off and trembles when something is dropped onto a belt.
struct obj_factorycreateeffect : Instance {
  KIND(obj_factorycreateeffect, Instance)
  void create() override;
  void step() override;

 private:
  double hsp_ = 0, vsp_ = 0;
  double shake_ = 0;  // pixels by which it trembles
};
