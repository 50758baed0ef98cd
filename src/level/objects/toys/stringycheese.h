#pragma once

#include "player/core/player.h"

// A hand on a string of cheese. It reaches for the player, sinks under his weight, and slings him into the sky.
struct obj_stringycheese : Instance {
  KIND(obj_stringycheese, Instance)
  enum { reaches, holds, slings, rests } state = reaches;
  Ref<obj_player> playerid;
  double handx = 0, handy = 0;
  int shootbuffer = 0;  // frames until it can grab again; until then it is tired, and reaches slowly
  int idlebuffer = 0;   // frames for which the player has been stuck

  obj_stringycheese();
  void create() override;
  void step() override;
  void draw() override;

 private:
  static constexpr double maxhandlen = 120;  // pixels
  static constexpr double launch_vsp = -20;  // the speed at which the player leaves the hand
  double drawhandx = 0, drawhandy = 0;       // where the hand is drawn: it lags behind `handx` and `handy`
  double hsp = 0, vsp = 0;                   // of the string, while it slings the player
  double launch_hsp = 0;                     // the speed sideways towards which it slings him
  double previousx = 0, previousy = 0;       // the player's place in the last frame
  int rest_left_ = 0;                        // frames for which it still rests

  void reach();
  Point reachable_place(const obj_player& player) const;
  void grab(obj_player& player);
  void carry(obj_player& player);
  void count_stuck_frames(const obj_player& player);
  void draw_body_and_arm();
  void release();
  void sink(obj_player& player);
  void sling(obj_player& player);
  void rest();
};
