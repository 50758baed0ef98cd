#include "engine/input.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/platform.h"
#include "engine/utf8.h"

namespace input {

namespace {
struct State {
  Snapshot now;
  std::bitset<256> by_person;  // the keys that the person holds
  std::bitset<256> by_code;    // the keys of `hold_keys`
  std::array<double, pad::slots> dead_zones{};
  std::optional<Question> question;  // unset: none is open
  int questions = 0;                 // so far
  std::optional<Answer> answer;
} state;
}  // namespace

void reset() { state = {}; }

// ---- Text --------------------------------------------------------------------------------------

// Adds typed letters to a text. A backspace among them removes the last letter.
static void apply_typing(std::string& text, const char* typed) {
  for (; *typed; ++typed) {
    if (*typed != '\b') text += *typed;
    else if (!text.empty()) text.resize(utf8::cut_length(text, text.size() - 1));
  }
}

void show_keyboard(bool shown) { platform::show_keyboard(shown); }
void type_into(std::string& text) { apply_typing(text, state.now.typed.data()); }

int ask_text(std::string_view caption, std::string_view start) {
  ++state.questions;
  state.question = {state.questions, std::string(caption), std::string(start)};
  return state.questions;
}
const Question* open_question() { return state.question ? &*state.question : nullptr; }
std::optional<Answer> take_answer(int question) {
  if (!state.answer || state.answer->question != question) return {};
  return std::exchange(state.answer, std::nullopt);
}

// The open question gets the typing and the keys of the frame, and hides them from all other code.
static void feed_question() {
  Question& question = *state.question;
  Snapshot& now = state.now;
  apply_typing(question.text, now.typed.data());
  const bool confirmed = now.went_down[key::enter];
  if (confirmed || now.went_down[key::escape]) {
    state.answer = {question.number, confirmed, question.text};
    state.question.reset();
  }
  now.down = now.went_down = now.went_up = {};
  now.typed = {};
}

// ---- The frame's snapshot ----------------------------------------------------------------------

const Snapshot& now() { return state.now; }

static int turns = 0;  // snapshots so far. A `reset` keeps the number, as code remembers the last turn that it has seen
int turn() { return turns; }

void set(const Snapshot& snapshot) {
  ++turns;
  state.now = snapshot;
  state.by_person = snapshot.down;
  if (state.question) feed_question();
}

// Of several keys that go down in one frame, the one with the highest code counts.
static std::uint8_t newest_key(const std::bitset<256>& pressed, std::uint8_t before) {
  for (int key = 255; key > 0; --key)
    if (pressed[key]) return static_cast<std::uint8_t>(key);
  return before;
}
// Finds the presses and releases of the keys, a pad or a finger since the frame in which `before` was down.
template <class Device, class Bits>
static void find_changes(const Bits& before, Device& device) {
  const Bits changed = static_cast<Bits>(before ^ device.down);
  device.went_down = static_cast<Bits>(changed & device.down);
  device.went_up = static_cast<Bits>(changed & before);
}
void set_held(Snapshot held) {
  const Snapshot& before = state.now;
  find_changes(state.by_person, held);
  for (std::size_t i = 0; i < held.pads.size(); ++i) find_changes(before.pads[i].down, held.pads[i]);
  for (std::size_t i = 0; i < held.touches.size(); ++i) find_changes(before.touches[i].down, held.touches[i]);
  held.mouse_went_down = held.mouse_down & ~before.mouse_down;
  held.mouse_went_up = before.mouse_down & ~held.mouse_down;
  held.last_key = newest_key(held.went_down, before.last_key);
  set(held);
}

// ---- Keys --------------------------------------------------------------------------------------

bool down(int key) { return state.now.down[key]; }
bool pressed(int key) { return state.now.went_down[key]; }
bool released(int key) { return state.now.went_up[key]; }
bool any_pressed() { return state.now.went_down.any(); }
bool touched() {
  return std::ranges::any_of(state.now.touches, [](const Touch& finger) { return finger.went_down; });
}
int last_key() { return state.now.last_key; }
void use(int key) { state.now.went_down[key] = false; }
void use_all() {
  state.now.went_down = {};
  state.now.mouse_went_down = 0;
  for (PadState& pad : state.now.pads) pad.went_down = 0;
  for (Touch& touch : state.now.touches) touch.went_down = false;
}

// A key that the person and the code hold goes up when neither holds it any more.
void hold_keys(const std::bitset<256>& keys) {
  Snapshot& now = state.now;
  const std::bitset<256> before = state.by_code;
  state.by_code = keys;
  const std::bitset<256> pressed = keys & ~before & ~now.down, let_go = before & ~keys & ~now.down;
  now.down |= keys;
  now.went_down |= pressed;
  now.went_up = (now.went_up & ~keys) | let_go;
  now.last_key = newest_key(pressed, now.last_key);
}

// ---- Pads --------------------------------------------------------------------------------------

static bool is_slot(int slot) { return slot >= 0 && slot < pad::slots; }
static const PadState& pad_in(int slot) {
  static const PadState none;
  return is_slot(slot) ? state.now.pads[slot] : none;
}
bool pad_connected(int slot) { return pad_in(slot).connected; }
static bool has_button(int buttons, int button) { return buttons >> button & 1; }  // a bit for each
bool pad_down(int slot, int button) { return has_button(pad_in(slot).down, button); }
bool pad_pressed(int slot, int button) { return has_button(pad_in(slot).went_down, button); }
bool pad_released(int slot, int button) { return has_button(pad_in(slot).went_up, button); }
double pad_axis(int slot, pad::Axis axis) {
  if (!is_slot(slot)) return 0;
  const double value = pad_in(slot).axis[axis];
  return std::abs(value) < state.dead_zones[slot] ? 0 : value;
}
void set_dead_zone(int slot, double zone) {
  if (is_slot(slot)) state.dead_zones[slot] = zone;
}
void rumble(int slot, double left, double right) {
  if (is_slot(slot)) platform::rumble(slot, left, right);
}
std::string pad_name(int slot) { return pad_connected(slot) ? platform::pad_name(slot) : ""; }

}  // namespace input
