#include "frame/screen.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/loadingscreen.h"
#include "frame/options.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "sound/events.h"

DEFINE_KIND(obj_screensizer)

static obj_screensizer* the_sizer() { return first<obj_screensizer>(); }  // nullptr until somebody asks `screensizer`
obj_screensizer& screensizer() { return the_sizer() ? *the_sizer() : make<obj_screensizer>(); }

void zoom_view(double size) {
  auto& sizer = screensizer();
  sizer.camzoom = size;
  view.width = sizer.actual_width * size;
  view.height = sizer.actual_height * size;
}

// ---- The window --------------------------------------------------------------------------------

std::vector<app::Size> screen_resolutions(Aspect aspect) {
  if (aspect == Aspect::four_to_three) return {{640, 480}, {800, 600}, {1024, 768}, {1152, 864}, {1440, 1080}};
  return {{480, 270}, {960, 540}, {1024, 576}, {1280, 720}, {1600, 900}, {1920, 1080}};
}
static constexpr int usual_resolution = 1;  // its place in both lists: on a wide screen, that of the picture itself
static app::Size wanted_window_size(int index, Aspect aspect) {
  const std::vector<app::Size> sizes = screen_resolutions(aspect);
  const bool exists = index >= 0 && index < std::ssize(sizes);
  app::Size size = sizes[exists ? index : usual_resolution];
  if (!global.screenmode_autores) return size;
  if (global.screenmode_w > 0) size.width = global.screenmode_w;
  if (global.screenmode_h > 0) size.height = global.screenmode_h;
  return size;
}
int get_resolution_width(int index, Aspect aspect) { return wanted_window_size(index, aspect).width; }
int get_resolution_height(int index, Aspect aspect) { return wanted_window_size(index, aspect).height; }

void screen_apply_size() {
  const bool wants_smallest = global.option_resolution == 0;
  if (wants_smallest && global.option_scale_mode == no_smallest_window) global.option_resolution = usual_resolution;
  if (app::screen() == app::Screen::window) app::restore_window();
  const app::Size size = wanted_window_size(global.option_resolution, screensizer().aspect_ratio);
  trace("Setting Window Size: ", size.width, ", ", size.height);
  app::set_window_size(size);
  constexpr int until_resized = 2;  // frames: the window is centred once it has its new size
  screensizer().alarms[obj_screensizer::window_centres] = until_resized;
}
void screen_apply_size_delayed() { screensizer().alarms[obj_screensizer::size_applies] = 1; }

void screen_apply_fullscreen(int mode) {
  if (mode == windowmodes::WINDOW) {
    app::set_screen(app::Screen::window);
    screen_apply_size_delayed();
  } else {
    app::set_screen(mode == windowmodes::FULLSCREEN ? app::Screen::exclusive : app::Screen::borderless);
  }
}

void screen_apply_vsync() {
  trace("Applying VSync: ", global.option_vsync);
  app::set_vsync(global.option_vsync);
}

// ---- The sizer ---------------------------------------------------------------------------------

void obj_screensizer::create() {
  if (the_sizer() != this) return destroy(*this);
  persistent = true;
  get_options();
  actual_width = get_resolution_width(usual_resolution);
  actual_height = get_resolution_height(usual_resolution);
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

// Alt+Enter changes between window and full screen. This phase comes before the menus, which must not see the Enter.
void obj_screensizer::begin_step() {
  if (!input::down(key::alt) || !input::pressed(key::enter)) return;
  input::use(key::enter);
  const bool was_window = global.option_fullscreen == windowmodes::WINDOW;
  global.option_fullscreen = was_window ? windowmodes::BORDERLESS : windowmodes::WINDOW;
  screen_apply_fullscreen(global.option_fullscreen);
  screen_apply_size();
  savesystem().ini_str_options.set("Option", "fullscreen", global.option_fullscreen);
  dirty = true;
}

// One of the options silences the game as long as another window has the focus.
void obj_screensizer::step() {
  sound_set_parameter(Mix::focus, !global.option_unfocus_mute || input::now().focused);
}

void obj_screensizer::end_step() {
  justupdated = false;
  update_cursor();
  if (!input::now().focused) return wait_for_focus();
  if (exists<obj_loadingscreen>()) return;  // a loading screen shows the last picture, which keeps its size
  const app::Size window{input::now().window_width, input::now().window_height};
  if (dirty || window != fitted_window) fit();
}

void obj_screensizer::wait_for_focus() {
  dirty = true;
  constexpr int after_focus = 5;  // frames: the alarm is set anew until the focus is back, and only then runs
  if (app::screen() != app::Screen::window) alarms[size_applies] = after_focus;
}

// The cursor is seen in the title menu and, for a moment after the start, in a window. A player with a pad never sees
// it. Without the focus, it stays as it is.
bool obj_screensizer::should_show_cursor() const {
  if (plays_with_pad()) return false;
  if (current_room() == "Mainmenu") return true;
  const bool is_in_window = app::screen() == app::Screen::window;
  const bool may_stay = disappearbuffer > 0 || !input::now().focused;
  return is_in_window && may_stay && app::cursor_shown();
}

void obj_screensizer::update_cursor() {
  const bool show = should_show_cursor();
  if (disappearbuffer > 0) --disappearbuffer;
  if (show != app::cursor_shown()) app::show_cursor(show);
}
