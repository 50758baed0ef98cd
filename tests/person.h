#pragma once
// A person at real devices. Events of SDL take their whole way, up to the frame of the game.
//
//   struct Play : Person {};
//   TEST_F(Play, ...) {
//     VirtualPad pad;
//     next_frame();
//     pad.press(SDL_CONTROLLER_BUTTON_A);
//     play(1);
//   }

#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/app.h"
#include "engine/input.h"
#include "engine/platform.h"

struct Person : testing::Test {
  Person() {
    SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    next_frame();
  }
  ~Person() override {
    lose_focus();
    next_frame();
  }

  static void lose_focus() {
    SDL_Event event{};
    event.window.type = SDL_WINDOWEVENT;
    event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
    SDL_PushEvent(&event);
  }
  static void type(const std::string& text) {
    SDL_Event event{};
    event.text.type = SDL_TEXTINPUT;
    text.copy(event.text.text, sizeof event.text.text - 1);
    SDL_PushEvent(&event);
  }
  static void key(bool down, SDL_Scancode place, SDL_Keycode says) {
    SDL_Event event{};
    event.key.type = down ? SDL_KEYDOWN : SDL_KEYUP;
    event.key.keysym.scancode = place;
    event.key.keysym.sym = says;
    SDL_PushEvent(&event);
  }
  static void finger(Uint32 type, SDL_FingerID id, float x, float y) {  // x and y as fractions of the window
    SDL_Event event{};
    event.tfinger.type = type;
    event.tfinger.touchId = 5;  // any screen
    event.tfinger.fingerId = id;
    event.tfinger.x = x;
    event.tfinger.y = y;
    event.tfinger.pressure = 1;
    SDL_PushEvent(&event);
  }

  static const input::Snapshot& next_frame() {
    platform::take_events();
    input::set(platform::take_input());
    return input::now();
  }
  static void play(int frames) {
    for (int i = 0; i < frames; ++i) {
      next_frame();
      app::step();
    }
  }
};

// A pad that SDL takes for a real one
struct VirtualPad {
  int device = -1;
  SDL_Joystick* joystick = nullptr;
  Uint16 low = 0, high = 0;  // strength of its two motors

  VirtualPad() {
    SDL_VirtualJoystickDesc how{};
    how.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION;
    how.type = SDL_JOYSTICK_TYPE_GAMECONTROLLER;
    how.naxes = SDL_CONTROLLER_AXIS_MAX;
    how.nbuttons = SDL_CONTROLLER_BUTTON_MAX;
    how.userdata = this;
    how.Rumble = [](void* self, Uint16 low, Uint16 high) {
      static_cast<VirtualPad*>(self)->low = low;
      static_cast<VirtualPad*>(self)->high = high;
      return 0;
    };
    device = SDL_JoystickAttachVirtualEx(&how);
    joystick = SDL_JoystickOpen(device);
  }
  ~VirtualPad() { unplug(); }
  void unplug() {
    if (!joystick) return;
    const SDL_JoystickID id = SDL_JoystickInstanceID(joystick);
    SDL_JoystickClose(joystick);
    joystick = nullptr;
    for (int i = 0; i < SDL_NumJoysticks(); ++i)
      if (SDL_JoystickGetDeviceInstanceID(i) == id) SDL_JoystickDetachVirtual(i);
  }
  void press(SDL_GameControllerButton button, bool down = true) {
    SDL_JoystickSetVirtualButton(joystick, button, down);
  }
  void push(SDL_GameControllerAxis axis, double to) {
    SDL_JoystickSetVirtualAxis(joystick, axis, static_cast<Sint16>(to * 32767));
  }
};
