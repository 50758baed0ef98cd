#include "enemies/roster/fighters/thugs.h"
#include "sprites.h"

DEFINE_KIND(obj_thug_blue)

// Takes a red thug's turn in each frame, and then one of its own. Both turns count the same wind-up down, and the turn
// that finds it at 0 attacks: on the ground its own, with a knife; in the air the red thug's, with a punch.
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
