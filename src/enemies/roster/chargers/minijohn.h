#pragma once

#include "enemies/framework/baddie.h"

// Runs after the player and punches. Some wait in the ground.
struct obj_minijohn : obj_baddie {
  KIND(obj_minijohn, obj_baddie)
  FIELDS(state, underground)
  bool underground = true;  // in state `underground`: still waits for a player. After that it digs itself out

  void create() override;
  void run_state() override;
  void decide() override;
  void rage() override;

 private:
  double punchspd = 0;      // pixels a frame, which a punch carries it ahead
  int ragecooldown = 0;     // frames until the next punch
  bool has_jumped = false;  // in state `underground`: is out of the ground, and comes down
  void begin_chase();
  void keep_chasing();
  void start_punch(const obj_player& player);
  void wind_up();
  void punch();
  void ambush();
  void listen();
  void jump_out();
};
