#include "input/devices.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/freeze.h"
#include "frame/languages.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"

DEFINE_KIND(obj_inputAssigner)

int player_device() {
  const auto* assigner = first<obj_inputAssigner>();
  return assigner ? assigner->player_input_device[0] : the_keyboard;
}
bool plays_with_pad() { return player_device() >= 0; }

void obj_inputAssigner::create() {
  persistent = true;
  depth = -1000;  // its notice covers everything
  for (int slot = 0; slot < pad::slots; ++slot) {
    if (!input::pad_connected(slot)) continue;
    player_input_device[0] = slot;
    device_selected[0] = true;
  }
}

void obj_inputAssigner::room_start() {
  if (current_room() != "Realtitlescreen") return;  // after the title, a press chooses the device anew
  player_input_device = {no_device, no_device};
  device_selected = {};
}

// ---- Choosing a device -------------------------------------------------------------------------

bool scr_anybutton_pressed(int slot) {
  for (int button = 0; button < pad::buttons; ++button)
    if (input::pad_pressed(slot, button)) return true;
  constexpr double half_way = 0.5;
  return std::abs(input::pad_axis(slot, pad::left_x)) > half_way ||
         std::abs(input::pad_axis(slot, pad::left_y)) > half_way;
}

// In `begin_step`, so that all code reads the new device in this frame.
void obj_inputAssigner::begin_step() {
  if (deactivated) return wait_for_a_device();
  int used = no_device;
  for (int slot = 0; slot < pad::slots; ++slot)
    if (scr_anybutton_pressed(slot)) used = slot;
  if (input::any_pressed()) used = the_keyboard;
  if (used != no_device) take_up(used);
  stop_if_a_pad_is_lost();
}

void obj_inputAssigner::take_up(int device) {
  if (device != player_input_device[0])
    for (int slot = 0; slot < pad::slots; ++slot) input::rumble(slot, 0, 0);
  player_input_device[0] = device;
  device_selected[0] = true;
  press_start = false;
}

void obj_inputAssigner::stop_if_a_pad_is_lost() {
  const auto is_lost = [](int device) { return device >= 0 && !input::pad_connected(device); };
  const auto lost = std::ranges::find_if(player_input_device, is_lost);
  if (lost == player_input_device.end()) return;
  *lost = no_device;
  device_to_reconnect = static_cast<int>(lost - player_input_device.begin());
  device_selected[device_to_reconnect] = false;

  deactivated = true;
  stopped = scr_pause_deactivate_objects(*this);
  // The notice covers menus, too: they must not take the press that answers it.
  for (Instance& one : all<Instance>())
    if (dynamic_cast<const PlayedInPause*>(&one)) {
      stopped.push_back(one);
      freeze(one);
    }
}

// The device with which a player answers the notice of a lost pad: the keyboard, whatever the slot, or the pad in this
// slot, or none yet.
static int scr_button_pressed(int slot) {
  if (input::pressed(key::enter) || input::pressed(global.key_jump) || input::pressed(global.key_jumpN))
    return the_keyboard;
  if (input::pad_down(slot, pad::face1) || input::pad_down(slot, pad::start)) return slot;
  return no_device;
}

void obj_inputAssigner::wait_for_a_device() {
  int found = no_device;
  for (int slot = 0; slot < pad::slots; ++slot) {
    const int used = scr_button_pressed(slot);
    const bool taken = std::ranges::count(player_input_device, used) > 0;
    if (used != no_device && !taken) found = used;
  }
  if (found == no_device) return;

  player_input_device[device_to_reconnect] = found;
  device_selected[device_to_reconnect] = true;
  deactivated = false;
  thaw(stopped);
  input::use_all();  // this press must not choose anything in the menu behind the notice
  upstairs.on_pad_back();
}

// ---- Rumble ------------------------------------------------------------------------------------

void GamepadSetVibration(int player, double left, double right, double decay) {
  if (auto* assigner = first<obj_inputAssigner>()) assigner->vibration[player] = {left, right, decay};
}

void obj_inputAssigner::end_step() {
  update_bindings_once();  // in every frame, or an old push of a stick would count as a press later
  if (!global.option_vibration) {  // the player may just have switched it off, while a pad still shakes
    for (int player = 0; player < players; ++player) input::rumble(player_input_device[player], 0, 0);
    return;
  }
  upstairs.rumble_for_players(*this);
  for (int player = 0; player < players; ++player) {
    Motors& motors = vibration[player];
    motors.left = std::max(motors.left * motors.decay, 0.0);
    motors.right = std::max(motors.right * motors.decay, 0.0);
    input::rumble(player_input_device[player], motors.left, motors.right);
  }
}

// ---- What it shows -----------------------------------------------------------------------------

void obj_inputAssigner::draw_screen() {
  if (deactivated) {
    draw::cover_screen(black);
    draw::pen = {.font = lang_get_font("smallfont"), .align_x = draw::Align::centre, .align_y = draw::Align::middle};
    draw::text(draw::width() / 2.0, draw::height() / 2.0, lang_get_value_newline("menu_controller_disconnected"));
  } else if (press_start) {
    draw::pen = {.font = lang_get_font("bigfont"), .align_x = draw::Align::centre};
    constexpr double prompt_y = 298;
    draw::text(draw::width() / 2.0, prompt_y, lang_get_value("keys_press_start"));
  }
}
