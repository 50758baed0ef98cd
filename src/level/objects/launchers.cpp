/*
 * Makes ramps that throw a running player into the air. `create` puts a slope at the ramp's place;
 * `step` checks the players there each frame and hands a fitting one to `launch`. `destroyed`
 * records the ramp in `global.baddieroom`, by which `room_start` takes it away.
 */
#include "level/objects/launchers.h"

#include "global.h"
#include "level/objects/solids.h"
#include "presentation/particles.h"
#include "sprites.h"
#include "transformations/bomb.h"

DEFINE_KIND(obj_dashpad)
DEFINE_KIND(obj_pinballlauncher)
DEFINE_KIND(obj_ramp)

// ---- Ramps -------------------------------------------------------------------------------------

obj_ramp::obj_ramp() {
  sprite = spr_ramp;
  frame_speed = 0;
}

// It is a slope, too.
void obj_ramp::create() {
  auto& slope = make<obj_slope>(x, y);
  slope.scale_x = 2 * scale_x;
  slope.scale_y = 2 * scale_y;
}

void obj_ramp::room_start() {
  if (global.baddieroom.holds(id())) return remove(*this);
  used = global.saveroom.holds(id());
}

void obj_ramp::step() {
  // `used` only picks the picture, 0 or 1; a used ramp launches as before.
  frame = used;
  for (auto& player : all_touching<obj_player>(x, y - 16)) {
    const bool runs = player.in(states::mach2, states::ratmounttumble, states::trashroll, states::tumble, states::mach3,
                                states::trickjump);
    // He must be high enough: for a ramp at 400, a `y` of 408 will do in `mach3`, but the other
    // states need 404 or less.
    if (runs && player.y <= y + (player.state == states::mach3 ? 10 : 4) && player.facing() == sign(scale_x))
      launch(player);
  }
}

void obj_ramp::launch(obj_player& player) {
  player.vsp = -12;
  player.movespeed = 14;
  player.ramp_buffer = 16;
  used = true;
  const Sprite flight = player.isvavevar ? spr_player_ratmountwalljump : spr_player_rampjump;
  player.state = player.isvavevar ? states::ratmounttrickjump : states::trickjump;
  // He can be launched again in the next frames, since `trickjump` counts as running; sound and
  // animation must not start over then.
  if (player.sprite == flight) return;
  sound_event_one_shot("event:/sfx/pep/rampjump");
  player.sprite = flight;
  player.frame = 0;
}

void obj_ramp::destroyed() {
  global.baddieroom.add(id());
  const Box all = box();
  const double middle_x = (all.left + all.right) / 2.0, middle_y = (all.top + all.bottom) / 2.0;
  for (int i = chance.whole(3, 6); i > 0; --i)
    make<obj_playerexplosion>(middle_x + chance.real(-60, 60), middle_y + chance.real(-32, 32));
  for (int i = 0; i < 4; ++i)
    create_debris(middle_x + chance.real(-40, 40), middle_y + chance.real(-40, 40), spr_metaldebris);
}
