#pragma once
// The program: its window, its main loop and its command line.

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/sprite.h"

namespace app {

// ---- Command line ------------------------------------------------------------------------------
void set_parameters(std::vector<std::string> parameters);
bool has_switch(std::string_view name);
bool is_switch(std::string_view word, std::string_view name);  // for "debug": debug, -debug or --debug, in any case

// ---- Window ------------------------------------------------------------------------------------
enum class Screen { window, exclusive, borderless };

struct Size {
  int width = 0, height = 0;
  bool operator==(const Size&) const = default;
};
// Opens the window as the functions below have set it. Throws a std::runtime_error if there is no display.
void open_window(const std::string& caption);
void set_icon(Sprite picture);
void show_message(const std::string& caption, const std::string& text);  // in a box of the system, before the game ends
bool has_window();
bool on_phone();  // the device has nothing but a touch screen
Size window_size();
void set_window_size(Size size);
void centre_window();
void restore_window();  // from a maximised state
Screen screen();
void set_screen(Screen screen);
void set_caption(const std::string& caption);
void set_vsync(bool on);
bool vsync();
double refresh_rate();  // of the display, in Hz
bool focused();
bool minimised();  // the game then plays on without drawing
void show_cursor(bool shown);
bool cursor_shown();
void open_in_browser(const std::string& address);

// ---- Main loop ---------------------------------------------------------------------------------
// Runs the game until it ends, 60 steps a second on every display. Near 60 Hz every picture gets exactly
// one step. Time lost in a stall is dropped, not made up.
void run();

// One frame with its drawing and sound, without pacing. Set the frame's input before.
void step();
void unseen_step();  // the same, but the picture stays as it was, which is much faster

// ---- Ending ------------------------------------------------------------------------------------
// Sets the function that saves what is left before the game ends or restarts. It returns true when nothing is left.
void set_last_save(std::function<bool()> save);
// Calls that function. The game runs on, and calls this once a frame, until it returns true: all is saved, or five
// seconds have passed.
bool finish_saving();

// Does `go`, which ends the game, restarts it or leaves the room. A guard of unsaved work may ask the player first: it
// then returns true, and does `go` or `stay` when the player has answered.
using Action = std::function<void()>;
void leave(Action go, Action stay = {});
void set_leave_guard(std::function<bool(Action go, Action stay)> asks);
void close_window();  // leaves the game

}  // namespace app
