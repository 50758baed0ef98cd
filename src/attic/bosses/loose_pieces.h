#pragma once
// Blows and hazards of earlier bosses, by the boss who used them. Today's bosses have others, but a room may still
// place these.

#include "attic/bosses/hitboxes.h"
#include "enemies/framework/baddie.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/hazards/junk.h"

// ---- The keeper of the clock -------------------------------------------------------------------

// A blow of the keeper. It has no picture, and a parry turns it against bosses.
struct obj_zadivadaz_attackhitbox : obj_bosshitbox {
  KIND(obj_zadivadaz_attackhitbox, obj_bosshitbox)
  void create() override;
};
// The keeper's flying sword. It does not hurt a player in a knight's armour.
struct obj_zadivadazsword : Instance {
  KIND(obj_zadivadazsword, Instance)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};
// The blast of the keeper's stomp. It makes the next one beside it, and so runs through the room.
struct obj_zadivadazstomp : obj_canonexplosion {
  KIND(obj_zadivadazstomp, obj_canonexplosion)
  void create() override;
  void alarm(int which) override;

 private:
  enum Alarms { next_blast };
};
// The keeper's bomb: a goblin's, with a look of its own.
struct obj_zadivadazbomb : obj_pizzagoblinbomb {
  KIND(obj_zadivadazbomb, obj_pizzagoblinbomb)
  void end_step() override;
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

// ---- What the alarm clock drops and throws -----------------------------------------------------

// A part of the alarm clock's machine, which falls through the floor.
struct obj_zerodizazpart : obj_junk {
  KIND(obj_zerodizazpart, obj_junk)
  void create() override;
  void step() override;
};
// A blinking carrier of the alarm clock, which is thrown up and releases its enemy where it lands.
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

 private:
  enum Alarms { blink };
  void release_content();
};
// A column of background that grows upwards for 25 seconds.
struct obj_zerodizazfallout : Instance {
  KIND(obj_zerodizazfallout, Instance)
  double extray = 0;  // its height
  void create() override;
  void step() override;
  void draw() override;
};

// ---- Other blows of the last boss --------------------------------------------------------------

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
// A pair of eyes that hops up to the next wall.
struct obj_sausageeyes : obj_bosshitbox {
  KIND(obj_sausageeyes, obj_bosshitbox)
  void create() override;
  void step() override;
};
// A box that hurts a player who touches it.
struct obj_surprisebox_boss : Instance {
  KIND(obj_surprisebox_boss, Instance)
  TOUCHES(obj_player)
  void create() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// ---- The seller of boss doors ------------------------------------------------------------------

// Falling junk. It breaks what it falls on, and explodes on the floor.
struct obj_stickjunk : Thing {
  KIND(obj_stickjunk, Thing)
  void create() override;
  void step() override;
  void destroyed() override;
};
// A hat that is there only while a blow holds the player in place.
struct obj_stickhat : Instance {
  KIND(obj_stickhat, Instance)
  void create() override;
  void step() override;
};
