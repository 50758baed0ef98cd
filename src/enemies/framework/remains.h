#pragma once
// What follows a death: the body, and the pay for it. Also the birds over stunned enemies.

#include "enemies/framework/baddie.h"

// A dead body that flies out of the view, or a wreck, a lost coat and the like. Its maker sets its sprite and its
// clothes. Players can kick it.
struct obj_sausageman_dead : Thing {
  KIND(obj_sausageman_dead, Thing)
  bool usepalette = false;
  Sprite spr_palette, oldpalettetexture;  // the colours and the pattern of its clothes
  int paletteselect = 0;
  int kickbuffer = 0;  // frames until a player can kick it

  void create() override;
  void step() override;
  void alarm(int which) override;
  void animation_end() override;
  void draw() override {}  // obj_drawcontroller draws all bodies

 private:
  void fly_off();
};

// A figure that trembles for a second, and then flies off as a dead body.
struct obj_shakeanddie : Instance {
  KIND(obj_shakeanddie, Instance)
  void create() override { alarms[0] = 60; }
  void alarm(int which) override;
  void step() override;
};

inline constexpr int stun_without_birds = 100;  // frames: the birds leave so long before the end of a stun

// The birds that circle over a stunned enemy
struct obj_enemybird : Instance {
  KIND(obj_enemybird, Instance)
  Ref<obj_baddie> ID;  // the stunned enemy
  void create() override;
  void end_step() override;
};

// Adds a kill to the combo, and pays the points for it.
void pay_for_kill();
