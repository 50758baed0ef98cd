/*
 * Turns a parked car into a flying one when a player at mach 3 hits it. The hit removes the wall,
 * freezes the player and starts an alarm that counts the hit-stop down; its end destroys the car,
 * and destroyed() launches the wreck. The car is entered in `global.saveroom`, so it does not come
 * back.
 */
#include "level/objects/hazards/cars.h"

#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_car)
DEFINE_KIND(obj_car_dead)

obj_car::obj_car() {
  sprite = spr_car;
  depth = 1;
}

void obj_car::room_start() {
  if (global.saveroom.holds(id())) return remove(*this);
  wall = make<obj_mach3solid>(x, y);
  wall->sprite = spr_car_solid;
}

void obj_car::touch(obj_player& player) {
  if (state != parks || player.state != states::mach3) return;
  state = is_hit;
  flight_direction = player.hsp != 0 ? sign(player.hsp) : player.facing();
  if (wall) remove(*wall);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  hitLag = 10;
  player.hit_stop(hitLag);
  shake(10, 10);
  alarms[shakes] = 1;
}

// Shakes the car in each frame of the hit-stop. This is no `step`, so that parked cars cost no time.
void obj_car::alarm(int) {
  // Go back to the start before each shake, or the offsets would add up. The tenth alarm brings
  // hitLag from 1 to 0 and destroys the car here, so the wreck starts from the exact parking
  // place.
  x = start_x;
  y = start_y;
  --hitLag;
  if (hitLag == 0) return destroy(*this);
  x += chance_of_looks.whole(-1, 1);
  y += chance_of_looks.whole(-1, 1);
  alarms[shakes] = 1;
}

void obj_car::destroyed() {
  constexpr int flight_speed = 34;  // pixels a frame
  if (wall) remove(*wall);
  const bool is_first_time = global.saveroom.add(id());
  if (is_first_time) make<obj_car_dead>(x, y).hsp = flight_speed * flight_direction;
}

obj_car_dead::obj_car_dead() {
  sprite = spr_car_dead;
  angle = 45;
  vsp = -5;
  grav = 0.2;
}

void obj_car_dead::step() {
  // From -5, gravity of 0.2 takes 25 frames to end the climb.
  if (vsp < 40) vsp += grav;
  x += hsp;
  y += vsp;
  if (touching<obj_solid>()) destroy(*this);
  else if (has_left_room(*this)) remove(*this);
}

void obj_car_dead::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID) box.baddieID->be_killed();
}

void obj_car_dead::destroyed() {
  make<obj_playerexplosion>(x + 32, y + 16);
  make<obj_playerexplosion>(x - 32, y - 8);
  auto& slice = make<obj_pizzaslice>(x, y);
  slice.depth = depth - 1;
  slice.hsp = 2;
  slice.vsp = -8;
}
