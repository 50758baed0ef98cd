#pragma once

#include "engine/world.h"
#include "sound/held.h"

// The last boss is beaten up into the sky, and down again through the roof. It begins over the roof and goes on in a
// room of its own, where a second one waits.
struct obj_zadivadaz_finalecutscene : Instance {
  KIND(obj_zadivadaz_finalecutscene, Instance)
  void create() override;
  void step() override;
  void alarm(int which) override;
  void animation_end() override;
  void draw() override;

 private:
  enum Doing { beats, trembles, falls } doing_ = beats;
  enum Cue { turns_over, tower_passes, comes_close, hits_roof };
  bool in_sky_ = false, superslam_ = false, piledrivershot_ = false;
  double vsp_ = 10, hitX_ = 0, hitY_ = 0;
  int hitLag_ = 0, pose_ = 0;
  HeldSound snd_{"event:/sfx/zadivadaz/finale"};

  void beat();
  void next_pose();
  void leave_roof();
  void show_tower(bool shown) const;
};
