/*
 * Adds a sixtieth of a second per step to two clocks, one for the file and one for the level, and
 * draws the one that the options choose. The times live in `global`: `step` raises them, and
 * `draw_screen` reads them through `chosen_time` and `timer_text`. Both clocks halt together, so
 * neither gains on the other here.
 */
#include "presentation/watchers/timer.h"

#include <cstdio>

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/objects/passages/titlecard.h"
#include "presentation/hud/hud.h"

DEFINE_KIND(obj_globaltimer)

void obj_globaltimer::create() {
  // A second timer has to leave before the reset below, or it would wipe the times that the first
  // one has counted.
  if (count<obj_globaltimer>() > 1) return destroy(*this);
  persistent = true;
  depth = -600;
  global.file_minutes = global.file_seconds = global.level_minutes = global.level_seconds = 0;
  open_timer_block();
}

// An option for speedruns lets the clock run, and show, in a pause.
static bool is_stopped_by_pause() { return global.pause && !global.option_speedrun_timer; }

// ---- Counting ----------------------------------------------------------------------------------

static void count_frame(double& minutes, double& seconds) {
  seconds += 1.0 / 60;
  if (reached(seconds, 60)) {
    // Set to 0 and not lowered by 60, so that the rounding error of 3600 additions does not pass
    // into the next minute.
    seconds = 0;
    ++minutes;
  }
}

void obj_globaltimer::step() {
  if (exists<obj_endlevelfade>() || room_facts().stops_time || is_stopped_by_pause()) return;
  count_frame(global.file_minutes, global.file_seconds);
  count_frame(global.level_minutes, global.level_seconds);
}

// ---- On screen ---------------------------------------------------------------------------------

std::string timer_text(double minutes, double seconds) {
  // A damaged save may hold any number.
  auto whole = [](double number) { return static_cast<int>(std::clamp(number, 0.0, 1e6)); };
  seconds += tolerance;  // a sum of sixtieths may fall short of a whole second by a hair
  // Rounded to hundredths, then cut to tenths: 12.37 gives 37 and shows 3.
  const int hundredths = whole((seconds - std::floor(seconds)) * 100 + 0.5);
  const int tenths = hundredths / 10 % 10;  // 0 also for 59.996, whose hundredths are 100
  char text[48];
  // 75 minutes and 5.2 seconds become 01:15:05.2.
  std::snprintf(text, sizeof text, "%02d:%02d:%02d.%d", whole(minutes) / 60, whole(minutes) % 60, whole(seconds),
                tenths);
  return text;
}

std::string clock_text(int seconds) {
  const int rest = seconds % 60;
  // Minutes are not folded into hours: 3700 gives 61:40.
  return concat(seconds / 60, rest < 10 ? ":0" : ":", rest);
}

static std::string chosen_time() {
  enum { of_level, of_file };
  switch (global.option_timer_type) {
    case of_level: return timer_text(global.level_minutes, global.level_seconds);
    case of_file: return timer_text(global.file_minutes, global.file_seconds);
    default: return timer_text(0, 0);
  }
}

void obj_globaltimer::draw_screen() {
  const bool is_hidden = room_facts().hides_time || exists<obj_titlecard>() || is_stopped_by_pause();
  if (!global.option_timer || !hud_on() || is_hidden) return;
  const std::string text = chosen_time();
  draw::pen.font = global.smallfont.get();
  draw::pen.align_y = draw::Align::bottom;
  // Depends only on the number of characters, so the text stays put while its digits change.
  const double width = (text.size() - 1) * draw::text_width("A");  // the colons and the point are narrow
  draw::text(draw::width() - width, draw::height() - 8, text);
}
