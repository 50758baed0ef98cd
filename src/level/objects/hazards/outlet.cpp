/*
 * Swings a power outlet along one axis and decides what its current does to a player. `create`
 * starts the alarm and `alarm` keeps it going, while `step` only applies the speed. A touch ends
 * in one of four ways: an explosion, the loss of a form, a shock, or nothing. Only the loss of a
 * form and the shock reach the shared flash and sound.
 */
#include "level/objects/hazards/outlet.h"

#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blows/blasts.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_movingoutlet)

obj_movingoutlet::obj_movingoutlet() {
  sprite = spr_movingoutlet;
  frame_speed = 0.35;
  depth = 1;
}

void obj_movingoutlet::alarm(int) {
  // Only the sign changes, so the way back is as long as the way out: about 70 times 2, or 140
  // pixels.
  spd = -spd;
  alarms[turns_back] = turning_time;
}

void obj_movingoutlet::step() {
  if (side) x += spd;
  else y += spd;
}

// Takes the knight's armour, the box or the cheese off the player. False: he has none of these.
static bool take_form_off(obj_player& player) {
  if (player.is(traits::knight) && player.state != states::knightpepbump && !player.cutscene) {
    for (int i = 0; i < 6; ++i) make<obj_knightdebris>(player.x, player.y).frame = i;
  } else if (player.state == states::boxxedpep) {
    for (int i = 0; i < 5; ++i) make<obj_boxxeddebris>(player.x, player.y).frame = i;
  } else if (player.in(states::cheesepep, states::cheesepepstick)) {
    player.grav = 0.5;
    for (int i = 0; i < 8; ++i) {
      auto& crumb = create_debris(player.x, player.y, spr_cheese_debris);
      crumb.hsp = chance_of_looks.real(-3, 3);
      crumb.vsp = chance_of_looks.real(-5, 0);
    }
  } else {
    return false;
  }
  return true;
}

static bool can_be_shocked(const obj_player& player) {
  // A shock sets both `hurt` and `hurted`, so a further touch during it costs no more points.
  return !player.in(states::hurt, states::bump) && !player.hurted && !player.cutscene &&
         !player.is(traits::out_of_play);
}

void obj_movingoutlet::touch(obj_player& player) {
  if (player.state == states::bombpep && !player.hurted) {
    make<obj_bombexplosion>(player.x, player.y);
    return;
  }
  // The call both tests for a form and scatters its debris, so it must run once a touch. It comes
  // first so that a form is lost in place of points.
  if (take_form_off(player)) throw_back(player);
  else if (can_be_shocked(player)) shock(player);
  else return;
  player.frame = 0;
  player.flash = true;
  sound_event_one_shot_3d("event:/sfx/enemies/pizzardelectricity", x, y);
}

void obj_movingoutlet::throw_back(obj_player& player) const {
  player.state = states::bump;
  player.sprite = player.spr_bump;
  // A player exactly level with the outlet is thrown to the right.
  player.hsp = player.x < x ? -5 : 5;
  player.vsp = -3;
}

void obj_movingoutlet::shock(obj_player& player) const {
  player.alarms[obj_player::hurt_ends] = 60;
  player.alarms[obj_player::safety_ends] = 120;
  player.hurted = true;
  player.state = states::hurt;
  player.sprite = player.xscale == scale_x ? player.spr_hurtjump : player.spr_hurt;
  player.movespeed = 8;
  player.vsp = -5;
  constexpr int lost_points = 100, toppings = 12;
  // A score of 100 or less ends at 0, and then the loop below makes no toppings.
  global.collect = std::max(global.collect - lost_points, 0);
  for (int i = 0; i < toppings && global.collect > 0; ++i) make<obj_pizzaloss>(player.x, player.y);
  make<obj_spikehurteffect>(player.x, player.y);
}
