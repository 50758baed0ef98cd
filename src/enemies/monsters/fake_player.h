#pragma once

#include "frame/thing.h"
#include "player/core/trail.h"

// A false chef, who goes the player's way some frames later, and hurts a player who stops or turns back.
struct obj_fakevavazuz : Thing {
  KIND(obj_fakevavazuz, Thing)
  TOUCHES(obj_player)
  static constexpr int LAG_STEPS = 50;  // frames that he lags behind the player
  enum { on_foot, in_air } state = on_foot;  // which pictures it shows; it follows the player in both
  obj_fakevavazuz();
  void step() override;
  void draw() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }

 private:
  Trail followqueue{LAG_STEPS};  // the player's way
  bool foot_was_down = false;    // in the last frame
  void walk(bool moves);
  void take_off();
  void fly();
};

// The fridge that lets the false chef out, once the player has the key or in pizza time (`global.chase`).
struct obj_fakevavazuzspawner : Instance {
  KIND(obj_fakevavazuzspawner, Instance)
  obj_fakevavazuzspawner();
  void create() override;
  void step() override;
  void animation_end() override;

 private:
  bool released = false;      // its door opens
  Ref<obj_fakevavazuz> inst;  // the false chef, while there is one
};
