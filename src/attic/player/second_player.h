#pragma once
// Two players at once: one flies to the other and follows him, and they can strike each other.

#include <vector>

#include "player/core/followers.h"

inline bool coop = false;  // two people play at once. No code turns it on

struct obj_player;
const obj_player* partner_of(const obj_player& player);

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
  std::vector<Pose> spritequeue;  // those of the last frames, the oldest first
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
  static void add_touched_by();  // brings the rules for players who touch each other (players_meet.cpp)
  obj_coopflag();
  void create() override;
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { hides, shows, stops_blinking };  // the flag blinks as long as `hides` and `shows` set each other off
};
