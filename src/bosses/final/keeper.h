#pragma once
// The keeper of the clock in the last round. He can be grabbed only while he laughs.

#include "bosses/fight/boss.h"
#include "sound/held.h"

struct obj_zerodizazboss_p3 : Boss {
  KIND(obj_zerodizazboss_p3, Boss)
  void run_state() override;
  void watch() override;
  bool open() const override;
  void was_hit() override;
  void take_last_punch(obj_player& player) override;
  bool chimes() const override { return false; }

 private:
  // Between attacks
  int currentattack = 0;      // attacks that have begun since the last hit
  int laugh = 0;              // frames of laughing left
  int vulnerable_buffer = 0;  // frames left in which the keeper can be grabbed; 0 once he has left the ground
  double walkspeed = 2;       // pixels a frame, also in a jump
  void scr_zerodizaz_p3_walk();
  void laugh_on();
  void keep_away();
  void next_attack();
  void begin(int attack_state, const char* sound, Sprite look);

  // The jump
  HeldSound snd_jump{"event:/sfx/zadivadaz/jump"};
  void begin_jump();
  void scr_zerodizaz_p3_jump();
  void turn_after_jump();

  // The punch, and the rush with a pendulum
  AnyRef hitboxID;         // what hurts the player: fist or pendulum
  double attackspeed = 0;  // pixels a frame of the rush
  HeldSound snd_swinging{"event:/sfx/zadivadaz/swinging"};
  bool strikes() const;           // with fist or pendulum
  void strike_with(Sprite look);  // begins a blow that has the shape of this picture
  void scr_zerodizaz_p3_punch();
  void scr_zerodizaz_p3_swinging();

  // The stomp
  bool shot = false;  // the boot has come down
  void scr_zerodizaz_p3_stomp();
  void shake_roof();
};
