#pragma once
// Between the title and the hub, for whoever has switched it on: chef or prankster.

#include "engine/world.h"

struct obj_characterselect : Instance {
  KIND(obj_characterselect, Instance)
  int selected = 0;  // 1: the prankster
  bool ready = false;

  obj_characterselect();
  void alarm(int which) override;
  void step() override;
  void draw() override;
};

// Waits to be picked, and then shows off.
struct Candidate : Instance {
  KIND(Candidate, Instance)
  Candidate() { frame_speed = 0.35; }
  void show_off();
  void step() override;
  void draw() override;

 protected:
  Sprite chosen_, palette_;
  int column_ = 0;
};
struct obj_vavazuzselect : Candidate {
  KIND(obj_vavazuzselect, Candidate)
  obj_vavazuzselect();
};
struct obj_noiseselect : Candidate {
  KIND(obj_noiseselect, Candidate)
  obj_noiseselect();
};

void cast_chefs(bool first_chef_leads);  // each in his plain clothes
