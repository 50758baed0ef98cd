#pragma once
// Followers walk behind the player in one line: each is where the one ahead of it was ten frames ago.
//
//   struct obj_keyfollow : obj_followcharacter { ... };   joins at the end of the line when it is made
//   following_add_to_front(*this);                        moves to the front of the line
//   if (following_has_follower(obj_keyfollow::kind)) ...

#include <vector>

#include "frame/thing.h"
#include "level/cycle/run/run.h"

struct obj_player;

struct obj_followcharacter : Thing, PartOfLevel {
  KIND(obj_followcharacter, Thing)
  int pos = 0;                        // its place in the line
  Ref<obj_followcharacter> followid;  // the follower ahead; empty if it is the player
  double xoffset = 25;                // pixels beside the trail of the one ahead, on the side that `space` tells
  double yoffset = 2;                 // pixels that it is drawn lower
  double interp = 0.05;               // the share of the way to its place that it goes in a frame; 1: it is there
  bool lock = false;                  // stays where it is
  Sprite walkspr, idlespr;

  obj_followcharacter() { persistent = true; depth = -6; frame_speed = 0.35; }
  void create() override;
  void end_step() override;
  void room_start() override;
  void clean_up() override;
  void draw() override;

  void clear_trail() { followqueue.clear(); }

 private:
  // The side of the trail on which it walks: -1 is left, 1 right. It slides over when the player turns, and to 0 at a
  // door, where the line closes up.
  double space = 0;
  static constexpr double maxspace = 1, spaceaccel = 0.2;  // its limit, and its change in a frame
  double dir = 1;  // the way the player faced in the last frame

  struct Step {
    double x, y;
    Sprite mask;
  };
  std::vector<Step> followqueue;  // the last places beside the one ahead. It goes to each of them some frames later

  void follow(const Instance& ahead);
};

void following_add_to_front(obj_followcharacter& follower);
bool following_has_follower(const Kind& kind);  // exactly of this kind
int following_count(const Kind& kind);

void scr_change_farmers(obj_player& player);  // another farmer walks in front (level/objects/toys/farmers.cpp)
