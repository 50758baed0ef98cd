#pragma once
// What flies off enemies, and round them.

#include "enemies/framework/baddie.h"

// A body that flies off the picture. Whoever makes it gives it its sprite and clothes. Players may kick it.
struct obj_sausageman_dead : Thing {
  KIND(obj_sausageman_dead, Thing)
  bool usepalette = false;
  Sprite spr_palette, oldpalettetexture;
  int paletteselect = 0;
  bool gui = false;  // flies over the screen, and draws itself there
  int kickbuffer = 0;

  void create() override;
  void step() override;
  void alarm(int which) override;
  void animation_end() override;
  void draw() override {}

 private:
  void fly_off();
};

// Trembles for a second, and then it is a body.
struct obj_shakeanddie : Instance {
  KIND(obj_shakeanddie, Instance)
  void create() override { alarms[0] = 60; }
  void alarm(int which) override;
  void step() override;
};

struct obj_enemybird : Instance {
  KIND(obj_enemybird, Instance)
  Ref<obj_baddie> ID;  // who lies below
  void create() override;
  void end_step() override;
};

// One more in the combo, and points for it
void pay_for_kill();
