#pragma once
// The editor's input of a frame, from mouse and keyboard or from a pad.

enum MouseButton { left_button = 1, right_button = 2, middle_button = 4 };  // as bits of the input's snapshot

struct EditorKeys {  // those pressed in this frame, but for `key_place_held`
  bool key_undo = false, key_redo = false, key_zoom_out = false, key_zoom_in = false;
  bool key_place = false, key_place_held = false, key_delete = false;
  bool key_save = false, key_load = false;
  // The left stick moves the cursor, the right one the view.
  double laxis_horizontal = 0, laxis_vertical = 0, raxis_horizontal = 0, raxis_vertical = 0;
};

struct EditorInput {
  EditorKeys keys;
  static constexpr int mouse_and_keys = -1;
  int input_method = mouse_and_keys;  // or a pad's slot
  bool uses_mouse() const { return input_method == mouse_and_keys; }

 protected:
  EditorKeys wanted_;  // undo, redo, save and load, which wait for the end of a drag
  void editor_input_update();  // reads the keys of this frame

 private:
  void choose_input_method();
};
