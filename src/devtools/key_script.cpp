/*
 * Turns a script into snapshots of input and feeds them to the caller's `frame` until each step
 * has ended. play_keys splits the script at white space, read_step cuts a step at its sign, and
 * held_by builds one snapshot from the names between the plus signs. That snapshot stays the same
 * for the whole step. The game advances only through `frame`; between its calls, the end of the
 * step is checked against the frame count, the room or the player. A name that cannot be read
 * throws a std::runtime_error.
 */
#include "devtools/key_script.h"

#include <cctype>
#include <map>
#include <sstream>
#include <stdexcept>

#include "frame/utilities.h"
#include "player/core/player.h"

// ---- What a step holds -------------------------------------------------------------------------

static int key_named(const std::string& name) {
  // The names of actions stand for fixed keys: "jump" is Z here, whatever key the game has bound
  // to it.
  static const std::map<std::string, int> names = {
      {"none", 0},           {"left", key::left},     {"right", key::right},   {"up", key::up},
      {"down", key::down},   {"jump", 'Z'},           {"slap", 'X'},           {"attack", key::shift},
      {"taunt", 'C'},        {"enter", key::enter},   {"space", key::space},   {"start", key::escape},
      {"tab", key::tab},     {"home", key::home},     {"end", key::end},       {"backspace", key::backspace},
      {"comma", key::comma}, {"insert", key::insert}, {"delete", key::del},    {"f2", key::f2},
      {"f3", key::f3},       {"f4", key::f4},         {"f5", key::f5},         {"f8", key::f8},
  };
  if (auto known = names.find(name); known != names.end()) return known->second;
  // Capital letters and digits serve as their own key codes, so "A" gives 65. Small letters are
  // refused below.
  if (name.size() == 1 && ((name[0] >= 'A' && name[0] <= 'Z') || (name[0] >= '0' && name[0] <= '9'))) return name[0];
  // "num5" gives key::pad_0 + 5.
  if (name.size() == 4 && name.starts_with("num") && std::isdigit(name[3])) return key::pad_0 + name[3] - '0';
  throw std::runtime_error("there is no key \"" + name + "\"");
}

// Connects the pad and holds what is named: "pad", "pad:face1", "pad:stickleft".
static void hold_pad(const std::string& name, input::PadState& pad) {
  static const std::map<std::string, int> buttons = {
      {"pad:face1", pad::face1},                {"pad:face2", pad::face2},
      {"pad:face3", pad::face3},                {"pad:face4", pad::face4},
      {"pad:up", pad::up},                      {"pad:down", pad::down},
      {"pad:left", pad::left},                  {"pad:right", pad::right},
      {"pad:shoulderleft", pad::shoulder_left}, {"pad:shoulderright", pad::shoulder_right},
      {"pad:triggerleft", pad::trigger_left},   {"pad:dash", pad::trigger_right},
      {"pad:stickleft", pad::stick_left},       {"pad:stickright", pad::stick_right},
      {"pad:select", pad::select},              {"pad:start", pad::start},
  };
  struct Push {
    pad::Axis axis;
    float how_far;
  };
  static const std::map<std::string, Push> pushes = {
      {"pad:leanleft", {pad::left_x, -1}},  {"pad:leanright", {pad::left_x, 1}},
      {"pad:leanup", {pad::left_y, -1}},    {"pad:leandown", {pad::left_y, 1}},
      {"pad:lookleft", {pad::right_x, -1}}, {"pad:lookright", {pad::right_x, 1}},
      {"pad:lookup", {pad::right_y, -1}},   {"pad:lookdown", {pad::right_y, 1}},
  };
  // Set before any look-up, because plain "pad" connects the pad with nothing pressed.
  pad.connected = true;
  if (name == "pad") return;
  if (const auto push = pushes.find(name); push != pushes.end()) {
    // An axis holds one value, so of "pad:leanleft+pad:leanright" the later one counts.
    pad.axis[push->second.axis] = push->second.how_far;
    return;
  }
  const auto button = buttons.find(name);
  if (button == buttons.end()) throw std::runtime_error("a pad has no \"" + name + "\"");
  // The button's number is the place of its bit, so several names in a step add up.
  pad.down |= static_cast<std::uint16_t>(1 << button->second);
}

// Reads the place in a text like "touch:800,430" or "mouse:800,430".
static void read_place(const std::string& name, float& x, float& y) {
  // In "touch:800,430" the number begins at 6 and the comma is at 9, so the x is the three
  // characters "800" and the y is all that follows the comma.
  const std::size_t begin = name.find(':') + 1, comma = name.find(',');
  if (comma == name.npos) throw std::runtime_error("\"" + name + "\" names no place");
  x = static_cast<float>(whole_number(name.substr(begin, comma - begin)));
  y = static_cast<float>(whole_number(name.substr(comma + 1)));
}

// Each "touch:" in a step takes the first finger that is not down yet, so two of them make two
// fingers.
static void hold_finger(const std::string& name, input::Snapshot& held) {
  auto finger = std::find_if(held.touches.begin(), held.touches.end(), [](auto& touch) { return !touch.down; });
  if (finger == held.touches.end()) throw std::runtime_error("there are too many fingers for \"" + name + "\"");
  finger->down = true;
  read_place(name, finger->x, finger->y);
}

// A text cannot contain white space, a plus or one of `step_signs`, since the script has been
// split at these before. It must also be shorter than the array, which leaves at least one element
// behind it untouched.
static void type(std::string_view text, input::Snapshot& held) {
  if (text.size() >= held.typed.size()) throw std::runtime_error(concat("\"", text, "\" is too long for one frame"));
  std::ranges::copy(text, held.typed.begin());
}

static void move_mouse(const std::string& name, input::Snapshot& held) {
  read_place(name, held.mouse_x, held.mouse_y);
  held.window_x = held.mouse_x;
  held.window_y = held.mouse_y;
}

// A new snapshot knows nothing of the last place of the mouse. This has to come before the names
// are read, so that "mouse:" can still replace it.
static void leave_mouse_in_place(input::Snapshot& held) {
  const input::Snapshot& before = input::now();
  held.mouse_x = before.mouse_x;
  held.mouse_y = before.mouse_y;
  held.window_x = before.window_x;
  held.window_y = before.window_y;
}

static input::Snapshot held_by(const std::string& text) {
  input::Snapshot held;
  leave_mouse_in_place(held);
  std::istringstream names(text);
  // Without any names, as in "*60", the loop does not run and nothing is held. An empty name
  // between two plus signs reaches key_named, which throws.
  for (std::string name; std::getline(names, name, '+');) {
    // The prefixes are tested first, as whatever is left over is taken for a key.
    if (name.starts_with("pad")) hold_pad(name, held.pads[0]);
    else if (name.starts_with("touch:")) hold_finger(name, held);
    else if (name.starts_with("type:")) type(name.substr(name.find(':') + 1), held);
    else if (name.starts_with("mouse:")) move_mouse(name, held);
    else if (name == "click") held.mouse_down |= input::left_button;
    else if (name == "rightclick") held.mouse_down |= input::right_button;
    else if (name == "middleclick") held.mouse_down |= input::middle_button;
    else if (name == "wheelup") held.wheel = 1;
    else if (name == "wheeldown") held.wheel = -1;
    else held.down.set(static_cast<std::size_t>(key_named(name)));
  }
  held.down.reset(0);  // the key "none"
  return held;
}

// ---- How long a step lasts ---------------------------------------------------------------------

namespace {
struct Step {
  std::string keys;       // "right+attack"
  char sign = '*';        // one of `step_signs`: what ends the step
  std::string end = "1";  // what stands behind the sign: a number, a room or a state
};
}  // namespace

// Cuts at the first sign: "right+attack>2400" becomes "right+attack", '>' and "2400". Without a
// sign, the defaults of Step make it last one frame.
static Step read_step(const std::string& text) {
  const std::size_t keys_end = text.find_first_of(step_signs);
  if (keys_end == text.npos) return {text};
  return {text.substr(0, keys_end), text[keys_end], text.substr(keys_end + 1)};
}

static bool is_in_state(const obj_player1& player, const std::string& name) {
  if (name == "ground") return player.stands();
  const int state = states::named(name);
  // Thrown at the first check, so a misspelt state does not use up the whole wait.
  if (state < 0) throw std::runtime_error("there is no state \"" + name + "\"");
  return player.state == state;
}

// Covers the signs that need a player. '*' and a bare '@' are decided in play_keys and do not get
// here; a new sign in `step_signs` needs a case in one of the two.
static bool is_reached(const obj_player1& player, const Step& step) {
  switch (step.sign) {
    case '>': return player.x >= whole_number(step.end);  // as far right
    case '<': return player.x <= whole_number(step.end);  // as far left
    case '_': return player.y >= whole_number(step.end);  // as far down
    case '^': return player.y <= whole_number(step.end);  // as far up
    case '@': return current_room() == step.end;
    case '?': return is_in_state(player, step.end);
  }
  throw std::logic_error("a step of a script ends in a sign that nobody knows");
}

[[noreturn]] static void report_wait(const std::string& step) {
  std::string where = concat(step, " waits in vain in ", current_room().name());
  if (const auto* player = first<obj_player1>())
    where += concat(" at ", double{player->x}, ",", double{player->y}, ": ", states::name(player->state));
  throw std::runtime_error(where);
}

void play_keys(const std::string& script, const std::function<bool(const input::Snapshot&)>& frame) {
  // 1800 frames. The limit does not apply to '*', which may last longer.
  constexpr int patience = 30 * 60;  // frames
  std::istringstream steps(script);
  for (std::string text; steps >> text;) {
    const Step step = read_step(text);
    const input::Snapshot held = held_by(step.keys);
    // Kept from before the first frame, so that a bare '@' can tell when the room has changed.
    const Room began_in = current_room();

    const auto is_over = [&](int played) {
      if (step.sign == '*') return played == whole_number(step.end);  // frames
      if (step.sign == '@' && step.end.empty()) return current_room() != began_in;
      const auto* player = first<obj_player1>();
      // While there is no player the step goes on waiting, for instance until a room creates one.
      return player && is_reached(*player, step);
    };
    // The end is checked before the first frame: "right>2400" plays nothing if the player is
    // already at 2500, and "*0" plays nothing either.
    for (int played = 0; !is_over(played); ++played) {
      if (step.sign != '*' && played == patience) report_wait(text);
      // Ends the whole script, not just this step.
      if (!frame(held)) return;
    }
  }
}
