#pragma once
// The device with which the player plays: the keyboard, or one of eight pads. A press on another device
// changes to it in the same frame. If the pad is unplugged, the world stops until the player takes up a device.
//
//   GamepadSetVibration(0, 0.8, 0.8, 0.65);   strength of both motors, and the share left after each frame

#include <array>

#include "engine/world.h"

struct obj_inputAssigner : Instance {
  KIND(obj_inputAssigner, Instance)
  std::array<int, 2> player_input_device{-2, -2};  // -2 none, -1 the keyboard, else a pad's slot
  std::array<bool, 2> device_selected{};           // true once the player has picked a device after the title
  bool press_start = false;                        // the title asks the player to press start
  bool deactivated = false;                        // the pad is unplugged, and the world stands still
  int device_to_reconnect = 0;                     // the player whose pad is unplugged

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

int player_device();                   // the first player's
bool scr_anybutton_pressed(int slot);  // a button of this pad went down, or its left stick is pushed
int scr_button_pressed(int slot);      // what ends the notice of a lost pad: -1 a key, `slot` its pad, -2 nothing yet
void GamepadSetVibration(int player, double left, double right, double decay);
