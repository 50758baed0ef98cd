#pragma once
// How large the game's picture is, how it lies in the window, and what the player chose for both.
//
//   draw::text(screensizer().actual_width - 16, 8, "12:30");       a text at the picture's right edge
//   ScreenFit fit = calc_fit(1);  fit.draw_sprite_fit(spr_titlecard, 0, 32, 0);    a full-screen picture

#include "engine/app.h"
#include "engine/world.h"

struct obj_screensizer : Instance {
  KIND(obj_screensizer, Instance)

  double actual_width = screen_width, actual_height = screen_height;  // of the game picture and of the screen layer
  double camzoom = 1;        // size of the view, divided by that of the picture
  bool dirty = true;         // to be fitted at the end of this frame
  bool justupdated = false;  // fitted at the end of the last frame
  int aspect_ratio = 0;      // which table of resolutions: 16:9, 4:3

  void create() override;
  void room_start() override;
  void room_end() override;
  void begin_step() override;
  void step() override;
  void end_step() override;
  enum Alarms { window_centres = 0, size_applies = 2 };
  void alarm(int which) override;

 private:
  int disappearbuffer_ = 100;  // frames until the cursor hides
  app::Size fitted_window_;
  int fitted_scale_mode_ = 0;

  void rule_cursor();
  void fit();
};

// The only sizer. Makes it if there is none, as in a test.
obj_screensizer& screensizer();
void zoom_view(double size);  // at once: 0.5 shows half as much, twice as large

// ---- Options -----------------------------------------------------------------------------------

void get_options();  // reads the saved options into `global`, and adapts the window

void screen_apply_size();
void screen_apply_size_delayed();  // in the next frame
void screen_apply_fullscreen(int mode);  // 0 window, 1 full screen, 2 borderless
void screen_apply_vsync();

std::vector<app::Size> screen_resolutions(int table = 0);
int get_resolution_width(int index, int table = 0);
int get_resolution_height(int index, int table = 0);

bool should_force_vanillares();  // this room has the usual size, whatever the options say

// ---- Full-screen pictures that are laid out for the usual size ---------------------------------

struct ScreenFit {
  double fit_scale = 1;
  int fit_aspect = 0;  // 0 by width, 1 by height, -1 centred both ways

  void fit_integer();  // scales by a whole number, so that all pixels are equally large
  double get_fit_x(double x) const;
  double get_fit_y(double y) const;
  void draw_sprite_fit(Sprite sprite, double frame, double x, double y) const;
};
// Mode 0 shows the whole picture, 1 fills the screen, 2 fits the width, 3 fits the height.
ScreenFit calc_fit(int mode = 0);
