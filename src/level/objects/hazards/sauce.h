#pragma once
// Boiling sauce. It kills enemies, and sets a player who steps into it on fire.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/strip.h"

// A strip of sauce on the ground.
struct obj_boilingsauce : Strip {
  KIND(obj_boilingsauce, Strip)
  TOUCHED_BY(obj_baddie, obj_pizzagoblinbomb, obj_canongoblinbomb)
  obj_boilingsauce();
  void step() override;
  void touch(obj_baddie& enemy) { destroy(enemy); }
  void touch(obj_pizzagoblinbomb& bomb) { destroy(bomb); }  // which explodes
  void touch(obj_canongoblinbomb& bomb);
};

// The surface of sauce that rises in pizza time, and leaves boiling sauce below it. It burns the player, too.
struct obj_risingboilingsauce : Strip {
  KIND(obj_risingboilingsauce, Strip)
  enum Alarms { leaves_strip };
  static constexpr int pause = 10;  // frames, after which it may leave another strip
  obj_risingboilingsauce();
  void create() override { alarms[leaves_strip] = pause; }
  void alarm(int which) override;
  void step() override;
};

// A hanging pot of sauce. `destroy` makes it fall, as the dungeon's scene in the old tower does; `remove` does not.
struct obj_lavapot : Instance {
  KIND(obj_lavapot, Instance)
  obj_lavapot();
  void destroyed() override;
};
// The pot as it falls. It bursts on the ground, and its sauce fills the basin.
struct obj_lavapotfall : Thing {
  KIND(obj_lavapotfall, Thing)
  obj_lavapotfall();
  void step() override;
  void destroyed() override;
};
