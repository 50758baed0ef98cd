#include "engine/app.h"

#include <algorithm>
#include <cctype>
#include <chrono>
#include <thread>

#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/numbers.h"
#include "engine/pacer.h"
#include "engine/platform.h"
#include "engine/replay.h"
#include "engine/room.h"
#include "engine/world.h"

namespace app {

// ---- Command line ------------------------------------------------------------------------------

static std::vector<std::string> given_parameters;
const std::vector<std::string>& parameters() { return given_parameters; }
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

constexpr double frame_ms = 1000.0 / 60;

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

// Takes one of the steps that are due before the next picture. If there are several, only the last one is drawn. `held`
// counts the steps that a hit-stop still leaves out.
static void take_step(int& held, bool seen, bool is_last) {
  if (held > 0) {
    --held;
    audio::update(frame_ms);
    return;
  }
  input::set(replay::next(platform::take_input()));
  run_frame();
  held = take_held_frames();
  if (seen && (is_last || held > 0)) draw::frame();  // during a hit-stop, this picture stays
  else draw::unseen_frame();
  audio::update(frame_ms);
  if (replay::over()) end_game();
}

// Waits until the next step is due, unless the display makes the loop wait. It does not if vertical sync is off or, as
// on some systems, ignored, or if there is nothing to show.
static void wait_for_next_step(const Pacer& pacer, bool seen, bool& vsync_ignored) {
  constexpr double clearly_shorter = 0.7;  // share of the time for which the display shows a picture
  const bool too_fast = pacer.usual_gap() < clearly_shorter / refresh_rate();
  vsync_ignored |= too_fast;
  const bool display_makes_it_wait = vsync() && !vsync_ignored && seen;
  if (!display_makes_it_wait) std::this_thread::sleep_for(std::chrono::duration<double>(pacer.due() - seconds()));
}

void run() {
  Pacer pacer;
  int held = 0;
  bool vsync_ignored = false;
  for (;;) {
    if (end_requested()) {
      const bool all_is_saved = finish_saving();  // this may take some frames
      if (all_is_saved) break;
    }
    platform::take_events();
    const bool seen = !minimised();
    const int steps = pacer.take_steps(seconds());
    for (int number = 1; number <= steps; ++number) take_step(held, seen, number == steps);
    if (seen) {
      draw::present();
      platform::show_picture();
    }
    wait_for_next_step(pacer, seen, vsync_ignored);
  }
  files::finish();
}

}  // namespace app
