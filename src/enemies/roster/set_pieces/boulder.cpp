#include "enemies/roster/set_pieces/boulder.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"

DEFINE_KIND(obj_boulder)
DEFINE_KIND(obj_boulderspawner)

void obj_boulder::room_start() {
  if (escape && !global.panic) remove(*this);
}

void obj_boulder::run_state() {
  if (state != states::stun) stuntouched = false;
  switch (state) {
    case states::idle: return active ? fall() : sleep();
    case states::walk: return roll();
    case states::stun: return lie();
    default: return obj_baddie::run_state();
  }
}

static bool ground_shakes() {
  constexpr double waking_shake = 10;  // pixels
  const auto* camera = first<obj_camera>();
  const auto* player = first<obj_player1>();
  // The camera has already taken off what the shake loses in this frame.
  const double shaken = camera ? camera->shake_mag + camera->shake_mag_acc : 0;
  return shaken >= waking_shake || (player && player->state == states::freefallland);
}

// Sleeps where it was placed, even in the air, until a quake wakes it.
void obj_boulder::sleep() {
  hsp = vsp = 0;
  active = ground_shakes() && point_in_camera(x, y);
  if (active) sprite = walkspr;
}

// A boulder that has woken in the air rolls off where it lands.
void obj_boulder::fall() {
  if (grounded) walk_on();
}

void obj_boulder::roll() {
  hsp = b_movespeed * facing();
  change_speed();
  const double ahead = x + facing();
  for (auto& block : all_touching<obj_destructibles>(ahead, y)) destroy(block);
  const bool meets_wall = scr_solid(ahead, y) && scr_solid(ahead, y - 2);
  if (meets_wall) scale_x = -scale_x;
}

// The boulder gains speed downhill, and loses it again on level ground.
void obj_boulder::change_speed() {
  constexpr double usual_speed = 6, top_speed = 26;  // pixels a frame
  if (b_movespeed < usual_speed) b_movespeed += 0.5;
  if (const auto* slope = touching<obj_slope>(x, y + 1)) {
    const bool downhill = sign(slope->scale_x) == -facing();
    if (downhill) b_movespeed = std::min(b_movespeed + 0.15, top_speed);
  } else if (b_movespeed > usual_speed) {
    b_movespeed = Approach(b_movespeed, usual_speed, 0.05);
  }
}

// Flies where a player has sent it, lies still for a moment, and rolls on.
void obj_boulder::lie() {
  count_down_stun(0.5);
  const bool was_just_run_into = stuntouchbuffer > 0;
  if (was_just_run_into) stuntouched = true;
  sprite = stunfallspr;
  grav = 0.5;  // a punch sends a boulder off without gravity
  stop_flight();
  if (!grounded) return;
  if (sunk_to(stunned, 0)) return get_up();
  const bool gets_up_soon = stunned <= 1;
  if (!gets_up_soon && !was_just_run_into) choose_way();
}

// The ground, a ceiling and a wall stop the boulder, but do not harm it.
void obj_boulder::stop_flight() {
  if (stands() && !touching<obj_destructibles>(x + hsp, y)) {
    hsp = rail_speed();
    thrown = false;
  }
  if (vsp < 0 && scr_solid(x, y - 1)) thrown = false;
  if (thrown && hithsp != 0 && scr_solid(x - facing(), y)) {
    thrown = false;
    particle_set_scale(Puff::impact, -facing(), 1);
    create_particle(x, y, Puff::impact);
  }
}

// The boulder faces the player who has sent it off. It rolls back at him if he ran into it (`stuntouched`), and away
// from him if he struck it.
void obj_boulder::choose_way() {
  if (!stuntouched) scale_x = -scale_x;
  stunned = 1;  // it gets up soon, and does not choose again
}

void obj_boulder::touch(obj_noisedynamite& dynamite) {
  if (state != states::walk) return;
  const bool has_exploded = dynamite.explode();
  if (has_exploded) sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
}

// ---- The spawner -------------------------------------------------------------------------------

void obj_boulderspawner::step() {
  constexpr int shortest_pause = 1000;  // frames
  if (cooldown <= 0 && !boulderID.exists()) {
    boulderID = make<obj_boulder>(x, y);
    boulderID->scale_x = sign(scale_x);
    create_particle(x, y, Puff::poof);
    cooldown = shortest_pause;
  }
  if (cooldown > 0) --cooldown;
}
