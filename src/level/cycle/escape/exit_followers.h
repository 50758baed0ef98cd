#pragma once
// The tower comes down, and its people run with the player.

#include "player/core/followers.h"

struct obj_exitfollower : obj_followcharacter {
  KIND(obj_exitfollower, obj_followcharacter)
  Sprite spr_palette;  // unset: in its own colours
  void end_step() override;
  void draw() override;
};

// Stands like a player, 46 above the floor, and only in pizza time.
struct obj_exitfollowercollect : Instance {
  KIND(obj_exitfollowercollect, Instance)
  FIELDS(walkspr, idlespr)
  Sprite walkspr, idlespr;
  void create() override;
  void room_start() override;
  void step() override;
};
#define EXIT_FOLLOWERS(F)                                                                                  \
  F(obj_vavevarfollower) F(obj_stickfollower) F(obj_zurazifollower) F(obj_fakepepfollower)                 \
  F(obj_noisefollower) F(obj_vigilantefollower) F(obj_mortfollower) F(obj_dizirozadfollower)               \
  F(obj_divovufollower)
#define F(name) struct name : obj_exitfollowercollect { KIND(name, obj_exitfollowercollect) };
EXIT_FOLLOWERS(F)
#undef F

// The slime of the tower waits here to be saved, unless he was killed before.
struct obj_zuraziexit : obj_exitfollowercollect {
  KIND(obj_zuraziexit, obj_exitfollowercollect)
  void room_start() override;
};
