#pragma once

#include "engine/world.h"
#include "sound/held.h"

// The last boss is cooked up into the sky, and falls down again on the tower. It begins over the roof and goes on in a
// room of its own, where a second one waits.
struct obj_zadivadaz_finalecutscene : Instance {
  KIND(obj_zadivadaz_finalecutscene, Instance)
  void create() override;
  void step() override;
  void alarm(int which) override;
  void animation_end() override;
  void draw() override;

 private:
  enum Cue { turns_over, tower_passes, comes_close, is_far, hits_roof };
  bool in_sky_ = false, superslam_ = false, falls_ = false;
  double vsp_ = 10, land_below_ = 420;
  double beyond_ = 0;  // what is still seen round the room, in a window of another shape
  int blows_ = 0, hitLag_ = 0;
  Point shaken_;
  Sprite cook_;
  HeldSound snd_{"event:/sfx/zadivadaz/finale"};

  void go_on_cooking();
  void strike();
  void leave_roof();
  void turn_over();
  void fall();
  void push_in();
  void show_tower(bool shown) const;
  void leave_sky();
};
