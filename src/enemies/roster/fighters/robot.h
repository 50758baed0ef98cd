#pragma once

#include "enemies/framework/baddie.h"

// Stands still until a player is level with it, and then makes the attack that its room has chosen. An elite survives
// the first throw.
struct obj_robot : obj_baddie {
  KIND(obj_robot, obj_baddie)
  FIELDS(chosenstate)
  int chosenstate = states::tackle;  // its attack: this, `slap`, `mach1` for a run, or `throw_` for a knife
  static constexpr int tackle_hurts_from = 8, slap_hurts_from = 11;  // frames of their animations

  void room_start() override;
  std::string complaint() const override;
  void run_state() override;
  void decide() override;
  bool attacks(const obj_player&) const override { return false; }  // `decide` starts its attacks
  void alarm(int which) override;
  void clean_up() override;

 private:
  enum Alarms { smoke = own_alarm, blink, charge_copy };
  SoundEvent rush_sound;  // of a run or a tackle
  bool is_attacking() const;
  void show_damage();
  void start_attack(const obj_player& player);
  void start_run();
  void tackle();
  void slap();
  void run(double speed);
  void strike();
  void strike_with_hand(obj_hurtbox& blow) const;
  void strike_with_body(obj_hurtbox& blow);
};
