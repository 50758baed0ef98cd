#pragma once
// The end of the shuttle's flight, and what its crash throws about.

#include "level/objects/rides/shuttle.h"

// The shuttle on its way down, nose first.
struct obj_spaceshuttletrans : Instance {
  KIND(obj_spaceshuttletrans, Instance)
  Ref<obj_spaceshuttlestop> stop;
  obj_spaceshuttletrans();
  void step() override;

 private:
  void crash(obj_player& player);
  void throw_out(obj_player& player) const;
  void scatter_ground() const;
};

// A slime that the crash throws out of the ground. It hops now and then.
struct obj_tinyslimedude : Thing {
  KIND(obj_tinyslimedude, Thing)
  enum Alarms { hops };
  obj_tinyslimedude();
  void create() override { alarms[hops] = chance.whole(200, 250); }
  void alarm(int which) override;
  void step() override;
};

// A burning piece of the shuttle; its maker gives it frame and speeds.
struct obj_shuttleparts : Thing {
  KIND(obj_shuttleparts, Thing)
  obj_shuttleparts();
  void step() override;
};
