#pragma once
// The device with which the player plays: the keyboard, or one of eight pads. A press on another device changes to it
// in the same frame. If the pad is unplugged, the world stops until the player takes up a device.
//
//   GamepadSetVibration(0, 0.8, 0.8, 0.65);   strength of both motors, and the share left after each frame

#include <array>

#include "engine/world.h"
#include "frame/marks.h"
#include "states.h"

// A device is the slot of a pad, from 0, or one of these.
inline constexpr int no_device = -2, the_keyboard = -1;

struct obj_inputAssigner : Instance, NeverPaused {
  KIND(obj_inputAssigner, Instance)
  static constexpr int players = 2;  // the second one is parked, but can have a device
  std::array<int, players> player_input_device{no_device, no_device};
  std::array<bool, players> device_selected{};  // true once the player has picked a device after the title
  bool press_start = false;  // the title asks the player to press start
  bool deactivated = false;  // a pad is unplugged, and the world stands still until the player takes up a device

  struct Motors {
    double left = 0, right = 0;  // strength, 0 to 1
    double decay = 0;            // the share of it that each frame leaves
  };
  std::array<Motors, players> vibration;
  // The players' states in the last frame: a new state can shake the pad
  std::array<int, players> prevstate{states::titlescreen, states::titlescreen};

  void create() override;
  void room_start() override;
  void begin_step() override;
  void end_step() override;
  void draw_screen() override;

  void take_up(int device);  // the first player plays with it from this frame on

 private:
  int device_to_reconnect = 0;  // the player who has to take up another device: 0 or 1
  Frozen stopped;               // what stands still until then
  void stop_if_a_pad_is_lost();
  void wait_for_a_device();
};

int player_device();                   // the device of the first player
bool plays_with_pad();                 // whether the first player's device is a pad
bool scr_anybutton_pressed(int slot);  // a button of this pad went down, or its left stick is pushed
void GamepadSetVibration(int player, double left, double right, double decay);
