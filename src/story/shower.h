#pragma once

#include "engine/world.h"
#include "sound/events.h"

// The alarm clock in its shower, which flees when it notices the player. Plays once a save.
struct obj_zerodizazshower : Instance {
  KIND(obj_zerodizazshower, Instance)
  enum Beat { washing, unaware, looks, washes_on, looks_again, flees, gone } beat = washing;
  int cutscenebuffer = 0;           // frames left of the beat
  bool start = false;               // the player has come in, and the scene can begin
  double movespeed = 15, vsp = -4;  // of the flight, in pixels a frame
  SoundEvent snd;

  obj_zerodizazshower();
  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void room_end() override;
  void clean_up() override { destroy_sounds({snd}); }

 private:
  enum Alarms { steam_alarm, settle_alarm };
  void settle();
  void steam();
  void wait_for_player();
  void next_beat();
  struct BeatLook {
    int sound;  // "state" of the shower's sound
    Sprite picture;
    int frames = 0;
  };
  void begin(Beat next, const BeatLook& look);
  void jump_out();
  void flee();
  void vanish();
};

// The empty shower that the clock leaves behind
struct obj_zerodizaz_showerprop : Instance {
  KIND(obj_zerodizaz_showerprop, Instance)
  obj_zerodizaz_showerprop();
};
