#pragma once
// Play with real devices, from an event of the operating system to the player's moves

#include "input/devices.h"
#include "tests/person.h"
#include "tests/stage.h"

struct DevicePlay : Person {
  struct PcKey {
    SDL_Scancode place;
    SDL_Keycode label;
  };
  static constexpr PcKey jump_key{SDL_SCANCODE_Z, SDLK_z}, grab_key{SDL_SCANCODE_X, SDLK_x};
  static constexpr PcKey enter_key{SDL_SCANCODE_RETURN, SDLK_RETURN};

  static TerrainText runway() {
    const std::string air = std::string(81, '.') + '#', wall(82, '#');
    return {wall, air, air, air, air, air, 'P' + air.substr(1), wall};
  }
  Stage s{runway()};
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  obj_player1& player = s.player();
  DevicePlay() { play(2); }

  // Presses any button, which makes the pad the player's device.
  static void take_up(VirtualPad& pad) {
    play(1);
    pad.press(SDL_CONTROLLER_BUTTON_B);
    play(1);
  }
  static void run_with(VirtualPad& pad) {
    pad.push(SDL_CONTROLLER_AXIS_LEFTX, 1);
    pad.push(SDL_CONTROLLER_AXIS_TRIGGERRIGHT, 1);
  }
  static void tap(const PcKey& tapped) {
    key(true, tapped.place, tapped.label);
    key(false, tapped.place, tapped.label);
  }
};
