#pragma once

#include "enemies/framework/baddie.h"
#include "sound/held.h"

// A copy of the chef, made of dough. It runs after the player over walls and gaps, and punches.
struct obj_vavazuzclone : obj_baddie {
  KIND(obj_vavazuzclone, obj_baddie)
  static constexpr int hits_from = 14, hits_until = 22;  // frames of its punch

  void run_state() override;
  void leave_remains() override;
  double lowered() const override { return 0; }  // its stunned picture is at the right height

 private:
  int cooldown = 0;  // frames until the next punch
  HeldSound cry{"event:/sfx/enemies/cloneattack"};
  void follow(const obj_player& player);
  void show_steps_or_fall();
  bool has_to_jump() const;
  void jump();
  void start_punch();
  void punch();
};
