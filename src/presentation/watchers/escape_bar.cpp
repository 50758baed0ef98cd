// The bar of pizza time. It shows how much time has gone, how much is left, and a face that wakes up at the end.

#include <cmath>

#include "frame/languages.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "presentation/hud/television.h"
#include "presentation/watchers/timer.h"
#include "sprites.h"

// In pixels
static constexpr double below_the_screen = 212, bar_above_edge = 76;
static constexpr double bar_length = 299, bar_middle = 153;

static constexpr int angry_face_stays = 100;  // frames

static void advance(double& frame, Sprite picture) { frame = std::fmod(frame + 0.35, picture->frames); }

// Changes the alarm clock's face from calm to waking, and when that picture has played, to angry.
static void wake_up(Sprite& face, double& frame) {
  if (face == spr_tv_zerodizazcalm) {
    face = spr_tv_zerodizazwaking;
    frame = 0;
  } else if (frame >= face->frames - 1) {
    face = spr_tv_zerodizazangry;
  }
}

static void animate(EscapeBar& bar) {
  const bool pattern_has_passed = bar.barfill_x < -spr_timer_barfill->width;
  if (pattern_has_passed) bar.barfill_x = 0;
  else bar.barfill_x -= 0.2;
  advance(bar.johnface_index, bar.johnface_sprite);
  advance(bar.zerodizaz_index, bar.zerodizaz_sprite);
}

void EscapeBar::move_escape_bar() {
  timer_x = draw::width() / 2.0 - bar_middle;
  animate(*this);
  const bool time_is_left = global.fill > 0;
  const bool clock_is_angry = zerodizaz_sprite == spr_tv_zerodizazangry;
  if (!global.panic) {
    zerodizaz_sprite = spr_tv_zerodizazcalm;
    timer_y = below_the_screen;
  } else if (time_is_left) {
    zerodizaz_sprite = spr_tv_zerodizazcalm;  // a new lap gives new time, after which the clock wakes up again
    showtime_buffer = angry_face_stays;
    timer_y = exists<SecretRoom>() ? Approach(timer_y, below_the_screen, 4) : Approach(timer_y, 0, 1);
  } else if (!clock_is_angry) {
    wake_up(zerodizaz_sprite, zerodizaz_index);
  } else if (showtime_buffer > 0) {
    --showtime_buffer;
  } else {
    timer_y = Approach(timer_y, below_the_screen, 1);
  }
}

// Repeats the pattern of the fill from `start` on, and shows what lies between 0 and `end`.
static void draw_bar_fill(double x, double y, double start, double end) {
  const Sprite fill = spr_timer_barfill;
  const double pattern = fill->width;
  for (double left = start; left < end; left += pattern) {
    const double from = std::max(-left, 0.0), to = std::min(end - left, pattern);
    if (to > from) draw::sprite_part(fill, 0, from, 0, to - from, fill->height, x + left + from, y);
  }
}

static void draw_time_left(double x, double y) {
  const int seconds = static_cast<int>(std::ceil(std::clamp(global.fill, 0.0, 1e9) / fill_a_second));
  const draw::With with({.font = lang_get_font("bigfont"), .align_x = draw::Align::centre,
                         .align_y = draw::Align::middle});
  draw::text(x, y, clock_text(seconds));
}

void EscapeBar::draw_escape_bar() const {
  if (!global.panic || exists<obj_wartimer>()) return;  // obj_wartimer shows a clock of its own
  const double x = timer_x, y = timer_y + draw::height() - bar_above_edge;
  const double share_gone = chunkmax > 0 ? std::clamp((chunkmax - global.fill) / chunkmax, 0.0, 1.0) : 0;
  const double filled = bar_length * share_gone;
  constexpr double bar_begin = 13;  // pixels from the frame's left edge
  constexpr Point inside{3, 5}, pillar{13, 20}, clock{320, 10}, text{bar_middle, 18};  // from its upper left corner

  draw::sprite(spr_timer_barback, 0, x, y);
  draw_bar_fill(x + inside.x, y + inside.y, barfill_x, std::floor(filled) + bar_begin);
  draw::sprite(spr_timer_bar, 0, x, y);
  draw::sprite(johnface_sprite, johnface_index, x + pillar.x + filled, y + pillar.y);
  const Sprite face = timer_tower ? spr_tv_towerface : zerodizaz_sprite;
  draw::sprite(face, zerodizaz_index, x + clock.x, y + clock.y);
  draw_time_left(x + text.x, y + text.y);
}
