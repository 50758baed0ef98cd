#pragma once

#include "bosses/floor/bullet_catcher.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"

// What is left of the alarm clock. It comes with the keeper's third hit, floats over the fight, and drops cogs.
struct obj_zadivadaz_haywire : Thing {
  KIND(obj_zadivadaz_haywire, Thing)
  obj_zadivadaz_haywire();
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { attacks, smokes };
  enum { floats, opens, closes } phase = floats;  // a cog drops as soon as the clock is open
  int floatdir = 1;                               // floats to the right (1) or to the left (-1)
  void smoke();
  void begin_attack();
  void drift();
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
  enum Alarms { next_copy };
  static constexpr int frames_to_copy = 10;  // between two red copies that the cog leaves behind
  bool rolls = false;  // has landed, and rolls on through walls, towards the player
  HeldSound snd{"event:/sfx/zadivadaz/cog"};
};
