/*
 * Loads, reads and edits a set of keys in which each move has one key per player, and the second
 * player a pad button besides. One table ties a move's name in the options to three fields of
 * `global`; loading, the menu and saving all walk it. scr_initinput2 has to fill those fields
 * before scr_getinput2 can turn them, together with the stick, into the second player's Keys. The
 * menu changes the fields at once, but puts them into the options only when it is left through
 * BACK.
 */
#include "input/older_keys.h"

#include <numbers>

#include "devtools/console.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "input/icons.h"
#include "input/read.h"
#include "player/core/player.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_keyconfigOLD)

struct OlderKey {
  const char *name, *label;
  int InputSettings::*first, InputSettings::*second, InputSettings::*second_pad;
};
using Set = InputSettings;
static constexpr OlderKey older_keys[] = {
    {"up", "UP", &Set::key_up, &Set::key_upN, &Set::key_upCN},
    {"down", "DOWN", &Set::key_down, &Set::key_downN, &Set::key_downCN},
    {"right", "RIGHT", &Set::key_right, &Set::key_rightN, &Set::key_rightCN},
    {"left", "LEFT", &Set::key_left, &Set::key_leftN, &Set::key_leftCN},
    {"jump", "JUMP", &Set::key_jump, &Set::key_jumpN, &Set::key_jumpCN},
    {"slap", "GRAB", &Set::key_slap, &Set::key_slapN, &Set::key_slapCN},
    {"attack", "DASH", &Set::key_attack, &Set::key_attackN, &Set::key_attackCN},
    {"shoot", "SHOOT", &Set::key_shoot, &Set::key_shootN, &Set::key_shootCN},
    {"taunt", "TAUNT", &Set::key_taunt, &Set::key_tauntN, &Set::key_tauntCN},
    {"start", "PAUSE", &Set::key_start, &Set::key_startN, &Set::key_startCN},
    {"chainsaw", nullptr, &Set::key_chainsaw, &Set::key_chainsawN, &Set::key_chainsawCN},
};
// The chainsaw's row has no label, so it has to stay last and outside this count: draw_screen
// would pass its nullptr on as text.
constexpr int rows = 10;  // that the menu shows

void scr_initinput2(const Ini& options) {
  const InputSettings standard;
  const auto read = [&](int from, int to, const char* section, const char* key, int InputSettings::*value) {
    // The same member pointer picks the field to fill and, in `standard`, its default.
    global.*value = static_cast<int>(number_within(from, to, options, "saveData.ini", section, key, standard.*value));
  };
  for (const OlderKey& one : older_keys) {
    read(1, 255, "ControlsKeys", one.name, one.first);
    read(1, 255, "ControlsKeys2", one.name, one.second);
    read(first_button, first_axis - 1, "ControllerButton", one.name, one.second_pad);
  }
}

// ---- The second player -------------------------------------------------------------------------

void scr_getinput2(obj_player2& player) {
  // While the console is active, his keys and `stickpressed` keep the values of the last call.
  if (auto* console = first<obj_debugcontroller>(); console && console->active) return;
  const auto* devices = first<obj_inputAssigner>();
  const int slot = devices ? devices->player_input_device[1] : -2;
  input::set_dead_zone(slot, 0.4);
  const double x = input::pad_axis(slot, pad::left_x), y = input::pad_axis(slot, pad::left_y);

  // Any push above 0 holds; one above 0.5 also presses, unless the stick was already that far in
  // the last call. At x = 0.3, right is held but not pressed; at 0.7 it is pressed as well, but
  // only once.
  const auto read = [&](int& held, int& pressed, int key, std::initializer_list<int> buttons, double push = 0) {
    held = input::down(key) || push > 0;
    pressed = input::pressed(key) || (push > 0.5 && !player.stickpressed);
    for (int button : buttons) {
      held |= input::pad_down(slot, button - first_button);
      pressed |= input::pad_pressed(slot, button - first_button);
    }
  };
  // The lambda takes first_button off again, so it is added here to let the triggers share a list
  // with the stored buttons.
  constexpr int left_trigger = first_button + pad::trigger_left, right_trigger = first_button + pad::trigger_right;
  Keys& keys = player;
  read(keys.key_up, keys.key_up2, global.key_upN, {global.key_upCN}, -y);
  read(keys.key_down, keys.key_down2, global.key_downN, {global.key_downCN}, y);
  read(keys.key_right, keys.key_right2, global.key_rightN, {global.key_rightCN}, x);
  read(keys.key_left, keys.key_left2, global.key_leftN, {global.key_leftCN}, -x);
  // Left counts as -1, as in scr_getinput. Both fields were set anew above, so the sign cannot
  // flip back from call to call.
  keys.key_left *= -1, keys.key_left2 *= -1;
  // Jump is the other way round: key_jump2 is the hold and key_jump the press.
  read(keys.key_jump2, keys.key_jump, global.key_jumpN, {global.key_jumpCN});
  read(keys.key_slap, keys.key_slap2, global.key_slapN, {global.key_slapCN});
  read(keys.key_taunt, keys.key_taunt2, global.key_tauntN, {global.key_tauntCN});
  read(keys.key_attack, keys.key_attack2, global.key_attackN, {global.key_attackCN, right_trigger});
  read(keys.key_chainsaw, keys.key_chainsaw2, global.key_chainsawN, {global.key_chainsawCN, left_trigger});
  int start_held = 0;
  read(start_held, keys.key_start, global.key_startN, {global.key_startCN});

  // The axis is negative upwards, hence -y: 0 is right and 90 is up. A centred stick gives 0,
  // which is below the 5 degrees asked for next.
  const double upwards = std::atan2(-y, x) * 180 / std::numbers::pi;
  if (player.state == states::Sjumpprep && upwards >= 5 && upwards <= 175) keys.key_up = 1;
  // Has to come last, because the directions above compare with the previous call's value. The
  // flag is shared by the whole stick: rolled from right to up without falling back to half way,
  // it presses nothing new.
  keys.stickpressed = std::abs(x) > 0.5 || std::abs(y) > 0.5;
}

// ---- The menu ----------------------------------------------------------------------------------

void obj_keyconfigOLD::step() {
  // Needs a selected row: -1 stands for BACK and would index before the table.
  const auto key_of = [this]() -> int& {
    const OlderKey& row = older_keys[key_select];
    return global.*(player == 0 ? row.first : row.second);
  };
  // The new key gets a step to itself. Without the return, a key such as down or enter would also
  // move the selection or confirm it.
  if (selecting) {
    if (!input::any_pressed()) return;
    key_of() = input::last_key();
    selecting = false;
    return;
  }
  scr_getinput(*this);
  const int move = (key_down2 || input::pressed(key::down)) - (key_up2 || input::pressed(key::up));
  if (move != 0) sound_event_one_shot("event:/sfx/ui/step");
  // The ends do not wrap: down on row 9 gives 10, which becomes 9 again.
  key_select = std::clamp(key_select + move, -1, rows - 1);
  if (key_right2 || input::pressed(key::right)) player = 1;
  if (key_left2 || input::pressed(key::left)) player = 0;
  if (!key_jump && !input::pressed(key::enter)) return;
  // On a row, the following steps wait for its new key. On BACK, this one goes on to store the
  // keys and close the menu.
  selecting = key_select >= 0;
  if (selecting) return;

  sound_event_one_shot("event:/sfx/ui/select");
  Ini& options = savesystem().ini_str_options;
  for (int row = 0; row < rows; ++row) {
    options.set("ControlsKeys", older_keys[row].name, global.*older_keys[row].first);
    options.set("ControlsKeys2", older_keys[row].name, global.*older_keys[row].second);
  }
  destroy(*this);
}

void obj_keyconfigOLD::draw_screen() {
  const double middle = draw::width() / 2.0;
  draw::pen.colour = black;
  draw::rectangle(0, 0, draw::width(), draw::height());
  draw::pen.colour = white;
  draw::pen.font = lang_get_font("bigfont");
  if (player == 1) draw::text(middle - 200, 25, "PLAYER 2");
  draw::pen.alpha = key_select == -1 ? 1 : 0.5;
  draw::text(middle - 200, 50, "BACK");
  for (int row = 0; row < rows; ++row) {
    // Row 0 lies at 50, level with BACK, and row 9 at 500.
    const double y = 50 + 50 * row;
    draw::pen.alpha = key_select == row ? 1 : 0.5;
    if (row == 0 && player == 0)
      draw::sprite(spr_controlicons, 0, middle - 60, y, {.alpha = draw::pen.alpha});
    else
      draw::text(middle - 60, y, older_keys[row].label);
    const int code = global.*(player == 0 ? older_keys[row].first : older_keys[row].second);
    draw::text(middle + 100, y, scr_keyname(selecting && row == key_select ? -1 : code));
  }
}
