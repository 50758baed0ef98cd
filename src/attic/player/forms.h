#pragma once
// Forms, moves and shots of earlier editions. Nothing in the game leads to them any more.

#include "devtools/dummy.h"
#include "frame/thing.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blows/bullet.h"

struct obj_player;

void go_into(obj_player& player, int state, Sprite pose);
double face_keys(obj_player& player);  // turns the player to the side that the keys say, and returns it: 1, -1 or 0
bool takes_jump_press(obj_player& player);

void scatter_pellets(const obj_player& player, bool down);  // fires three, in a fan
void scr_do_noisejetpack(obj_player& player);  // starts the jetpack at a jump in the air

// A bullet that breaks one-way blocks from all sides.
struct obj_shotgunbullet857 : obj_shotgunbullet {
  KIND(obj_shotgunbullet857, obj_shotgunbullet)
  bool heeds_one_way() const override { return false; }
};

// ---- Shots of the rider's rat ----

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

// Pressing up in front of this rat makes the chef ride, and the rider walk.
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

// ---- Shots of a burning mouth, and blows of toppin warriors ----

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
  AnyRef attackerID;  // the warrior, who is hidden while his blow runs
  double movespeed = 12;

  obj_toppinwarriorattack();
  void create() override { alarms[0] = 100; }
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_destructibles& block) { destroy(block); }  // also one-way blocks
  void alarm(int which) override;
};
