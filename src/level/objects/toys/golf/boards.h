#pragma once
// What the screen shows of a hole: the strokes while it is played, and the tally once the ball is holed.

#include "engine/world.h"
#include "frame/marks.h"

// Shows strokes and par in the lower corners while there is a ball.
struct obj_pizzaball_golfhit : Instance, PartOfLevel {
  KIND(obj_pizzaball_golfhit, Instance)
  int hit = 0;  // strokes at this hole. `global.golfhit` is 0 again as soon as the ball is holed

  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int primoburg = 0;  // the most strokes for the full reward
  double hidden_y() const;
};

// The golf tally: rises into the screen, pays `collect` points in steps of `collectminus`, and sinks.
struct obj_pizzaball_rank : Instance, PartOfLevel {
  KIND(obj_pizzaball_rank, Instance)
  int collect = 0, collectminus = 0;
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum { rising, paying, sinking } phase = rising;
  enum Alarms { pays, sinks };
  void pay_some();
};

// Shows and pays what a hole is worth to a player who has missed so many of its three pars, 0 to 3.
void show_golf_tally(int pars_missed);
