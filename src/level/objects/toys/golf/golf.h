#pragma once
// The golf ball: an enemy that cannot be killed. A player who grabs it tees it up, and every blow counts as a stroke.
// The parts of the course stand in course.h.

#include <string>
#include <vector>

#include "enemies/framework/baddie.h"
#include "level/cycle/run/random_runs.h"

struct obj_objecticontracker;

// Only the goal ends the ball. If anything else destroys it, a new one appears at the start, and its strokes count on.
struct obj_pizzaball : obj_baddie, SideGame {
  KIND(obj_pizzaball, obj_baddie)
  FIELDS(golfhit)
  TOUCHES(Instance)
  static inline const std::vector<int> usual_par{4, 6, 8};
  std::vector<int> golfhit = usual_par;  // the hole's par: the most strokes for 400, 250 and 100 points
  bool sit = true;                       // lies where it was placed: nothing has moved it yet
  bool shootup = false;                  // the golfer held the up key when he began to swing
  Ref<obj_baddie> bigcheeseID;           // the enemy that has caught it
  int hitbuffer = 0;                     // frames for which nothing can hit it

  // The flight after a stroke (the state `thrown`)
  enum { in_flight, rolls_out } substate = in_flight;
  double hitspeed = 0;   // ahead, in pixels a frame
  double jumpspeed = 0;  // up, in pixels a frame, when the ball last left the ground

  // Sends the ball off with these speeds in pixels a frame: `across` is negative to the left. The ball always goes up,
  // whether the caller writes that as a negative `launch_speed`, like `vsp`, or as a positive one. A `high` flight
  // begins with 12 at least.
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
  Id placed_as;            // the identity by which the run remembers that the hole is done
  Ref<obj_player> player;  // the golfer who stands over it (the state `golf`)
  bool arrow = false;      // an arrow says that his stroke will send the ball up
  bool bounced = false;    // it has touched the ground in this flight
  Ref<obj_objecticontracker> pointerID;  // the icon that points at it while it is out of sight

  // A frame of each state
  void scr_pizzaball_grabbed();
  void scr_pizzaball_golf();
  void scr_pizzaball_hit();
  void scr_pizzaball_thrown();

  void be_driven(const obj_player& golfer);  // the golfer's stroke
  void be_holed();

  // Flight, and the blocks that the ball breaks (flight.cpp)
  void fly_on();
  void roll_out();
  void land();
  void flatten(Sprite look, double share_left);
  void break_blocks();
  void leave_traces();
};
