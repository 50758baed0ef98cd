#pragma once
// Full-screen pictures, which are laid out for the usual size of the screen. Each is enlarged to the present size:
//
//   calc_fit(ScreenFit::fills).draw_sprite_fit(spr_titlecard, 0, 32, 0);

#include "engine/sprite.h"

struct ScreenFit {
  enum Mode { shows_all, fills, fits_width, fits_height };
  enum Filled { full_width, full_height, neither };

  double fit_scale = 1;
  Filled fit_aspect = full_width;  // what the picture fills of the screen. In all other directions it is centred

  void fit_integer();  // rounds a scale above 1 down, so that all pixels are equally large
  double get_fit_x(double x) const;
  double get_fit_y(double y) const;
  void draw_sprite_fit(Sprite sprite, double frame, double x, double y) const;
};
ScreenFit calc_fit(ScreenFit::Mode mode = ScreenFit::shows_all);
