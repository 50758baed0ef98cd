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

// ---- What a finger holds -----------------------------------------------------------------------

enum Control : unsigned {  // a bit each
  jump = 1, grab = 2, taunt = 4, dash = 8,
  up = 16, right = 32, left = 64, down = 128, joystick = 256,  // a finger on the joystick can hold directions as well
  esc = 512, debug = 1024
};
struct HeldBinding {
  unsigned controls;  // each of them holds the binding
  bind::Name binding;
};
static constexpr HeldBinding held_bindings[] = {
    {jump, bind::player_jump},   {jump, bind::menu_select},    {grab, bind::player_slap},
    {grab, bind::menu_quit},     {grab | esc, bind::menu_back}, {taunt, bind::player_taunt},
    {taunt, bind::menu_delete},  {dash, bind::player_attack},  {up, bind::player_up},
    {up, bind::menu_up},         {right, bind::player_right},  {right, bind::menu_right},
    {left, bind::player_left},   {left, bind::menu_left},      {down, bind::player_down},
    {down, bind::menu_down},     {esc, bind::menu_start},
};
struct HeldKey {
  unsigned control;
  int key;
};
static constexpr HeldKey held_keys[] = {{jump, 'Z'}, {grab, 'X'}, {taunt, 'C'}, {dash, key::shift}, {up, key::up},
                                        {right, key::right}, {left, key::left}, {down, key::down}, {esc, key::escape},
                                        {debug, key::f2}};

// The control that a button is. The joystick is several: see `directions_at`.
static unsigned control_of(const TouchPiece& piece) {
  const auto* row = std::ranges::find(held_keys, piece.key, &HeldKey::key);
  return row == std::end(held_keys) ? 0 : row->control;
}

static bool a_finger_is_down() { return std::ranges::any_of(input::now().touches, &input::Touch::down); }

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
  const double whole = base.width + 2 * beyond, side = rim + beyond;
  const double from_x = base.x - beyond, from_y = base.y - beyond;
  const struct {
    unsigned control;
    obj_touch::Area area;
  } parts[] = {
      {joystick, {from_x, from_y, whole, whole}},
      {up, {from_x, from_y - raised, whole, side}},
      {down, {from_x, from_y - raised + whole - side, whole, side}},
      {left, {from_x, from_y, side, whole}},
      {right, {from_x + whole - side, from_y, side, whole}},
  };
  unsigned found = 0;
  for (const auto& part : parts)
    if (part.area.holds(at_x, at_y)) found |= part.control;
  return found;
}

unsigned obj_touch::controls_at(double at_x, double at_y) const {
  unsigned found = 0;
  const auto add_if_inside = [&](unsigned control, const Area& area) {
    if (area.holds(at_x, at_y)) found |= control;
  };
  for (const TouchPiece& piece : touch_pieces) add_if_inside(control_of(piece), area(piece, *this));
  add_if_inside(esc, esc_button.area());
  if (debugbutton) add_if_inside(debug, debug_button.area());
  return found | directions_at(area(joystick_base(), *this), joy_scale, at_x, at_y);
}

bool obj_touch::joystick_is_held() const { return held_ & joystick; }

// A finger presses controls until it is lifted, unless it came down before they showed, or other code has used up its
// press.
void obj_touch::note_fingers() {
  for (std::size_t i = 0; i < fingers_.size(); ++i) {
    const input::Touch& finger = input::now().touches[i];
    fingers_[i] = finger.down && (finger.went_down || fingers_[i]);
  }
}

// Moves the knob, and returns the controls that fingers press now.
unsigned obj_touch::follow_fingers() {
  unsigned found = 0;
  for (std::size_t i = 0; i < fingers_.size(); ++i) {
    if (!fingers_[i]) continue;
    const input::Touch& finger = input::now().touches[i];
    if (tap_anywhere_) found |= jump;
    if (film_) continue;
    const unsigned controls = controls_at(finger.x, finger.y);
    if (controls & joystick) move_knob(finger.x, finger.y);
    found |= controls;
  }
  return found;
}

std::optional<input_icon> obj_touch::icon_of(bind::Name binding) const {
  const auto* row = std::ranges::find(held_bindings, binding, &HeldBinding::binding);
  if (row == std::end(held_bindings)) return {};
  const unsigned control = 1u << std::countr_zero(row->controls);  // the first one if there are two
  switch (control) {
    case left: return input_icon{global.spr_joystick, 0};
    case right: return input_icon{global.spr_joystick, 1};
    case up: return input_icon{global.spr_joystick, 2};
    case down: return input_icon{global.spr_joystick, 3};
    case esc: return input_icon{.sprite = spr_esc_button, .scale = 0.7};
  }
  const auto* button = std::ranges::find(touch_pieces, control, control_of);
  return input_icon{.sprite = button->sprite, .frame = skinselect, .scale = 1.1};
}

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
  const unsigned held_before = held_;
  held_ = 0;
  knob_ = {};
  const bool fingers_do_something_else = typing || vuskeditv2;  // they type, or drag the controls to other places
  if (!fingers_do_something_else) held_ = follow_fingers();
  const unsigned pressed = held_ & ~held_before;
  notice_device(pressed);
  switch_dash(pressed);
  hold(with_locked_dash(held_));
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
  // Hold the keys after the bindings are updated. Otherwise a key that the player has given to another move does both.
  update_bindings_once();
  for (const auto& row : held_bindings) qfn_input_get(row.binding).put_finger(controls & row.controls);
  std::bitset<256> keys;
  for (const auto& row : held_keys) keys[row.key] = controls & row.control;
  input::hold_keys(keys);
}

// ---- Coming and going --------------------------------------------------------------------------

void obj_touch::create() {
  persistent = true;
  depth = -999;
  visible = false;
  load();
}

// Phones have little room for pictures. These two rooms need much of it, and none of the hub's pictures.
static void make_room_for_pictures() {
  if (!in_one_of({"kidsparty_1", "boss_zerodizaz"})) return;
  for (int page : draw::pages_of("hubgroup")) draw::release_page(page);
}

void obj_touch::room_start() {
  film_ = in_one_of({"Longintro"});
  tap_anywhere_ = in_one_of({"Longintro", "Creditsroom"});
  hidden_ = in_one_of({"Longintro", "Loadiingroom", "Creditsroom", "Johnresurrectionroom", "Endingroom"});
  if (visible) make_room_for_pictures();
}

void obj_touch::step() {
  if (skinselect > last_skin) skinselect = first_skin;
  fit_again();
  if (reset) put_back();
  reset = false;
  if (goback) leave_page();
  goback = false;
}
