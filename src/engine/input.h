#pragma once
// Input: one snapshot a frame, filled alike by a person, a replay and a test.
//
//   if (input::pressed(key::f5)) ...       went down since the last frame
//   input::use(key::enter);                code that runs later in the frame does not see that press

#include <array>
#include <bitset>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/numbers.h"

// Codes of keys. A letter or digit has the code of its character, 'A' or '1'; letters go by the print on the key. Both
// Shift keys have one code, and so do both Control and both Alt keys. The number pad's digits begin at `pad_0`.
namespace key {
inline constexpr int backspace = 8, tab = 9, enter = 13, shift = 16, control = 17, alt = 18, pause = 19,
                     escape = 27, space = 32, page_up = 33, page_down = 34, end = 35, home = 36, left = 37,
                     up = 38, right = 39, down = 40, print = 44, insert = 45, del = 46, super_left = 91,
                     super_right = 92, pad_0 = 96, f1 = 112, f2 = 113, f3 = 114, f4 = 115, f5 = 116, f8 = 119,
                     f12 = 123, comma = 188;
}

// Buttons of a game pad by their place: face 1 is the lower one on every make.
namespace pad {
inline constexpr int face1 = 0, face2 = 1, face3 = 2, face4 = 3, shoulder_left = 4, shoulder_right = 5,
                     trigger_left = 6, trigger_right = 7, select = 8, start = 9, stick_left = 10,
                     stick_right = 11, up = 12, down = 13, left = 14, right = 15;
inline constexpr int buttons = 16, slots = 8;
enum Axis { left_x, left_y, right_x, right_y, axes };
}  // namespace pad

namespace input {

struct PadState {
  bool connected = false;
  std::uint16_t down = 0, went_down = 0, went_up = 0;  // a bit for each button
  std::array<float, pad::axes> axis{};                 // -1 to 1, right and down positive
  bool operator==(const PadState&) const = default;
};

struct Touch {
  bool down = false, went_down = false, went_up = false;
  float x = 0, y = 0;  // in picture pixels
  bool operator==(const Touch&) const = default;
};

enum MouseButton { left_button = 1, right_button = 2, middle_button = 4 };  // bits of a Snapshot

// All input of one frame. A key that was tapped between two frames is down for one frame, and goes up in the next.
struct Snapshot {
  std::bitset<256> down, went_down, went_up;  // a bit for each code of a key
  std::uint8_t last_key = 0;  // the last that went down, also in earlier frames
  std::array<PadState, pad::slots> pads;
  std::array<Touch, 4> touches;
  std::uint8_t mouse_down = 0, mouse_went_down = 0, mouse_went_up = 0;  // bits of MouseButton
  float mouse_x = 0, mouse_y = 0;                                       // in picture pixels
  float window_x = 0, window_y = 0;                                     // in window pixels
  std::int8_t wheel = 0;                                                // up is positive
  std::array<char, 32> typed{};  // UTF-8, closed by a zero; '\b' takes the last letter back
  // Rules that depend on the window read it here, so that a replay in another window is the same run.
  bool focused = true;
  std::uint16_t window_width = screen_width, window_height = screen_height;
  bool operator==(const Snapshot&) const = default;
};

// The snapshot of this frame. The main loop, a replay and a test set it before the frame begins.
const Snapshot& now();
void set(const Snapshot& snapshot);
void set_held(Snapshot held);  // takes what is down, and finds presses and releases by the last frame
int turn();                    // counts snapshots: the number stays the same throughout a frame
void use_all();                // hides every press of this frame from code that runs later

// Keys
bool down(int key);
bool pressed(int key);
bool released(int key);
bool any_pressed();
int last_key();
void use(int key);  // hides the press from code that runs later in the frame
// Holds these keys down for this frame, beside those that the person holds. Call it once in each frame, with all of
// them: a key that is no longer named goes up.
void hold_keys(const std::bitset<256>& keys);

// Pads
bool pad_connected(int slot);
bool pad_down(int slot, int button);
bool pad_pressed(int slot, int button);
bool pad_released(int slot, int button);
double pad_axis(int slot, pad::Axis axis);  // 0 inside the dead zone
void set_dead_zone(int slot, double zone);
void rumble(int slot, double left, double right);  // 0 to 1 each; ends by itself unless it is asked for again
std::string pad_name(int slot);

bool touched();                     // a finger has come down anywhere on the screen
void show_keyboard(bool shown);     // the system's keyboard on the screen of a phone
void type_into(std::string& text);  // adds this frame's typing; a backspace removes a letter

// Asks the player for a text, and returns the question's number, for `take_answer` in a later frame. While the question
// is open, keys and typed text go only to it: Enter confirms, Escape cancels. The code that asks has to draw it.
int ask_text(std::string_view caption, std::string_view start);
struct Question {
  int number = 0;
  std::string caption, text;
};
const Question* open_question();
struct Answer {
  int question;
  bool confirmed;
  std::string text;
};
std::optional<Answer> take_answer(int question);

void reset();  // as at the start of the program: nothing held, typed or asked

}  // namespace input
