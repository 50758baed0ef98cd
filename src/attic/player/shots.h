#pragma once
// Shots and blows of earlier editions. Only the rider's rat still fires some of them (rat_moves.cpp), but a room may
// place them all.

#include "devtools/dummy.h"
#include "frame/thing.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blows/bullet.h"

// An older bullet of the player's, which breaks one-way blocks from all sides.
struct obj_shotgunbullet857 : obj_shotgunbullet {
  KIND(obj_shotgunbullet857, obj_shotgunbullet)
  bool heeds_one_way() const override { return false; }
};

// ---- What the rider's rat spits, depending on the enemy that it has eaten ----------------------

// An arrow that turns towards the nearest enemy.
struct obj_playernoisearrow : obj_shotgunbullet {
  KIND(obj_playernoisearrow, obj_shotgunbullet)
  void create() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box) override;
};
// A puff of smoke that flies a short way.
struct obj_playersmokehitbox : Thing {
  KIND(obj_playersmokehitbox, Thing)
  obj_playersmokehitbox();
  void step() override { x += hsp; }
  void animation_end() override { destroy(*this); }
};
// A spiked cheese, which is thrown in an arc.
struct obj_playerspikecheese : Thing {
  KIND(obj_playerspikecheese, Thing)
  obj_playerspikecheese();
  void step() override;
};

// ---- Shots of a burning mouth, and blows of toppin warriors ------------------------------------

// A flame. It harms only enemies that deadly moves do not kill.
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
// A warrior's charge, which kills enemies and breaks blocks on its way.
struct obj_toppinwarriorattack : Instance {
  KIND(obj_toppinwarriorattack, Instance)
  TOUCHES(obj_baddiecollisionbox, obj_destructibles)
  AnyRef attackerID;  // the warrior, who is hidden while his blow runs
  double movespeed = 12;

  obj_toppinwarriorattack();
  void create() override { alarms[charge_ends] = 100; }
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_destructibles& block) { destroy(block); }  // also one-way blocks
  void alarm(int which) override;

 private:
  enum Alarms { charge_ends };
};
