#pragma once
// What the last guards once struck with. Nobody uses it any more; a room may still place it.

#include "attic/bosses/hitboxes.h"
#include "enemies/framework/baddie.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/hazards/junk.h"

// ---- Blows -------------------------------------------------------------------------------------

// Half of a moustache, that grows to one side and shrinks again.
struct obj_moustachehitbox : obj_bosshitbox {
  KIND(obj_moustachehitbox, obj_bosshitbox)
  FIELDS(dir)
  int dir = 1;
  void create() override;
  void step() override;

 private:
  int age_ = 0;
};
struct obj_sausageeyes : obj_bosshitbox {
  KIND(obj_sausageeyes, obj_bosshitbox)
  void create() override;
  void step() override;
};
struct obj_zadivadaz_attackhitbox : obj_bosshitbox {
  KIND(obj_zadivadaz_attackhitbox, obj_bosshitbox)
  void create() override;
};
struct obj_surprisebox_boss : Instance {
  KIND(obj_surprisebox_boss, Instance)
  TOUCHES(obj_player)
  void create() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// ---- What flies and falls ----------------------------------------------------------------------

// A knight's armour turns it away.
struct obj_zadivadazsword : Instance {
  KIND(obj_zadivadazsword, Instance)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};
// A blast that leaves the next one, and so runs through the room.
struct obj_zadivadazstomp : obj_canonexplosion {
  KIND(obj_zadivadazstomp, obj_canonexplosion)
  void create() override;
  void alarm(int which) override;
};
struct obj_zadivadazbomb : obj_pizzagoblinbomb {
  KIND(obj_zadivadazbomb, obj_pizzagoblinbomb)
  void end_step() override;
};
struct obj_zerodizazpart : obj_junk {
  KIND(obj_zerodizazpart, obj_junk)
  void create() override;
  void step() override;
};

// Is thrown up, blinks, and lets its enemy out where it lands.
struct obj_zerodizazbaddie : Thing {
  KIND(obj_zerodizazbaddie, Thing)
  FIELDS(content, usepalette, spr_palette, paletteselect)
  Kind* content = nullptr;
  bool usepalette = false;
  Sprite spr_palette;
  int paletteselect = 0;

  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override;
};

// A column of backdrop that grows, and is gone when it is done.
struct obj_zerodizazfallout : Instance {
  KIND(obj_zerodizazfallout, Instance)
  double extray = 0;
  void create() override;
  void step() override;
  void draw() override;
};

// ---- Limbs in the walls ------------------------------------------------------------------------

// It strikes who comes near, and nothing reaches it.
struct obj_fakepeplimb : obj_baddie {
  KIND(obj_fakepeplimb, obj_baddie)
  bool hidden = true, ceiling = false;
  int cooldown = 0;

  void create() override;
  void run_state() override;
  void decide() override;

 private:
  void lurk();
  void strike();
};
struct obj_fakepeplimb2 : obj_fakepeplimb {
  KIND(obj_fakepeplimb2, obj_fakepeplimb)
  obj_fakepeplimb2() { ceiling = true; }
};

// A hazard that flies through the room, `dir` * `spd` pixels a frame.
struct obj_zadivadazgetout : Instance {
  KIND(obj_zadivadazgetout, Instance)
  FIELDS(spd, dir)
  TOUCHES(obj_player)
  double spd = 4;
  int dir = 1;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// A statue from the painter's studio.
struct obj_pepper_marblestatue : Thing {
  KIND(obj_pepper_marblestatue, Thing)
  obj_pepper_marblestatue();
  void step() override { scr_collide(); }
};
