#pragma once
// Forms, moves and shots to which nothing leads any more, in short.

#include "devtools/dummy.h"
#include "frame/thing.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/bullet.h"

struct obj_player;

void go_into(obj_player& player, int state, Sprite pose);
double face_keys(obj_player& player);  // gives the way that the keys say, and turns him to it
bool takes_jump_press(obj_player& player);

void scatter_pellets(const obj_player& player, bool down);  // three, in a fan
void scr_do_noisejetpack(obj_player& player);  // a jump in the air lights it

// Does not care from which side a block is open.
struct obj_shotgunbullet857 : obj_shotgunbullet {
  KIND(obj_shotgunbullet857, obj_shotgunbullet)
  bool heeds_one_way() const override { return false; }
};

// ---- What the rat spits ----

struct obj_playernoisearrow : obj_shotgunbullet {
  KIND(obj_playernoisearrow, obj_shotgunbullet)
  void create() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box) override;
};
struct obj_playersmokehitbox : Thing {
  KIND(obj_playersmokehitbox, Thing)
  obj_playersmokehitbox();
  void step() override { x += hsp; }
  void animation_end() override { destroy(*this); }
};
struct obj_playerspikecheese : Thing {
  KIND(obj_playerspikecheese, Thing)
  obj_playerspikecheese();
  void step() override;
};

// Up before it makes the chef ride, and the rider walk.
struct obj_brickvavevar : Instance {
  KIND(obj_brickvavevar, Instance)
  TOUCHES(obj_player)
  obj_brickvavevar();
  void touch(obj_player& player);
};

struct obj_mortflyaway : Thing {
  KIND(obj_mortflyaway, Thing)
  obj_mortflyaway();
  void step() override;
};

// ---- What the fire and the warriors struck with ----

struct obj_firemouth_projectile : Instance {
  KIND(obj_firemouth_projectile, Instance)
  TOUCHES(obj_baddiecollisionbox, obj_baddiecollisionboxTEST, obj_destructiblerockblock, obj_tntblock)
  double hsp = 0;
  void create() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_baddiecollisionboxTEST& box);
  void touch(Breakable& block) { destroy(block); }
};
struct obj_toppinwarriorattack : Instance {
  KIND(obj_toppinwarriorattack, Instance)
  TOUCHES(obj_baddiecollisionbox, obj_destructibles)
  AnyRef attackerID;  // hidden meanwhile
  double movespeed = 12;

  obj_toppinwarriorattack();
  void create() override { alarms[0] = 100; }
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_destructibles& block) { destroy(block); }  // from either side
  void alarm(int which) override;
};
