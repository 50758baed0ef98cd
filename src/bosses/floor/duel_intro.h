#pragma once

#include "frame/marks.h"

// The close-ups before the duel: first of the gunslinger, then of the player
struct obj_vigilante_duelintro : Truce {
  KIND(obj_vigilante_duelintro, Truce)
  obj_vigilante_duelintro() { depth = -599; }
  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void room_end() override;
  void draw_screen() override;

 private:
  enum Alarms { next_step };
  enum { white_out, boss_face, to_black, player_face, to_black_again, zooms_out, over };  // the steps, in order
  int state = white_out;
  double fade = 0;  // how white or black the screen is: 0 to 1
  double camx = 0;  // x in the middle of the close-up
};
