#pragma once
// What two players would need beside each other. `global.coop` is never on.

#include <vector>

#include "player/core/followers.h"

struct obj_player;

// Whether this one takes part: everybody but the parked second player.
bool check_player_coop(const Instance& who);

// The second player as he flies along, in the pose of the first.
struct obj_coopplayerfollow : obj_followcharacter {
  KIND(obj_coopplayerfollow, obj_followcharacter)
  obj_coopplayerfollow();
  void create() override;
  void step() override;
  void end_step() override;

 private:
  struct Pose {
    Sprite sprite;
    double frame;
  };
  std::vector<Pose> spritequeue;
};

// Calls the second player back when he is out of the picture.
struct obj_cooppointer : Instance {
  KIND(obj_cooppointer, Instance)
  obj_cooppointer() { depth = -99; }
  void step() override;
  void draw() override {}
};

// Over the head of whoever leads, for a moment after he has become somebody else.
struct obj_coopflag : Instance {
  KIND(obj_coopflag, Instance)
  obj_coopflag() { depth = -5, frame_speed = 0.35; }
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  enum { hides, shows, goes };  // it blinks, and then is gone
};
