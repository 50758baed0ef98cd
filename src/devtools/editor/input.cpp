/*
 * Turns the state of the mouse and keyboard, or of one pad, into the same `EditorKeys`, so that
 * the rest of the editor need not ask which device is in use. The device is chosen anew at each
 * reading, before its keys are read. `keys` holds one frame, while `pending` gathers presses until
 * the controller takes them.
 */
#include "devtools/editor/input.h"

#include "engine/input.h"
#include "global.h"
#include "input/devices.h"

// Takes the device that was used last.
void EditorInput::choose_input_method() {
  const input::Snapshot& now = input::now();
  for (int slot = 0; slot < pad::slots; ++slot)
    if (scr_anybutton_pressed(slot)) input_method = slot;
  // Checked after the pads, so mouse and keyboard win if both are used in one frame; among pads,
  // the highest slot wins. Merely moving the mouse does not switch.
  if (input::any_pressed() || now.wheel || now.mouse_down) input_method = mouse_and_keys;
}

static EditorKeys keys_of_mouse_and_keyboard() {
  const input::Snapshot& now = input::now();
  // Opposite keys cancel out: A alone gives -1, D alone 1, and both together 0.
  const auto axis = [](int less, int more) -> double { return input::down(more) - input::down(less); };
  return {.key_undo = input::pressed('Z'),
          .key_redo = input::pressed('Y'),
          .key_save = input::pressed(key::f3),
          .key_load = input::pressed(key::f4),
          .key_zoom_out = now.wheel < 0,
          .key_zoom_in = now.wheel > 0,
          .key_place = (now.mouse_went_down & input::left_button) != 0,
          .key_place_held = (now.mouse_down & input::left_button) != 0,
          .key_delete = (now.mouse_went_down & input::right_button) != 0,
          .raxis_horizontal = axis('A', 'D'),
          .raxis_vertical = axis('W', 'S')};
}

static EditorKeys keys_of_pad(int slot) {  // a pad cannot save or load
  return {.key_undo = input::pad_pressed(slot, pad::shoulder_left),
          .key_redo = input::pad_pressed(slot, pad::shoulder_right),
          .key_zoom_out = input::pad_pressed(slot, pad::trigger_left),
          .key_zoom_in = input::pad_pressed(slot, pad::trigger_right),
          .key_place = input::pad_pressed(slot, pad::face1),
          .key_place_held = input::pad_down(slot, pad::face1),
          .key_delete = input::pad_pressed(slot, pad::face3),
          .laxis_horizontal = input::pad_axis(slot, pad::left_x),
          .laxis_vertical = input::pad_axis(slot, pad::left_y),
          .raxis_horizontal = input::pad_axis(slot, pad::right_x),
          .raxis_vertical = input::pad_axis(slot, pad::right_y)};
}

void EditorInput::editor_input_update() {
  // Returns with `keys` untouched, so the caller must have cleared them before, or old presses
  // would act again.
  if (global.console_active || !input::now().focused) return;
  const bool used_mouse = uses_mouse();
  choose_input_method();
  keys = uses_mouse() ? keys_of_mouse_and_keyboard() : keys_of_pad(input_method);
  if (uses_mouse() && !used_mouse) keys.key_place = keys.key_delete = false;  // the cursor is still at the pad's place
  // Added to what already waits, since a press made during a drag is gone from `keys` by the next
  // frame.
  pending.key_undo |= keys.key_undo;
  pending.key_redo |= keys.key_redo;
  pending.key_save |= keys.key_save;
  pending.key_load |= keys.key_load;
}
