#pragma once
// The golf ball: an enemy who is never killed. Who grabs him tees him up, and every blow is a stroke.
// The course stands in golf_course.h.

#include <vector>

#include "enemies/framework/baddie.h"
#include "level/cycle/run/run.h"

struct obj_objecticontracker;

// Only the goal ends him. Whatever else destroys him sends him back to his start, and the strokes stay.
struct obj_pizzaball : obj_baddie, SideGame {
  KIND(obj_pizzaball, obj_baddie)
  FIELDS(golfhit)
  TOUCHES(Instance)
  std::vector<int> golfhit{4, 6, 8};  // par: the most strokes for 400, 250 and 100 points
  bool sit = true;                    // nobody has woken him yet
  // The state `thrown` is his flight and his roll. The flag of that name is false in both.
  enum { in_flight, rolls_out } substate = in_flight;
  double hitspeed = 0, jumpspeed = 0;
  int hitbuffer = 0;            // frames in which nothing reaches him
  Ref<obj_baddie> bigcheeseID;  // the catcher who holds him
  bool shootup = false;         // the stroke sends him up

  void scr_pizzaball_go_to_thrown(double h, double v, bool at_least_12 = true);  // upwards, whatever v's sign
  bool rests() const { return hsp == 0 && vsp == grav; }
  bool weighs() const override { return true; }
  bool is_free() const;  // in nobody's hands
  const std::vector<int>& par() const;

  void create() override;
  bool draws_itself() const override { return true; }
  std::string complaint() const override;
  void step() override;
  void run_state() override;
  void decide() override;
  void stomped() override;
  void touch(Instance& other);
  void end_step() override;
  void destroyed() override;
  void draw() override;
  void draw_screen() override;
  double lowered() const override { return 0; }

 private:
  Ref<obj_player> player;  // who stands over him with a club
  Ref<obj_objecticontracker> pointerID;
  Id placed_as_;  // by which the run remembers the hole
  bool bounced = false, arrow = false;

  void scr_pizzaball_grabbed();
  void scr_pizzaball_golf();
  void scr_pizzaball_hit();
  void scr_pizzaball_thrown();
  void be_driven(const obj_player& golfer);
  void come_to(const obj_player& golfer);
  void break_blocks();
  void knock_out(obj_baddie& enemy);
  void be_holed();
};
