// The bar of pizza time. It shows how much time has gone, how much is left, and a face that wakes up at the end.
#include <cmath>
#include <cstdio>

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/secrets.h"
#include "presentation/hud/television.h"
#include "sprites.h"

static constexpr double below_the_screen = 212;

static void animate(double& frame, Sprite picture) { frame = std::fmod(frame + 0.35, picture->frames); }

void obj_tv::move_escape_bar() {
  timer_x = draw::width() / 2.0 - 153;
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
}

void obj_tv::draw_escape_bar() const {
  if (!global.panic || exists<obj_wartimer>()) return;  // obj_wartimer shows a clock of its own
  const double x = timer_x, y = timer_y + draw::height() - 76;
  const double gone = chunkmax > 0 ? std::clamp((chunkmax - global.fill) / chunkmax, 0.0, 1.0) : 0;
  const double bar = 299 * gone, end = std::floor(bar) + 13;

  draw::sprite(spr_timer_barback, 0, x, y);
  const double pattern = spr_timer_barfill->width;
  for (double left = barfill_x; left < end; left += pattern) {
    const double from = std::max(-left, 0.0), to = std::min(end - left, pattern);
    if (to <= from) continue;
    draw::sprite_part(spr_timer_barfill, 0, from, 0, to - from, spr_timer_barfill->height, x + 3 + left + from, y + 5);
  }
  draw::sprite(spr_timer_bar, 0, x, y);
  draw::sprite(johnface_sprite, johnface_index, x + 13 + bar, y + 20);
  draw::sprite(timer_tower ? spr_tv_towerface : zerodizaz_sprite, zerodizaz_index, x + 320, y + 10);

  const int seconds = static_cast<int>(std::ceil(std::clamp(global.fill, 0.0, 1e9) / 12));
  char time[16];
  std::snprintf(time, sizeof time, "%d:%02d", seconds / 60, seconds % 60);
  const draw::With with({.font = lang_get_font("bigfont"), .align_x = draw::Align::centre,
                         .align_y = draw::Align::middle});
  draw::text(x + 153, y + 18, time);
}
