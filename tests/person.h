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

#include <string>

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
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}};
    SDL_PushEvent(&event);
  }
  static void type(const std::string& text) {
    SDL_Event event{.text = {.type = SDL_TEXTINPUT}};
    text.copy(event.text.text, sizeof event.text.text - 1);
    SDL_PushEvent(&event);
  }
  // Presses a key or lets it go: the one at this place of the keyboard, with this label.
  static void key(bool down, SDL_Scancode place, SDL_Keycode label) {
    const Uint32 type = down ? SDL_KEYDOWN : SDL_KEYUP;
    SDL_Event event{.key = {.type = type, .keysym = {.scancode = place, .sym = label}}};
    SDL_PushEvent(&event);
  }
  static void finger(Uint32 type, SDL_FingerID id, float x, float y) {  // x and y as fractions of the window
    constexpr SDL_TouchID any_screen = 5;
    SDL_Event event{.tfinger = {.type = type, .touchId = any_screen, .fingerId = id, .x = x, .y = y, .pressure = 1}};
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
class VirtualPad {
 public:
  Uint16 low = 0, high = 0;  // strength of its two motors

  VirtualPad() {
    SDL_VirtualJoystickDesc pad{.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION,
                                .type = SDL_JOYSTICK_TYPE_GAMECONTROLLER,
                                .naxes = SDL_CONTROLLER_AXIS_MAX,
                                .nbuttons = SDL_CONTROLLER_BUTTON_MAX,
                                .userdata = this};
    pad.Rumble = [](void* self, Uint16 low, Uint16 high) {
      static_cast<VirtualPad*>(self)->low = low;
      static_cast<VirtualPad*>(self)->high = high;
      return 0;
    };
    joystick_ = SDL_JoystickOpen(SDL_JoystickAttachVirtualEx(&pad));
  }
  VirtualPad(const VirtualPad&) = delete;
  ~VirtualPad() { unplug(); }

  void unplug() {
    if (!joystick_) return;
    const SDL_JoystickID id = SDL_JoystickInstanceID(joystick_);
    SDL_JoystickClose(joystick_);
    joystick_ = nullptr;
    for (int place = 0; place < SDL_NumJoysticks(); ++place)  // its place changes when another pad leaves
      if (SDL_JoystickGetDeviceInstanceID(place) == id) SDL_JoystickDetachVirtual(place);
  }
  void press(SDL_GameControllerButton button, bool down = true) {
    SDL_JoystickSetVirtualButton(joystick_, button, down);
  }
  void push(SDL_GameControllerAxis axis, double to) {  // from -1 to 1
    SDL_JoystickSetVirtualAxis(joystick_, axis, static_cast<Sint16>(to * SDL_JOYSTICK_AXIS_MAX));
  }

 private:
  SDL_Joystick* joystick_ = nullptr;
};
