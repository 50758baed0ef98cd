#pragma once
// Who plays with what: the keyboard, or one of eight pads. The first press of another device changes
// to it in that same frame. A pad that is pulled out stops the world until somebody goes on.
//
//   GamepadSetVibration(0, 0.8, 0.8, 0.65);   both motors, and what is left of it in the next frame

#include <array>

#include "engine/world.h"

struct obj_inputAssigner : Instance {
  KIND(obj_inputAssigner, Instance)
  std::array<int, 2> player_input_device{-2, -2};  // -2 none, -1 the keyboard, else a pad's slot
  std::array<bool, 2> device_selected{};           // has picked one since the title
  bool press_start = false;                        // the title waits for that
  bool deactivated = false;                        // a pad is lost: the world stands
  int device_to_reconnect = 0;                     // whose it was

  struct Motors {
    double left = 0, right = 0, decay = 0;
  };
  std::array<Motors, 2> vibration;
  std::array<int, 2> prevstate{18, 18};

  void create() override;
  void room_start() override;
  void begin_step() override;
  void end_step() override;
  void draw_screen() override;

  void take_up(int device);  // the first player plays with it from this frame on

 private:
  Frozen stopped_;
  void stop_if_a_pad_is_lost();
  void wait_for_a_device();
};

int player_device();                   // of the first player
bool scr_anybutton_pressed(int slot);  // a button went down there, or the left stick is pushed
int scr_button_pressed(int slot);      // what ends the notice of a lost pad: -1 a key, the slot its pad, -2 nothing
void GamepadSetVibration(int player, double left, double right, double decay);
