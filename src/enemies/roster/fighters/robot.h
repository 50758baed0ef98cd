#pragma once

#include "enemies/framework/baddie.h"

// Stands still until a player is level with it, and then makes the attack that its room has chosen. An elite survives
// the first throw.
struct obj_robot : obj_baddie {
  KIND(obj_robot, obj_baddie)
  FIELDS(chosenstate)
  static constexpr int leaps_on = 9, slaps_on = 12;  // frames of its tackle and its slap that begin to hurt
  int chosenstate = states::tackle;                  // or mach1, slap, throw_

  void room_start() override;
  std::string complaint() const override;
  void run_state() override;
  void decide() override;
  bool attacks(const obj_player&) const override { return false; }  // `decide` starts its attacks
  void alarm(int which) override;
  void clean_up() override;

 private:
  enum Alarms { smoke = own_alarm, blink, charge_copy };
  SoundEvent runs_;
  Ref<obj_hurtbox> blow_;
  bool struck_ = false;  // this attack has begun to hurt
  void run(double speed);
  void strike();
};
