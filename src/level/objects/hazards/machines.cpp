/*
 * Moves and turns machines by themselves and settles what happens to a player who meets one. The
 * outlet swings on an alarm that renews itself, and its touch is a chain: a bomb goes off, else a
 * form is knocked off, else a plain player is shocked. The hub and the carrier hold the motion of
 * a cutter. The blade has none, and copies the angle or place of what it overlaps.
 */
#include "level/objects/hazards/machines.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blows/blasts.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_movingoutlet)
DEFINE_KIND(obj_pizzacutter1)
DEFINE_KIND(obj_pizzacutterthwomp1)
DEFINE_KIND(obj_pizzacutter2)

obj_movingoutlet::obj_movingoutlet() {
  sprite = spr_movingoutlet;
  frame_speed = 0.35;
  depth = 1;
}

// The alarm has to be set again here, or the outlet would turn once and then drift on for good. At
// 2 pixels a frame for 70 frames it covers about 140 pixels each way, with its starting place at
// one end of the path.
void obj_movingoutlet::alarm(int) {
  spd = -spd;
  alarms[turns_back] = turning_time;
}

void obj_movingoutlet::step() {
  if (side) x += spd;
  else y += spd;
}

// Takes the knight's armour, the box or the cheese off the player. False: he has none of these.
static bool take_form_off(obj_player& player) {
  // A knight in `knightpepbump` matches none of the branches, so he gets false and goes on to the
  // test for a shock.
  if (player.is(traits::knight) && player.state != states::knightpepbump && !player.cutscene) {
    for (int i = 0; i < 6; ++i) make<obj_knightdebris>(player.x, player.y).frame = i;
  } else if (player.state == states::boxxedpep) {
    for (int i = 0; i < 5; ++i) make<obj_boxxeddebris>(player.x, player.y).frame = i;
  } else if (player.in(states::cheesepep, states::cheesepepstick)) {
    player.grav = 0.5;
    for (int i = 0; i < 8; ++i) {
      auto& crumb = create_debris(player.x, player.y, spr_cheeseball_debris);
      crumb.hsp = chance_of_looks.real(-3, 3);
      crumb.vsp = chance_of_looks.real(-5, 0);
    }
  } else {
    return false;
  }
  // `throw_back` sets only state and speed, so the picture for all three forms is chosen here.
  player.sprite = player.spr_bump;
  return true;
}

static bool can_be_shocked(const obj_player& player) {
  return !player.in(states::hurt, states::bump) && !player.hurted && !player.cutscene &&
         !player.is(traits::out_of_play);
}

void obj_movingoutlet::touch(obj_player& player) {
  if (player.state == states::bombpep && !player.hurted) {
    make<obj_bombexplosion>(player.x, player.y);
    return;
  }
  const bool loses_form = take_form_off(player);
  if (loses_form) throw_back(player);
  else if (can_be_shocked(player)) shock(player);
  else return;
  player.frame = 0;
  player.flash = true;
  sound_event_one_shot_3d("event:/sfx/enemies/pizzardelectricity", x, y);
}

void obj_movingoutlet::throw_back(obj_player& player) const {
  player.state = states::bump;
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
  // The score stops at 0, and toppings fly only if something is left: 250 becomes 150 and throws
  // up to 12, while 60 becomes 0 and throws none.
  global.collect = std::max(global.collect - lost_points, 0);
  for (int i = 0; i < toppings && global.collect > 0; ++i) make<obj_pizzaloss>(player.x, player.y);
  make<obj_spikehurteffect>(player.x, player.y);
}

// ---- Pizza cutters -----------------------------------------------------------------------------

obj_pizzacutter1::obj_pizzacutter1() {
  sprite = spr_pizzacutter1;
  depth = -2;
}
void obj_pizzacutter1::step() {
  if (current_room() == "rm_editor") return;  // there it stands still
  angle = cycle(angle + spinspeed, 0, 360);
}

obj_pizzacutterthwomp1::obj_pizzacutterthwomp1() {
  sprite = spr_pizzacutterthwomp1;
  grav = 0;
}

// Finds the ceiling, out of which the rod comes. `draw` leaves out what is above it.
void obj_pizzacutterthwomp1::room_start() {
  Thing::room_start();
  const double top_of_rod = y - sprite->origin_y;
  // Climbs pixel by pixel until something solid is above or the rod's full length is used up. From
  // y 200 with 30 free pixels it ends at 170; if the box starts 16 above y, the ceiling is 154.
  double highest = y;  // at which the carrier still fits under the ceiling
  while (highest > top_of_rod && !scr_solid(x, highest - 1)) --highest;
  ceiling = highest + (box().top - y);
}

void obj_pizzacutterthwomp1::step() {
  constexpr int travel = 40;  // pixels
  // Between the two ends neither test holds, so the speed of the last turn stays in force.
  if (y <= start_y) vsp = 1;
  if (y >= start_y + travel) vsp = -1;
  scr_collide();
}

void obj_pizzacutterthwomp1::draw() {
  const double top = y - sprite->origin_y;
  // With the ceiling at 154 and the picture's top at 100, the upper 54 rows are skipped and the
  // rest is drawn from 154 down.
  const double hidden = std::max(ceiling - top, 0.0);
  draw::sprite_part(sprite, 0, 0, hidden, sprite->width, sprite->height - hidden, x - sprite->origin_x, top + hidden);
}

obj_pizzacutter2::obj_pizzacutter2() {
  sprite = spr_pizzacutter2;
  frame_speed = 0.35;
  depth = -3;
}

void obj_pizzacutter2::step() {
  if (const auto* hub = touching<obj_pizzacutter1>()) angle = hub->angle;
  if (const auto* carrier = touching<obj_pizzacutterthwomp1>()) {
    x = carrier->x;
    // The blade must still overlap the carrier at this place, or it would not follow in the next
    // frame.
    y = carrier->y + 120;  // the lower end of the carrier
  }
}
