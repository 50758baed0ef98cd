// The prankster under his balloon: he drops bombs, and slams down at the end. In the second phase a trap follows.

#include "bosses/floor/noise.h"
#include "bosses/floor/stunt_props.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void obj_noiseboss::leap_for_balloon() {
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  state = states::dropstart;
  show(spr_playerN_doublejump);
  buttslamcooldown = 200;
  dropcooldown = is_harder() ? 60 : 120;
  jetpack_y = 0;
  hsp = 0;
  vsp = -30;
}

void obj_noiseboss::scr_noise_dropstart() {
  hsp = 0;
  constexpr int dust_ends = 10;           // drawing of the leap
  constexpr int from_cloud_to_cloud = 4;  // frames
  if (picture() < dust_ends && wait_out(cloudbuffer, from_cloud_to_cloud))
    create_particle(x + chance_of_looks.whole(-12, 12), y + feet_below, Puff::step);
  // The prankster goes on through the ceiling, until he is out of sight.
  const bool ceiling_holds_him = scr_solid(x, y) || scr_solid(x, y - 1) || vsp >= 0;
  constexpr double through_ceiling = 30, out_of_sight = -50;  // pixels a frame, and y
  if (ceiling_holds_him) y -= through_ceiling;
  if (y >= out_of_sight) return;
  state = states::drop;
  show(spr_noisehotair);
  jetpack_ydir = 1;
}

void obj_noiseboss::scr_noise_drop() {
  if (sprite == spr_noisehotairdrop && at_last_frame()) sprite = spr_noisehotair;
  hsp = Approach(hsp, 7 * way_to_target(), 0.4);
  vsp = 0;
  bob();
  --buttslamcooldown;
  if (buttslamcooldown <= 0) let_go_of_balloon();
  else drop_bombs();
}

void obj_noiseboss::bob() {
  constexpr int height = 90, reach = 16;  // y of the balloon, and pixels that it bobs up and down
  y = Approach(y, height + jetpack_y, 3);
  const int turns_at = reach * jetpack_ydir;
  jetpack_y = Approach(jetpack_y, turns_at, 0.5);
  if (jetpack_y == turns_at) jetpack_ydir = -jetpack_ydir;
}

void obj_noiseboss::let_go_of_balloon() {
  make<obj_noisehotairempty>(x, y).scale_x = facing();
  state = states::freefall;
  hsp = 0;
  vsp = -7;
  show(spr_playerN_bodyslamstart);
}

void obj_noiseboss::drop_bombs() {
  if (dropcooldown > 0) {
    --dropcooldown;
    if (dropcooldown == 0) show(spr_noisehotairdrop);
    return;
  }
  constexpr int lets_go = 3;  // drawing
  if (frame <= lets_go) return;
  dropcooldown = is_harder() ? 80 : 120;
  auto& bomb = make<obj_noisebombboss>(x, y);
  if (const int way = way_to_target()) bomb.scale_x = way;
  sound_event_one_shot_3d("event:/sfx/vigilante/throw", x, y);
}

void obj_noiseboss::scr_noise_freefall() {
  hsp = 0;
  if (sprite == spr_playerN_bodyslamland) return get_up_from_slam();
  if (sprite == spr_playerN_bodyslamstart && at_last_frame()) {
    show(spr_playerN_bodyslam);
    vsp = 14;
  }
  if (!stands()) return;
  shake(3, 5);
  create_particle(x, y, Puff::groundpound);
  show(spr_playerN_bodyslamland);
  buttslamlandcooldown = 20;
}

// In the second phase a dummy gets up in the prankster's place, but not twice in a row.
void obj_noiseboss::get_up_from_slam() {
  repeat_last(*this);
  --buttslamlandcooldown;
  if (buttslamlandcooldown > 0 || !grounded) return;
  cooldown = rest();
  state = states::walk;
  show(spr_playerN_facehurtup);
  droptrap = phase > 1 && !did_droptrap;
  did_droptrap = false;
}

// ---- The trap ----------------------------------------------------------------------------------

// The dummy goes off when the player comes near.
void obj_noiseboss::watch_trap() {
  if (!droptrap || !in(states::walk, states::stun)) return;
  constexpr double near = 200;  // pixels
  if (std::abs(target().x - x) >= near) return;
  droptrap = false;
  state = states::droptrap;
  show(spr_noise_copyexplode);
}

// The dummy explodes, and the prankster himself comes down on the player.
void obj_noiseboss::scr_noise_droptrap() {
  if (!at_last_frame()) return;
  make<obj_canonexplosion>(x, y);
  did_droptrap = true;
  state = states::freefall;
  show(spr_playerN_bodyslamstart);
  hsp = vsp = 0;
  x = target().x;
  y = 0;
  create_particle(x, y, Puff::poof);
}
