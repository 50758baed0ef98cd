#include "frame/screen.h"

#include <optional>

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/loadingscreen.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "sound/events.h"

DEFINE_KIND(obj_screensizer)

static obj_screensizer* the_sizer() { return first<obj_screensizer>(); }
obj_screensizer& screensizer() { return the_sizer() ? *the_sizer() : make<obj_screensizer>(); }

void zoom_view(double size) {
  auto& sizer = screensizer();
  sizer.camzoom = size;
  view.width = sizer.actual_width * size;
  view.height = sizer.actual_height * size;
}

// ---- Options -----------------------------------------------------------------------------------

static constexpr int room_size = -1;  // `screenmode_w` or `screenmode_h`: the picture is as large as the room

static void read_options(const Ini& file) {
  auto option = [&](const char* section, const char* key, auto& value) {
    using Value = std::decay_t<decltype(value)>;
    if constexpr (std::is_same_v<Value, std::string>)
      value = file.text(section, key, value);
    else
      value = static_cast<Value>(std::clamp(file.number(section, key, value), -1e6, 1e6));
  };
  static_cast<Options&>(global) = {};
  option("Option", "fullscreen", global.option_fullscreen);
  option("Option", "resolution", global.option_resolution);
  option("Option", "master_volume", global.option_master_volume);
  option("Option", "music_volume", global.option_music_volume);
  option("Option", "sfx_volume", global.option_sfx_volume);
  option("Option", "vibration", global.option_vibration);
  option("Option", "scale_mode", global.option_scale_mode);
  option("Option", "hud", global.option_hud);
  option("Option", "lang", global.option_lang);
  option("Option", "speedrun_timer", global.option_speedrun_timer);
  option("Option", "timer", global.option_timer);
  option("Option", "timer_type", global.option_timer_type);
  option("Option", "unfocus_mute", global.option_unfocus_mute);
  option("Option", "texfilter", global.option_texfilter);
  option("Option", "vsync", global.option_vsync);
  option("Option", "screenshake", global.option_screenshake);

  option("ExtraScalingOptions", "screenmode", global.screenmode);
  option("ExtraScalingOptions", "scalemode", global.scalemode);
  option("ExtraScalingOptions", "screenmode_w", global.screenmode_w);
  option("ExtraScalingOptions", "screenmode_h", global.screenmode_h);
  option("ExtraScalingOptions", "screenmode_scale", global.screenmode_scale);
  option("ExtraScalingOptions", "screenmode_autores", global.screenmode_autores);
  if (global.screenmode_scale <= 0) global.screenmode_scale = 1;

  // The file may have been edited: replace values that are not offered.
  const auto one_of = [](int Options::*choice, std::size_t choices) {
    if (global.*choice < 0 || global.*choice >= static_cast<int>(choices)) global.*choice = Options().*choice;
  };
  one_of(&Options::option_fullscreen, 3);
  one_of(&Options::option_resolution, screen_resolutions().size());
  one_of(&Options::option_timer_type, 2);
  for (int Options::*side : {&Options::screenmode_w, &Options::screenmode_h})
    if (const int length = global.*side; length != room_size && (length < 90 || length > 4096))
      global.*side = Options().*side;  // a window of that size cannot be opened, or is too small to find
  for (double* volume : {&global.option_master_volume, &global.option_music_volume, &global.option_sfx_volume})
    *volume = std::clamp(*volume, 0.0, 1.0);
}

void get_options() {
  read_options(savesystem().ini_str_options);
  global.lang = global.lang_map.contains(global.option_lang) ? global.option_lang : "en";
  screen_apply_fullscreen(global.option_fullscreen);
  screen_apply_vsync();
}

std::vector<app::Size> screen_resolutions(int table) {
  if (table == 1) return {{640, 480}, {800, 600}, {1024, 768}, {1152, 864}, {1440, 1080}};
  return {{480, 270}, {960, 540}, {1024, 576}, {1280, 720}, {1600, 900}, {1920, 1080}};
}
static app::Size resolution(int index, int table) {
  const std::vector<app::Size> sizes = screen_resolutions(table);
  return sizes[index < 0 || index >= static_cast<int>(sizes.size()) ? 1 : static_cast<std::size_t>(index)];
}
int get_resolution_width(int index, int table) {
  return global.screenmode_autores && global.screenmode_w > 0 ? global.screenmode_w : resolution(index, table).width;
}
int get_resolution_height(int index, int table) {
  return global.screenmode_autores && global.screenmode_h > 0 ? global.screenmode_h : resolution(index, table).height;
}

void screen_apply_size() {
  if (global.option_resolution == 0 && global.option_scale_mode == 1) global.option_resolution = 1;
  if (app::screen() == app::Screen::window) app::restore_window();
  const int table = screensizer().aspect_ratio;
  const app::Size size{get_resolution_width(global.option_resolution, table),
                       get_resolution_height(global.option_resolution, table)};
  trace("Setting Window Size: ", size.width, ", ", size.height);
  app::set_window_size(size);
  screensizer().alarms[obj_screensizer::window_centres] = 2;
}
void screen_apply_size_delayed() { screensizer().alarms[obj_screensizer::size_applies] = 1; }

void screen_apply_fullscreen(int mode) {
  app::set_screen(mode == 0 ? app::Screen::window : mode == 1 ? app::Screen::exclusive : app::Screen::borderless);
  if (mode == 0) screen_apply_size_delayed();
}

void screen_apply_vsync() {
  trace("Applying VSync: ", global.option_vsync);
  app::set_vsync(global.option_vsync);
}

bool should_force_vanillares() {
  return (current_room() == "Loadiingroom" || current_room() == "Longintro") && !global.options_open;
}

// ---- The sizer ---------------------------------------------------------------------------------

void obj_screensizer::create() {
  if (the_sizer() != this) return destroy(*this);
  persistent = true;
  get_options();
  actual_width = get_resolution_width(1);
  actual_height = get_resolution_height(1);
  draw::resize(static_cast<int>(actual_width), static_cast<int>(actual_height));
  screen_apply_size();
}

void obj_screensizer::alarm(int which) {
  if (which == window_centres) app::centre_window();
  if (which == size_applies) screen_apply_size();
}

void obj_screensizer::room_start() {
  view.width = actual_width;
  view.height = actual_height;
  dirty = true;
}

void obj_screensizer::room_end() {
  sound_set_parameter("masterVolume", global.option_master_volume);
  sound_set_parameter("musicVolume", global.option_music_volume);
  sound_set_parameter("sfxVolume", global.option_sfx_volume);
}

// Alt+Enter changes between window and full screen. It is read first, so that no menu reacts to the Enter.
void obj_screensizer::begin_step() {
  if (!input::down(key::alt) || !input::pressed(key::enter)) return;
  input::use(key::enter);
  global.option_fullscreen = global.option_fullscreen ? 0 : 2;
  screen_apply_fullscreen(global.option_fullscreen);
  screen_apply_size();
  savesystem().ini_str_options.set("Option", "fullscreen", global.option_fullscreen);
  gamesave_async_save_options();
  dirty = true;
}

void obj_screensizer::step() {
  sound_set_parameter("focus", !global.option_unfocus_mute || input::now().focused);
}

void obj_screensizer::end_step() {
  justupdated = false;
  rule_cursor();
  if (!input::now().focused) {
    dirty = true;
    if (app::screen() != app::Screen::window) alarms[size_applies] = 5;  // 5 frames after the focus has come back
    return;
  }
  if (exists<obj_loadingscreen>()) return;  // a loading screen shows the last picture, which keeps its size
  const app::Size window{input::now().window_width, input::now().window_height};
  if (dirty || window != fitted_window_ || global.option_scale_mode != fitted_scale_mode_) fit();
}

void obj_screensizer::rule_cursor() {
  const bool menu = current_room() == "Mainmenu", shown = app::cursor_shown();
  bool show = shown;
  if (disappearbuffer_ > 0)
    --disappearbuffer_;
  else if (!menu && input::now().focused)
    show = false;
  if (!menu && app::screen() != app::Screen::window) show = false;
  if (menu) show = true;
  if (auto* devices = first<obj_inputAssigner>(); devices && devices->player_input_device[0] >= 0) show = false;
  if (show != shown) app::show_cursor(show);
}

// ---- Fitting -----------------------------------------------------------------------------------

// The size of the game's picture in a window, when the options ask for `wanted_w` x `wanted_h`
static app::Size picture_size(int mode, double window_w, double window_h, double wanted_w, double wanted_h) {
  auto size = [](double width, double height) {
    auto side = [](double length) { return static_cast<int>(std::clamp(std::floor(length), 1.0, 4096.0)); };
    return app::Size{side(width), side(height)};
  };
  auto with_wanted_height = [&] { return size(window_w * wanted_h / window_h, wanted_h); };
  auto with_wanted_width = [&] { return size(wanted_w, window_h * wanted_w / window_w); };
  const bool wider = window_w * wanted_h > wanted_w * window_h;
  switch (mode) {
    case screenmodes::FIT: return wider ? with_wanted_height() : with_wanted_width();
    case screenmodes::FILL: return wider ? with_wanted_width() : with_wanted_height();
    case screenmodes::SCALE: return size(window_w / global.screenmode_scale, window_h / global.screenmode_scale);
    default: return size(wanted_w, wanted_h);
  }
}

static draw::Fit picture_scale(int mode, double window_w, double window_h, double width, double height) {
  const double x = window_w / width, y = window_h / height, smaller = std::min(x, y);
  switch (mode) {
    case scalemodes::INTEGER: {
      const double whole = std::max(std::floor(smaller), 1.0);
      return {whole, whole};
    }
    case scalemodes::STRETCH: return {x, y};
    case scalemodes::NONE: {
      const double scale = global.screenmode == screenmodes::SCALE ? global.screenmode_scale : 1;
      return {scale, scale};
    }
    default: return {smaller, smaller};
  }
}

void obj_screensizer::fit() {
  dirty = false;
  const app::Size window{input::now().window_width, input::now().window_height};
  const bool forced = should_force_vanillares();
  const int mode = forced ? screenmodes::FIXED : global.screenmode;
  const double wanted_width =
      forced ? screen_width : global.screenmode_w == room_size ? room_width() : global.screenmode_w;
  const double wanted_height =
      forced ? screen_height : global.screenmode_h == room_size ? room_height() : global.screenmode_h;

  const app::Size picture = picture_size(mode, window.width, window.height, wanted_width, wanted_height);
  actual_width = picture.width;
  actual_height = picture.height;
  draw::resize(picture.width, picture.height);
  view.width = actual_width * camzoom;
  view.height = actual_height * camzoom;

  const int scale_mode = global.option_scale_mode == 1 ? scalemodes::INTEGER : global.scalemode;
  draw::Fit fit = picture_scale(scale_mode, window.width, window.height, actual_width, actual_height);
  const bool whole = fit.scale_x == std::floor(fit.scale_x) && fit.scale_y == std::floor(fit.scale_y);
  fit.smooth = global.option_texfilter && !whole;
  draw::set_fit(fit);

  fitted_scale_mode_ = global.option_scale_mode;
  fitted_window_ = window;
  justupdated = true;
}

// ---- Full-screen pictures ----------------------------------------------------------------------

ScreenFit calc_fit(int mode) {
  const double width = screensizer().actual_width, height = screensizer().actual_height;
  const bool narrower = width * screen_height < height * screen_width;
  const auto by_height = [&] {
    switch (mode) {
      case 1: return narrower;    // fills the screen
      case 2: return false;
      case 3: return true;
      default: return !narrower;  // shows the whole picture
    }
  };
  if (by_height()) return {height / screen_height, 1};
  return {width / screen_width, 0};
}
void ScreenFit::fit_integer() {
  if (fit_scale >= 1) fit_scale = std::floor(fit_scale);
  fit_aspect = -1;
}
double ScreenFit::get_fit_x(double x) const {
  return x * fit_scale + (fit_aspect == 0 ? 0 : (screensizer().actual_width - screen_width * fit_scale) / 2);
}
double ScreenFit::get_fit_y(double y) const {
  return y * fit_scale + (fit_aspect == 1 ? 0 : (screensizer().actual_height - screen_height * fit_scale) / 2);
}
void ScreenFit::draw_sprite_fit(Sprite sprite, double frame, double x, double y) const {
  draw::sprite(sprite, frame, get_fit_x(x), get_fit_y(y), {.scale_x = fit_scale, .scale_y = fit_scale});
}
