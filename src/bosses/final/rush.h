#pragma once
// The rounds of the last fight in which the four guards come back, one after the other. Whoever is open can be grabbed,
// and is beaten in a hail of blows. The rider can be thrown at those who never are.

#include "enemies/framework/baddie.h"

struct Boss;

void begin_rush();                      // with the painter, whom he holds already
void go_on_with_rush(const Boss& beaten);  // the next comes up through the roof
void clear_for_blows();                    // of what the gunslinger still has in the air

void rise_through_roof(obj_baddie& who);  // in every frame, until he stands on it

struct obj_vavevargrabbable : obj_baddie {
  KIND(obj_vavevargrabbable, obj_baddie)
  void create() override;
  void run_state() override;
  bool is_swung() const;  // while he is carried
};

// Sends him, and a while after he is gone again.
struct obj_viginoiseyspawner : Instance {
  KIND(obj_viginoiseyspawner, Instance)
  obj_viginoiseyspawner() { visible = false; }
  void create() override { alarms[0] = 1; }
  void alarm(int which) override;
  void step() override;

 private:
  bool first_ = true;
};
