#pragma once
// A car that is parked in the way, and its flight.

#include "enemies/framework/baddie.h"
#include "frame/solids.h"
#include "player/core/player.h"

// A parked car. It stops everybody but a run at mach 3, which sends it flying.
struct obj_car : Instance {
  KIND(obj_car, Instance)
  TOUCHED_BY(obj_player)
  enum { parks, is_hit } state = parks;
  enum Alarms { shakes };

  obj_car();
  void room_start() override;
  void touch(obj_player& player);
  void alarm(int which) override;
  void destroyed() override;

 private:
  Ref<obj_mach3solid> wall;  // the solid part of the parked car
  int hitLag = 0;            // frames until it flies off
  int flight_direction = 1;  // 1 or -1
};

// The car in its flight. It kills the enemies that it meets, and explodes at the first wall.
struct obj_car_dead : Thing {
  KIND(obj_car_dead, Thing)
  TOUCHED_BY(obj_baddiecollisionbox)
  obj_car_dead();
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void destroyed() override;
};
