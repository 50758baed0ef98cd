#include "level/objects/hazards/cars.h"

#include "enemies/framework/baddie.h"
#include "enemies/roster/shots.h"
#include "global.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/rider/brickball.h"

DEFINE_KIND(obj_car)
DEFINE_KIND(obj_car_dead)
DEFINE_KIND(obj_motodude)

// ---- Parked cars -------------------------------------------------------------------------------

obj_car::obj_car() {
  sprite = spr_car;
  depth = 1;
}

void obj_car::room_start() {
  if (global.saveroom.holds(id())) return remove(*this);
  wall_ = make<obj_mach3solid>(x, y);
  wall_->sprite = spr_car_solid;
}

void obj_car::touch(obj_player& player) {
  if (state != parks || player.state != states::mach3) return;
  state = is_hit;
  flight_direction = player.hsp != 0 ? sign(player.hsp) : player.facing();
  if (wall_) remove(*wall_);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
  hitLag = 10;
  player.hit_stop(hitLag);
  shake(10, 10);
  alarms[shakes] = 1;
}

// Shakes the car in each frame of the hit-stop. This is no `step`, so that parked cars cost no time.
void obj_car::alarm(int) {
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
  if (wall_) remove(*wall_);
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

// ---- The driver --------------------------------------------------------------------------------

obj_motodude::obj_motodude() {
  sprite = spr_pizzacar_move;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_motodude::add_touches(Kind& kind) {
  add_touch_rows<obj_motodude, obj_player, obj_baddiecollisionbox, FlungRat>(kind);
}

void obj_motodude::room_start() {
  if (!escape) return;
  make<obj_escapespawn>(x, y).baddieID = this;
  put_to_sleep(*this);
}

bool obj_motodude::is_at_end_of_ramp() const {
  const auto* ramp = touching<obj_slope>(x, y + 16);
  return ramp && ramp->y >= y + 20 && ramp->facing() == facing() &&
         !ramp->touching<obj_solid>(ramp->x + facing(), ramp->y);
}

// Slopes do not stop the car, and it breaks the blocks in its way.
bool obj_motodude::has_wall_ahead() const {
  const double ahead = x + sign(hsp);
  if (touching<obj_destructibles>(ahead, y) || touching<obj_slope>(ahead, y)) return false;
  return touching<obj_solid>(ahead, y) || scr_solid_slope(ahead, y);
}

void obj_motodude::step() {
  const bool drives = !stationned;
  if (drives) {
    hsp = 6 * facing();
    smoke();
  }
  if (stands() && is_at_end_of_ramp()) leap();
  if (hsp != 0 && has_wall_ahead()) scale_x = -scale_x;
  scr_destroy_destructibles(*this, hsp, 0);
  choose_look();
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

void obj_motodude::leap() {
  vsp = -11;
  show(spr_pizzacar_jump);
}

void obj_motodude::smoke() {
  --frames_to_smoke;
  if (frames_to_smoke > 0) return;
  frames_to_smoke = 100;
  make<obj_smokingprojectile>(x, y);
}

// Shows each part of a leap: up, down, the landing, and on.
void obj_motodude::choose_look() {
  const bool has_shown_it = at_last_frame(), falls = !grounded && vsp > 0;
  if (sprite == spr_pizzacar_jump && has_shown_it) sprite = spr_pizzacar_fall;
  else if (sprite == spr_pizzacar_fall && stands()) show(spr_pizzacar_land);
  else if (sprite == spr_pizzacar_land && has_shown_it) sprite = spr_pizzacar_move;
  else if (sprite == spr_pizzacar_move && falls) sprite = spr_pizzacar_fall;
}

// Check the body slam first: it is as deadly as other moves, but also wins the car.
void obj_motodude::touch(obj_player& player) {
  if (player.state == states::freefall) {
    player.xscale = facing();
    player.state = states::motorcycle;
    player.movespeed = std::abs(hsp);
    player.sprite = spr_player_pizzacar;
  } else if (!player.instakillmove) {
    player.scr_hurtplayer(*this);
  }
  destroy(*this);
}

void obj_motodude::touch(obj_baddiecollisionbox& contact_box) {
  if (contact_box.baddieID) destroy(*contact_box.baddieID);
  destroy(contact_box);  // or it would strike on until the next frame
  destroy(*this);
}

void obj_motodude::touch(FlungRat& rat) {
  destroy(rat);
  destroy(*this);
}

void obj_motodude::destroyed() {
  sound_event_one_shot_3d("event:/sfx/misc/breakmetal", x, y);
  constexpr int driver = 4;  // his picture among the pieces
  for (int piece = 0; piece < spr_pizzacar_debris->frames; ++piece) {
    auto& part = create_debris(x, y, spr_pizzacar_debris);
    part.frame = piece;
    part.vsp = chance_of_looks.whole(-11, -7);
    if (piece == driver) part.vsp -= 3;
  }
}
