#pragma once

#include "player/core/player.h"

// A web that holds a player who touches it, until he jumps. Then it is torn, and a spider comes to mend it.
struct obj_spiderweb : Instance {
  KIND(obj_spiderweb, Instance)
  TOUCHES(obj_player)
  bool active = true;  // false: torn
  obj_spiderweb();
  void touch(obj_player& player);
  void tear();
  void mend() { active = visible = true; }
};

// Comes from the nearer edge of the room, mends its web, and walks on.
struct obj_spider : Instance {
  KIND(obj_spider, Instance)
  Ref<obj_spiderweb> webID;
  bool active = true;  // the web is still to be mended
  obj_spider();
  void step() override;
};
