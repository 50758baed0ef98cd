// The prankster's hops on the spring, each one faster than the last.

#include "bosses/floor/noise.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static constexpr double slow = 8, brisk = 10, fastest = 16;  // pixels a frame

void obj_noiseboss::mount_spring() {
  sound_event_one_shot_3d("event:/sfx/noise/pogo", x, y);
  state = states::pogo;
  show(spr_playerN_pogobounce);
  spring_.is_in_air = false;
  attackspeed_ = 2;
  machbuffer_ = 240;
  spring_.has_bomb = is_harder();
}

void obj_noiseboss::scr_noise_pogo() {
  const int way = way_to_target();
  constexpr int stretches = 4;  // drawing of the spring
  if (sprite == spr_playerN_pogobounce && picture() >= stretches && !spring_.is_in_air) leave_floor(way);
  hsp = spring_.is_in_air ? facing() * attackspeed_ : 0;
  if (machbuffer_ > 0) --machbuffer_;
  if (spring_.is_in_air) lose_pace_past_player();
  if (may_drop_bomb_from_spring()) drop_bomb_from_spring(way);
  if (sprite == spr_playerN_pogobounce && at_last_frame()) sprite = spr_playerN_pogofall;
  const bool has_met_wall = turn_at_wall();
  if (has_met_wall && attackspeed_ > slow) --attackspeed_;
  const bool has_landed = spring_.is_in_air && stands();
  if (has_landed) land_on_spring();
}

void obj_noiseboss::lose_pace_past_player() {
  const bool player_is_ahead = way_to_target() == facing();
  if (!player_is_ahead && attackspeed_ > slow) attackspeed_ -= 0.1;
}

// The bomb comes in a fast hop. Once the prankster has passed the player, it comes only while he falls.
bool obj_noiseboss::may_drop_bomb_from_spring() const {
  constexpr double past_player = 20;  // pixels
  const bool has_passed_player = (target().x - x) * facing() <= -past_player;
  const bool falls = vsp > 0;
  return spring_.has_bomb && attackspeed_ > brisk && (falls || !has_passed_player);
}

// The next hop begins, until the time for this stunt is over.
void obj_noiseboss::land_on_spring() {
  if (machbuffer_ <= 0) return end_spring();
  hsp = 0;
  sound_event_one_shot_3d("event:/sfx/noise/pogo", x, y);
  spring_.is_in_air = false;
  show(spr_playerN_pogobounce);
}

// Each bounce is faster than the last one. A slow prankster turns to the player.
void obj_noiseboss::leave_floor(int way) {
  spring_.is_in_air = true;
  vsp = -12;
  const bool player_is_behind = way == -facing();
  if (player_is_behind && attackspeed_ <= brisk) {
    scale_x = way;
    attackspeed_ = brisk;
  }
  if (attackspeed_ < fastest) attackspeed_ += 2;
}

void obj_noiseboss::drop_bomb_from_spring(int way) {
  spring_.has_bomb = false;
  auto& bomb = make<obj_noisebombboss>(x, y);
  bomb.vsp = -11;
  bomb.scale_x = way ? way : facing();
}

// In the second phase a crushing jump follows.
void obj_noiseboss::end_spring() {
  cooldown = rest();
  if (phase == 1) {
    state = states::walk;
    return;
  }
  sound_event_one_shot_3d("event:/sfx/noise/noisecrusher", x, y);
  state = states::noisecrusher;
  vsp = -17;
  show(spr_noise_crusherjump);
  create_particle(x, y, Puff::poof);
  create_particle(x, y, Puff::jumpcloud);
}

void obj_noiseboss::scr_noise_noisecrusher() {
  hsp = 0;
  if (sprite == spr_noise_crusherland) {
    if (!at_last_frame()) return;
    create_particle(x, y, Puff::poof);
    state = states::walk;
    return;
  }
  if (vsp > 2) vsp += 0.5;
  if (vsp > 0) sprite = spr_noise_crusherfall;
  if (!stands()) return;
  show(spr_noise_crusherland);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  for (int way : {facing(), -facing()}) make<obj_noisecrushertrail>(x + 40 * way, y).scale_x = way;
  shake(5, 3);
}
