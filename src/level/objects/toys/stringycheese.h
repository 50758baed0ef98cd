#pragma once

#include "player/core/player.h"

// A hand on a string of cheese. It reaches for the player, sinks under his weight, and slings him into the sky.
struct obj_stringycheese : Instance {
  KIND(obj_stringycheese, Instance)
  int shootbuffer = 0;  // frames until it can grab again: it rests, or is still tired and reaches slowly

  obj_stringycheese();
  void create() override;
  void step() override;
  void draw() override;

 private:
  static constexpr double maxhandlen = 120;  // pixels
  static constexpr double launch_vsp = -20;  // the speed at which the player leaves the hand
  enum { reaches, holds, slings, rests } state = reaches;
  double handx = 0, handy = 0;
  double drawhandx = 0, drawhandy = 0;  // where the hand is drawn: it lags behind while it reaches

  // While it holds or slings a player
  Ref<obj_player> playerid;
  double previousx = 0, previousy = 0;  // his place in the last frame
  int idlebuffer = 0;                   // frames for which he has been stuck
  double hsp = 0, vsp = 0;              // his speed in the sling
  double launch_hsp = 0;                // the speed sideways towards which it slings him

  void reach();
  void stretch_towards(const obj_player& player);
  Point reachable_place(const obj_player& player) const;
  void grab(obj_player& player);
  void carry(obj_player& player);
  void count_stuck_frames(const obj_player& player);
  void sink(obj_player& player);
  void sling(obj_player& player);
  void release();
  void rest();
  void draw_body_and_arm();
};
