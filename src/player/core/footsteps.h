#pragma once

#include "frame/marks.h"

// The ground of a level, which flies up under the player's feet. The first one of a kind stays for the whole run, so
// that only a level's first room has to place one. Each shows the picture with its own name.
struct Footsteps : Instance, PartOfRun {
  KIND(Footsteps, Instance)
  void create() override;
  void step() override;
};
struct obj_snowparticle : Footsteps { KIND(obj_snowparticle, Footsteps) };
struct obj_sandparticle : Footsteps { KIND(obj_sandparticle, Footsteps) };
struct obj_planetparticle : Footsteps { KIND(obj_planetparticle, Footsteps) };
struct obj_beachsandparticle : Footsteps {
  KIND(obj_beachsandparticle, Footsteps)
  void step() override;  // no sand flies up in water, or in an obj_nosand
};

// Marks a place of a beach where no sand flies up.
struct obj_nosand : Instance {
  KIND(obj_nosand, Instance)
  obj_nosand();
};
