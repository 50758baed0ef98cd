#include "level/objects/movers/ramps.h"

#include "frame/solids.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/piece.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_ramp)

obj_ramp::obj_ramp() {
  sprite = spr_ramp;
  frame_speed = 0;
}

// A ramp also places the slope on which one runs up.
void obj_ramp::create() {
  auto& slope = make<obj_slope>(x, y);
  slope.scale_x = 2 * scale_x;
  slope.scale_y = 2 * scale_y;
  own_slope = slope;
}
void obj_ramp::clean_up() {
  if (own_slope.exists()) remove(*own_slope);
}

void obj_ramp::room_start() {
  if (global.baddieroom.holds(id())) return remove(*this);  // it was blown up in this run
  used = global.saveroom.holds(id());
}

// Whether a player near the ramp runs up it, and is high enough to fly off.
static bool flies_off(const obj_player& player, const obj_ramp& ramp) {
  const bool runs = player.in(states::mach2, states::mach3, states::tumble, states::trickjump, states::trashroll,
                              states::ratmounttumble);
  const int reach = player.state == states::mach3 ? 10 : 4;  // pixels below the ramp's place
  return runs && player.y <= ramp.y + reach && player.facing() == sign(ramp.scale_x);
}

void obj_ramp::step() {
  frame = used ? 1 : 0;
  for (auto& player : all_touching<obj_player>(x, y - 16))
    if (flies_off(player, *this)) launch(player);
}

void obj_ramp::launch(obj_player& player) {
  player.vsp = -12;
  player.movespeed = 14;
  player.ramp_buffer = 16;
  used = true;
  const Sprite flight = player.isvavevar ? spr_player_ratmountwalljump : spr_player_rampjump;
  player.state = player.isvavevar ? states::ratmounttrickjump : states::trickjump;
  if (player.sprite == flight) return;
  sound_event_one_shot("event:/sfx/pep/rampjump");
  player.show(flight);
}

// Blows the ramp up. Only a rider in the attic does that, who lands on it (attic/tower/exit_rider.cpp).
void obj_ramp::destroyed() {
  global.baddieroom.add(id());
  const Point at = middle(box());
  for (int i = chance.whole(3, 6); i > 0; --i) {
    const Point blast{at.x + chance.real(-60, 60), at.y + chance.real(-32, 32)};
    make<obj_playerexplosion>(blast.x, blast.y);
  }
  for (int i = 0; i < 4; ++i) {
    const Point piece{at.x + chance_of_looks.real(-40, 40), at.y + chance_of_looks.real(-40, 40)};
    create_debris(piece.x, piece.y, spr_metaldebris);
  }
}
