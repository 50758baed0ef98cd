// How large the game's picture is in a window of some size, and how far the window enlarges it.

#include "engine/draw.h"
#include "engine/input.h"
#include "engine/room.h"
#include "frame/room_facts.h"
#include "frame/screen.h"
#include "global.h"

// A length below 1 becomes 1, because picture_scale divides by the sides of the picture.
static int possible_side(double length) {
  return static_cast<int>(std::clamp<double>(std::floor(length), 1, draw::longest_side));
}
static app::Size possible_size(double width, double height) { return {possible_side(width), possible_side(height)}; }

// The size of the game's picture in a window. `screenmodes` tells what each mode makes of the wanted size.
static app::Size picture_size(app::Size window, app::Size wanted) {
  const double window_w = window.width, window_h = window.height, wanted_w = wanted.width, wanted_h = wanted.height;
  // Compares the two proportions by cross products. A window of 1920 by 800 against a wanted 960
  // by 540 gives 1036800 > 768000, so it is wider. FIT then keeps the height and widens the
  // picture to 1296 by 540; FILL keeps the width and cuts the height to 400.
  const bool window_is_wider = window_w * wanted_h > wanted_w * window_h;
  const auto as_high_as_wanted = [&] { return possible_size(window_w * wanted_h / window_h, wanted_h); };
  const auto as_wide_as_wanted = [&] { return possible_size(wanted_w, window_h * wanted_w / window_w); };
  switch (global.screenmode) {
    case screenmodes::FIT: return window_is_wider ? as_high_as_wanted() : as_wide_as_wanted();
    case screenmodes::FILL: return window_is_wider ? as_wide_as_wanted() : as_high_as_wanted();
    case screenmodes::SCALE:
      // The wanted size plays no part here. The divisor is above zero, since mend_options replaces
      // other values.
      return possible_size(window_w / global.screenmode_scale, window_h / global.screenmode_scale);
    default: return possible_size(wanted_w, wanted_h);
  }
}

// How much the picture is enlarged in the window
static draw::Fit picture_scale(app::Size window, app::Size picture) {
  const double x = static_cast<double>(window.width) / picture.width;
  const double y = static_cast<double>(window.height) / picture.height;
  const double smaller = std::min(x, y);
  const auto undistorted = [](double scale) { return draw::Fit{scale, scale}; };
  switch (global.scalemode) {
    // Rounds down, so 2.7 becomes 2. In a window smaller than the picture, 0.8 becomes 1 and the
    // picture overhangs.
    case scalemodes::INTEGER: return undistorted(std::max(std::floor(smaller), 1.0));
    case scalemodes::STRETCH: return {x, y};
    // In SCALE mode the picture was made smaller by this factor, so the same factor fills the
    // window again.
    case scalemodes::NONE: return undistorted(global.screenmode == screenmodes::SCALE ? global.screenmode_scale : 1);
    default: return undistorted(smaller);
  }
}

static app::Size picture_in(app::Size window) {
  // While the options are open, even such a room follows the chosen size.
  if (room_facts().usual_size && !global.options_open) return {screen_width, screen_height};
  const app::Size wanted{global.screenmode_w == room_size ? room_width() : global.screenmode_w,
                         global.screenmode_h == room_size ? room_height() : global.screenmode_h};
  return picture_size(window, wanted);
}

static draw::Fit fit_of(app::Size window, app::Size picture) {
  draw::Fit fit = picture_scale(window, picture);
  // Whole factors in both directions need no smoothing, whatever the texture filter says.
  const bool is_sharp = fit.scale_x == std::floor(fit.scale_x) && fit.scale_y == std::floor(fit.scale_y);
  fit.smooth = global.option_texfilter && !is_sharp;
  return fit;
}

void obj_screensizer::fit() {
  dirty = false;
  const app::Size window{input::now().window_width, input::now().window_height};
  // The picture comes before the fit, which is the ratio of window to picture.
  const app::Size picture = picture_in(window);
  actual_width = picture.width;
  actual_height = picture.height;
  draw::resize(picture.width, picture.height);
  zoom_view(camzoom);
  draw::set_fit(fit_of(window, picture));

  fitted_window = window;
  justupdated = true;
}
