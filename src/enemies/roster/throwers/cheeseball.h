#pragma once

#include "frame/thing.h"
#include "level/objects/movers/launchers.h"
#include "player/core/player.h"

// A giant slime. It burps cheese balls at players who come near, and nothing harms it.
struct obj_cheeseballspawner : Instance {
  KIND(obj_cheeseballspawner, Instance)
  void create() override;
  void step() override;

 private:
  int refresh = 100;      // frames until the next burp
  bool has_spat = false;  // this burp has brought a ball
  void look_for_player();
  void burp();
  void spit();
};

// A cheese ball that rolls, bounces lower and slower each time, and carries off players whom it meets.
struct obj_cheeseball : Thing {
  KIND(obj_cheeseball, Thing)
  TOUCHES(obj_player, obj_sidesuperspring)
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_sidesuperspring& spring);

 private:
  int bounces_left = 4;  // at 0 the ball bursts
  void crumble(int pieces);
  void burst();
};
