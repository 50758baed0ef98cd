// Keyboards, pads, fingers and the mouse. Events gather in one snapshot until a frame takes it, so a
// tap between two frames or during a hold is one press in the next frame.
#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/draw/letters.h"
#include "engine/files.h"
#include "engine/input/key_codes.h"
#include "engine/platform.h"
#include "engine/room.h"

namespace {

struct Pad {
  SDL_GameController* device = nullptr;
  SDL_JoystickID id = -1;  // stays with the pad, while SDL's device numbers shift
  double left = 0, right = 0;
  Uint32 rumble_sent = 0;  // when it was last sent, in ms
};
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
std::array<Pad, pad::slots> pads;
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

// ---- Pads --------------------------------------------------------------------------------------

// In the order of SDL's buttons; -1: the game does not know it
constexpr int pad_buttons[SDL_CONTROLLER_BUTTON_MAX] = {
    pad::face1, pad::face2, pad::face3, pad::face4, pad::select, -1 /* guide */, pad::start, pad::stick_left,
    pad::stick_right, pad::shoulder_left, pad::shoulder_right, pad::up, pad::down, pad::left, pad::right,
    -1, -1, -1, -1, -1, -1,
};

static int slot_of(SDL_JoystickID id) {
  for (int slot = 0; slot < pad::slots; ++slot)
    if (pads[slot].device && pads[slot].id == id) return slot;
  return -1;
}

static void pad_added(int device) {
  if (!SDL_IsGameController(device)) {
    const char* name = SDL_JoystickNameForIndex(device);
    log_line("no button layout is known for the joystick \"" + std::string(name ? name : "?") + "\"");
    return;
  }
  if (slot_of(SDL_JoystickGetDeviceInstanceID(device)) >= 0) return;
  auto free = std::find_if(pads.begin(), pads.end(), [](Pad& pad) { return !pad.device; });
  if (free == pads.end()) return;
  SDL_GameController* controller = SDL_GameControllerOpen(device);
  if (!controller) return;
  *free = {controller, SDL_JoystickGetDeviceInstanceID(device), 0, 0, 0};
  gathered.pads[free - pads.begin()] = {.connected = true};
}

static void pad_removed(int slot) {
  SDL_GameControllerClose(pads[slot].device);
  pads[slot] = {};
  gathered.pads[slot] = {};
}

static void pad_button(int slot, int button, bool down) {
  input::PadState& pad = gathered.pads[slot];
  const std::uint16_t bit = static_cast<std::uint16_t>(1 << button);
  if (bool(pad.down & bit) == down) return;
  pad.down ^= bit;
  std::uint16_t& changes = down ? pad.went_down : pad.went_up;
  changes |= bit;
}

static void pad_axis(int slot, int axis, int value) {
  const float part = std::max(value / 32767.f, -1.f);
  if (axis < pad::axes) {
    gathered.pads[slot].axis[axis] = part;
    return;
  }
  constexpr float goes_down = 0.35f, stays_down = 0.2f;  // apart, so that a half-held trigger does not flicker
  const int button = axis == SDL_CONTROLLER_AXIS_TRIGGERLEFT ? pad::trigger_left : pad::trigger_right;
  const bool held = gathered.pads[slot].down >> button & 1;
  pad_button(slot, button, part > (held ? stays_down : goes_down));
}

// Each order lasts for a moment and is renewed as long as needed, so that a pad stops if the game hangs.
void platform::rumble(int slot, double left, double right) {
  constexpr Uint32 lasts = 300, renewed_after = 150;  // ms
  Pad& pad = pads[slot];
  const Uint32 now = SDL_GetTicks();
  const bool same = pad.left == left && pad.right == right, still = left <= 0 && right <= 0;
  if (!pad.device || (same && (still || now - pad.rumble_sent < renewed_after))) return;
  pad.left = left;
  pad.right = right;
  pad.rumble_sent = now;
  auto strength = [](double part) { return static_cast<Uint16>(std::clamp(part, 0.0, 1.0) * 0xFFFF); };
  SDL_GameControllerRumble(pad.device, strength(left), strength(right), lasts);
}

std::string platform::pad_name(int slot) {
  const char* name = pads[slot].device ? SDL_GameControllerName(pads[slot].device) : nullptr;
  return name ? name : "";
}

// ---- Fingers and mouse -------------------------------------------------------------------------

static void finger_event(const SDL_TouchFingerEvent& event) {
  const SDL_TouchDeviceType device = SDL_GetTouchDeviceType(event.touchId);
  const bool is_touchpad = device == SDL_TOUCH_DEVICE_INDIRECT_RELATIVE || device == SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE;
  if (is_touchpad) return;
  auto finger = std::find_if(fingers.begin(), fingers.end(), [&](Finger& finger) {
    return finger.down && finger.screen == event.touchId && finger.id == event.fingerId;
  });
  if (finger == fingers.end()) {
    if (event.type != SDL_FINGERDOWN) return;
    finger = std::find_if(fingers.begin(), fingers.end(), [](Finger& finger) { return !finger.down; });
    if (finger == fingers.end()) return;
  }
  input::Touch& touch = gathered.touches[finger - fingers.begin()];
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
static void to_picture(float window_x, float window_y, float& x, float& y) {
  const app::Size window = app::window_size();
  const draw::Fit& fit = draw::fit();
  x = static_cast<float>((window_x - window.width / 2.0) / fit.scale_x + draw::width() / 2.0);
  y = static_cast<float>((window_y - window.height / 2.0) / fit.scale_y + draw::height() / 2.0);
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
    case SDL_CONTROLLERDEVICEREMOVED:
      if (int slot = slot_of(event.cdevice.which); slot >= 0) pad_removed(slot);
      return;
    case SDL_JOYDEVICEADDED: return pad_added(event.jdevice.which);
    case SDL_CONTROLLERBUTTONDOWN:
    case SDL_CONTROLLERBUTTONUP:
      if (int slot = slot_of(event.cbutton.which); slot >= 0 && pad_buttons[event.cbutton.button] >= 0)
        pad_button(slot, pad_buttons[event.cbutton.button], event.type == SDL_CONTROLLERBUTTONDOWN);
      return;
    case SDL_CONTROLLERAXISMOTION:
      if (int slot = slot_of(event.caxis.which); slot >= 0) pad_axis(slot, event.caxis.axis, event.caxis.value);
      return;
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

// Gives a frame its presses and releases, and keeps the rest for the next one. A key that was tapped since the last
// frame is down in this one and goes up in the next, so that neither a test for "down" nor one for "pressed" misses it.
template <class Of, class Bits>
static void hand_over(Of& rest, Of& frame, Bits Of::*down, Bits Of::*went_down, Bits Of::*went_up) {
  // `bits & ~others`, but for a bool, too
  auto without = [](Bits bits, Bits others) { return static_cast<Bits>(bits ^ (bits & others)); };
  const Bits tapped = without(frame.*went_down, frame.*down);  // pressed, and up again by now
  frame.*down |= tapped;
  frame.*went_up = without(frame.*went_up, tapped);
  rest.*went_down = {};
  rest.*went_up = tapped;
}

input::Snapshot platform::take_input() {
  const app::Size window = app::window_size();
  to_picture(gathered.window_x, gathered.window_y, gathered.mouse_x, gathered.mouse_y);
  for (std::size_t i = 0; i < fingers.size(); ++i)
    to_picture(fingers[i].x * window.width, fingers[i].y * window.height, gathered.touches[i].x, gathered.touches[i].y);
  gathered.focused = app::focused();
  gathered.window_width = static_cast<std::uint16_t>(window.width);
  gathered.window_height = static_cast<std::uint16_t>(window.height);

  // What does not fit waits for the next frame.
  const std::size_t length = draw::whole_letters(typed, gathered.typed.size() - 1);
  gathered.typed = {};
  typed.copy(gathered.typed.data(), length);
  typed.erase(0, length);

  using input::Snapshot, input::PadState, input::Touch;
  Snapshot taken = gathered;
  hand_over(gathered, taken, &Snapshot::down, &Snapshot::went_down, &Snapshot::went_up);
  hand_over(gathered, taken, &Snapshot::mouse_down, &Snapshot::mouse_went_down, &Snapshot::mouse_went_up);
  for (std::size_t i = 0; i < taken.pads.size(); ++i)
    hand_over(gathered.pads[i], taken.pads[i], &PadState::down, &PadState::went_down, &PadState::went_up);
  for (std::size_t i = 0; i < taken.touches.size(); ++i)
    hand_over(gathered.touches[i], taken.touches[i], &Touch::down, &Touch::went_down, &Touch::went_up);
  gathered.wheel = 0;
  return taken;
}
