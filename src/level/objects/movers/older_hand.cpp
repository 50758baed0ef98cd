/*
 * Works as a small state machine: `step` does the work of the current phase, while a touch, a
 * greeting or the end of the animation can change the phase from outside. The usual round is
 * waits, falls, grabbing, released and waits again; a fall that ends on the ground skips the
 * grabbing. While it carries, the hand sets the player's state and sprite in each frame, and that
 * sprite keeps waiting hands from dropping onto him.
 */
#include "level/objects/movers/older_hand.h"

#include "frame/utilities.h"
#include "level/objects/movers/hands.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_grabbiehandOLD)

obj_grabbiehandOLD::obj_grabbiehandOLD() {
  sprite = spr_grabbiehand;
  frame_speed = 0.35;
  depth = -8;
  grav = 0.35;
}

void obj_grabbiehandOLD::step() {
  const bool is_closed = phase == grabbing || phase == thumbingup;
  sprite = is_closed ? spr_grabbiehand_catch : spr_grabbiehand;
  switch (phase) {
    case waits: return wait_for_player();
    case thumbingup: return;  // until `animation_end`
    case falls: return drop();
    case grabbing: return carry();
    case released: return fly_home();
  }
}

void obj_grabbiehandOLD::greet(double way) {
  if (phase != waits) return;
  phase = thumbingup;
  delay = patience;
  frame = 0;
  scale_x = way;
  make<obj_bangeffect>(x, y);
}

void obj_grabbiehandOLD::animation_end() {
  if (phase != thumbingup) return;
  phase = waits;
  scale_x = 1;
}

static bool has_player_below(const Instance& hand) {
  for (const auto& player : all<obj_player>()) {
    const bool is_below = std::abs(player.x - hand.x) < 50 && player.y > hand.y && player.y < hand.y + 200;
    const bool is_in_a_hand = player.sprite == spr_player_catched;
    if (is_below && !is_in_a_hand) return true;
  }
  return false;
}

// Drops the hand once a player has been below it for a moment.
void obj_grabbiehandOLD::wait_for_player() {
  if (!has_drop_spot() || !has_player_below(*this)) return;
  // Counts frames with a player below, and leaving does not start the count again, so they need
  // not follow one another. From 5, the hand drops in the fifth such frame.
  --delay;
  if (delay > 0) return;
  delay = patience;
  phase = falls;
  vsp = 10;
}

void obj_grabbiehandOLD::drop() {
  scr_collide();
  if (grounded || outside_room()) phase = released;
}

// Throws off the cheese or the box in which the player is caught. The box bursts into nine pieces.
static void break_form(const obj_player& player) {
  if (player.is(traits::boxed)) {
    for (int i = 0; i < 4; ++i) {
      debris_record& piece = create_debris(player.x, player.y, spr_boxxeddebris);
      piece.frame = i;
      piece.hsp = -player.xscale * chance_of_looks.real(4, 8);
      piece.vsp = chance_of_looks.real(-10, -5);
    }
    for (int i = 0; i < 5; ++i) make<obj_boxxeddebris>(player.x, player.y).frame = i;
  }
  if (player.is(traits::cheesed))
    for (int i = 0; i < 8; ++i) create_debris(player.x, player.y, spr_cheese_debris);
}

void obj_grabbiehandOLD::touch(obj_player& caught) {
  // Only a falling hand catches. Since the phase changes here, a second player who touches it
  // cannot replace the first.
  if (phase != falls || caught.state == states::gotoplayer) return;
  break_form(caught);
  phase = grabbing;
  player = caught;
  caught_at = {x, y};
  pace = 0;
}

void obj_grabbiehandOLD::carry() {
  if (!player) {
    phase = released;
    return;
  }
  choose_pace();
  move_towards(drop_spot(), pace);
  hold_at(*this, *player);
  player->state = states::bump;
  player->sprite = spr_player_catched;
  if (is_within(5, drop_spot())) let_player_fall();
}

bool obj_grabbiehandOLD::is_within(int pixels, Point of) const {
  return distance_to_pos(x, y, of.x, of.y, pixels, pixels);
}

// The hand speeds up where it has caught the player, and slows down before the drop spot.
void obj_grabbiehandOLD::choose_pace() {
  constexpr int speeds_up_for = 78, slows_down_for = 70;  // pixels
  constexpr double gain = 0.8, loss = 0.5;                // pixels a frame, in each frame
  constexpr double slowest = 0.25, fastest = 10;
  // From 0 the pace goes 0.8, 1.6, 2.4 and is capped at 10 in the thirteenth frame. The place of
  // the catch is tested first, so on a short trip, with both places near, the hand speeds up and
  // does not brake.
  if (is_within(speeds_up_for, caught_at)) pace += gain;
  else if (is_within(slows_down_for, drop_spot())) pace -= loss;
  else pace = fastest;
  pace = std::clamp(pace, slowest, fastest);
}

void obj_grabbiehandOLD::let_player_fall() {
  // The hand may still be a few pixels away, so he is put on the exact spot.
  player->x = dropspotx;
  player->y = dropspoty;
  player->state = states::freefall;
  player->sprite = player->spr_bodyslamfall;
  player.reset();
  phase = released;
}

void obj_grabbiehandOLD::fly_home() {
  move_towards({start_x, start_y}, 4);
  // This exact comparison relies on `Approach` ending right on its target instead of stepping past
  // it.
  if (x == start_x && y == start_y) phase = waits;
}

void obj_grabbiehandOLD::move_towards(Point place, double speed) {
  x = Approach(x, place.x, speed);
  y = Approach(y, place.y, speed);
}
