#pragma once
// The choice between the chef and the prankster. It comes between the title and the hub when its option is on.

#include "engine/world.h"

// One of the two figures. It poses once it is chosen.
struct Candidate : Instance {
  KIND(Candidate, Instance)
  enum Figure { chef, prankster } figure = chef;

  Candidate() { frame_speed = 0.35; }
  void show_off();
  void step() override;
  void draw() override;

 protected:
  Sprite chosen_pose;
  Sprite palette;  // of its clothes
  int column = 0;  // of that palette: the plain clothes
};
struct obj_vavazuzselect : Candidate {
  KIND(obj_vavazuzselect, Candidate)
  obj_vavazuzselect();
};
struct obj_noiseselect : Candidate {
  KIND(obj_noiseselect, Candidate)
  obj_noiseselect();
};

// The cursor over the chosen figure
struct obj_characterselect : Instance {
  KIND(obj_characterselect, Instance)
  obj_characterselect();
  void alarm(int which) override;
  void step() override;
  void draw() override;

 private:
  enum Alarms { leaves };
  Candidate::Figure selected = Candidate::chef;
  bool ready = false;  // the choice is made
  void choose();
};
