#pragma once

#include "frame/marks.h"
#include "sound/held.h"

// The end of the last fight: the chef beats the keeper of the clock up into the sky, and drives him down onto the
// tower. The scene begins over the roof. Its second half is another instance, in a room of its own.
struct obj_zadivadaz_finalecutscene : Instance, BarsPause {
  KIND(obj_zadivadaz_finalecutscene, Instance)
  void create() override;
  void step() override;
  void alarm(int which) override;
  void animation_end() override;
  void draw() override;

 private:
  enum Cue { turns_over, shows_tower, comes_close, shows_tower_again, hits_roof };
  bool in_sky_ = false;     // the second half
  bool superslam_ = false;  // the two turn over, and fall from then on (`falls_`)
  bool falls_ = false;
  double vsp_ = 10;         // pixels a frame over the roof: the two hover while it is above 0, then rise
  double pace_ = 0.5;       // drawings of an animation per frame
  int blow_ = 0;            // index of the present pair of pictures
  int hitLag_ = 0;          // frames for which the two tremble after a blow
  Point shaken_;            // pixels by which they tremble
  Sprite cook_;             // the chef's picture
  HeldSound snd_{"event:/sfx/zadivadaz/finale"};

  void show_blow();
  void next_blow();
  void strike();
  void leave_roof();
  void turn_over();
  void show_tower(bool shown) const;
  void leave_sky();
};
