/*
 * Decides whether a touch counts, and pays out what a find is worth. `touch` hands the player to
 * `touched_by` only while `takes_things` accepts him. A find that must stay gone adds its id to
 * `global.saveroom`, which `room_start` looks up when the room is entered again.
 */
#include "level/cycle/finds/pickup.h"

#include "global.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"

DEFINE_KIND(Pickup)

void Pickup::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void Pickup::touch(obj_player& player) {
  if (takes_things(player)) touched_by(player);
}

bool takes_things(const obj_player& player) {
  if (player.state == states::actor) return player.visible;  // inside a portal he is invisible
  return !player.is(traits::lost) && !player.in(states::titlescreen, states::secretportal);
}

void set_free(obj_player& player) {
  player.state = player.plain_state();
  player.hsp = player.vsp = player.movespeed = 0;
  player.landAnim = false;
}

void pay_points(double x, double y, int points, Sprite icon) {
  global.collect += points;
  if (icon) create_collect(x, y, icon, points);
  make<obj_smallnumber>(x, y).number = std::to_string(points);
}

void pay_in_toppings(double x, double y, int points, int rows, int columns) {
  constexpr int width = 30, height = 40;  // pixels, of a topping's place
  // Half the distance between the outer columns: 3 columns give 30, so the toppings stand at -30,
  // 0 and 30.
  const double middle = (columns - 1) * width / 2.0;
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column)
      create_collect(x + column * width - middle, y - row * height, some_topping(), points / (rows * columns));
  // Counts the whole sum, without a further icon. The share of a topping is rounded down: 100
  // points in 2 rows of 3 make 16 each.
  pay_points(x, y, points);
}

void feed_combo(double time) {
  constexpr double full = full_combotime, heat_for_a_find = 10;
  global.heattime = std::clamp(global.heattime + heat_for_a_find, 0.0, full);
  global.combotime = std::clamp(global.combotime + time, 0.0, full);
}

// The tinkle cuts off the last one, because the player runs through a row of collectibles in a moment.
void cheer_small_find(double x, double y) {
  feed_combo();
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
}
