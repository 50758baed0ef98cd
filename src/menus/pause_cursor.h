#pragma once
// The figure that points at the chosen entry of the pause menu, and glides after it.

struct PauseCursor {
  bool update_cursor = false;  // another entry has been chosen since the figure was drawn

  void bring_in_cursor();                // from above, when the menu opens
  void glide_cursor(bool menu_is_open);  // to the chosen entry, or out of the picture
  void animate_cursor();
  void draw_cursor(double rest_x, double rest_y, double alpha);

 private:
  double cursor_x = -1000, cursor_y = -1000;      // distance from its resting place beside the chosen entry
  double cursor_actualx = 0, cursor_actualy = 0;  // that resting place when the figure was drawn last
  double cursor_index = 0;                        // the frame of its picture
};
