// The window and the GL context
#include <SDL.h>
#include <epoxy/gl.h>
#include <pthread.h>
#include <sys/prctl.h>

#include <csignal>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/app.h"
#include "engine/draw.h"
#include "engine/log.h"
#include "engine/platform.h"

namespace {
SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool window_is_shown = false;  // otherwise the window is hidden, and only there to draw

// What the game has asked for. It is kept also without a window, so that no caller has to ask whether there is one.
struct {
  app::Size size{screen_width, screen_height};
  app::Screen screen = app::Screen::window;
  bool vsync = false, cursor = true;
} wanted;
}  // namespace

static unsigned flag_of(app::Screen screen) {
  if (screen == app::Screen::window) return 0;
  return screen == app::Screen::exclusive ? SDL_WINDOW_FULLSCREEN : SDL_WINDOW_FULLSCREEN_DESKTOP;
}

// In full screen the monitor keeps its own resolution: the picture is fitted, not the monitor.
static SDL_DisplayMode desktop() {
  SDL_DisplayMode monitor{};
  SDL_GetDesktopDisplayMode(window ? SDL_GetWindowDisplayIndex(window) : 0, &monitor);
  return monitor;
}

static bool make_window(const char* caption, app::Size size, unsigned flags) {
  constexpr int versions[][3] = {{SDL_GL_CONTEXT_PROFILE_CORE, 3, 3}, {SDL_GL_CONTEXT_PROFILE_ES, 3, 0}};
  for (const auto& [profile, major, minor] : versions) {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, profile);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, major);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, minor);
    window = SDL_CreateWindow(caption, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.width, size.height,
                              SDL_WINDOW_OPENGL | flags);
    if (!window) continue;
    context = SDL_GL_CreateContext(window);
    if (context) return true;
    SDL_DestroyWindow(window);
    window = nullptr;
  }
  return false;
}

bool platform::open_context() {
  if (context) return true;
  if (!SDL_WasInit(SDL_INIT_VIDEO)) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // its events are not read, so Ctrl+C would be lost
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  }
  return make_window("", wanted.size, SDL_WINDOW_HIDDEN);
}

void platform::show_picture() {
  if (!window_is_shown) return;
  SDL_GL_SwapWindow(window);
  if (wanted.vsync) glFinish();  // otherwise pictures queue up in the driver, and keys act late
}

namespace app {

// False without a display: SDL then takes a driver that shows nothing. One that the environment names is accepted.
static bool start_display() {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  const std::string_view driver = SDL_GetCurrentVideoDriver();
  return SDL_getenv("SDL_VIDEODRIVER") || (driver != "offscreen" && driver != "dummy");
}

void open_window(const std::string& caption) {
  if (!start_display()) throw std::runtime_error("There is no display. --shot makes a picture without one.");
  const Size size = wanted.screen == Screen::exclusive ? Size{desktop().w, desktop().h} : wanted.size;
  if (!make_window(caption.c_str(), size, SDL_WINDOW_RESIZABLE | flag_of(wanted.screen)))
    throw std::runtime_error(std::string("no window: ") + SDL_GetError());
  window_is_shown = true;
  set_vsync(wanted.vsync);
  show_cursor(wanted.cursor);
}

static draw::Pixels pixels_of(Sprite sprite) {
  draw::open_offscreen();
  draw::Picture sheet(sprite->width, sprite->height);
  const draw::Into into(sheet);
  draw::sprite(sprite, 0, sprite->origin_x, sprite->origin_y);
  return draw::pixels(sheet);
}

void set_icon(Sprite picture) {
  if (!window_is_shown) return;
  draw::Pixels pixels = pixels_of(picture);
  SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(pixels.rows.data(), pixels.width, pixels.height, 32,
                                                         pixels.width * 4, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(window, icon);
  SDL_FreeSurface(icon);
}

void show_message(const std::string& caption, const std::string& text) {
  if (!window_is_shown) return;
  SDL_HideWindow(window);  // a full-screen window would cover the box
  // SDL turns signals into events, which nobody reads while the box is open. Let them end the game again.
  for (int signal : {SIGINT, SIGTERM}) std::signal(signal, SIG_DFL);
  // The box is a process of its own. Let it end with the game.
  pthread_atfork(nullptr, nullptr, [] { prctl(PR_SET_PDEATHSIG, SIGTERM); });
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, caption.c_str(), text.c_str(), nullptr);
}

bool has_window() { return window_is_shown; }
bool on_phone() {
  static const std::string_view system = SDL_GetPlatform();
  return system == "Android" || system == "iOS";
}

Size window_size() {
  Size size = wanted.size;
  if (window_is_shown) SDL_GetWindowSize(window, &size.width, &size.height);
  return size;
}
// Asks only for a real change: SDL waits a tenth of a second for the system's answer.
void set_window_size(Size size) {
  wanted.size = size;
  if (window_is_shown && window_size() != size) SDL_SetWindowSize(window, size.width, size.height);
}
void centre_window() {
  if (window_is_shown) SDL_SetWindowPosition(window, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
}
void restore_window() {
  if (window_is_shown && SDL_GetWindowFlags(window) & SDL_WINDOW_MAXIMIZED) SDL_RestoreWindow(window);
}

Screen screen() { return wanted.screen; }
void set_screen(Screen screen) {
  const bool changes = screen != wanted.screen;
  wanted.screen = screen;
  if (!changes || !window_is_shown) return;
  const SDL_DisplayMode monitor = desktop();
  SDL_SetWindowDisplayMode(window, &monitor);
  SDL_SetWindowFullscreen(window, flag_of(screen));
}

void set_caption(const std::string& caption) {
  if (window_is_shown) SDL_SetWindowTitle(window, caption.c_str());
}
void set_vsync(bool on) {
  wanted.vsync = on;
  if (window_is_shown) SDL_GL_SetSwapInterval(on);
}
bool vsync() { return wanted.vsync; }
double refresh_rate() {
  SDL_DisplayMode monitor;
  const bool known = window_is_shown && SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &monitor) == 0;
  return known && monitor.refresh_rate > 0 ? monitor.refresh_rate : 60;
}
bool focused() { return !window_is_shown || SDL_GetWindowFlags(window) & SDL_WINDOW_INPUT_FOCUS; }
bool minimised() { return window_is_shown && SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED; }
void show_cursor(bool shown) {
  wanted.cursor = shown;
  if (window_is_shown) SDL_ShowCursor(shown);
}
bool cursor_shown() { return wanted.cursor; }
void open_in_browser(const std::string& address) {
  if (window_is_shown && SDL_OpenURL(address.c_str()) != 0) log_fault(address + ": " + SDL_GetError());
}

}  // namespace app
