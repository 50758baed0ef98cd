#pragma once
// The figure that points at the chosen entry of the pause menu, and glides after it.

struct PauseCursor {
  double cursor_x = -1000, cursor_y = -1000;      // its distance from its rest beside the chosen entry
  double cursor_actualx = 0, cursor_actualy = 0;  // where that rest was when it was drawn last
  double cursor_index = 0;                        // the frame of its picture
  bool update_cursor = false;                     // another entry has been chosen since

  void bring_in_cursor();               // from above, when the menu opens
  void glide_cursor(bool to_its_rest);  // if not there, out of the picture
  void animate_cursor();
  void draw_cursor(double rest_x, double rest_y, double alpha);
};
