#pragma once

#include "engine/world.h"
#include "sound/held.h"

// The alarm clock in its shower, which flees when it notices the player. Plays once a save.
struct obj_zerodizazshower : Instance {
  KIND(obj_zerodizazshower, Instance)
  HeldSound snd{"event:/sfx/zerodizaz/shower"};

  obj_zerodizazshower();
  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void room_end() override;

 private:
  enum Alarms { steam_alarm, ready_alarm };
  // What the clock does, in this order. `is_watched`: the players stand still near it, and it has not seen them.
  enum Beat { washes, is_watched, looks, washes_on, looks_again, flees, is_gone } beat = washes;
  int cutscenebuffer = 0;           // frames left of the beat
  bool start = false;               // the player has come in, and the scene can begin
  double movespeed = 15, vsp = -4;  // of the flight, in pixels a frame

  void get_ready();
  void steam();
  void wait_for_player();
  void begin(Beat next, Sprite picture, int frames = 0);
  void begin_next_beat();
  void jump_out();
  void flee();
  void vanish();
};

// The empty shower that the clock leaves behind
struct obj_zerodizaz_showerprop : Instance {
  KIND(obj_zerodizaz_showerprop, Instance)
  obj_zerodizaz_showerprop();
};
