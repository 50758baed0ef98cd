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
  enum Alarms { blows_end, shows_tower, comes_close, shows_tower_again, hits_roof };
  enum {
    over_roof,   // the first half: the two rise, blow by blow
    in_sky,      // the second half begins with more blows
    turns_over,  // as soon as the two no longer tremble from the last blow
    falls        // down to the tower
  } stage = over_roof;
  double vsp = 10;    // pixels a frame; the two stay on the roof until it is below 0, and then rise
  double pace = 0.5;  // drawings of an animation per frame
  int blow = 0;       // index of the present pair of pictures
  int hitLag = 0;     // frames for which the two tremble after a blow
  Point shaken;       // pixels by which they tremble
  Sprite chef;        // the chef's picture; `sprite` is the keeper's
  HeldSound snd{"event:/sfx/zadivadaz/finale"};

  void rise_from_roof();
  void tremble();
  void fall();
  void show_blow();
  void next_blow();
  void strike();
  void turn_over();
  void show_tower(bool shown) const;
  void leave_sky();
};
