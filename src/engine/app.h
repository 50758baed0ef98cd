#pragma once
// The program: its window, its main loop and its command line.

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/sprite.h"

namespace app {

// ---- Command line ------------------------------------------------------------------------------
const std::vector<std::string>& parameters();
void set_parameters(std::vector<std::string> parameters);
bool is_switch(std::string_view word, std::string_view name);  // "debug": -debug or --debug in any case, or bare
bool has_switch(std::string_view name);

// ---- Window ------------------------------------------------------------------------------------
enum class Screen { window, exclusive, borderless };

struct Size {
  int width = 0, height = 0;
  bool operator==(const Size&) const = default;
};
// As it was set before with the functions below. Throws a std::runtime_error where nobody could see it.
void open_window(const std::string& caption);
void set_icon(Sprite picture);
void show_message(const std::string& caption, const std::string& text);  // in a box; then the game ends
bool has_window();
bool on_phone();  // nothing but a screen to touch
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
bool minimised();  // the game plays on, and draws nothing
void show_cursor(bool shown);
bool cursor_shown();
void open_in_browser(const std::string& address);

// ---- Main loop ---------------------------------------------------------------------------------
// 60 steps a second on every display. Near 60 Hz every picture gets exactly one step; time lost in a
// stall is dropped, not made up; a hold leaves steps out.
void run();

// One frame with its drawing and sound, without pacing. Set the frame's input before.
void step();
void unseen_step();  // the picture stays as it was, which is much faster

// Before the end and before a restart the game runs on until nothing is waiting to be saved, for five
// seconds at most. `may_end` asks, once a frame.
void set_may_end(std::function<bool()> nothing_waits);
// When somebody closes the window. Who says no ends the game himself, after a question.
void set_may_close(std::function<bool()> may_close);
void close_window();
bool may_end();

}  // namespace app
