#pragma once

#include "engine/fields.h"
#include "engine/world.h"

// A cannon that fires again and again, whether or not anybody is there.
struct obj_autocanon : Instance {
  KIND(obj_autocanon, Instance)
  FIELDS(cooldown, cooldownmax, cooldownrandom, escape)
  static constexpr double usual_cooldown = 100;
  double cooldown = 0;                  // frames until the next shot
  double cooldownmax = usual_cooldown;  // frames from one shot to the next
  bool cooldownrandom = false;          // draws `cooldownmax` anew at each shot
  bool escape = false;                  // fires in pizza time only

  void create() override;
  std::string complaint() const override { return cooldownmax < 1 ? "has a cooldownmax below 1" : ""; }
  void step() override;

 private:
  void fire();
};
