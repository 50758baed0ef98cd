#pragma once

#include "frame/marks.h"

// The close-ups before the duel
struct obj_vigilante_duelintro : Truce {
  KIND(obj_vigilante_duelintro, Truce)
  obj_vigilante_duelintro() { depth = -599; }
  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void room_end() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum { white_out, boss_face, to_black, player_face, to_black_again, zooms_out, over };  // the steps, in order
  enum Alarms { next_step };
  int state_ = white_out;
  double fade_ = 0;  // how white or black the screen is: 0 to 1
  double camx_ = 0;  // x in the middle of the close-up
  bool is_white() const { return state_ < to_black; }
  bool shows_face() const { return state_ > white_out && state_ < zooms_out; }
};
