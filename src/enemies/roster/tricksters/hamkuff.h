#pragma once

#include "enemies/framework/baddie.h"

struct obj_brickcomeback;
struct obj_grip;

// Chains whoever touches it, and is then in `blockstance`. He gets away by running at the end of the chain and
// turning, which launches him through it. Of a rider it takes the rat.
struct obj_hamkuff : obj_baddie {
  KIND(obj_hamkuff, obj_baddie)
  TOUCHES(Instance)
  bool grabsound = false;  // it has played, once in its life

  void begin_step() override;
  void run_state() override;
  void end_step() override;
  void touch(Instance& other);
  void clean_up() override { unchain(); }
  void draw_over(double shown_y, const draw::Look& look) const override;  // the chain

 private:
  Ref<obj_brickcomeback> rat_;  // at the other end, in place of `playerid`
  Ref<obj_grip> haul_;          // he is on his way back to it

  const Instance* chained() const;
  void unchain();
  void meet(obj_player& player);
  void meet_rider(obj_player& player);
  void be_smashed();
  void pull(obj_player& player);
  void rein_in(obj_player& player);
  void start_hauling(obj_player& player);
  void haul(obj_player& player);
  void watch_for_rat();
  void take_rat(Point at);
};
