#include "enemies/roster/throwers/arrow.h"

#include <numbers>

#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_noisegoblin_arrow)

void obj_noisegoblin_arrow::create() {
  sprite = spr_noisegoblin_arrow;
  depth = -99;
  alarms[vanishes] = 250;  // frames for which it flies at most
}
void obj_noisegoblin_arrow::alarm(int) {
  make<obj_genericpoofeffect>(x, y);
  destroy(*this);
}
void obj_noisegoblin_arrow::step() {
  const auto* player = first<obj_player1>();
  const bool has_set_off = hsp != 0 || vsp != 0;
  if (player && !has_set_off) aim_at(*player);  // not in `create`, after which the throw sets its speeds to 0
  fly_through_walls(*this);
}
void obj_noisegoblin_arrow::aim_at(const obj_player& player) {
  send_off(*this, std::atan2(player.y - y, player.x - x));
  scale_x = 1;  // its angle alone turns the picture
}

// The arrow flies back, unless it has already passed the player. Its picture points back in any case.
bool obj_noisegoblin_arrow::turn_back(const Instance& parry) {
  const bool is_past_player = hsp * (parry.x - x) <= 0;
  if (!is_past_player) {
    hsp = -hsp;
    vsp = -vsp;
  }
  angle = std::atan2(y - start_y, start_x - x) * 180 / std::numbers::pi;
  return true;
}
