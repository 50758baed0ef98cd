#pragma once

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/fighters/footwork.h"

// Waits inside the delivery boy and springs out of him, out of harm's reach. Then he keeps his distance and kicks
// the air every three seconds. An elite one punches it, and bullets come.
struct obj_ninja : obj_baddie {
  KIND(obj_ninja, obj_baddie)
  int attack_buffer = 180;  // frames until the next kick
  int inv_timer = 0;

  bool disguised() const;
  void create() override;
  void decide() override;
  bool may_be_scared() const override { return state != states::charge && !disguised(); }
  void charge() override;  // the leap

 private:
  Footwork feet_{.speed = 4};
  Ref<obj_hurtbox> blow_;
  bool shot_ = false;
  void strike(double ahead);
  void spring_out(const obj_player& player);
  void kick();
};
