#pragma once

#include "engine/world.h"
#include "sound/events.h"

// The alarm clock in its shower, which flees when it notices the player. Plays once a save.
struct obj_zerodizazshower : Instance {
  KIND(obj_zerodizazshower, Instance)
  enum Beat { washing, unaware, looks, washes_on, looks_again, flees, gone } beat = washing;
  int cutscenebuffer = 0;           // frames left of the beat
  bool start = false;               // the scene can begin: two frames after the player came into the room
  double movespeed = 15, vsp = -4;  // of the flight, in pixels a frame
  SoundEvent snd;

  obj_zerodizazshower();
  void create() override;
  void room_start() override { alarms[settle_alarm] = 2; }
  void alarm(int which) override;
  void step() override;
  void room_end() override;
  void clean_up() override { destroy_sounds({snd}); }

 private:
  enum Alarms { steam_alarm, settle_alarm };
  void wait_for_player();
  void next_beat();
  void begin(Beat next, int sound, Sprite look, int frames);
  void jump_out();
  void flee();
  void vanish();
};

// The empty shower that the clock leaves behind
struct obj_zerodizaz_showerprop : Instance {
  KIND(obj_zerodizaz_showerprop, Instance)
  obj_zerodizaz_showerprop();
};
