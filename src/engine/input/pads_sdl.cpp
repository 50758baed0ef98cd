// Pads: which ones are connected, their buttons and axes, and rumble.

#include "engine/input/pads_sdl.h"

#include <algorithm>
#include <utility>

#include "engine/log.h"
#include "engine/platform.h"

namespace {
struct Pad {
  SDL_GameController* controller = nullptr;
  SDL_JoystickID id = -1;            // stays with the pad, while SDL's device numbers shift
  std::pair<double, double> rumble;  // the last that was sent: left and right, 0 to 1 each
  Uint32 rumble_sent = 0;            // when, in ms
};
std::array<Pad, pad::slots> pads;
}  // namespace

// ---- Connected pads ----------------------------------------------------------------------------

static int slot_of(SDL_JoystickID id) {
  for (int slot = 0; slot < pad::slots; ++slot)
    if (pads[slot].controller && pads[slot].id == id) return slot;
  return -1;
}

static void add_pad(int device, input::Snapshot& gathered) {
  if (!SDL_IsGameController(device)) {
    const char* name = SDL_JoystickNameForIndex(device);
    log_fault("no button layout is known for the joystick \"" + std::string(name ? name : "?") + "\"");
    return;
  }
  const bool is_known = slot_of(SDL_JoystickGetDeviceInstanceID(device)) >= 0;
  if (is_known) return;
  const auto slot = std::ranges::find(pads, nullptr, &Pad::controller);
  if (slot == pads.end()) return;
  SDL_GameController* controller = SDL_GameControllerOpen(device);
  if (!controller) return;
  *slot = {.controller = controller, .id = SDL_JoystickGetDeviceInstanceID(device)};
  gathered.pads[slot - pads.begin()] = {.connected = true};
}

static void remove_pad(int slot, input::Snapshot& gathered) {
  SDL_GameControllerClose(pads[slot].controller);
  pads[slot] = {};
  gathered.pads[slot] = {};
}

// ---- Buttons and axes --------------------------------------------------------------------------

constexpr int unused = -1;  // a button that the game does not know
constexpr int pad_buttons[SDL_CONTROLLER_BUTTON_MAX] = {  // in the order of SDL's buttons
    pad::face1, pad::face2, pad::face3, pad::face4, pad::select, /*guide*/ unused, pad::start, pad::stick_left,
    pad::stick_right, pad::shoulder_left, pad::shoulder_right, pad::up, pad::down, pad::left, pad::right,
    /*misc*/ unused, /*paddles*/ unused, unused, unused, unused, /*touchpad*/ unused,
};

static void set_button(input::PadState& state, int button, bool down) {
  const std::uint16_t bit = static_cast<std::uint16_t>(1 << button);
  const bool was_down = state.down & bit;
  if (was_down == down) return;
  state.down ^= bit;
  std::uint16_t& changes = down ? state.went_down : state.went_up;
  changes |= bit;
}

// The last two axes are the triggers, which count as buttons.
static void set_axis(input::PadState& state, int axis, int value) {
  const float part = std::max(value / 32767.f, -1.f);
  if (axis < pad::axes) {
    state.axis[axis] = part;
    return;
  }
  constexpr float goes_down = 0.35f, stays_down = 0.2f;  // apart, so that a half-held trigger does not flicker
  const int button = axis == SDL_CONTROLLER_AXIS_TRIGGERLEFT ? pad::trigger_left : pad::trigger_right;
  const bool is_held = state.down >> button & 1;
  set_button(state, button, part > (is_held ? stays_down : goes_down));
}

void take_pad_event(const SDL_Event& event, input::Snapshot& gathered) {
  if (event.type == SDL_JOYDEVICEADDED) return add_pad(event.jdevice.which, gathered);
  const int slot = slot_of(event.cdevice.which);  // all events of pads have it in the same place
  if (slot < 0) return;
  input::PadState& state = gathered.pads[slot];
  if (event.type == SDL_CONTROLLERDEVICEREMOVED) return remove_pad(slot, gathered);
  if (event.type == SDL_CONTROLLERAXISMOTION) return set_axis(state, event.caxis.axis, event.caxis.value);
  const int button = pad_buttons[event.cbutton.button];
  if (button != unused) set_button(state, button, event.type == SDL_CONTROLLERBUTTONDOWN);
}

// ---- Rumble and name ---------------------------------------------------------------------------

// Each order lasts for a moment and is renewed as long as needed, so that a pad stops if the game hangs.
void platform::rumble(int slot, double left, double right) {
  constexpr Uint32 lasts = 300, renewed_after = 150;  // ms
  Pad& pad = pads[slot];
  if (!pad.controller) return;
  const std::pair rumble{left, right};
  const Uint32 now = SDL_GetTicks();
  const bool is_still = left <= 0 && right <= 0, is_recent = now - pad.rumble_sent < renewed_after;
  if (rumble == pad.rumble && (is_still || is_recent)) return;
  pad.rumble = rumble;
  pad.rumble_sent = now;
  auto strength = [](double part) { return static_cast<Uint16>(std::clamp(part, 0.0, 1.0) * 0xFFFF); };
  SDL_GameControllerRumble(pad.controller, strength(left), strength(right), lasts);
}

std::string platform::pad_name(int slot) {
  const char* name = pads[slot].controller ? SDL_GameControllerName(pads[slot].controller) : nullptr;
  return name ? name : "";
}
