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

static const TouchPiece& joystick_base() { return touch_pieces.back(); }  // the other pieces are buttons

// The joystick's measures in pixels. Those in the first group grow with its scale.
static constexpr struct {
  double beyond_base = 90, into_base = 19.675;  // how far around the base's edge a finger steers
  double middle = 30;                           // of the base
  double rest_of_knob = 9;                      // from the base's corner to that of a knob in its middle

  double raised = 10;       // by which the fields for up and down lie higher than the base
  double rim_of_knob = 90;  // from the knob's rest, while the finger is beside the base
} stick{};

// The buttons in the upper right corner, in pixels
static constexpr struct {
  double from_right;  // from the picture's right edge to the button's left side
  double width, height;
} esc_button{81, 82, 88}, debug_button{171, 89, 96};
static constexpr double corner_top = 4;

static bool a_finger_is_down() { return std::ranges::any_of(input::now().touches, &input::Touch::down); }

// The place of a control, moved into the picture if that has become too small for it
obj_touch::Area obj_touch::area(const TouchPiece& piece, const TouchPlaces& places) const {
  const double width = piece.sprite->width * scale_of(piece), height = piece.sprite->height * scale_of(piece);
  const auto inside = [](double place, double end) { return std::max(std::min(place, end), 0.0); };
  return {inside(places.*piece.x, draw::width() - width), inside(places.*piece.y, draw::height() - height), width,
          height};
}

// What a finger holds around the joystick. The directions reach far beyond its base, and a little into it:
//
//   up, left   | up   | up, right
//   left       |      | right
//   down, left | down | down, right
static unsigned directions_at(const obj_touch::Area& base, double scale, double at_x, double at_y) {
  const double beyond = stick.beyond_base * scale, rim = stick.into_base * scale;
  const double whole = base.width + 2 * beyond, side = rim + beyond;
  const double from_x = base.x - beyond, from_y = base.y - beyond;
  const struct {
    unsigned control;
    obj_touch::Area area;
  } parts[] = {
      {joystick, {from_x, from_y, whole, whole}},
      {up, {from_x, from_y - stick.raised, whole, side}},
      {down, {from_x, from_y - stick.raised + whole - side, whole, side}},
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
  for (const TouchPiece& piece : touch_pieces)
    for (const HeldKey& held : held_keys)
      if (held.key == piece.key) add_if_inside(held.control, area(piece, *this));
  const auto add_if_in_corner = [&](unsigned control, const auto& button) {
    add_if_inside(control, {draw::width() - button.from_right, corner_top, button.width, button.height});
  };
  add_if_in_corner(esc, esc_button);
  if (debugbutton) add_if_in_corner(debug, debug_button);
  return found | directions_at(area(joystick_base(), *this), joy_scale, at_x, at_y);
}

// Moves the knob, and returns the controls that fingers press now.
unsigned obj_touch::follow_fingers(bool typing) {
  knob_ = {};
  unsigned found = 0;
  for (std::size_t i = 0; i < fingers_.size(); ++i) {
    const input::Touch& finger = input::now().touches[i];
    fingers_[i] = finger.down && (finger.went_down || fingers_[i]);
    const bool drags_controls = vuskeditv2;
    if (!fingers_[i] || typing || drags_controls) continue;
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
  const int key = std::ranges::find(held_keys, control, &HeldKey::control)->key;
  const auto* button = std::ranges::find(touch_pieces, key, &TouchPiece::key);
  return input_icon{.sprite = button->sprite, .frame = skinselect, .scale = 1.1};
}

// The first touch shows the controls, and presses none of them.
void obj_touch::wait_for_a_finger() {
  visible = fingers_play = app::on_phone() || a_finger_is_down();
}

// Runs after that of obj_inputAssigner: a touch changes the device to the keyboard, and acts in the same frame.
void obj_touch::begin_step() {
  if (!visible) return wait_for_a_finger();
  const bool typing = global.console_active || input::open_question();
  input::show_keyboard(typing);

  const unsigned held_before = held_;
  held_ = follow_fingers(typing);
  const unsigned pressed = held_ & ~held_before;
  notice_device(pressed);
  switch_dash(pressed);
  hold(with_locked_dash(held_));
}

// Notes with what the player plays now. `pressed` are the controls that a finger has pressed in this frame.
void obj_touch::notice_device(unsigned pressed) {
  if (scr_checkanygamepad(player_device()) != no_button || scr_checkanystick(player_device())) isoncontroller = true;
  if (a_finger_is_down()) isoncontroller = false;
  if (auto* devices = first<obj_inputAssigner>(); devices && pressed) devices->take_up(the_keyboard);
  const bool real_key_pressed = input::any_pressed();  // the keys of the touch controls are held only afterwards
  if (input::touched()) fingers_play = true;
  else if (real_key_pressed || isoncontroller) fingers_play = false;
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
  for (const auto& row : held_bindings) qfn_input_get(row.binding).touch(controls & row.controls);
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

// ---- Drawing -----------------------------------------------------------------------------------

// The knob follows a finger on the joystick's base. If the finger is beside the base, the knob stays at the rim.
void obj_touch::move_knob(double at_x, double at_y) {
  const Area base = area(joystick_base(), *this);
  const auto follow = [this](double place, double side) {
    if (place < 0) return -stick.rim_of_knob;
    if (place > side) return stick.rim_of_knob;
    return place - stick.middle * joy_scale;
  };
  knob_ = {follow(at_x - base.x, base.width), follow(at_y - base.y, base.height)};
}

void obj_touch::draw_pieces(const TouchPlaces& places, int skin, Colour tint, double alpha) const {
  for (const TouchPiece& piece : touch_pieces) {
    const Area at = area(piece, places);
    const double scale = scale_of(piece);
    const draw::Look look{.scale_x = scale, .scale_y = scale, .tint = tint, .alpha = alpha};
    const double above_its_place = skinselect >= last_skin ? 27 : 0;  // the last skin's joystick has a taller picture
    if (piece.key)
      draw::sprite(piece.sprite, skin + input::down(piece.key), at.x, at.y, look);
    else
      draw::sprite(piece.sprite, joystick_skin(), at.x, at.y - above_its_place, look);
  }
}

int obj_touch::joystick_skin() const {
  constexpr int calm_skin = 0;
  return skinselect == first_skin && !global.panic ? calm_skin : skinselect;
}

void obj_touch::draw_screen() {
  if (!isoncontroller && !hidden_) {
    const double alpha = blending - offsetfancy;
    draw_pieces(*this, skinselect, white, alpha);
    const Area base = area(joystick_base(), *this);
    const double rest = stick.rest_of_knob * joy_scale;
    draw::sprite(spr_joystick, joystick_skin() + ((held_ & joystick) != 0), base.x + rest + knob_.x,
                 base.y + rest + knob_.y, {.scale_x = joy_scale, .scale_y = joy_scale, .alpha = alpha});
  }
  const auto draw_button = [this](Sprite sprite, int key, double from_right, double scale) {
    draw::sprite(sprite, input::down(key), draw::width() - from_right, corner_top,
                 {.scale_x = scale, .scale_y = scale, .alpha = blending});
  };
  draw_button(spr_esc_button, key::escape, esc_button.from_right, 2);
  if (debugbutton) draw_button(spr_f5_button, key::f2, debug_button.from_right, 2.45);
}
