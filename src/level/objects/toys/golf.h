#pragma once
// The golf ball: an enemy that cannot be killed. A player who grabs it tees it up, and every blow counts as a stroke.
// The parts of the course stand in golf_course.h.

#include <vector>

#include "enemies/framework/baddie.h"
#include "level/cycle/run/run.h"

struct obj_objecticontracker;

// Only the goal ends the ball. If anything else destroys it, a new one appears at the start, and its strokes count on.
struct obj_pizzaball : obj_baddie, SideGame {
  KIND(obj_pizzaball, obj_baddie)
  FIELDS(golfhit)
  TOUCHES(Instance)
  std::vector<int> golfhit{4, 6, 8};  // the hole's par: the most strokes for 400, 250 and 100 points
  bool sit = true;                    // nobody has woken it yet
  Ref<obj_baddie> bigcheeseID;        // the enemy that has caught it

  // After a stroke the ball is in the state `thrown`. (The flag `thrown` of all enemies stays false: it marks one that
  // dies where its flight ends.)
  enum { in_flight, rolls_out } substate = in_flight;
  double hitspeed = 0, jumpspeed = 0;  // of the present flight, pixels a frame: ahead, and up at its start
  int hitbuffer = 0;                   // frames for which nothing can hit it
  bool shootup = false;                // the stroke began with the up key held
  bool arrow = false;                  // the next stroke sends it up, and the arrow that says so shows
  bool bounced = false;                // it has touched the ground in this flight
  Ref<obj_player> player;              // the golfer who stands over it
  Ref<obj_objecticontracker> pointerID;

  // Sends the ball off, to the left if `across` is negative, and always up: the sign of `launch_speed` does not count.
  // A `high` flight begins with 12 pixels a frame at least.
  void scr_pizzaball_go_to_thrown(double across, double launch_speed, bool high = true);
  bool rests() const { return hsp == 0 && vsp == grav; }  // after each landing, gravity is added to `vsp` again
  bool keeps_blocks_away() const override { return true; }
  bool is_free() const;  // nobody holds it or is about to strike it
  const std::vector<int>& par() const;  // `golfhit`, or the usual par if that makes no sense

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
  Id placed_as_;  // the identity by which the run remembers that the hole is done

  // A frame of each state
  void scr_pizzaball_grabbed();
  void scr_pizzaball_golf();
  void scr_pizzaball_hit();
  void scr_pizzaball_thrown();

  // The golfer's stroke
  void be_driven(const obj_player& golfer);
  void come_to(const obj_player& golfer);

  // Flight (golf_flight.cpp)
  void fly_on();
  void roll_out();
  void land();
  void flatten(Sprite look, double speed_left);
  void leave_traces();

  // What it meets
  void break_blocks();
  void knock_out(obj_baddie& enemy);
  void be_holed();
};
