#pragma once
// The people of the tower, who run along with the player while the tower comes down.

#include "player/core/followers.h"

struct obj_exitfollower : obj_followcharacter {
  KIND(obj_exitfollower, obj_followcharacter)
  Sprite spr_palette;  // colours that match the player's clothes; unset: its own
  void end_step() override;
  void draw() override;
};

// A person who joins the player when he comes near, in pizza time only. The floor lies 46 pixels below its place.
struct obj_exitfollowercollect : Instance {
  KIND(obj_exitfollowercollect, Instance)
  FIELDS(walkspr, idlespr)
  Sprite walkspr, idlespr;
  void create() override;
  void room_start() override;
  void step() override;
};
// One kind for each person who waits. The follower itself is an obj_exitfollower.
#define EXIT_FOLLOWERS(F)                                                                                  \
  F(obj_vavevarfollower) F(obj_stickfollower) F(obj_zurazifollower) F(obj_fakepepfollower)                 \
  F(obj_noisefollower) F(obj_vigilantefollower) F(obj_mortfollower) F(obj_dizirozadfollower)               \
  F(obj_divovufollower)
#define F(name) struct name : obj_exitfollowercollect { KIND(name, obj_exitfollowercollect) };
EXIT_FOLLOWERS(F)
#undef F

// The slime of the tower, who waits to be rescued, unless he was killed before.
struct obj_zuraziexit : obj_exitfollowercollect {
  KIND(obj_zuraziexit, obj_exitfollowercollect)
  void room_start() override;
};
