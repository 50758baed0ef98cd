#pragma once

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"

// Hangs in the air and hurts players. Only a bullet or a thrown enemy destroys it, and that pays like an enemy's death.
struct obj_electricpotato : Thing {
  KIND(obj_electricpotato, Thing)
  TOUCHES(obj_player, obj_shotgunbullet, obj_baddiecollisionbox)
  FIELDS(move, escape)
  bool move = false;    // it drifts towards a player who is near
  bool escape = false;  // it is back on every lap

  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void touch(obj_baddiecollisionbox& box) { if (box.baddieID && box.baddieID->thrown) destroy(*this); }
  void destroyed() override;

 private:
  double velocity = 0;  // pixels a frame
};
