#pragma once
// Pizzas against the clock: a box starts it, a gnome carries it, a house takes it and gives a toppin.
// The chef and what is played at the door stand in story/pizzachef.h.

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

// Its row in delivery.cpp says who lives there. It settles on the floor below its place.
struct obj_gnomecustomer : Instance {
  KIND(obj_gnomecustomer, Instance)
  TOUCHED_BY(obj_player)
  Kind* content = nullptr;
  int gnome_id = 0;  // on the checklist

  void create() override;
  void touch(obj_player& player);
  void draw() override;
};
#define GNOME_HOUSES(H) H(obj_gnomehouse1) H(obj_gnomehouse2) H(obj_gnomehouse3) H(obj_gnomehouse4) H(obj_gnomehouse5)
#define H(name) struct name : obj_gnomecustomer { KIND(name, obj_gnomecustomer) };
GNOME_HOUSES(H)
#undef H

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
