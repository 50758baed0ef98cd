#include "enemies/roster/fighters/thugs.h"
#include "sprites.h"

DEFINE_KIND(obj_thug_blue)

// Takes a red thug's turn, and then one of its own. Both count the same wind-up down, and the one that finds it at its
// end attacks: on the ground this is the second, with a knife, and in the air the first, with a red thug's punch.
void obj_thug_blue::run_state() {
  obj_thug_red::run_state();
  const auto* player = first<obj_player1>();
  if (!alive() || !player) return;
  if (bombreset > 0) --bombreset;
  throw_from_afar(*player);
  follow_state();
}

void obj_thug_blue::throw_from_afar(const obj_player& player) {
  stand_or_chase();
  if (on_guard()) throw_at_first_sight(player, spr_shrimp_knife);
  if (state == states::chase) {
    feet.keep_distance(*this, player);
    if (can_throw_at(player)) wind_up();
    jump_obstacles(player);
  }
  throw_after_wind_up(spr_shrimp_knife);
}
