#include "input/touch.h"

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "input/read.h"
#include "sprites.h"

DEFINE_KIND(obj_touch)

void obj_touch::create() {
  persistent = true;
  depth = -999;
  visible = false;
  load();
}

// Phones have little memory: in a heavy room its pictures take the place of the hub's.
void obj_touch::room_start() {
  if (!visible || !room_facts().heavy) return;
  for (int page : draw::pages_of("hubgroup")) draw::release_page(page);
}

// Follows the picture's size, and does what the options' touch page has asked for.
void obj_touch::step() {
  if (skinselect > last_skin) skinselect = first_skin;
  if (draw::width() != fitted_width || draw::height() != fitted_height) fit_again();
  if (reset) put_back();
  reset = false;
  if (goback) leave_page();
  goback = false;
}

// ---- What a finger holds -----------------------------------------------------------------------

enum Control : unsigned {  // a bit each
  jump = 1, grab = 2, taunt = 4, dash = 8,
  up = 16, right = 32, left = 64, down = 128, joystick = 256,  // a finger on the joystick can hold directions as well
  esc = 512, debug = 1024
};

// What a finger on a control holds: bindings, and the key that the button shows
struct ControlRow {
  unsigned control;
  int key;
  std::initializer_list<bind::Name> bindings;
};
static constexpr ControlRow control_rows[] = {
    {jump, 'Z', {bind::player_jump, bind::menu_select}},
    {grab, 'X', {bind::player_slap, bind::menu_quit, bind::menu_back}},
    {taunt, 'C', {bind::player_taunt, bind::menu_delete}},
    {dash, key::shift, {bind::player_attack}},
    {up, key::up, {bind::player_up, bind::menu_up}},
    {right, key::right, {bind::player_right, bind::menu_right}},
    {left, key::left, {bind::player_left, bind::menu_left}},
    {down, key::down, {bind::player_down, bind::menu_down}},
    {esc, key::escape, {bind::menu_start, bind::menu_back}},
    {debug, key::f2, {}},
};

// The control that a button is. The joystick is several: see `directions_at`.
static unsigned control_of(const TouchPiece& piece) {
  const auto* row = std::ranges::find(control_rows, piece.key, &ControlRow::key);
  return row == std::end(control_rows) ? 0 : row->control;
}

std::optional<input_icon> obj_touch::icon_of(bind::Name binding) const {
  const auto holds_it = [binding](const ControlRow& row) { return std::ranges::count(row.bindings, binding) > 0; };
  const auto* row = std::ranges::find_if(control_rows, holds_it);
  if (row == std::end(control_rows)) return {};
  switch (row->control) {
    case left: return input_icon{global.spr_joystick, 0};
    case right: return input_icon{global.spr_joystick, 1};
    case up: return input_icon{global.spr_joystick, 2};
    case down: return input_icon{global.spr_joystick, 3};
    case esc: return input_icon{.sprite = spr_esc_button, .scale = 0.7};
  }
  const auto* button = std::ranges::find(touch_pieces, row->key, &TouchPiece::key);
  return input_icon{.sprite = button->sprite, .frame = skinselect, .scale = 1.1};
}

// What a finger holds around the joystick. The directions reach far beyond its base, and a little into it:
//
//   up, left   | up   | up, right
//   left       |      | right
//   down, left | down | down, right
static unsigned directions_at(const obj_touch::Area& base, double scale, double at_x, double at_y) {
  // Pixels at scale 1. What reaches into the base is a third of it on each side, so that a third is left in the middle.
  constexpr double reach_beyond = 90, reach_into = 19.675;
  constexpr double raised = 10;  // pixels by which up and down lie higher than the base, at any scale
  const double beyond = reach_beyond * scale, rim = reach_into * scale;
  const double length = base.width + 2 * beyond, breadth = rim + beyond;  // of the strip for each direction
  const double from_x = base.x - beyond, from_y = base.y - beyond;
  unsigned found = 0;
  const auto add = [&](unsigned control, const obj_touch::Area& area) {
    if (area.contains(at_x, at_y)) found |= control;
  };
  add(joystick, {from_x, from_y, length, length});
  add(up, {from_x, from_y - raised, length, breadth});
  add(down, {from_x, from_y - raised + length - breadth, length, breadth});
  add(left, {from_x, from_y, breadth, length});
  add(right, {from_x + length - breadth, from_y, breadth, length});
  return found;
}

unsigned obj_touch::controls_at(double at_x, double at_y) const {
  unsigned found = directions_at(area(joystick_base(), *this), joy_scale, at_x, at_y);
  for (const TouchPiece& piece : touch_pieces)
    if (area(piece, *this).contains(at_x, at_y)) found |= control_of(piece);
  if (esc_button.area().contains(at_x, at_y)) found |= esc;
  if (debugbutton && debug_button.area().contains(at_x, at_y)) found |= debug;
  return found;
}

// ---- Every frame -------------------------------------------------------------------------------

static bool a_finger_is_down() { return std::ranges::any_of(input::now().touches, &input::Touch::down); }

// The first touch shows the controls, and presses none of them.
void obj_touch::wait_for_a_finger() {
  visible = app::on_phone() || a_finger_is_down();
  fingers_play = visible;
}

// Runs after that of obj_inputAssigner: a touch changes the device to the keyboard, and acts in the same frame.
void obj_touch::begin_step() {
  if (!visible) return wait_for_a_finger();
  const bool typing = global.console_active || input::open_question();
  input::show_keyboard(typing);

  note_fingers();
  const unsigned held_before = held;
  held = 0;
  knob.reset();
  const bool fingers_do_something_else = typing || vuskeditv2;  // they type, or drag the controls to other places
  if (!fingers_do_something_else) follow_fingers();
  const unsigned pressed = held & ~held_before;
  notice_device(pressed);
  switch_dash(pressed);
  hold(with_locked_dash(held));
}

// A finger presses controls until it is lifted, unless it came down before they showed, or other code has used up its
// press. If a pad has hidden them, it only brings them back. The console's button works all the same.
void obj_touch::note_fingers() {
  const unsigned usable = isoncontroller ? debug : ~0u;
  for (std::size_t i = 0; i < fingers.size(); ++i) {
    const input::Touch& finger = input::now().touches[i];
    if (!finger.down) fingers[i] = 0;
    else if (finger.went_down) fingers[i] = usable;
  }
}

// Finds the controls that fingers press now, and how far the joystick's knob is pushed.
void obj_touch::follow_fingers() {
  const RoomFacts& room = room_facts();
  for (std::size_t i = 0; i < fingers.size(); ++i) {
    if (!fingers[i]) continue;
    const input::Touch& finger = input::now().touches[i];
    if (room.taps_jump) held |= jump;
    if (room.only_taps) continue;
    const unsigned controls = controls_at(finger.x, finger.y) & fingers[i];
    if (controls & joystick) move_knob(finger.x, finger.y);
    held |= controls;
  }
}

// Notes whether the player uses a pad, fingers or keys now. `pressed` are the controls that fingers have pressed in
// this frame.
void obj_touch::notice_device(unsigned pressed) {
  const int device = player_device();
  const bool uses_pad = scr_checkanygamepad(device) != no_button || scr_checkanystick(device);
  if (uses_pad) isoncontroller = true;
  if (a_finger_is_down()) isoncontroller = false;

  // The controls hold keys, so the game has to listen to the keyboard.
  if (auto* devices = first<obj_inputAssigner>(); devices && pressed) devices->take_up(the_keyboard);

  const bool uses_real_key = input::any_pressed();  // the keys of the touch controls are held only afterwards
  if (input::touched()) fingers_play = true;
  else if (uses_real_key || isoncontroller) fingers_play = false;
}

// With `shiftlock`, each press of the dash button switches running on or off.
void obj_touch::switch_dash(unsigned pressed) {
  if (!shiftlock) shiftheld = false;
  else if (pressed & dash) shiftheld = !shiftheld;
}

unsigned obj_touch::with_locked_dash(unsigned controls) const {
  if (!shiftlock) return controls;
  return shiftheld ? controls | dash : controls & ~dash;
}

// Holds the bindings and keys of these controls.
void obj_touch::hold(unsigned controls) {
  std::bitset<bind::count> bindings;
  std::bitset<256> keys;
  for (const ControlRow& row : control_rows) {
    if (!(controls & row.control)) continue;
    keys.set(row.key);
    for (const bind::Name binding : row.bindings) bindings.set(binding);
  }
  // Hold the keys after the bindings are updated. Otherwise a key that the player has given to another move does both.
  update_bindings_once();
  for (int i = 0; i < bind::count; ++i) qfn_input_get(i).put_finger(bindings[i]);
  input::hold_keys(keys);
}
