#include "menus/options/keyconfig.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "input/devices.h"
#include "input/icons.h"
#include "input/read.h"
#include "menus/big_television.h"
#include "menus/options/options.h"
#include "presentation/hud/tips.h"
#include "presentation/palette.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_keyconfig)

struct Row {
  bind::Name binding;
  const char* label;  // the first rows also have a picture of `spr_controlicons` before it
  bool may_be_empty = false;
};
static constexpr Row rows[] = {
    {bind::player_up, "control_up"},
    {bind::player_down, "control_down"},
    {bind::player_right, "control_right"},
    {bind::player_left, "control_left"},
    {bind::player_jump, "control_jump"},
    {bind::player_slap, "control_slap"},
    {bind::player_attack, "control_attack"},
    {bind::player_taunt, "control_taunt"},
    {bind::menu_start, "control_pause"},
    {bind::player_superjump, "control_superjump", true},
    {bind::player_groundpound, "control_groundpound", true},
    {bind::menu_up, "control_menu_up"},
    {bind::menu_down, "control_menu_down"},
    {bind::menu_right, "control_menu_right"},
    {bind::menu_left, "control_menu_left"},
    {bind::menu_select, "control_menu_confirm"},
    {bind::menu_back, "control_menu_back"},
    {bind::menu_quit, "control_menu_quit"},
    {bind::menu_delete, "control_menu_delete"},
};
constexpr int last_row = static_cast<int>(std::size(rows)) - 1;

qfn_input_key& obj_keyconfig::binding_of(int row) const {
  return qfn_input_get(rows[row].binding + (controller ? bind::pad_twin : 0));
}

void obj_keyconfig::step() {
  depth = -400;
  if (buffer > 0) --buffer;
  else if (!selecting) choose();
  else if (controller) wait_for_a_button();
  else wait_for_a_key();
}

// ---- Choosing ----------------------------------------------------------------------------------

void obj_keyconfig::choose() {
  scr_menu_getinput(*this);
  if (key_up2 || key_down2) sound_event_one_shot("event:/sfx/ui/step");
  key_select += key_down2 - key_up2;
  if (key_left2) key_select = -1;
  else if (key_right2) key_select = std::max(key_select, 0);
  key_select = std::clamp(key_select, -1, last_row);

  if (pressed(bind::menu_reset_binds)) reset();
  if (key_back || (key_jump && key_select == -1)) leave();
  else if (key_select == -1) return;
  else if (key_jump) selecting = true;
  else if (key_delete2) clear();
  sticks_free_ = !scr_checkanystick(player_device());
}

void obj_keyconfig::reset() {
  Ini& options = savesystem().ini_str_options;
  options.erase("Input");
  scr_initinput(options);
}

void obj_keyconfig::clear() {
  binding_of(key_select).actions.clear();
  selecting = rows[key_select].binding == bind::menu_select;  // without it nothing could be added again
}

static void say(const char* key) {
  auto* tip = create_transformation_tip(lang_get_value(key));
  tip->depth = -700;
  tip->alarms[obj_transfotip::leaves] = 100;
}

void obj_keyconfig::leave() {
  sound_event_one_shot("event:/sfx/ui/select");
  for (int row = 0; row <= last_row; ++row)
    if (!rows[row].may_be_empty && binding_of(row).actions.empty()) {
      key_select = row;
      return say("option_key_missing");
    }

  for (const Row& row : rows)
    qfn_input_ini_write(savesystem().ini_str_options, row.binding + (controller ? bind::pad_twin : 0));
  if (auto* menu = first<obj_option>()) menu->backbuffer = 2;  // this press is not for it
  say("option_controls_saved");
  destroy(*this);
}

// ---- Waiting for what is to be added -----------------------------------------------------------

void obj_keyconfig::wait_for_a_key() {
  const int key = input::last_key();
  if (input::any_pressed() && key != key::f1) add({.type = qfn_input_action::key, .value = key});
  else if (scr_checkanygamepad(player_device()) != -4) call_off();  // there may be no keyboard at all
}

void obj_keyconfig::call_off() {
  selecting = false;
  buffer = 5;
}

void obj_keyconfig::wait_for_a_button() {
  const int slot = player_device(), button = scr_checkanygamepad(slot);
  const auto [axis, side] = scr_check_joysticks(slot);
  if (input::pressed(key::escape)) {  // there may be no pad at all
    call_off();
  } else if (button == first_button + pad::select) {
    return;
  } else if (button != -4) {
    add({.type = qfn_input_action::button, .value = button});
  } else if (axis != -4 && sticks_free_) {
    add({.type = qfn_input_action::stick, .value = axis, .joystick_direction = side});
  }
  sticks_free_ |= axis == -4;
}

void obj_keyconfig::add(const qfn_input_action& action) {
  auto& actions = binding_of(key_select).actions;
  const bool known = std::any_of(actions.begin(), actions.end(), [&](auto& one) { return one.same(action); });
  if (!known) actions.push_back(action);
  call_off();
}

// ---- Drawing -----------------------------------------------------------------------------------

void obj_keyconfig::draw_row(int row, double y, const Box& glass) const {
  constexpr double gap = 12, picture = 60;
  const bool chosen = row == key_select;
  draw::pen = {.colour = entry_colour(chosen), .font = lang_get_font("bigfont")};
  if (row < spr_controlicons->frames)
    draw::sprite(in_his_looks(spr_controlicons), row, glass.left, y - 8, {.tint = draw::pen.colour});
  draw::text(glass.left + picture, y, lang_get_value(rows[row].label));
  const std::vector<input_icon> icons = qfn_get_icons(rows[row].binding + (controller ? bind::pad_twin : 0));
  double x = glass.right + gap;
  for (const input_icon& icon : icons) x -= icon.width() + gap;
  for (const input_icon& icon : icons) draw_icon(icon, std::exchange(x, x + icon.width() + gap), y);
}

void obj_keyconfig::draw_screen() {
  constexpr double pitch = 48, rows_below = 112;
  const Box glass = big_glass();
  const double top = glass.top + 52, bottom = glass.bottom - rows_below;
  draw::pen = {.colour = entry_colour(key_select == -1), .font = lang_get_font("bigfont")};
  draw::text(glass.left, glass.top + 4, lang_get_value("option_back"));

  const double all_but_last = std::floor((bottom - top) / pitch), furthest = last_row - all_but_last;
  select_visual += (std::clamp(key_select - std::floor(all_but_last / 2), 0.0, furthest) - select_visual) / 10;
  for (int row = 0; row <= last_row; ++row) {
    const double y = top + pitch * (row - select_visual);
    if (y > top - 8 && y < bottom + 8) draw_row(row, y, glass);
  }

  draw::pen = {.font = lang_get_font("creditsfont")};
  const IconText tip = scr_compile_icon_text(lang_get_value_newline("option_binding_tip"));
  scr_draw_text_arr(glass.left, glass.bottom + 4 - scr_text_arr_size(tip).y, tip);
  if (!selecting) return;
  draw::pen = {.colour = black, .alpha = 0.7};
  draw::rectangle(glass.left - 8, glass.top, glass.width() + 16, glass.height());
  take_centred_bigfont();
  draw::text((glass.left + glass.right) / 2.0, (glass.top + glass.bottom) / 2.0, lang_get_value("option_press_any"));
}
