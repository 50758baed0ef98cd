#pragma once
// Pizzas against the clock: a box starts it, a gnome carries it, a house takes it and gives a toppin.
// The chef is in story/pizzachef.h, and his customers in story/customers.h.

#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/run.h"
#include "level/objects/toys/barrier.h"
#include "player/core/followers.h"

// There is one try a box.
struct obj_deliverypizzabox : Pickup, SideGame {
  KIND(obj_deliverypizzabox, Pickup)
  FIELDS(minutes, seconds)
  int minutes = 1, seconds = 30;
  obj_deliverypizzabox();
  void touched_by(obj_player&) override;
};

// However it ends, the gnomes go with it.
struct obj_deliverytimer : Instance, PartOfLevel {
  KIND(obj_deliverytimer, Instance)
  int minutes = 0, seconds = 0;        // that are left
  int maxminutes = 0, maxseconds = 0;  // at the start
  void create() override { persistent = true, alarms[0] = 60; }
  void alarm(int which) override;
  void destroyed() override;
  void show_on_clock() const;
};

struct obj_deliveryfollower : obj_followcharacter {
  KIND(obj_deliveryfollower, obj_followcharacter)
  obj_deliveryfollower();
  void end_step() override;
};

// The gnome who stays behind: at the door, or where he broke down.
struct obj_deliveryfolloweranim : Thing {
  KIND(obj_deliveryfolloweranim, Thing)
  obj_deliveryfolloweranim();
  void step() override;
};

// A rat has barricaded himself in each, and gives up once a pizza has arrived, or all five.
struct CustomerBlock : Barrier {
  KIND(CustomerBlock, Barrier)
  void give_way() override;
};
struct obj_gnomecustomerblock : CustomerBlock {
  KIND(obj_gnomecustomerblock, CustomerBlock)
  obj_gnomecustomerblock();
};
struct obj_gnomecustomerblockfinal : CustomerBlock {
  KIND(obj_gnomecustomerblockfinal, CustomerBlock)
  obj_gnomecustomerblockfinal();
  void step() override;
};
struct obj_ratrunaway : Instance {
  KIND(obj_ratrunaway, Instance)
  obj_ratrunaway();
  void step() override;
};

// Who carries it loses no points when he is hurt.
struct obj_vavevarpizza : Pickup {
  KIND(obj_vavevarpizza, Pickup)
  obj_vavevarpizza();
  void touched_by(obj_player&) override;
};
