#pragma once

#include "engine/world.h"

// The burst of a super taunt: two frames after this was made, eight copies of its picture fly apart.
struct obj_tauntaftereffectspawner : Instance {
  KIND(obj_tauntaftereffectspawner, Instance)
  enum Alarms { bursts };
  void create() override;
  void alarm(int which) override;
  void draw() override {}
};
