#pragma once

#include "enemies/framework/baddie.h"

// Stands until somebody is level with it, and then does the one thing that its room has chosen for it. An
// elite one survives the first throw.
struct obj_robot : obj_baddie {
  KIND(obj_robot, obj_baddie)
  FIELDS(chosenstate)
  int chosenstate = states::tackle;  // or mach1, slap, throw_

  void room_start() override;
  std::string complaint() const override;
  void run_state() override;
  void decide() override;
  bool attacks(const obj_player&) const override { return false; }  // it decides itself
  void alarm(int which) override;
  void clean_up() override;

 private:
  enum { smoke = own_alarm, blink, charge_copy };
  SoundEvent runs_;
  Ref<obj_hurtbox> blow_;
  bool struck_ = false;  // this attack has begun to hurt
  void run(double speed);
  void strike();
};
