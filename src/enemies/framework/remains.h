#pragma once

#include "frame/thing.h"

// A dead body that flies out of the view, or a wreck, a lost coat and the like. Its maker sets its sprite and its
// clothes. Players can kick it.
struct obj_sausageman_dead : Thing {
  KIND(obj_sausageman_dead, Thing)
  Sprite spr_palette, oldpalettetexture;  // the colours and the pattern of its clothes; unset: its own colours
  int paletteselect = 0;

  void create() override;
  void step() override;
  void alarm(int which) override;
  void animation_end() override;
  void draw() override {}  // obj_drawcontroller draws all bodies

 private:
  enum Alarms { puffs };
  int kickbuffer = 0;  // frames until a player can kick it
  void fly_off();
};

// A figure that trembles for a second, and then flies off as a dead body.
struct obj_shakeanddie : Instance {
  KIND(obj_shakeanddie, Instance)
  enum Alarms { dies };
  void create() override { alarms[dies] = 60; }
  void alarm(int which) override;
  void step() override;
};
