#pragma once

#include "enemies/framework/baddie.h"

struct obj_brickcomeback;
struct obj_grip;

// A ham that chains players who touch it. While it holds one, its state is `blockstance`. The player gets free if he
// runs at the end of the chain and turns: that launches him through the hamkuff. From a rider it takes the rat.
struct obj_hamkuff : obj_baddie {
  KIND(obj_hamkuff, obj_baddie)
  TOUCHES(Instance)  // players, rats, and whatever every enemy touches

  void begin_step() override;
  void run_state() override;
  void end_step() override;
  void touch(Instance& other);
  void clean_up() override {
    obj_baddie::clean_up();
    unchain();
  }
  void draw_over(double shown_y, const draw::Look& look) const override;  // draws the chain

 private:
  Ref<obj_player> chained_player;
  Ref<obj_brickcomeback> chained_rat;
  Ref<obj_grip> grip;      // holds a player whom it hauls back from the end of the chain
  bool grabsound = false;  // the sound of its first catch has been played

  const Instance* prisoner() const;  // the rat, or the player; null if there is none
  void unchain();
  void meet(obj_player& player);
  void meet_rider(obj_player& player);
  void be_smashed();
  void hold_player(obj_player& player);
  void rein_in(obj_player& player);  // yanks back a player who has gone too far, or begins to haul him
  void haul(obj_player& player);     // one frame of hauling: drags him back through everything in between
  void watch_for_rat();
  void take_rat(Point at);
};
