#pragma once

#include "enemies/framework/baddie.h"

// The smoked eel. It creeps, rests and turns at random, and coughs at players. In a rage it shoots.
struct obj_smokingpizzaslice : obj_baddie {
  KIND(obj_smokingpizzaslice, obj_baddie)
  static constexpr int fires_on = 12;  // the frame of its rage in which the pistol goes off

  void run_state() override;
  void decide() override;
  bool attacks(const obj_player&) const override { return false; }  // `decide` begins its coughs
  void let_go() override;
  bool may_rage() const override { return substate != turns && cough_rest <= 0; }
  void rage() override;

 private:
  enum Substate { creeps, rests, turns } substate = creeps;  // what it does while its `state` is `walk`
  static constexpr int substate_max = 180;                   // frames
  int substate_buffer = substate_max;  // frames until it does something else; does not count while it turns
  bool shot = false;                   // has fired in this rage
  int cough_rest = 0;                  // frames until the next cough
  void begin(Substate next);  // with its full time
  void change_substate();     // to another one, by chance
  void wander();
  void cough_at(const obj_player& player);
  void creep();
  void turn();
};
