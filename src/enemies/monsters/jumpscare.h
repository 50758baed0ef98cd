#pragma once

#include "frame/marks.h"

// Fills the screen when a monster has caught the player. Then the player is back where he entered the room, in a suit.
struct obj_jumpscare : Interlude, BarsPause {
  KIND(obj_jumpscare, Interlude)
  int monsterid = 0;         // whose face it shows: see obj_monster
  bool oktoberfest = false;  // a joke: a face that yodels instead

  void create() override;
  void alarm(int) override;
  void step() override;
  void room_end() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum Alarms { static_begins };
  enum { portrait, tv_static } state = portrait;
  double yy = screen_height;  // the portrait's top on the screen
};
