/*
 * Enlarges pictures laid out for the usual screen size. `calc_fit` chooses the side to fill and
 * derives the scale from it, and the member functions turn layout places into screen places by
 * that scale. Both steps read the sizer's present size, so a fit must be made anew when that
 * changes.
 */
#include "frame/screen_fit.h"

#include "engine/draw.h"
#include "frame/screen.h"

// True if the picture becomes exactly as high as the screen, false if exactly as wide.
static bool is_as_high_as_screen(ScreenFit::Mode mode, bool screen_is_narrow) {
  switch (mode) {
    case ScreenFit::shows_all: return !screen_is_narrow;
    case ScreenFit::fills: return screen_is_narrow;
    case ScreenFit::fits_width: return false;
    case ScreenFit::fits_height: return true;
  }
  return true;
}

ScreenFit calc_fit(ScreenFit::Mode mode) {
  const double width = screensizer().actual_width, height = screensizer().actual_height;
  const bool is_narrow = width * screen_height < height * screen_width;  // compared with the usual shape
  if (is_as_high_as_screen(mode, is_narrow)) return {height / screen_height, ScreenFit::full_height};
  return {width / screen_width, ScreenFit::full_width};
}

void ScreenFit::fit_integer() {
  // A scale below 1 stays as it is: rounded down it would be 0, and the picture would vanish.
  if (fit_scale >= 1) fit_scale = std::floor(fit_scale);
  fit_aspect = neither;  // centres the picture in both directions
}

double ScreenFit::get_fit_x(double x) const {
  // Negative if the enlarged picture is wider than the screen, which cuts off both sides equally.
  const double left = fit_aspect == full_width ? 0 : (screensizer().actual_width - screen_width * fit_scale) / 2;
  return x * fit_scale + left;
}
double ScreenFit::get_fit_y(double y) const {
  const double top = fit_aspect == full_height ? 0 : (screensizer().actual_height - screen_height * fit_scale) / 2;
  return y * fit_scale + top;
}

void ScreenFit::draw_sprite_fit(Sprite sprite, double frame, double x, double y) const {
  draw::sprite(sprite, frame, get_fit_x(x), get_fit_y(y), {.scale_x = fit_scale, .scale_y = fit_scale});
}
