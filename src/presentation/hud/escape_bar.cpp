// The bar of pizza time: how much has gone, what is left, and who wakes at its end.
#include <cmath>
#include <cstdio>
#include <numbers>

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/finds/secrets.h"
#include "presentation/hud/places.h"
#include "presentation/hud/television.h"
#include "sound/events.h"
#include "sprites.h"

static constexpr double below_the_screen = 212;
static constexpr int a_hop = 14;  // frames
static constexpr int digits_at = 153;  // their middle, along the bar

static void animate(double& frame, Sprite picture) { frame = std::fmod(frame + 0.35, picture->frames); }

// Whoever runs for his life looks at the road: so the clock calls when it has come, and again when it has nearly run
// out.
void obj_tv::let_the_clock_call() {
  if (bar_hops > 0) --bar_hops;
  if (!global.panic) clock_calls = 0;
  if (!global.panic || timer_y > 0 || exists<obj_wartimer>()) return;
  const int due = !global.lap && global.fill <= time_is_short ? 2 : 1;
  if (due > clock_calls) {
    bar_hops = 3 * a_hop;
    sound_event_one_shot("event:/sfx/misc/timerbegin");
  }
  clock_calls = due;
}

void obj_tv::move_escape_bar() {
  barfill_x = barfill_x < -spr_timer_barfill->width ? 0 : barfill_x - 0.2;
  animate(johnface_index, johnface_sprite);
  animate(zerodizaz_index, zerodizaz_sprite);

  if (!global.panic) {
    zerodizaz_sprite = spr_tv_zerodizazcalm;
    timer_y = below_the_screen;
  } else if (global.fill > 0) {
    showtime_buffer = 100;
    timer_y = exists<obj_ghostcollectibles>() ? Approach(timer_y, below_the_screen, 4) : Approach(timer_y, 0, 1);
  } else if (zerodizaz_sprite == spr_tv_zerodizazcalm) {
    zerodizaz_sprite = spr_tv_zerodizazwaking;
    zerodizaz_index = 0;
  } else if (zerodizaz_sprite == spr_tv_zerodizazwaking) {
    if (zerodizaz_index >= zerodizaz_sprite->frames - 1) zerodizaz_sprite = spr_tv_zerodizazangry;
  } else if (showtime_buffer > 0) {
    --showtime_buffer;
  } else {
    timer_y = Approach(timer_y, below_the_screen, 1);
  }
  let_the_clock_call();
}

// Whoever runs along the bar climbs over the digits, for they are to be read all the time.
static double climbs(double at) { return 36 * std::clamp((60 - std::abs(at - digits_at)) / 12, 0.0, 1.0); }

void obj_tv::draw_escape_bar() const {
  if (!global.panic || exists<obj_wartimer>()) return;  // only the clock that runs is shown
  const Point home = place_of(Hung::clock);
  const double hop = 10 * std::abs(std::sin(std::numbers::pi * bar_hops / a_hop)), away = timer_y - hop;
  const double x = home.x, y = home.y + (home.y > draw::height() / 2.0 ? away : -away);
  const double gone = chunkmax > 0 ? std::clamp((chunkmax - global.fill) / chunkmax, 0.0, 1.0) : 0;
  const double bar = 299 * gone, end = std::floor(bar) + 13;
  const draw::Look look{.alpha = 1 - 0.6 * global.on_screen.heads_down};  // he sees where he will land

  draw::sprite(spr_timer_barback, 0, x, y, look);
  const double pattern = spr_timer_barfill->width;
  for (double left = barfill_x; left < end; left += pattern) {
    const double from = std::max(-left, 0.0), to = std::min(end - left, pattern);
    if (to <= from) continue;
    draw::sprite_part(spr_timer_barfill, 0, from, 0, to - from, spr_timer_barfill->height, x + 3 + left + from, y + 5,
                      look);
  }
  draw::sprite(spr_timer_bar, 0, x, y, look);
  draw::sprite(johnface_sprite, johnface_index, x + 13 + bar, y + 20 - climbs(13 + bar), look);
  draw::sprite(timer_tower ? spr_tv_towerface : zerodizaz_sprite, zerodizaz_index, x + 320, y + 10, look);

  const int seconds = static_cast<int>(std::ceil(std::clamp(global.fill, 0.0, 1e9) / 12));
  char time[16];
  std::snprintf(time, sizeof time, "%d:%02d", seconds / 60, seconds % 60);
  const draw::With with({.font = lang_get_font("bigfont"), .align_x = draw::Align::centre,
                         .align_y = draw::Align::middle});
  draw::text(x + digits_at, y + 18, time);
}
