#pragma once
// The choice between the chef and the prankster. It comes between the title and the hub when its option is on.

#include "engine/world.h"

struct obj_characterselect : Instance {
  KIND(obj_characterselect, Instance)
  enum Figure { chef, prankster } selected = chef;
  bool ready = false;  // the choice is made
  enum Alarms { leaves };

  obj_characterselect();
  void alarm(int which) override;
  void step() override;
  void draw() override;

 private:
  void choose();
};

// One of the two figures. It poses once it is chosen.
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

// Makes the chef or the prankster the one who is played, and the other the second player. Both get plain clothes.
void cast_chefs(bool chef_leads);
