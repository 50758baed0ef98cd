#pragma once
// Hands that take hold of the player and put him down somewhere else.

#include "level/objects/blows/bombs.h"
#include "player/core/player.h"
#include "sound/held.h"

void hold_at(const Instance& hand, Thing& held);  // moves what a hand holds to the hand

// Carries a player who touches it straight up to the ceiling, lets him run on as before, and floats home.
struct obj_grabbiehand : Thing {
  KIND(obj_grabbiehand, Thing)
  FIELDS(reverse)
  TOUCHES(obj_player, obj_pizzagoblinbomb)
  enum { at_home, carries, floats_home } state = at_home;
  bool reverse = false;  // carries down to the floor instead

  obj_grabbiehand();
  void touch(obj_player& player);
  void touch(obj_pizzagoblinbomb& bomb);
  void take_once(obj_player& player) { fake = true, take(player); }  // the hand is gone as soon as it lets go
  void step() override;

 private:
  Ref<Thing> playerid;  // what it carries: a player, or a goblin's bomb
  bool fake = false;    // it came out of a false spring, and works only once
  HeldSound snd{"event:/sfx/misc/mrstickhat"};
  double stored_frame = 0;  // of the player's animation when he was taken
  void take(obj_player& player);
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
