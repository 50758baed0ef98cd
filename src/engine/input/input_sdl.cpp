// Keyboards, fingers and the mouse, and the snapshot of all devices. Events gather in it until a frame takes it, so a
// tap between two frames or during a hold is one press in the next frame.

#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input/key_codes.h"
#include "engine/input/pads_sdl.h"
#include "engine/platform.h"
#include "engine/room.h"
#include "engine/utf8.h"

namespace {

struct Finger {
  SDL_TouchID screen = 0;
  SDL_FingerID id = 0;
  bool down = false;
  float x = 0, y = 0;  // 0 to 1 across the window
};

input::Snapshot gathered;
std::string typed;
// The code that the key at each place of the keyboard holds down. The layout may change before the key
// comes up, and two keys may hold one code, such as both Shifts.
std::array<std::uint8_t, SDL_NUM_SCANCODES> held_at;
std::array<Finger, 4> fingers;

}  // namespace

// ---- Keys --------------------------------------------------------------------------------------

static void key_pressed(const SDL_KeyboardEvent& event) {
  const auto code = static_cast<std::uint8_t>(code_of(event.keysym));
  if (code == key::backspace) typed += '\b';  // also when the key repeats
  held_at[event.keysym.scancode] = code;
  if (!code || event.repeat || gathered.down[code]) return;
  gathered.down[code] = gathered.went_down[code] = true;
  gathered.last_key = code;
}

static void key_released(const SDL_KeyboardEvent& event) {
  const std::uint8_t code = held_at[event.keysym.scancode];
  held_at[event.keysym.scancode] = 0;
  const bool is_still_held = std::ranges::count(held_at, code);  // such as by the other Shift
  if (!code || is_still_held || !gathered.down[code]) return;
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

// The finger that an event is about. One that has just come down takes the place of one that is up. nullptr if there is
// none, or if more fingers are down than the game follows.
static Finger* finger_of(const SDL_TouchFingerEvent& event) {
  const auto is_it = [&](const Finger& one) {
    return one.down && one.screen == event.touchId && one.id == event.fingerId;
  };
  const auto is_up = [](const Finger& one) { return !one.down; };
  auto found = std::ranges::find_if(fingers, is_it);
  if (found == fingers.end() && event.type == SDL_FINGERDOWN) found = std::ranges::find_if(fingers, is_up);
  return found == fingers.end() ? nullptr : &*found;
}

static void finger_event(const SDL_TouchFingerEvent& event) {
  const SDL_TouchDeviceType device = SDL_GetTouchDeviceType(event.touchId);
  const bool is_touchpad = device == SDL_TOUCH_DEVICE_INDIRECT_RELATIVE || device == SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE;
  if (is_touchpad) return;
  Finger* finger = finger_of(event);
  if (!finger) return;
  input::Touch& touch = gathered.touches[finger - fingers.data()];
  *finger = {event.touchId, event.fingerId, event.type != SDL_FINGERUP, event.x, event.y};
  touch.down = finger->down;
  touch.went_down |= event.type == SDL_FINGERDOWN;
  touch.went_up |= event.type == SDL_FINGERUP;
}

static void mouse_button(const SDL_MouseButtonEvent& event) {
  std::uint8_t bit = 0;
  switch (event.button) {
    case SDL_BUTTON_LEFT: bit = 1; break;
    case SDL_BUTTON_RIGHT: bit = 2; break;
    case SDL_BUTTON_MIDDLE: bit = 4; break;
    default: return;
  }
  if (event.type == SDL_MOUSEBUTTONDOWN) {
    gathered.mouse_down |= bit;
    gathered.mouse_went_down |= bit;
  } else {
    gathered.mouse_down &= ~bit;
    gathered.mouse_went_up |= bit;
  }
}

// Turns a place in the window into one in the picture, which is fitted into its middle.
static Point in_picture(float window_x, float window_y) {
  const app::Size window = app::window_size();
  const draw::Fit& fit = draw::fit();
  return {(window_x - window.width / 2.0) / fit.scale_x + draw::width() / 2.0,
          (window_y - window.height / 2.0) / fit.scale_y + draw::height() / 2.0};
}

// ---- Events ------------------------------------------------------------------------------------

static void release_all() {
  held_at = {};
  gathered.went_up |= gathered.down;
  gathered.down.reset();
  gathered.mouse_went_up |= gathered.mouse_down;
  gathered.mouse_down = 0;
  for (std::size_t i = 0; i < fingers.size(); ++i) {
    fingers[i].down = false;
    gathered.touches[i].went_up |= gathered.touches[i].down;
    gathered.touches[i].down = false;
  }
}

static void take(const SDL_Event& event) {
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
    case SDL_MOUSEBUTTONUP: return mouse_button(event.button);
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
  while (SDL_PollEvent(&event)) take(event);
}

// What a snapshot says of the keys, the buttons of a pad or the mouse, or a finger: a bit for each, or a bool
template <class Bits>
struct Presses {
  Bits &down, &went_down, &went_up;
};
template <class Device>
static auto presses(Device& device) {
  return Presses<decltype(device.down)>{device.down, device.went_down, device.went_up};
}
static Presses<std::uint8_t> mouse_presses(input::Snapshot& input) {
  return {input.mouse_down, input.mouse_went_down, input.mouse_went_up};
}

// Gives a frame the presses and releases that were gathered, and keeps the rest for the next frame. A key that was
// tapped since the last frame is down in this one and goes up in the next, so that neither a test for "down" nor one
// for "pressed" misses it.
template <class Bits>
static void hand_over(Presses<Bits> gathered, Presses<Bits> frame) {
  // `bits & ~others`, written so that it works for a bool, too
  auto without = [](Bits bits, Bits others) { return static_cast<Bits>(bits ^ (bits & others)); };
  const Bits tapped = without(frame.went_down, frame.down);  // pressed, and up again by now
  frame.down |= tapped;
  frame.went_up = without(frame.went_up, tapped);
  gathered.went_down = {};
  gathered.went_up = tapped;
}

static void update_places() {
  const Point mouse = in_picture(gathered.window_x, gathered.window_y);
  gathered.mouse_x = static_cast<float>(mouse.x);
  gathered.mouse_y = static_cast<float>(mouse.y);
  const app::Size window = app::window_size();
  for (std::size_t i = 0; i < fingers.size(); ++i) {
    const Point finger = in_picture(fingers[i].x * window.width, fingers[i].y * window.height);
    gathered.touches[i].x = static_cast<float>(finger.x);
    gathered.touches[i].y = static_cast<float>(finger.y);
  }
}

input::Snapshot platform::take_input() {
  update_places();
  const app::Size window = app::window_size();
  gathered.focused = app::focused();
  gathered.window_width = static_cast<std::uint16_t>(window.width);
  gathered.window_height = static_cast<std::uint16_t>(window.height);

  // What does not fit waits for the next frame.
  const std::size_t length = utf8::whole_letters(typed, gathered.typed.size() - 1);
  gathered.typed = {};
  typed.copy(gathered.typed.data(), length);
  typed.erase(0, length);

  input::Snapshot taken = gathered;
  hand_over(presses(gathered), presses(taken));
  hand_over(mouse_presses(gathered), mouse_presses(taken));
  for (std::size_t i = 0; i < taken.pads.size(); ++i) hand_over(presses(gathered.pads[i]), presses(taken.pads[i]));
  for (std::size_t i = 0; i < taken.touches.size(); ++i)
    hand_over(presses(gathered.touches[i]), presses(taken.touches[i]));
  gathered.wheel = 0;
  return taken;
}
