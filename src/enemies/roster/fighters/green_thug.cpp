#include "enemies/framework/remains.h"
#include "enemies/roster/fighters/thugs.h"
#include "sprites.h"

DEFINE_KIND(obj_thug_green)
DEFINE_KIND(obj_junkenemy)

void obj_thug_green::think(const obj_player& player) {
  stand_or_chase();
  // At first sight the thug only steps on the spot: its walk is too short to reach the frame on which junk leaves.
  if (on_guard()) throw_at_first_sight(player, spr_shrimp_walk);
  if (state == states::chase) {
    close_in(player, /*stops_within=*/78);
    if (can_throw_at(player)) wind_up();
    if (must_jump(player)) vsp = -jump_speed;
  }
  throw_after_wind_up(spr_shrimp_throw);
}

// ---- Its junk ----------------------------------------------------------------------------------

void obj_junkenemy::create() {
  sprite = spr_junkenemy;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
}

void obj_junkenemy::step() {
  if (outside_room(100)) return remove(*this);
  if (!grounded) return scr_collide();
  burst(*this, 1);
  auto& wreck = make<obj_sausageman_dead>(x, y);
  wreck.sprite = sprite;
  wreck.frame = frame;
  wreck.frame_speed = 0;
  destroy(*this);
}
