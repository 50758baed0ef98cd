#include "engine/app.h"

#include <algorithm>
#include <cctype>
#include <chrono>
#include <thread>

#include "engine/audio.h"
#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/pacer.h"
#include "engine/platform.h"
#include "engine/replay.h"
#include "engine/room.h"
#include "engine/world.h"

namespace app {

// ---- Command line ------------------------------------------------------------------------------

static std::vector<std::string> given_parameters;
void set_parameters(std::vector<std::string> parameters) { given_parameters = std::move(parameters); }

bool is_switch(std::string_view word, std::string_view name) {
  for (int dashes = 0; dashes < 2 && word.starts_with('-'); ++dashes) word.remove_prefix(1);
  return std::ranges::equal(word, name, [](unsigned char a, unsigned char b) { return tolower(a) == tolower(b); });
}
bool has_switch(std::string_view name) {
  return std::ranges::any_of(given_parameters, [&](std::string_view word) { return is_switch(word, name); });
}

// ---- Ending ------------------------------------------------------------------------------------

static std::function<bool()> last_save;
void set_last_save(std::function<bool()> save) { last_save = std::move(save); }
bool finish_saving() {
  constexpr int patience = 5 * 60;  // frames to wait for files that cannot be written
  static int waited = 0;
  const bool all_saved = !last_save || last_save();
  ++waited;
  const bool is_done = all_saved || waited >= patience;
  if (is_done) waited = 0;
  return is_done;
}

static std::function<bool(Action go, Action stay)> leave_guard;
void set_leave_guard(std::function<bool(Action go, Action stay)> asks) { leave_guard = std::move(asks); }
void leave(Action go, Action stay) {
  const bool player_is_asked = leave_guard && leave_guard(go, stay);  // then the guard calls one of the two itself
  if (!player_is_asked) go();
}
void close_window() { leave(end_game); }

// ---- Main loop ---------------------------------------------------------------------------------

static void run_and_draw(void (*draw)()) {
  run_frame();
  draw();
  audio::update(frame_ms);
}
void step() { run_and_draw(draw::frame); }
void unseen_step() { run_and_draw(draw::unseen_frame); }

static double seconds() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

class MainLoop {
 public:
  // Takes the steps that are due, and shows a picture.
  void go_round() {
    platform::take_events();
    seen_ = !minimised();
    for (int steps = pacer_.take_steps(seconds()); steps > 0 && !is_over_; --steps) take_step(/*is_last=*/steps == 1);
    if (seen_) {
      draw::present();
      platform::show_picture();
    }
    wait_for_next_step();
  }
  bool is_over() const { return is_over_; }

 private:
  // Of several steps before a picture, only the last one is drawn.
  void take_step(bool is_last) {
    if (held_ > 0) {
      --held_;
      audio::update(frame_ms);
      return;
    }
    input::set(replay::next(platform::take_input()));
    run_frame();
    held_ = take_held_frames();
    if (seen_ && (is_last || held_ > 0)) draw::frame();  // during a hit-stop, this picture stays
    else draw::unseen_frame();
    audio::update(frame_ms);
    if (replay::over()) end_game();
    is_over_ = end_requested() && finish_saving();  // saving may take some frames
  }

  // Sleeps until the next step is due, unless the display makes the loop wait. A display does so only if a picture is
  // shown, and with vertical sync, which some systems ignore.
  void wait_for_next_step() {
    constexpr double clearly_shorter = 0.7;  // share of the time for which the display shows a picture
    const bool too_fast = pacer_.usual_gap() < clearly_shorter / refresh_rate();
    vsync_ignored_ |= too_fast;
    const bool display_makes_it_wait = vsync() && !vsync_ignored_ && seen_;
    if (!display_makes_it_wait) std::this_thread::sleep_for(std::chrono::duration<double>(pacer_.due() - seconds()));
  }

  Pacer pacer_;
  bool seen_ = true;  // the window is not minimised
  int held_ = 0;      // steps that a hit-stop still leaves out
  bool vsync_ignored_ = false;
  bool is_over_ = false;  // the game has ended, and everything is saved
};

void run() {
  MainLoop loop;
  while (!loop.is_over()) loop.go_round();
  files::finish();
}

}  // namespace app
