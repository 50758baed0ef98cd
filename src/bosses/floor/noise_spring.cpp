// The prankster's hops on the spring, each one faster than the last.

#include "bosses/floor/noise.h"
#include "bosses/floor/stunt_props.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static constexpr double slow = 8, brisk = 10, fastest = 16;  // pixels a frame

void obj_noiseboss::mount_spring() {
  sound_event_one_shot_3d("event:/sfx/noise/pogo", x, y);
  state = states::pogo;
  show(spr_playerN_pogobounce);
  bounced = false;
  attackspeed = 2;
  machbuffer = 240;
  pogobomb = is_harder();
}

void obj_noiseboss::scr_noise_pogo() {
  constexpr int stretched = 4;  // drawing of the spring
  if (!bounced && sprite == spr_playerN_pogobounce && picture() >= stretched) leave_floor();
  hsp = bounced ? facing() * attackspeed : 0;
  if (machbuffer > 0) --machbuffer;
  const bool loses_pace = bounced && way_to_target() != facing();  // the player is not ahead
  if (loses_pace && attackspeed > slow) attackspeed -= 0.1;
  if (may_drop_bomb_from_spring()) drop_bomb_from_spring();
  if (sprite == spr_playerN_pogobounce && at_last_frame()) sprite = spr_playerN_pogofall;
  const bool has_met_wall = turn_at_wall();
  if (has_met_wall && attackspeed > slow) --attackspeed;
  const bool has_landed = bounced && stands();
  if (has_landed) land_on_spring();
}

// Each hop is faster than the last one. A slow prankster turns to the player.
void obj_noiseboss::leave_floor() {
  bounced = true;
  vsp = -12;
  const bool player_is_behind = way_to_target() == -facing();
  if (player_is_behind && attackspeed <= brisk) {
    scale_x = -facing();
    attackspeed = brisk;
  }
  if (attackspeed < fastest) attackspeed += 2;
}

// The bomb comes in a fast hop. Once the prankster has passed the player, it comes only while he falls.
bool obj_noiseboss::may_drop_bomb_from_spring() const {
  constexpr double past_player = 20;  // pixels
  const bool has_passed_player = (target().x - x) * facing() <= -past_player;
  const bool falls = vsp > 0;
  return pogobomb && attackspeed > brisk && (falls || !has_passed_player);
}

void obj_noiseboss::drop_bomb_from_spring() {
  pogobomb = false;
  auto& bomb = make<obj_noisebombboss>(x, y);
  bomb.vsp = -11;
  const int way = way_to_target();
  bomb.scale_x = way ? way : facing();
}

// The next hop begins, until the time for this stunt is over.
void obj_noiseboss::land_on_spring() {
  if (machbuffer <= 0) return end_spring();
  hsp = 0;
  sound_event_one_shot_3d("event:/sfx/noise/pogo", x, y);
  bounced = false;
  show(spr_playerN_pogobounce);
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

// The prankster falls faster than usual. Where he lands, fire runs along the floor to both sides.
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
