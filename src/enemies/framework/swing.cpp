#include "enemies/framework/swing.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "player/core/player.h"

// Pixels from the player up to the top of the swing
static double height_over(const obj_player& player, const Swing& swing) {
  constexpr double looks_up = 270;  // pixels
  const auto* ceiling = first_on_line<obj_solid>({player.x, player.y}, {player.x, player.y - looks_up});
  return ceiling ? player.y - ceiling->box().bottom + swing.into_ceiling : swing.height;
}

Point Swing::place_over(const obj_player& player) const {
  constexpr double across = 288, least_drop = 78;  // pixels: to either side of the player, and down from the top
  const double top = height_over(player, *this);
  const double aside = Wave(-across, across, seconds, 0);
  const double below = Wave(least_drop - top, most_drop - top, 1, 0);  // mostly above him, so negative
  const double players_next_y = player.y + player.vsp;
  return {player.x + aside, players_next_y + below};
}
