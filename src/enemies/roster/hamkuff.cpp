#include "enemies/roster/hamkuff.h"

#include <numbers>

#include "engine/draw.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_hamkuff)

void obj_hamkuff::draw_over(double, const draw::Look& look) const {
  if (state != states::blockstance || !playerid) return;
  const bool second = sprite == spr_hamkuff_chain2;
  const double start_x = x + (second ? 15 : 6) * scale_x, start_y = y + (second ? 33 : 29);
  constexpr double link = 24;
  const int links = static_cast<int>(std::hypot(playerid->x - start_x, playerid->y - start_y) / link);
  const double way = std::atan2(playerid->y + 16 - start_y, playerid->x - start_x);
  for (int i = 0; i < links; ++i)
    draw::sprite(spr_hamkuff_sausage, frame, start_x + link * i * std::cos(way), start_y + link * i * std::sin(way),
                 {.angle = -way * 180 / std::numbers::pi, .tint = look.tint});
}
