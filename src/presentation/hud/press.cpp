/*
 * A hint that follows a player from its making until his state changes, and shows itself only
 * after a delay.
 */
#include "presentation/hud/press.h"

#include "frame/utilities.h"
#include "input/icons.h"
#include "player/core/player.h"

DEFINE_KIND(obj_press)

void show_way_out(obj_player& player) { make<obj_press>(player.x, player.y).held = player; }

void obj_press::create() {
  depth = -500;
  visible = false;
  alarms[0] = 20;  // who knows it needs no telling
}

void obj_press::end_step() {
  // `held` is set only after `make` has returned, so his state is first read here, not in
  // `create`; below 0 means not read yet.
  if (held && held_in_ < 0) held_in_ = held->state;
  if (!held || held->state != held_in_) return remove(*this);
  x = held->x;
  y = held->y - 110;  // clear of his hat
}

void obj_press::draw() {
  const double wiggle = Wave(-2, 2, 0.2, 0), hop = Wave(-4, 4, 0.5, 0);
  if (const auto icon = qfn_get_tutorial_icon(bind::player_jump))
    draw_icon(*icon, x - icon->width() / 2 + wiggle, y - 16 + hop);
}
