#pragma once
// The editor's input of a frame, from mouse and keyboard or from a pad.

// Keys pressed in this frame. Only `key_place_held` and the sticks tell what is still held.
struct EditorKeys {
  bool key_undo = false, key_redo = false, key_save = false, key_load = false;
  bool key_zoom_out = false, key_zoom_in = false, key_place = false, key_place_held = false, key_delete = false;
  double laxis_horizontal = 0, laxis_vertical = 0;  // the left stick, which moves the cursor
  double raxis_horizontal = 0, raxis_vertical = 0;  // the right stick or WASD, which move the view
};

struct EditorInput {
  EditorKeys keys;
  static constexpr int mouse_and_keys = -1;
  int input_method = mouse_and_keys;  // or a pad's slot
  bool uses_mouse() const { return input_method == mouse_and_keys; }

 protected:
  void editor_input_update();  // reads the keys of this frame
  EditorKeys pending;          // undo, redo, save and load, which wait for the end of a drag

 private:
  void choose_input_method();
};
