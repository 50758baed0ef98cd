#pragma once
// Boiling sauce. It kills enemies, and sets a player who steps into it on fire.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/piece.h"

struct obj_boilingsauce : Strip {
  KIND(obj_boilingsauce, Strip)
  TOUCHED_BY(obj_baddie, obj_pizzagoblinbomb, obj_canongoblinbomb)
  obj_boilingsauce();
  void step() override;
  void touch(obj_baddie& enemy) { destroy(enemy); }
  void touch(obj_pizzagoblinbomb& bomb) { destroy(bomb); }
  void touch(obj_canongoblinbomb& bomb);
};

// Rises in pizza time, and leaves sauce below it.
struct obj_risingboilingsauce : Strip {
  KIND(obj_risingboilingsauce, Strip)
  obj_risingboilingsauce();
  void create() override { alarms[0] = 10; }
  void alarm(int which) override;
  void step() override;
};

// A pot of sauce, which a scene of the dungeon tips over. `destroy` makes it fall, `remove` does not.
struct obj_lavapot : Instance {
  KIND(obj_lavapot, Instance)
  obj_lavapot();
  void destroyed() override;
};
struct obj_lavapotfall : Thing {
  KIND(obj_lavapotfall, Thing)
  obj_lavapotfall();
  void step() override;
  void destroyed() override;
};
