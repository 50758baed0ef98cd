#pragma once
// What strikes in a fight by rounds without being a body: a boss's shots and blasts, and the player's lunge.

#include "frame/thing.h"

struct obj_player;
struct par_boss;

// Strikes once: the first player whom it touches or, sent back by a parry, the first boss.
struct obj_bosshitbox : Thing {
  KIND(obj_bosshitbox, Thing)
  TOUCHES(Instance)
  double dmg = 30;
  int team = 1;  // 0: the player's
  bool parryable = false, parried = false;
  bool collisioned = false;  // has struck

  void touch(Instance& other);
  virtual void player_hurt(double damage, obj_player& player);
  virtual void parry();
  virtual void boss_hurt(par_boss& boss);
};

struct obj_dynamiteexplosion_boss : obj_bosshitbox {
  KIND(obj_dynamiteexplosion_boss, obj_bosshitbox)
  void create() override;
  void animation_end() override;
};

// A word that flies at the player. Said back, it is heavier.
struct obj_wordhitbox : obj_bosshitbox {
  KIND(obj_wordhitbox, obj_bosshitbox)
  double direction = 0, speed = 10;
  void create() override;
  void step() override;
  void parry() override;
};

// In front of a player who lunges. It strikes each boss once a lunge, and throws him up ahead.
struct obj_lungehitbox : Instance {
  KIND(obj_lungehitbox, Instance)
  Ref<obj_player> playerid;
  void strike(par_boss& boss);
};

// Nothing strikes a player who would send it back.
bool parries_now(const obj_player& player);
