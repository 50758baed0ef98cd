#pragma once

#include "engine/world.h"

// A logo before the title. It fades in and out, and a press ends it. Its maker may give it another picture.
struct obj_logoprop : Instance {
  KIND(obj_logoprop, Instance)
  enum Alarms { fades_out };
  void create() override;
  void alarm(int) override { fadein = false; }
  void step() override;

 private:
  bool fadein = true;  // false: it fades out
};
