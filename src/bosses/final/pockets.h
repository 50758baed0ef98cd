#pragma once
// What the keeper of the clock finds in his coat: a castle, a television, a minigun, a rat, and what is left of the
// clock itself.

#include "bosses/floor/pickleyard.h"
#include "level/objects/hazards/junk.h"
#include "player/moveset/taunt.h"

struct PocketHazard : YardHazard {
  KIND(PocketHazard, YardHazard)
  void create() override { alarms[copies] = 10; }
  void touch(obj_player& player) override;
};

// ---- The castle --------------------------------------------------------------------------------

// The castle, with a sword in a stone on its top floor. The keeper pulls it up and pushes it down again.
struct obj_zadivadazswordstone : Instance {
  KIND(obj_zadivadazswordstone, Instance)
  obj_zadivadazswordstone();
  void draw() override;
};

// A knight who flies up through the roof. The landing kills him, and his lance flies on.
struct obj_forknight_zadivadaz : Thing {
  KIND(obj_forknight_zadivadaz, Thing)
  obj_forknight_zadivadaz();
  void step() override;
};
struct obj_medievalprojectile : PocketHazard {
  KIND(obj_medievalprojectile, PocketHazard)
  obj_medievalprojectile();
  void step() override;
  void touch(obj_player& player) override;

 private:
  HeldSound snd_{"event:/sfx/zadivadaz/medievalprojectile"};
};

// Sends knights up through the roof near the player.
struct obj_forknightspawner : Instance {
  KIND(obj_forknightspawner, Instance)
  obj_forknightspawner() { visible = false; }
  void create() override;
  void alarm(int which) override;

 private:
  enum Alarms { launches, ends };
};

// ---- The television ----------------------------------------------------------------------------

struct obj_zadivadazportrait : obj_junk {
  KIND(obj_zadivadazportrait, obj_junk)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  int dir = 1;      // flies to the right (1) or to the left (-1)
  double spd = 6;   // pixels a frame
  int bounces = 3;  // left until it breaks
  obj_zadivadazportrait();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void draw() override;

 private:
  void bounce();
};

// ---- The minigun -------------------------------------------------------------------------------

struct obj_zadivadazbullet : PocketHazard {
  KIND(obj_zadivadazbullet, PocketHazard)
  obj_zadivadazbullet();
  void step() override;
};
struct obj_zadivadazminigun : PocketHazard {  // empty, and thrown away
  KIND(obj_zadivadazminigun, PocketHazard)
  obj_zadivadazminigun();
  void step() override;
};

// ---- The rider's rat ---------------------------------------------------------------------------

// The rat as a ball. It bounces to the far wall of the arena, and flies back to the keeper.
struct obj_zadivadazbrickball : PocketHazard {
  KIND(obj_zadivadazbrickball, PocketHazard)
  enum { bounces, goes_home } state = bounces;
  double movespeed = 10;
  obj_zadivadazbrickball();
  void be_thrown_at(const Instance& whom, double speed);
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) override;
  void touch(obj_parryhitbox& parry) override {
    if (state == bounces) parry.parry(*this);
  }

 private:
  enum Alarms { returns = 1 };
  double return_speed_ = 0;
  void fly();
  void go_home();
};

// The rat as a thing that the player can throw at the keeper
struct obj_zerodizazbrick : obj_junk {
  KIND(obj_zerodizazbrick, obj_junk)
  obj_zerodizazbrick();
  void step() override;
};

// ---- What is left of the clock -----------------------------------------------------------------

// The broken clock. It floats over the fight from the third hit on, and drops cogs.
struct obj_zadivadaz_haywire : Thing {
  KIND(obj_zadivadaz_haywire, Thing)
  obj_zadivadaz_haywire();
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { attacks, smokes };
  int floatdir_ = 1;   // floats to the right (1) or to the left (-1)
  bool shot_ = false;  // this attack has dropped its cog
};

// A cog that rolls towards the player; three bullets break it.
struct obj_zadivadaz_cog : BulletCatcher {
  KIND(obj_zadivadaz_cog, BulletCatcher)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  obj_zadivadaz_cog();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void destroyed() override;

 private:
  bool rolls_ = false;
  HeldSound snd_{"event:/sfx/zadivadaz/cog"};
};

// ---- Background --------------------------------------------------------------------------------

struct obj_zerodizazboss_p2background : Instance {
  KIND(obj_zerodizazboss_p2background, Instance)
  obj_zerodizazboss_p2background() { depth = 101; }
  void draw() override;
};

struct obj_zadivadazTVspawner : Instance {
  KIND(obj_zadivadazTVspawner, Instance)
  obj_zadivadazTVspawner() { visible = false; }
  void create() override { alarms[0] = 1; }
  void alarm(int which) override;
};
struct obj_zadivadazTV_bg : Instance {
  KIND(obj_zadivadazTV_bg, Instance)
  double spd = 1;
  obj_zadivadazTV_bg();
  void step() override;
};
