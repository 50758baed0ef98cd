// Keyboards, fingers and the mouse, and the snapshot of all devices. Events gather in it until a frame takes it, so a
// tap between two frames or during a hold is one press in the next frame.

#include <SDL.h>

#include <algorithm>
#include <array>
#include <string>
#include <utility>

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input/key_codes.h"
#include "engine/input/pads_sdl.h"
#include "engine/platform.h"
#include "engine/utf8.h"

namespace {

struct MouseButtons {
  std::uint8_t down = 0, went_down = 0, went_up = 0;  // bits: left, right, middle
};
struct Finger {
  SDL_TouchID screen = 0;
  SDL_FingerID id = 0;
  float x = 0, y = 0;  // 0 to 1 across the window
};

input::Snapshot gathered;
MouseButtons mouse_buttons;
std::array<Finger, 4> fingers;  // those of `gathered.touches`, which knows whether each is down
std::string typed;
// The code that the key at each place of the keyboard holds down. The layout may change before the key
// comes up, and two keys may hold one code, such as both Shifts.
std::array<std::uint8_t, SDL_NUM_SCANCODES> held_at;

}  // namespace

// ---- Keys --------------------------------------------------------------------------------------

static void key_pressed(const SDL_KeyboardEvent& event) {
  const auto code = static_cast<std::uint8_t>(code_of(event.keysym));
  if (code == key::backspace) typed += '\b';  // also when the key repeats
  if (event.repeat) return;  // a held key keeps its first code, also if the layout changes
  held_at[event.keysym.scancode] = code;
  if (!code || gathered.down[code]) return;
  gathered.down[code] = gathered.went_down[code] = true;
  gathered.last_key = code;
}

static void key_released(const SDL_KeyboardEvent& event) {
  const std::uint8_t code = std::exchange(held_at[event.keysym.scancode], 0);
  const bool is_still_held = std::ranges::count(held_at, code);  // such as by the other Shift
  if (is_still_held || !gathered.down[code]) return;
  gathered.down[code] = false;
  gathered.went_up[code] = true;
}

// Without a keyboard on the screen there is nothing to do: typed text comes at any time.
void platform::show_keyboard(bool shown) {
  if (!SDL_HasScreenKeyboardSupport() || shown == SDL_IsTextInputActive()) return;
  if (shown) SDL_StartTextInput();
  else SDL_StopTextInput();
}

// ---- Fingers and mouse -------------------------------------------------------------------------

// The place in `fingers` of the one that an event is about. A finger that has just come down takes the place of one
// that is up. -1 if there is none, or if more fingers are down than the game follows.
static int place_of_finger(const SDL_TouchFingerEvent& event) {
  for (int i = 0; i < std::ssize(fingers); ++i)
    if (gathered.touches[i].down && fingers[i].screen == event.touchId && fingers[i].id == event.fingerId) return i;
  if (event.type != SDL_FINGERDOWN) return -1;
  const auto up = std::ranges::find(gathered.touches, false, &input::Touch::down);
  return up == gathered.touches.end() ? -1 : static_cast<int>(up - gathered.touches.begin());
}

static void finger_event(const SDL_TouchFingerEvent& event) {
  const SDL_TouchDeviceType device = SDL_GetTouchDeviceType(event.touchId);
  const bool is_touchpad = device == SDL_TOUCH_DEVICE_INDIRECT_RELATIVE || device == SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE;
  if (is_touchpad) return;
  const int place = place_of_finger(event);
  if (place < 0) return;
  fingers[place] = {event.touchId, event.fingerId, event.x, event.y};
  input::Touch& touch = gathered.touches[place];
  touch.down = event.type != SDL_FINGERUP;
  touch.went_down |= event.type == SDL_FINGERDOWN;
  touch.went_up |= event.type == SDL_FINGERUP;
}

static void mouse_event(const SDL_MouseButtonEvent& event) {
  std::uint8_t bit = 0;
  switch (event.button) {
    case SDL_BUTTON_LEFT: bit = input::left_button; break;
    case SDL_BUTTON_RIGHT: bit = input::right_button; break;
    case SDL_BUTTON_MIDDLE: bit = input::middle_button; break;
    default: return;
  }
  if (event.type == SDL_MOUSEBUTTONDOWN) {
    mouse_buttons.down |= bit;
    mouse_buttons.went_down |= bit;
  } else {
    mouse_buttons.down &= ~bit;
    mouse_buttons.went_up |= bit;
  }
}

// ---- Events ------------------------------------------------------------------------------------

template <class Device>  // the keys, the mouse or a finger
static void release(Device& device) {
  device.went_up |= device.down;
  device.down = {};
}
static void release_all() {
  held_at = {};
  release(gathered);
  release(mouse_buttons);
  for (input::Touch& touch : gathered.touches) release(touch);
}

static void gather(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT: return app::close_window();
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) release_all();
      return;
    case SDL_KEYDOWN: return key_pressed(event.key);
    case SDL_KEYUP: return key_released(event.key);
    case SDL_TEXTINPUT: typed += event.text.text; return;
    case SDL_JOYDEVICEADDED:  // not only pads: a joystick that the game does not know is reported
    case SDL_CONTROLLERDEVICEREMOVED:
    case SDL_CONTROLLERBUTTONDOWN:
    case SDL_CONTROLLERBUTTONUP:
    case SDL_CONTROLLERAXISMOTION: return take_pad_event(event, gathered);
    case SDL_FINGERDOWN:
    case SDL_FINGERUP:
    case SDL_FINGERMOTION: return finger_event(event.tfinger);
    case SDL_MOUSEMOTION:
      gathered.window_x = static_cast<float>(event.motion.x);
      gathered.window_y = static_cast<float>(event.motion.y);
      return;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: return mouse_event(event.button);
    case SDL_MOUSEWHEEL: gathered.wheel = static_cast<std::int8_t>(gathered.wheel + event.wheel.y); return;
  }
}

void platform::take_events() {
  if (!SDL_WasInit(SDL_INIT_GAMECONTROLLER)) {
    SDL_SetHint(SDL_HINT_GAMECONTROLLER_USE_BUTTON_LABELS, "0");  // name buttons by place, not by letter
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");                // a mouse is no finger
    SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER);
  }
  SDL_Event event;
  while (SDL_PollEvent(&event)) gather(event);
}

// ---- The frame's snapshot ----------------------------------------------------------------------

// Divides presses and releases between `frame`, which begins as a copy of what was gathered, and the next one. A key
// that was tapped since the last frame is down in this one and goes up in the next, so that neither a test for "down"
// nor one for "pressed" misses it.
template <class Device>  // the keys, the mouse, a pad or a finger
static void divide_changes(Device& frame, Device& next) {
  using Bits = decltype(frame.down);
  // `bits & ~others`, written so that it works for a bool, too
  auto without = [](Bits bits, Bits others) { return static_cast<Bits>(bits ^ (bits & others)); };
  const Bits tapped = without(frame.went_down, frame.down);  // pressed, and up again by now
  frame.down |= tapped;
  frame.went_up = without(frame.went_up, tapped);
  next.went_down = {};
  next.went_up = tapped;
}

// Turns a place in the window into one in the picture, which is fitted into its middle.
static Point in_picture(float window_x, float window_y) {
  const app::Size window = app::window_size();
  const draw::Fit& fit = draw::fit();
  return {(window_x - window.width / 2.0) / fit.scale_x + draw::width() / 2.0,
          (window_y - window.height / 2.0) / fit.scale_y + draw::height() / 2.0};
}

static void take_typing(input::Snapshot& frame) {
  const std::size_t length = utf8::cut_length(typed, frame.typed.size() - 1);  // the rest waits for the next frame
  typed.copy(frame.typed.data(), length);
  typed.erase(0, length);
}

static void take_mouse(input::Snapshot& frame) {
  MouseButtons buttons = mouse_buttons;
  divide_changes(buttons, mouse_buttons);
  frame.mouse_down = buttons.down;
  frame.mouse_went_down = buttons.went_down;
  frame.mouse_went_up = buttons.went_up;
  const Point pointer = in_picture(frame.window_x, frame.window_y);
  frame.mouse_x = static_cast<float>(pointer.x);
  frame.mouse_y = static_cast<float>(pointer.y);
  gathered.wheel = 0;  // `frame` has its turns already
}

static void take_fingers(input::Snapshot& frame) {
  const app::Size window = app::window_size();
  for (std::size_t i = 0; i < fingers.size(); ++i) {
    divide_changes(frame.touches[i], gathered.touches[i]);
    const Point finger = in_picture(fingers[i].x * window.width, fingers[i].y * window.height);
    frame.touches[i].x = static_cast<float>(finger.x);
    frame.touches[i].y = static_cast<float>(finger.y);
  }
}

input::Snapshot platform::take_input() {
  input::Snapshot frame = gathered;
  divide_changes(frame, gathered);  // of the keys
  for (std::size_t i = 0; i < frame.pads.size(); ++i) divide_changes(frame.pads[i], gathered.pads[i]);
  take_typing(frame);
  take_mouse(frame);
  take_fingers(frame);

  const app::Size window = app::window_size();
  frame.focused = app::focused();
  frame.window_width = static_cast<std::uint16_t>(window.width);
  frame.window_height = static_cast<std::uint16_t>(window.height);
  return frame;
}
