#pragma once
// How the fight with the copy ends: through a wall, and down a hallway before a head that fills it.

#include "frame/solids.h"
#include "player/core/player.h"
#include "sound/held.h"

// Breaks as the copy goes.
struct obj_fakepepsolid : obj_solid {
  KIND(obj_fakepepsolid, obj_solid)
  obj_fakepepsolid();
  void destroyed() override;
};

// Behind it
struct obj_fakepephallwaystart : Instance {
  KIND(obj_fakepephallwaystart, Instance)
  TOUCHES(obj_player)
  obj_fakepephallwaystart();
  void touch(obj_player&);
};

// Faster than who walks. Whom it has caught gets a start again.
struct obj_fakepepgianthead : Instance {
  KIND(obj_fakepepgianthead, Instance)
  obj_fakepepgianthead();
  void create() override { alarms[0] = 10; }
  void alarm(int which) override;
  void step() override;
  void draw() override;

 private:
  bool falls_back_ = false;
  double movespeed_ = 0, target_x_ = 0;
  HeldSound snd_{"event:/sfx/fakepep/chase"};
};

// ---- A way back, which leads to the copy with one hit left -------------------------------------

struct obJ_fakepephallwayend : Instance {
  KIND(obJ_fakepephallwayend, Instance)
  TOUCHES(obj_player)
  obJ_fakepephallwayend();
  void touch(obj_player&);
};
struct obj_fakepepflash : Instance {
  KIND(obj_fakepepflash, Instance)
  obj_fakepepflash();
  void room_start() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
