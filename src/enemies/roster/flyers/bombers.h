#pragma once
// Enemies that fly to and fro, and drop something on players below. Their rows say what and when.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// The pigeon. It drops bombs.
struct obj_kentukybomber : obj_baddie {
  KIND(obj_kentukybomber, obj_baddie)
};

// The pigeon's bomb. It harms nobody itself, but leaves a fire where it lands.
struct obj_kentukybomb : Thing {
  KIND(obj_kentukybomb, Thing)
  void create() override;
  void step() override;
  void destroyed() override;
};
// The bomb's fire, which hurts players.
struct obj_kentukybombfire : Instance {
  KIND(obj_kentukybombfire, Instance)
  TOUCHES(obj_player)
  void create() override;
  void touch(obj_player& player);
  void animation_end() override { destroy(*this); }
};

// The saucer. An elite fires one aimed laser in its life. When it dies it explodes, and strikes enemies nearby.
struct obj_miniufo : obj_baddie {
  KIND(obj_miniufo, obj_baddie)
  bool may_rage() const override { return !shoot; }
  void rage() override;
  void leave_remains() override;

 private:
  bool shoot = false;  // has fired its aimed laser
};

// The saucer's laser. It flies straight down until something solid stops it, and cannot be parried.
struct obj_warplaser : Thing {
  KIND(obj_warplaser, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
// The aimed one, which flies straight to where the player was when it was fired.
struct obj_warplaserhoming : obj_warplaser {
  KIND(obj_warplaserhoming, obj_warplaser)
  void create() override;
};
