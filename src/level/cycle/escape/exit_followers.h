#pragma once
// The people of the tower, who run along with the player while the tower comes down. Each of them waits at his place as
// an obj_exitfollowercollect. When the player comes near, an obj_exitfollower takes that one's place and runs along.

#include "player/core/followers.h"

struct obj_exitfollower : obj_followcharacter {
  KIND(obj_exitfollower, obj_followcharacter)
  Sprite spr_palette;  // colours that match the player's clothes; unset: its own
  void end_step() override;
  void draw() override;
};

// A person who waits for the player, in pizza time only. The floor lies 46 pixels below.
struct obj_exitfollowercollect : Instance {
  KIND(obj_exitfollowercollect, Instance)
  FIELDS(walkspr, idlespr)
  Sprite walkspr, idlespr;
  void create() override;
  void room_start() override;
  void step() override;

 private:
  void join();
};
// Each person's looks and voice are a row in exit_followers.cpp.
struct obj_vavevarfollower : obj_exitfollowercollect { KIND(obj_vavevarfollower, obj_exitfollowercollect) };
struct obj_stickfollower : obj_exitfollowercollect { KIND(obj_stickfollower, obj_exitfollowercollect) };
struct obj_zurazifollower : obj_exitfollowercollect { KIND(obj_zurazifollower, obj_exitfollowercollect) };
struct obj_fakepepfollower : obj_exitfollowercollect { KIND(obj_fakepepfollower, obj_exitfollowercollect) };
struct obj_noisefollower : obj_exitfollowercollect { KIND(obj_noisefollower, obj_exitfollowercollect) };
struct obj_vigilantefollower : obj_exitfollowercollect { KIND(obj_vigilantefollower, obj_exitfollowercollect) };
struct obj_mortfollower : obj_exitfollowercollect { KIND(obj_mortfollower, obj_exitfollowercollect) };
struct obj_dizirozadfollower : obj_exitfollowercollect { KIND(obj_dizirozadfollower, obj_exitfollowercollect) };
struct obj_divovufollower : obj_exitfollowercollect { KIND(obj_divovufollower, obj_exitfollowercollect) };

// The slime of the tower, who waits to be rescued, unless he was killed before.
struct obj_zuraziexit : obj_exitfollowercollect {
  KIND(obj_zuraziexit, obj_exitfollowercollect)
  void room_start() override;
};
