#pragma once
// How large the game's picture is, and how it lies in the window. The player's options decide both.
//
//   draw::text(screensizer().actual_width - 16, 8, "12:30");       a text at the picture's right edge

#include <vector>

#include "engine/app.h"
#include "engine/world.h"
#include "frame/marks.h"

enum class Aspect { wide, four_to_three };  // the shape of the window

struct obj_screensizer : Instance, NeverPaused {
  KIND(obj_screensizer, Instance)

  double actual_width = screen_width, actual_height = screen_height;  // of the game picture and of the screen layer
  double camzoom = 1;                  // size of the view, divided by that of the picture: see `zoom_view`
  Aspect aspect_ratio = Aspect::wide;  // which resolutions the options offer
  bool dirty = true;                   // the picture is to be fitted into the window at the end of this frame
  bool justupdated = false;            // the last frame has done so: what depends on the size is laid out anew

  void create() override;
  void room_start() override;
  void begin_step() override;
  void step() override;
  void end_step() override;
  enum Alarms { window_centres, size_applies };
  void alarm(int which) override;

 private:
  int disappearbuffer = 100;  // frames for which the cursor may still be seen after the start of the game
  app::Size fitted_window;    // the window's size when the picture was last fitted

  bool should_show_cursor() const;
  void update_cursor();
  void wait_for_focus();
  void fit();
};

// The only sizer. Makes it if there is none, as in a test.
obj_screensizer& screensizer();
void zoom_view(double size);  // sets the size of the view at once: 0.5 shows half as much, twice as large

// ---- The window --------------------------------------------------------------------------------

// These adapt the window to the options in `global`.
void screen_apply_size();
void screen_apply_size_delayed();        // in the next frame
void screen_apply_fullscreen(int mode);  // one of `windowmodes`
void screen_apply_vsync();

// The window's sizes among which the player chooses
std::vector<app::Size> screen_resolutions(Aspect aspect = Aspect::wide);
// The width and height at this place in the list, unless the options file sets them: see `screenmode_autores`.
int get_resolution_width(int index, Aspect aspect = Aspect::wide);
int get_resolution_height(int index, Aspect aspect = Aspect::wide);
