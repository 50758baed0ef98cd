#pragma once
// Conveyor belts, their switches, and what drops things onto them or clears them away.

#include "frame/solids.h"
#include "player/core/player.h"

// A belt. It adds `dir * movespeed` to the speed of whatever stands on it.
struct obj_railparent : obj_solid {
  KIND(obj_railparent, obj_solid)
  FIELDS(maxmovespeed)
  double maxmovespeed = 3;  // pixels a frame at full power
  double movespeed = 3, dir = 1;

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
// A belt that runs up a wall, and carries nothing.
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
};
// A switch that stops all belts of the level.
struct obj_railswitchnone : obj_railswitchslow {
  KIND(obj_railswitchnone, obj_railswitchslow)
  obj_railswitchnone();
};

// ---- What rides on belts -----------------------------------------------------------------------

std::vector<Kind*> conveyor_riders();

// Drops the kinds of its list in turn, the second one first.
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
  int delay = 0;
  std::size_t pos = 0;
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

// A spark
struct obj_factorycreateeffect : Instance {
  KIND(obj_factorycreateeffect, Instance)
  void create() override;
  void step() override;

 private:
  double hsp = 0, vsp = 0, shake = 0;
};

// ---- Meat --------------------------------------------------------------------------------------

// A block that falls, rides belts, and carries whoever stands on it.
struct obj_meatblock : obj_solid {
  KIND(obj_meatblock, obj_solid)
  obj_meatblock();
  void begin_step() override;

 protected:
  virtual bool brakes() const { return true; }  // slows down when it is off a belt
};

// Makes a meat block of each weenie that lands on it.
struct obj_meatgrinder : obj_solid {
  KIND(obj_meatgrinder, obj_solid)
  FIELDS(countmax)
  int count = 0, countmax = 3;  // weenies taken since the room began
  int savedcount = 0;           // blocks still to be made

  obj_meatgrinder();
  void step() override;
  void alarm(int which) override;
  void draw() override;
};
