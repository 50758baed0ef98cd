#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "transformations/rider/brickball.h"

// A driver who goes to and fro in a pizza car, and jumps off ramps. A player who slams down onto him takes the car.
struct obj_motodude : Thing {
  KIND(obj_motodude, Thing)
  FIELDS(stationned, escape)
  TOUCHES(obj_player, obj_baddiecollisionbox, FlungRat)
  bool stationned = false;  // parked
  bool escape = false;      // comes out in pizza time only

  obj_motodude();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& contact_box);
  void touch(FlungRat& rat);
  void destroyed() override;

 private:
  int frames_to_smoke = 100;
  bool is_at_end_of_ramp() const;
  bool has_wall_ahead() const;
  void smoke();
  void choose_look();
};
