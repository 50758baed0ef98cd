#include "presentation/scenery/layer_effects.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "frame/utilities.h"

static constexpr std::string_view never_wavy[] = {"Foreground_1", "Foreground_2", "Foreground_3", "Foreground_Ground1"};

static double seconds() { return frame_clock.ms() / 1000; }

// The height and the length of the waves change all the time, so that the movement does not repeat.
static LayerRow wavy_row(double y) {
  constexpr double height_lasts = 5, length_lasts = 8;  // seconds until they are the same again
  constexpr double longest = 256;                       // pixels from wave to wave
  const double height = Wave(0, 12, height_lasts, 0), narrow = 1 + Wave(0, 0.8, length_lasts, 0);
  return {.shift = height * std::sin(2 * std::numbers::pi * (y * narrow / longest + seconds()))};
}

void warbg_init() {
  if (current_room() == "rank_room") return;  // its pictures stay still
  for (Layer& layer : all_layers()) {
    if (!layer.background()) continue;
    const bool stays = std::ranges::count(never_wavy, layer.name) > 0;
    trace(stays ? "Excluding scripts to Background: " : "Adding script to Background: ", layer.name);
    if (!stays) layer.row_look = wavy_row;
  }
}

void warbg_stop() {
  for (Layer& layer : all_layers()) layer.row_look = nullptr;
}

Colour rainbow(double turn) {
  auto light = [&](double behind) {
    return static_cast<std::uint8_t>(std::lround(127.5 + 127.5 * std::sin(2 * std::numbers::pi * (turn + behind))));
  };
  return {light(0), light(1.0 / 3), light(2.0 / 3)};
}
LayerRow rainbow_row(double y) { return {.tint = rainbow(seconds() + y / screen_height)}; }
