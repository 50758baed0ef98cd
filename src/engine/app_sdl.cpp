// The window and the GL context. Without a window (a test, a picture made without a display) its
// values are kept all the same, so that whoever sizes the picture needs no second way.
#include <SDL.h>
#include <epoxy/gl.h>

#include <stdexcept>

#include "engine/app.h"
#include "engine/platform.h"

namespace {
SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool visible = false;  // the window is there for a person

app::Size wanted{960, 540};
app::Screen mode = app::Screen::window;
bool synced = false, cursor = true;
}  // namespace

static bool make_window(const char* caption, unsigned flags) {
  struct Version {
    int profile, major, minor;
  };
  for (Version version : {Version{SDL_GL_CONTEXT_PROFILE_CORE, 3, 3}, Version{SDL_GL_CONTEXT_PROFILE_ES, 3, 0}}) {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, version.profile);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, version.major);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, version.minor);
    window = SDL_CreateWindow(caption, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, wanted.width, wanted.height,
                              SDL_WINDOW_OPENGL | flags);
    if (window && (context = SDL_GL_CreateContext(window))) return true;
    if (window) SDL_DestroyWindow(window);
    window = nullptr;
  }
  return false;
}

bool platform::open_context() {
  if (context) return true;
  if (!SDL_WasInit(SDL_INIT_VIDEO)) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  }
  return make_window("", SDL_WINDOW_HIDDEN);
}

void platform::show_picture() {
  if (!visible) return;
  SDL_GL_SwapWindow(window);
  if (synced) glFinish();  // else the driver lets pictures queue up, and keys act late
}

namespace app {

void open_window(const std::string& caption, Size size) {
  wanted = size;
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0 || !make_window(caption.c_str(), SDL_WINDOW_RESIZABLE))
    throw std::runtime_error(std::string("no window: ") + SDL_GetError());
  visible = true;
  set_vsync(synced);
}
bool has_window() { return visible; }

Size window_size() {
  Size size = wanted;
  if (visible) SDL_GetWindowSize(window, &size.width, &size.height);
  return size;
}
void set_window_size(Size size) {
  wanted = size;
  if (visible) SDL_SetWindowSize(window, size.width, size.height);
}
void centre_window() {
  if (visible) SDL_SetWindowPosition(window, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
}
void restore_window() {
  if (visible) SDL_RestoreWindow(window);
}

Screen screen() { return mode; }
void set_screen(Screen screen) {
  mode = screen;
  if (!visible) return;
  // The monitor keeps its own resolution in either full screen: the picture is fitted, not the monitor.
  SDL_DisplayMode desktop;
  if (SDL_GetDesktopDisplayMode(SDL_GetWindowDisplayIndex(window), &desktop) == 0)
    SDL_SetWindowDisplayMode(window, &desktop);
  SDL_SetWindowFullscreen(window, screen == Screen::window       ? 0
                                  : screen == Screen::exclusive ? SDL_WINDOW_FULLSCREEN
                                                                : SDL_WINDOW_FULLSCREEN_DESKTOP);
}

void set_caption(const std::string& caption) {
  if (visible) SDL_SetWindowTitle(window, caption.c_str());
}
void set_vsync(bool on) {
  synced = on;
  if (visible) SDL_GL_SetSwapInterval(on);
}
bool vsync() { return synced; }
double refresh_rate() {
  SDL_DisplayMode mode;
  const bool known = visible && SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) == 0;
  return known && mode.refresh_rate > 0 ? mode.refresh_rate : 60;
}
bool focused() { return !visible || SDL_GetWindowFlags(window) & SDL_WINDOW_INPUT_FOCUS; }
void show_cursor(bool shown) {
  cursor = shown;
  if (visible) SDL_ShowCursor(shown);
}
bool cursor_shown() { return cursor; }

}  // namespace app
