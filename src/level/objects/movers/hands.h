#pragma once
// Hands that take hold of the player and put him down somewhere else.

#include "player/core/player.h"

void hold_at(const Instance& hand, Thing& held);  // moves what a hand holds to the hand

// Carries a player who touches it straight up to the ceiling, lets him run on as before, and floats home.
struct obj_grabbiehand : Thing {
  KIND(obj_grabbiehand, Thing)
  FIELDS(reverse)
  static void add_touches(Kind& kind);
  enum { at_home, carries, floats_home } state = at_home;
  Ref<Thing> playerid;   // what it carries: a player, or a goblin's bomb
  bool reverse = false;  // carries down to the floor instead
  bool fake = false;     // it came out of a false spring, and works only once

  obj_grabbiehand();
  void touch(obj_player& player);
  void touch(obj_pizzagoblinbomb& bomb);
  void take(obj_player& player);
  void step() override;
  void clean_up() override { destroy_sounds({snd}); }

 private:
  SoundEvent snd;
  double stored_frame_ = 0;  // of the player's animation when he was taken
  void keep_move(obj_player& player);
  void carry();
  void let_go();
  void float_home();
};

// A false spring: a hand comes out of it when a player touches it.
struct obj_fakesuperspring : Thing {
  KIND(obj_fakesuperspring, Thing)
  TOUCHES(obj_player)
  obj_fakesuperspring();
  void step() override;
  void touch(obj_player& player);
};
