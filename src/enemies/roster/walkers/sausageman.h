#pragma once

#include "enemies/framework/hurtboxes.h"

// A sausage that only walks.
struct obj_sausageman : obj_baddie {
  KIND(obj_sausageman, obj_baddie)
  FIELDS(whoopass)
  bool whoopass = false;  // carries a tin with a boxing glove inside, and drops it when it dies
  void create() override;
  void leave_remains() override;
};

// The tin that a sausage drops. It opens where it lands.
struct obj_whoop : Thing {
  KIND(obj_whoop, Thing)
  void create() override;
  void step() override;
  void destroyed() override;
};

// The boxing glove out of the tin. It flies at where the player was, stops, and fades.
struct obj_whoophand : obj_baddiehurtbox {
  KIND(obj_whoophand, obj_baddiehurtbox)
  TOUCHES(obj_player)
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  bool turn_back(const Instance& parry) override;

 private:
  enum Alarms { stops = next_copy + 1 };
  Point direction{1, 0};  // of length 1
  double speed = 2;       // pixels a frame; grows to 8
  int hurtbuffer = 10;    // frames until it hurts
  bool stop = false;      // it slows down, and no longer hurts
  void set_off(Point way);
};
