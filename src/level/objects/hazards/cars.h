#pragma once
// Cars: one that is parked in the way, and one that is driven at the player.

#include "enemies/framework/baddie.h"
#include "frame/solids.h"
#include "player/core/player.h"

struct FlungRat;

// A parked car. It stops everybody but a run at mach 3, which sends it flying.
struct obj_car : Instance {
  KIND(obj_car, Instance)
  TOUCHED_BY(obj_player)
  enum { parks, is_hit } state = parks;
  enum Alarms { shakes };
  int flight_direction = 1;  // 1 or -1

  obj_car();
  void room_start() override;
  void touch(obj_player& player);
  void alarm(int which) override;
  void destroyed() override;

 private:
  Ref<obj_mach3solid> wall_;  // stops everybody but a run at mach 3
  int hitLag = 0;             // frames until it flies off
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

// A driver who goes to and fro, and jumps off ramps. A player who slams down onto him takes his car.
struct obj_motodude : Thing {
  KIND(obj_motodude, Thing)
  FIELDS(stationned, escape)
  bool stationned = false;  // parked
  bool escape = false;      // comes out in pizza time only
  int frames_to_smoke = 100;

  obj_motodude();
  static void add_touches(Kind& kind);  // in cars.cpp, which knows what a FlungRat is
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& contact_box);
  void touch(FlungRat& rat);
  void destroyed() override;

 private:
  bool is_at_end_of_ramp() const;
  bool has_wall_ahead() const;
  void leap();
  void smoke();
  void choose_look();
  void show(Sprite look) {
    sprite = look;
    frame = 0;
  }
};
