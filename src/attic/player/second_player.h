#pragma once
// The rules and things for two players at once.

#include <vector>

#include "player/core/followers.h"

inline bool coop = false;  // two people play at once. No code turns it on

// The second player while he follows the first one, in the same poses.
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

// Sends the second player to the first one when he is out of the picture or presses start.
struct obj_cooppointer : Instance {
  KIND(obj_cooppointer, Instance)
  obj_cooppointer() { depth = -99; }
  void step() override;
  void draw() override {}  // it has no picture
};

// A flag over the first player's head, for a moment after he has become another character.
struct obj_coopflag : Instance {
  KIND(obj_coopflag, Instance)
  static void add_touched_by();  // the rules for two players who touch each other, see there
  obj_coopflag();
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { hides, shows, stops_blinking };  // the first two set each other off. With the last one it stays hidden
};
