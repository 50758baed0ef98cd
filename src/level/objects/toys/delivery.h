#pragma once
// Pizza delivery against the clock: a box starts the timer, a gnome follows with the pizza, and a customer takes it and
// gives a toppin. See also story/cook.h and story/customers.h.

#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/toys/barrier.h"
#include "player/core/followers.h"

inline constexpr int delivery_health = 8;  // the player's full health (`global.hp`) while he delivers pizzas

// The box with the pizza. A player who takes it starts a delivery, once a run.
struct obj_deliverypizzabox : Pickup, SideGame {
  KIND(obj_deliverypizzabox, Pickup)
  FIELDS(minutes, seconds)
  int minutes = 1, seconds = 30;
  obj_deliverypizzabox();
  void touched_by(obj_player&) override;
};

// The timer of a delivery. When it is destroyed, for whatever reason, the gnomes who follow disappear.
struct obj_deliverytimer : Instance, PartOfLevel {
  KIND(obj_deliverytimer, Instance)
  int minutes = 0, seconds = 0;        // time left
  int maxminutes = 0, maxseconds = 0;  // time at the start
  enum Alarms { next_second };
  void create() override;
  void alarm(int which) override;
  void destroyed() override;
  void show_on_clock() const;
};

// The gnome who follows the player with the pizza.
struct obj_deliveryfollower : obj_followcharacter {
  KIND(obj_deliveryfollower, obj_followcharacter)
  obj_deliveryfollower();
  void end_step() override;
};

// The gnome who stays behind: at the customer's door, or where his time ran out.
struct obj_deliveryfolloweranim : Thing {
  KIND(obj_deliveryfolloweranim, Thing)
  obj_deliveryfolloweranim();
  void step() override;
};

// A barricade with a rat behind it
struct CustomerBlock : Barrier, CanStayShut {
  KIND(CustomerBlock, Barrier)
  void give_way() override;
};

// A barricade that opens after any delivery.
struct obj_gnomecustomerblock : CustomerBlock {
  KIND(obj_gnomecustomerblock, CustomerBlock)
  obj_gnomecustomerblock();
};

// A barricade that opens after the fifth delivery.
struct obj_gnomecustomerblockfinal : CustomerBlock {
  KIND(obj_gnomecustomerblockfinal, CustomerBlock)
  obj_gnomecustomerblockfinal();
  void step() override;
};

// The rat, who runs away when a barricade opens.
struct obj_ratrunaway : Instance {
  KIND(obj_ratrunaway, Instance)
  obj_ratrunaway();
  void step() override;
};

// A pizza for the player to carry. While he has it, a hit takes health in place of points.
struct obj_vavevarpizza : Pickup {
  KIND(obj_vavevarpizza, Pickup)
  obj_vavevarpizza();
  void touched_by(obj_player&) override;
};
