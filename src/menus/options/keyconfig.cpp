#include "menus/options/keyconfig.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "input/devices.h"
#include "input/icons.h"
#include "input/read.h"
#include "menus/menu_look.h"
#include "menus/options/options.h"
#include "presentation/hud/icon_text.h"
#include "presentation/palette.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_keyconfig)

struct BindingRow {
  bind::Name binding;
  const char* label = nullptr;  // nullptr: the frame of `spr_controlicons` with the row's number
  bool may_be_empty = false;
};
static constexpr BindingRow rows[] = {
    {bind::player_up}, {bind::player_down}, {bind::player_right}, {bind::player_left}, {bind::player_jump},
    {bind::player_slap}, {bind::player_attack}, {bind::player_taunt}, {bind::menu_start},
    {.binding = bind::player_superjump, .may_be_empty = true},
    {.binding = bind::player_groundpound, .may_be_empty = true},
    {bind::menu_up, "control_menu_up"}, {bind::menu_down, "control_menu_down"},
    {bind::menu_right, "control_menu_right"}, {bind::menu_left, "control_menu_left"},
    {bind::menu_select, "control_menu_confirm"}, {bind::menu_back, "control_menu_back"},
    {bind::menu_quit, "control_menu_quit"}, {bind::menu_delete, "control_menu_delete"},
};
constexpr int last_row = static_cast<int>(std::size(rows)) - 1;

// Each move has two bindings: one for the keyboard, and its twin for the pad.
static int binding_on(bool pad, const BindingRow& row) { return pad ? bind::on_pad(row.binding) : row.binding; }

std::vector<qfn_input_action>& obj_keyconfig::actions_of(int row) const {
  return qfn_input_get(binding_on(controller, rows[row])).actions;
}

void obj_keyconfig::step() {
  depth = -400;  // over the options
  if (addbuffer > 0) --addbuffer;
  else if (!selecting) choose();
  else if (controller) wait_for_a_button();
  else wait_for_a_key();
  select_visual += (std::max(key_select, 0) - select_visual) / 10;
}

// ---- Choosing ----------------------------------------------------------------------------------

void obj_keyconfig::choose() {
  scr_menu_getinput(*this);
  if (startbuffer > 0) {  // the press that opened this screen must not choose anything here
    --startbuffer;
    key_back = key_jump = 0;
  }
  move_selection();
  if (pressed(bind::menu_reset_binds)) restore_defaults();
  const bool on_a_row = key_select != back;
  if (key_back || (key_jump && !on_a_row)) return leave_if_complete();
  if (!on_a_row) return;
  if (key_jump) selecting = true;
  else if (key_delete2) clear_row();
}

void obj_keyconfig::move_selection() {
  if (key_up2 || key_down2) sound_event_one_shot("event:/sfx/ui/step");
  key_select += key_down2 - key_up2;
  if (key_left2) key_select = back;
  else if (key_right2) key_select = std::max(key_select, 0);
  key_select = std::clamp(key_select, back, last_row);
}

void obj_keyconfig::restore_defaults() {
  Ini& options = savesystem().ini_str_options;
  options.erase("Input");
  scr_initinput(options);
}

void obj_keyconfig::clear_row() {
  actions_of(key_select).clear();
  selecting = rows[key_select].binding == bind::menu_select;  // without "select" no key could be added again
}

bool obj_keyconfig::all_needed_are_bound() const {
  for (int row = 0; row <= last_row; ++row)
    if (!rows[row].may_be_empty && actions_of(row).empty()) return false;
  return true;
}

// Saves the bindings and closes the screen, unless a move that needs a key has none.
void obj_keyconfig::leave_if_complete() {
  sound_event_one_shot("event:/sfx/ui/select");
  if (!all_needed_are_bound()) return;
  for (const BindingRow& row : rows)
    qfn_input_ini_write(savesystem().ini_str_options, binding_on(controller, row));
  if (auto* menu = first<obj_option>()) menu->backbuffer = 2;  // the menu must not react to this press
  show_tip_over_options(lang_get_value("option_controls_saved"));
  destroy(*this);
}

// ---- Waiting for a key or a button -------------------------------------------------------------
// F1 and the pad's select reset all bindings, so they cannot be given to a move.

void obj_keyconfig::wait_for_a_key() {
  const int code = input::last_key();
  if (input::any_pressed() && code != key::f1) add({.type = qfn_input_action::key, .value = code});
  else if (scr_checkanygamepad(player_device()) != no_button) stop_waiting();  // the player may have no keyboard
}

void obj_keyconfig::wait_for_a_button() {
  if (input::pressed(key::escape)) return stop_waiting();  // the player may have no pad
  const int slot = player_device(), button = scr_checkanygamepad(slot);
  if (button == first_button + pad::select) return;
  if (button != no_button) return add({.type = qfn_input_action::button, .value = button});
  const auto [axis, side] = scr_check_joysticks(slot);
  if (axis != no_button) add({.type = qfn_input_action::stick, .value = axis, .joystick_direction = side});
}

void obj_keyconfig::add(const qfn_input_action& action) {
  auto& actions = actions_of(key_select);
  const bool known = std::any_of(actions.begin(), actions.end(), [&](auto& one) { return one.same(action); });
  if (!known) actions.push_back(action);
  stop_waiting();
}

void obj_keyconfig::stop_waiting() {
  selecting = false;
  addbuffer = 5;
}

// ---- Drawing -----------------------------------------------------------------------------------

static double right_edge() { return draw::width() - 32; }

void obj_keyconfig::draw_row(int row, double y) const {
  const double left = draw::width() / 2.0 - 60, right = right_edge();
  const Colour colour = entry_colour(row == key_select);
  double width_for_icons = right - left;
  if (rows[row].label) {
    const std::string& label = lang_get_value(rows[row].label);
    draw::pen = {.colour = colour, .font = lang_get_font("bigfont")};
    draw::text(left, y, label);
    width_for_icons -= draw::text_width(label);
  } else {
    draw::sprite(in_his_looks(spr_controlicons), row, left, y, {.tint = colour});
    width_for_icons -= spr_controlicons->width;
  }
  draw_icons(row, y, width_for_icons);
}

// Draws the keys of a row from right to left, smaller where long names would reach the label.
void obj_keyconfig::draw_icons(int row, double y, double width) const {
  constexpr double gap = 16;
  std::vector<input_icon> icons = qfn_get_icons(binding_on(controller, rows[row]));
  if (icons.empty()) return;
  double needed = 0;
  for (const input_icon& icon : icons) needed += icon.width() + gap;
  const double size = std::min(1.0, width / needed);
  double x = right_edge() + gap * size;
  std::ranges::reverse(icons);
  for (const input_icon& icon : icons) {
    x -= (icon.width() + gap) * size;
    draw_icon(icon, std::floor(x), y, entry_colour(row == key_select), size);
  }
}

void obj_keyconfig::draw_screen() {
  constexpr double top = 50, row_pitch = 50;
  draw::pen = {.colour = entry_colour(key_select == back), .font = lang_get_font("bigfont")};
  draw::text(draw::width() / 2.0 - 250, top, lang_get_value("option_back"));
  for (int row = 0; row <= last_row; ++row) draw_row(row, top + row_pitch * (row - select_visual));

  draw::pen = {.font = lang_get_font("creditsfont")};
  scr_draw_text_arr(32, draw::height() - 175, scr_compile_icon_text(lang_get_value_newline("option_binding_tip")));
  if (selecting) draw_prompt();
}

// Asks for a key or button, over the darkened list.
void obj_keyconfig::draw_prompt() const {
  draw::cover_screen(black, 0.5);
  take_centred_bigfont();
  draw::text(draw::width() / 2.0, draw::height() / 2.0, lang_get_value("option_press_any"));
}
