#include "frame/options.h"

#include <algorithm>
#include <type_traits>

#include "engine/draw.h"
#include "frame/savesystem.h"
#include "frame/screen.h"
#include "global.h"

// Returns a function that reads options of this section. An option that the file lacks keeps its value.
static auto reader_of(const Ini& file, const char* section) {
  return [&file, section](const char* key, auto& value) {
    using Value = std::decay_t<decltype(value)>;
    constexpr double most = 1e6;  // so that any number from the file fits into an `int`
    if constexpr (std::is_same_v<Value, std::string>) value = file.text(section, key, value);
    else value = static_cast<Value>(std::clamp(file.number(section, key, value), -most, most));
  };
}

static void read_options(const Ini& file) {
  static_cast<Options&>(global) = {};
  const auto option = reader_of(file, "Option");
  option("fullscreen", global.option_fullscreen);
  option("resolution", global.option_resolution);
  option("master_volume", global.option_master_volume);
  option("music_volume", global.option_music_volume);
  option("sfx_volume", global.option_sfx_volume);
  option("vibration", global.option_vibration);
  option("scale_mode", global.option_scale_mode);
  option("hud", global.option_hud);
  option("lang", global.option_lang);
  option("speedrun_timer", global.option_speedrun_timer);
  option("timer", global.option_timer);
  option("timer_type", global.option_timer_type);
  option("unfocus_mute", global.option_unfocus_mute);
  option("texfilter", global.option_texfilter);
  option("vsync", global.option_vsync);
  option("screenshake", global.option_screenshake);

  const auto scaling = reader_of(file, "ExtraScalingOptions");
  scaling("screenmode", global.screenmode);
  scaling("scalemode", global.scalemode);
  scaling("screenmode_w", global.screenmode_w);
  scaling("screenmode_h", global.screenmode_h);
  scaling("screenmode_scale", global.screenmode_scale);
  scaling("screenmode_autores", global.screenmode_autores);
}

// Whether a window with a side of so many pixels can be opened, and is not too small to find.
static bool is_possible_side(int length) {
  constexpr int shortest = 90;
  return length == room_size || (length >= shortest && length <= draw::longest_side);
}

// The file may have been edited: replaces values that the game cannot work with.
static void mend_options() {
  const auto keep_among = [](std::size_t choices, int Options::*choice) {
    if (global.*choice < 0 || global.*choice >= static_cast<int>(choices)) global.*choice = Options().*choice;
  };
  constexpr std::size_t window_modes = 3, timer_types = 2;
  keep_among(window_modes, &Options::option_fullscreen);
  keep_among(screen_resolutions().size(), &Options::option_resolution);
  keep_among(timer_types, &Options::option_timer_type);
  if (global.screenmode_scale <= 0) global.screenmode_scale = 1;
  for (int Options::*side : {&Options::screenmode_w, &Options::screenmode_h})
    if (!is_possible_side(global.*side)) global.*side = Options().*side;
  for (double* volume : {&global.option_master_volume, &global.option_music_volume, &global.option_sfx_volume})
    *volume = std::clamp(*volume, 0.0, 1.0);
}

void get_options() {
  read_options(savesystem().ini_str_options);
  mend_options();
  global.lang = global.lang_map.contains(global.option_lang) ? global.option_lang : "en";
  screen_apply_fullscreen(global.option_fullscreen);
  screen_apply_vsync();
}
